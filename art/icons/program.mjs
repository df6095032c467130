// The icon of the program and its window: a K of a front line and an arrow that runs against it, on a piece of the map.
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { Resvg } from "@resvg/resvg-js";

const sizes = [16, 20, 24, 32, 48, 64, 128, 256];

/** Below this size the map behind the letter would only blur it. */
const leastForMap = 48;

const frame = 'x="8" y="8" width="240" height="240" rx="44"';

const colours = `<defs>
  <linearGradient id="sea" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#2C4A61"/><stop offset="1" stop-color="#12202D"/></linearGradient>
  <linearGradient id="gold" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFDF9E"/><stop offset="1" stop-color="#D98F3C"/></linearGradient>
  <clipPath id="field"><rect ${frame}/></clipPath></defs>`;

const lands = {
  "#8C5462": "M-10 96L22 88L34 70L62 64L74 42L92 84L70 120L88 160L62 196L76 280H-10Z",
  "#4F7396": "M74 42L104 34L112 12L140 -10H270V96L204 84L158 98L136 76L92 84Z",
  "#5C7F62": "M92 84L136 76L158 98L204 84L270 96V150L236 158L222 184L190 190L176 214L150 218L138 246L112 280H76L62 196L88 160L70 120Z",
};
const outlines = (colour, width) =>
  `<path d="${Object.values(lands).join("")}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"/>`;

const map = `<rect ${frame} fill="url(#sea)"/><g clip-path="url(#field)">${outlines("#5E93B0", 14)}
  ${Object.entries(lands).map(([colour, land]) => `<path d="${land}" fill="${colour}"/>`).join("")}${outlines("#0C151E", 4)}</g>
  <rect ${frame} fill="none" stroke="url(#gold)" stroke-width="8"/>`;

const letter = `<path d="M52 46H92V210H52Z" fill="#F4F1E8"/><path d="M104 128L158 46H212L158 128L212 210H158Z" fill="url(#gold)"/>`;

const large = `${map}<g stroke="#0C151E" stroke-width="12" stroke-linejoin="round">${letter}</g>${letter}`;
const small = `<rect width="256" height="256" rx="40" fill="url(#sea)"/><g transform="translate(-28 -26) scale(1.2)">${letter}</g>`;

const drawing = size => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${colours}${size < leastForMap ? small : large}</svg>`;

/** Writes all sizes into one file, as Windows wants them. */
export function writeProgramIcon(folder) {
  const pictures = sizes.map(size => new Resvg(drawing(size), { fitTo: { mode: "width", value: size } }).render().asPng());
  const header = Buffer.alloc(6 + 16 * sizes.length);
  header.writeUInt16LE(1, 2);
  header.writeUInt16LE(sizes.length, 4);
  let start = header.length;
  pictures.forEach((picture, i) => {
    const entry = 6 + 16 * i;
    // 256 does not fit into a byte and is written as 0.
    header.writeUInt8(sizes[i] % 256, entry);
    header.writeUInt8(sizes[i] % 256, entry + 1);
    header.writeUInt16LE(1, entry + 4);
    header.writeUInt16LE(32, entry + 6);
    header.writeUInt32LE(picture.length, entry + 8);
    header.writeUInt32LE(start, entry + 12);
    start += picture.length;
  });
  writeFileSync(join(folder, "kestrava.ico"), Buffer.concat([header, ...pictures]));
}
