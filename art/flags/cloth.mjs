// The parts flags are sewn from, on a cloth of 640 x 480.
import { flagDrawing } from "../library.mjs";

export const box = (x, y, width, height, colour) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${colour}"/>`;
/**
 * Covers the whole cloth, so it has to come before anything that should stay visible.
 */
export const plain = colour => box(0, 0, 640, 480, colour);

/** Stripes from top to bottom; the last numbers give their shares when they are not equal. */
export const stripes = (colours, shares = colours.map(() => 1)) =>
  bands(colours, shares, 480, (at, size, colour) => box(0, at, 640, size, colour));
/** Bands from the hoist to the fly. */
export const columns = (colours, shares = colours.map(() => 1)) =>
  bands(colours, shares, 640, (at, size, colour) => box(at, 0, size, 480, colour));

/**
 * Shares are only relative: [1, 3] over 640 makes a unit of 160, with bands starting at 0 and 160.
 * Each colour needs its share, or the sizes become NaN.
 */
function bands(colours, shares, length, draw) {
  const unit = length / shares.reduce((sum, share) => sum + share, 0);
  let at = 0;
  return colours
    .map((colour, i) => {
      // One unit too long on purpose, so that the next band overlaps it and no seam shows. The
      // last band runs past the cloth, where the picture's edge cuts it.
      const band = draw(at, shares[i] * unit + 1, colour);
      // Moves on without the extra 1, so the overlaps do not add up.
      at += shares[i] * unit;
      return band;
    })
    .join("");
}

export const disc = (x, y, radius, colour) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}"/>`;
/**
 * The radius runs to the middle of the stroke: 100 with width 18 covers 91 to 109.
 */
export const ring = (x, y, radius, width, colour) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
export const shape = (points, colour) => `<polygon points="${points}" fill="${colour}"/>`;
/**
 * Round ends reach half the width beyond the first and last point.
 */
export const line = (points, width, colour) =>
  `<polyline points="${points}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
export const curve = (path, colour) => `<path d="${path}" fill="${colour}"/>`;
export const arc = (path, width, colour) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;

/**
 * The default inner share is that of a regular five-pointed star, whose edges run straight from
 * tip to tip. Other counts of rays need their own.
 */
export function star(x, y, radius, colour, { rays = 5, inner = 0.382, edge = "none", edgeWidth = 0 } = {}) {
  const corners = Array.from({ length: rays * 2 }, (_, i) => {
    const length = i % 2 ? radius * inner : radius;
    // Starts at -90 degrees, so the first tip points up; even corners are tips, odd ones notches.
    const angle = (i * Math.PI) / rays - Math.PI / 2;
    return `${(x + length * Math.cos(angle)).toFixed(1)},${(y + length * Math.sin(angle)).toFixed(1)}`;
  });
  return `<polygon points="${corners.join(" ")}" fill="${colour}" stroke="${edge}" stroke-width="${edgeWidth}"/>`;
}

/** A present flag as a part of another one. */
export const inset = (code, x, y, width, height) =>
  flagDrawing(code).replace("<svg ", `<svg x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="none" `);

/** Two branches or sheaves that close around an emblem from below. */
export function wreath(x, y, radius, colour, leaves = 9) {
  const branch = side =>
    Array.from({ length: leaves }, (_, i) => {
      // 90 degrees is straight down. With side 1 the leaves climb from 78 to -57 degrees, with -1
      // they mirror this. At least two leaves are needed, since one would divide by zero.
      const angle = 90 - side * (12 + (i * 135) / (leaves - 1));
      const radians = (angle * Math.PI) / 180;
      // Each leaf turns around its own centre, leaning 65 degrees off its angle.
      return `<ellipse cx="${(x + radius * Math.cos(radians)).toFixed(1)}" cy="${(y + radius * Math.sin(radians)).toFixed(1)}" rx="${radius * 0.2}" ry="${radius * 0.09}" fill="${colour}" transform="rotate(${(angle + side * -65).toFixed(1)} ${(x + radius * Math.cos(radians)).toFixed(1)} ${(y + radius * Math.sin(radians)).toFixed(1)})"/>`;
    }).join("");
  return branch(1) + branch(-1);
}

/** A striding lion, looking to the hoist, with something in its raised paw. */
export const lion = (x, y, size, colour, held = "") =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})">` +
  `<rect x="-34" y="-18" width="72" height="32" rx="15" fill="${colour}"/>` +
  disc(-32, -20, 22, colour) +
  disc(-50, -17, 9, colour) +
  line("30,4 34,38 28,40", 11, colour) +
  line("16,8 12,38 6,40", 10, colour) +
  line("-22,6 -20,38 -26,40", 10, colour) +
  line("-30,0 -50,14 -56,6", 9, colour) +
  arc("M36 -8Q58 -14 50 -34Q46 -46 56 -50", 6, colour) +
  disc(57, -51, 6, colour) +
  held +
  "</g>";
