// Shoulder badges of the ranks: felt in a frame of gold, with metal that catches the light from the upper left.
import { placedGlyph } from "../library.mjs";

const times = (count, draw) => Array.from({ length: count }, (_, i) => draw(i)).join("");
/**
 * The outline of the badge, drawn in by inset. Sides and base move by the whole inset; the sloping
 * top drops by 1.17 of it at the tip and 0.64 at the shoulders, which keeps the frame about
 * equally wide along the slopes. With 3.6 the sides stand at 24.6 and 71.4, where the threads of
 * the felt begin and end.
 */
const board = inset =>
  `M${21 + inset} ${16.5 + inset * 0.64}L48 ${3 + inset * 1.17}L${75 - inset} ${16.5 + inset * 0.64}V${93 - inset}H${21 + inset}Z`;

/**
 * The drawing refers to these definitions by id, so a renamed id must change there too. The filter
 * "round" takes the blurred alpha as a height map, lights it, multiplies the light with the
 * picture and cuts the result back to the shape.
 */
const lights = `<defs>
  <linearGradient id="silver" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFFFFF"/><stop offset="1" stop-color="#AFC0CD"/></linearGradient>
  <linearGradient id="gold" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFE9B4"/><stop offset="0.5" stop-color="#E3A857"/><stop offset="1" stop-color="#9C6A2E"/></linearGradient>
  <linearGradient id="felt" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#3A5268"/><stop offset="0.5" stop-color="#26384A"/><stop offset="1" stop-color="#172330"/></linearGradient>
  <filter id="round" x="-10%" y="-10%" width="120%" height="120%" color-interpolation-filters="sRGB"><feGaussianBlur in="SourceAlpha" stdDeviation="0.9"/>
    <feDiffuseLighting surfaceScale="1.6" diffuseConstant="1.25" lighting-color="#FFF6E6"><feDistantLight azimuth="225" elevation="50"/></feDiffuseLighting>
    <feComposite in2="SourceGraphic" operator="arithmetic" k1="1.12"/><feComposite in2="SourceAlpha" operator="in"/></filter>
  <filter id="shade" x="-30%" y="-30%" width="160%" height="160%"><feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 1 0"/><feGaussianBlur stdDeviation="1.4"/></filter></defs>`;

/** Chevrons for the first four ranks, stars on a stripe for officers, stars between laurels for generals. */
function insignia(rank) {
  // Counts from 1 to 4 anew in each group: rank 5 gives 1, ranks 8 and 12 give 4.
  const grade = ((rank - 1) % 4) + 1;
  if (rank <= 4)
    return times(grade, i => {
      // The first chevron is the lowest, at 80; a fourth stands at 38.
      const y = 80 - i * 14;
      return `<path d="M32 ${y}L48 ${y - 10}L64 ${y}V${y + 6.5}L48 ${y - 3.5}L32 ${y + 6.5}Z" fill="url(#silver)"/>`;
    });
  if (rank <= 8) return times(grade, i => placedGlyph("round-star", 48, 78 - i * 16, 19, "#F4D08A"));
  const above = [
    [],
    [[48, 33]],
    [
      [39, 34],
      [57, 34],
    ],
    [
      [48, 24],
      [39, 36],
      [57, 36],
    ],
  ][grade - 1];
  const star = (x, y, size) => placedGlyph("round-star", x, y, size, "#FFE6AE");
  return placedGlyph("laurels", 48, 63, 41, "#E3B261") + star(48, 62, 19) + above.map(([x, y]) => star(x, y, 15)).join("");
}

export function badge(rank) {
  const metal = insignia(rank);
  // Later layers cover earlier ones: shadow, frame, felt, threads, seam, stripe, then the metal
  // twice, first as its own shadow, moved down to the right, and then lit.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-6 -4 108 108">${lights}
  <path d="${board(0)}" opacity="0.55" transform="translate(2 4)" filter="url(#shade)"/>
  <g filter="url(#round)"><path d="${board(0)}" fill="url(#gold)"/></g>
  <path d="${board(3.6)}" fill="url(#felt)"/>
  ${times(34, i => `<path d="M24.6 ${19 + i * 2.1}H71.4" stroke="#FFFFFF" stroke-width="0.35" opacity="0.05"/>`)}
  <path d="${board(5.8)}" fill="none" stroke="#E8C68A" stroke-width="0.7" stroke-dasharray="1.6 1.1" opacity="0.75"/>
  ${rank > 4 && rank <= 8 ? `<path d="M48 12V87" stroke="#5B7590" stroke-width="2.4" opacity="0.8"/>` : ""}
  <g filter="url(#shade)" opacity="0.6" transform="translate(0.9 1.8)">${metal}</g><g filter="url(#round)">${metal}</g></svg>`;
}
