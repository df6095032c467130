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

// The painter of our pictures leaves out markers on a line without a stroke, and whatever is drawn at less than 1/4096 of its size.
const flagMends = {
  tj: [/m301930 .*scale\(\.00005\)"/, 'm15.1 20.8-39.5-28.7h48.8l-39.5 28.7L0-25.7z"'],
  um: ['fill="none" marker-mid', 'stroke="#192f5d" fill="none" marker-mid'],
  us: ['fill="none" marker-mid', 'stroke="#192f5d" fill="none" marker-mid'],
};

/** The drawing of a present flag, 640 units wide and 480 high. */
export const flagDrawing = code => readFileSync(join(flagFolder, `${code}.svg`), "utf8").replace(...(flagMends[code] ?? ["", ""]));
