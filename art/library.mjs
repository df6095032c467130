import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname, join } from "node:path";

const require = createRequire(import.meta.url);
const libraryIcons = require("@iconify-json/game-icons/icons.json").icons;
const ownShapes = JSON.parse(readFileSync(new URL("icons/own-shapes.json", import.meta.url)));

export const flagFolder = join(dirname(require.resolve("flag-icons/package.json")), "flags", "4x3");

/** The drawing of an icon, 512 units wide and high, in currentColor. */
export function glyph(name) {
  const drawing = ownShapes[name] ?? libraryIcons[name]?.body;
  if (!drawing) throw new Error(`There is no icon called ${name}.`);
  return drawing;
}

/** An icon within a larger picture, around a centre. */
export const placedGlyph = (name, x, y, size, colour, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size / 512}) translate(-256 -256)" color="${colour}">${glyph(name)}</g>`;

/** The drawing of a present flag, 640 units wide and 480 high. */
export const flagDrawing = code => readFileSync(join(flagFolder, `${code}.svg`), "utf8");
