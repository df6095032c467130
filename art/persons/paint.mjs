// A portrait is 240 units wide; the face lies around x = 120 and between y = 50 and y = 166.
export const middle = 120;

export const fill = (path, colour, more = "") => `<path d="${path}" fill="${colour}" ${more}/>`;
export const stroke = (path, width, colour, more = "") =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
export const oval = (x, y, rx, ry, colour, more = "") => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${colour}" ${more}/>`;
export const bothSides = draw => draw + `<g transform="translate(240 0) scale(-1 1)">${draw}</g>`;

/** A colour moved towards black (below 1) or white (above 1). */
export function tone(colour, factor) {
  const parts = [1, 3, 5].map(i => parseInt(colour.slice(i, i + 2), 16));
  const moved = parts.map(part => Math.round(factor <= 1 ? part * factor : part + (255 - part) * (factor - 1)));
  return `#${moved.map(part => part.toString(16).padStart(2, "0")).join("")}`;
}
