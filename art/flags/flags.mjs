import { readdirSync, readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";

const library = join(dirname(createRequire(import.meta.url).resolve("flag-icons/package.json")), "flags", "4x3");
const width = 160;

export function drawFlags(folder) {
  for (const file of readdirSync(library))
    folder.add("Flag", file.replace(".svg", ""), readFileSync(join(library, file), "utf8"), width);
}
