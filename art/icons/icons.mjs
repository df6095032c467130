import { readFileSync } from "node:fs";
import { createRequire } from "node:module";

const library = createRequire(import.meta.url)("@iconify-json/game-icons/icons.json");
const kinds = JSON.parse(readFileSync(new URL("icons.json", import.meta.url)));
const usualSize = 96;

/** The drawing of a library icon, 512 units wide and high, in currentColor. */
export function glyph(name) {
  const icon = library.icons[name];
  if (!icon)
    throw new Error(`There is no icon called ${name}.`);
  return icon.body;
}

/** One colour for each kind of icon, so that a player tells the kinds apart before reading the shape. */
export function drawIcons(folder) {
  for (const [kind, { colour, size, icons }] of Object.entries(kinds))
    for (const [key, icon] of Object.entries(icons))
      folder.add("UI", `${kind}_${key}`, iconDrawing({ colour, ...(icon.icon ? icon : { icon }) }), size ?? usualSize);
}

function iconDrawing({ icon, colour, turn = 0 }) {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512" color="${colour}">
    <g transform="rotate(${turn} 256 256)">${glyph(icon)}</g></svg>`;
}
