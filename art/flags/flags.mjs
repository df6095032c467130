import { readdirSync } from "node:fs";
import { flagDrawing, flagFolder } from "../library.mjs";
import { formerFlags } from "./former-flags.mjs";
import { rebelFlags } from "./rebel-flags.mjs";

const width = 160;
// For the one place where a flag is the largest thing in sight. In lists of all countries it would fill the memory.
const largeWidth = 640;

export function drawFlags(folder) {
  const present = readdirSync(flagFolder).map(file => file.replace(".svg", "")).map(code => [code, flagDrawing(code)]);
  const others = Object.entries({ ...formerFlags, ...rebelFlags });
  const drawn = others.map(([key, drawing]) => [key, `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 480">${drawing}</svg>`]);
  for (const [key, drawing] of [...present, ...drawn]) {
    folder.add("Flag", key, drawing, width);
    folder.addLarge("Flag", key, drawing, largeWidth);
  }
}
