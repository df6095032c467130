import { readdirSync } from "node:fs";
import { flagDrawing, flagFolder } from "../library.mjs";
import { formerFlags } from "./former-flags.mjs";
import { rebelFlags } from "./rebel-flags.mjs";

const width = 160;

export function drawFlags(folder) {
  for (const code of readdirSync(flagFolder).map(file => file.replace(".svg", ""))) folder.add("Flag", code, flagDrawing(code), width);
  for (const [key, drawing] of Object.entries({ ...formerFlags, ...rebelFlags }))
    folder.add("Flag", key, `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 480">${drawing}</svg>`, width);
}
