import { readFileSync } from "node:fs";
import { placedGlyph } from "../library.mjs";

const kinds = JSON.parse(readFileSync(new URL("icons.json", import.meta.url)));
const usualSize = 96;

/** One colour for each kind of icon, so that a player tells the kinds apart before reading the shape. */
export function drawIcons(folder) {
  for (const [kind, { colour, size, icons }] of Object.entries(kinds))
    for (const [key, icon] of Object.entries(icons))
      folder.add("UI", `${kind}_${key}`, drawing({ colour, ...(icon.icon ? icon : { icon }) }), size ?? usualSize);
}

/** "factory + tank" is a factory with a small tank in its lower right corner. */
function drawing({ icon, colour, turn }) {
  const [main, badge] = icon.split(" + ");
  const content = badge
    ? `<mask id="corner"><rect width="512" height="512" fill="white"/><circle cx="388" cy="388" r="140" fill="black"/></mask>
       <g mask="url(#corner)">${placedGlyph(main, 226, 226, 452, colour, turn)}</g>${placedGlyph(badge, 390, 390, 236, colour)}`
    : placedGlyph(main, 256, 256, 512, colour, turn);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512">${content}</svg>`;
}
