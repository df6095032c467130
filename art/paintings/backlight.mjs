// Sky, sea and land with the light behind them, 910 units wide.
import { Resvg } from "@resvg/resvg-js";
import { box, chance, disc, glow, oval, ridge, round, shape, soft, times, unit } from "../scenes/stage.mjs";
import { coatAt, mix, toneAt, tonesAt, watersOf } from "./hours.mjs";

export const wide = 910;

/**
 * Numbers the ids of filters, gradients and masks for all functions here. Many of their results
 * end up in one picture, and with an id used twice a url(#...) could find the wrong definition.
 */
let drawn = 0;

/** Clouds whose lower edges catch the light: the same cloud twice, the dark one a little higher. */
const clouds = (hour, { seed = 3, cover = 0.5, stretch = 1, low = 300 } = {}) => {
  const id = `cloud${drawn++}`;
  // Turns noise into cloud of one colour: the matrix sets red, green and blue to constants and
  // makes the opacity 5 times the noise plus an offset. With a cover of 0.5 and no cut, cloud
  // begins at a noise of 0.48 and is full at 0.68; a cut of 0.28 moves the beginning to 0.536, so
  // the dark layer is smaller and leaves a bright border. Both layers need the same seed to match.
  const layer = (part, colour, shift, opacity, cut) => {
    // Needs a colour of six hex digits, as the pairs are cut out at 1, 3 and 5.
    const [red, green, blue] = [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16) / 255);
    return (
      `<filter id="${id}${part}" filterUnits="userSpaceOnUse" x="-20" y="-20" width="950" height="552" color-interpolation-filters="sRGB">` +
      `<feTurbulence type="fractalNoise" baseFrequency="${0.0042 / stretch} 0.016" numOctaves="5" seed="${seed}"/>` +
      `<feColorMatrix values="0 0 0 0 ${round(red * 100) / 100} 0 0 0 0 ${round(green * 100) / 100} 0 0 0 0 ${round(blue * 100) / 100} 5 0 0 0 ${round((-2.9 + cover - cut) * 100) / 100}"/></filter>` +
      `<g transform="translate(0 ${shift})"><rect y="-20" width="${wide}" height="${low + 40}" filter="url(#${id}${part})" opacity="${opacity}"/></g>`
    );
  };
  // The mask keeps the clouds whole down to 55% of low and lets them fade out by low: with 300,
  // from 165 on.
  return (
    `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0.55" stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient>` +
    `<mask id="${id}m" maskUnits="userSpaceOnUse" x="0" y="0" width="${wide}" height="512"><rect width="${wide}" height="${low}" fill="url(#${id})"/></mask>` +
    `<g mask="url(#${id}m)">${layer("a", hour.cloud[1], 0, 0.8, 0)}${layer("b", hour.cloud[0], -9, 0.85, 0.28)}</g>`
  );
};

/** Sky with its sun, or without when it has set or is hidden. */
export const firmament = (hour, x, y, { radius = 17, reach = 360, low = 300, ...more } = {}) =>
  box(0, 0, wide, low + 14, hour.sky) +
  glow(x, y, reach, hour.sun, 0.85) +
  clouds(hour, { low, ...more }) +
  glow(x, y, reach * 0.55, hour.sun, 0.55) +
  (radius ? soft(disc(x, y, radius * 1.5, hour.sun), 0.5) + disc(x, y, radius, mix(hour.sun, "#FFFFFF", 0.6)) : "");

export const stars = (count, low, colour = "#E8F0F4", seed = 5) => {
  const next = chance(seed * 911);
  // The power draws the stars upwards: a draw of 0.5 lands at 0.38 of low.
  return times(count, () => disc(next() * wide, next() ** 1.4 * low, 0.5 + next() * 0.8, colour, `opacity="${round(0.3 + next() * 0.6)}"`));
};

/** Water with long low waves and the sun's way over it: narrow far away, wide near. */
export const sea = (hour, y, sunX, { seed = 1, strength = 0.9, count = 140 } = {}) => {
  // All waves take their numbers from this one sequence, so one more or one fewer call to next
  // changes every wave after it.
  const next = chance(seed * 7127);
  const low = 512;
  const waves = mix(watersOf(hour)[3], watersOf(hour)[2], 0.3);
  return (
    box(-10, y, wide + 20, low - y + 10, watersOf(hour)) +
    times(110, i => {
      // 0 is the horizon and 1 the lower edge. The power crowds the waves far away, and the sizes
      // below grow with it.
      const down = next() ** 1.5;
      const colour = i % 3 ? waves : hour.sun;
      return oval(
        next() * wide,
        y + 3 + down * (low - y),
        10 + down * 80,
        0.4 + down * 2.2,
        colour,
        `opacity="${round(0.1 + next() * 0.25)}"`,
      );
    }) +
    times(count, () => {
      const down = next() ** 1.7;
      const reach = 15 + down * (low - y) * 0.5;
      const far = (next() + next() - 1) * reach;
      // The sum of two draws in far gathers the glints near the middle of the way. They stay
      // within reach, so the last factor falls from 1 to about 0.23 and does not become negative.
      const opacity = (0.25 + next() * 0.75) * strength * (1 - Math.abs(far) / reach / 1.3);
      return oval(
        sunX + far,
        y + 2 + down * (low - y),
        3 + down * 9 + next() * (4 + down * 26),
        0.5 + down * 1.5,
        mix(hour.sun, "#FFFFFF", 0.3),
        `opacity="${round(opacity)}"`,
      );
    })
  );
};

export const hills = (hour, y, rise, near, more = {}) => ridge(y, rise, tonesAt(hour, near), { width: wide, ...more });
/** Land of a given outline, the near parts darker. */
export const land = (hour, points, near, mist = -0.14) => shape(points, tonesAt(hour, near, mist));
/** How high the outline of such land is at x. */
export function surfaceAt(points, x) {
  const corners = points.split(" ").map(point => point.split(",").map(Number));
  // Finds the first edge that runs from left to right over x. Without one the index is -1 and the
  // next line throws, so x has to lie within the outline.
  const next = corners.findIndex(([right], i) => i > 0 && corners[i - 1][0] <= x && x <= right);
  const [[x1, y1], [x2, y2]] = [corners[next - 1], corners[next]];
  // An upright edge would divide by zero, so its second corner counts. Between 0,100 and 50,80 an
  // x of 25 gives 90.
  return x1 === x2 ? y2 : y1 + ((x - x1) / (x2 - x1)) * (y2 - y1);
}
export const mist = (hour, y, height, strength = 0.5, colour = hour.air[0]) => {
  const id = `mist${drawn++}`;
  const stop = (offset, opacity) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${opacity}"/>`;
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stop(0, 0)}${stop(0.6, strength)}${stop(1, 0)}</linearGradient>${box(0, y, wide, height, `url(#${id})`)}`;
};

/** Dark, with a bright edge where the light comes past it: from the left (-1), from above (0) or from the right (1). */
export function against(hour, from, drawing, { strength = 0.75, edge = 1.1 } = {}) {
  const id = `edge${drawn++}`;
  // A copy of the outline is moved away from the light, and what it leaves uncovered is the bright
  // edge. For light from the left the copy goes right and down, so the left and upper edges shine.
  return (
    `<filter id="${id}" x="-10%" y="-10%" width="120%" height="120%" color-interpolation-filters="sRGB"><feOffset in="SourceAlpha" dx="${-from * edge}" dy="${edge}" result="away"/>` +
    `<feComposite in="SourceAlpha" in2="away" operator="out" result="edge"/><feFlood flood-color="${hour.sun}" flood-opacity="${strength}"/><feComposite in2="edge" operator="in" result="rim"/>` +
    `<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="rim"/></feMerge></filter><g filter="url(#${id})">${drawing}</g>`
  );
}
/** Whatever is drawn, in one dark colour. */
export function shade(hour, near, drawing) {
  const id = `shade${drawn++}`;
  return `<filter id="${id}" x="-10%" y="-10%" width="120%" height="120%" color-interpolation-filters="sRGB"><feFlood flood-color="${toneAt(hour, near)}"/><feComposite in2="SourceAlpha" operator="in"/></filter><g filter="url(#${id})">${drawing}</g>`;
}

/**
 * Measuring needs a renderer, so each unit is measured once, at size 1, and callers multiply by
 * their own size.
 */
const measured = new Map();
function extentOf(name) {
  if (!measured.has(name)) {
    const drawing = unit(name, 0, 0, 1, ["#000000", "#000000", "#000000"]);
    measured.set(name, new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="-500 -500 1000 1000">${drawing}</svg>`).getBBox());
  }
  return measured.get(name);
}
/** A unit on the ground, with x at its middle. */
export function troops(hour, near, name, x, y, size, flip = false) {
  const extent = extentOf(name);
  // Moves the unit's origin so that its middle falls on x; a flipped unit needs the opposite
  // shift. With a left edge of -10, a width of 40 and size 2, an x of 100 gives 80, or 120 when
  // flipped.
  return unit(name, x - (flip ? -1 : 1) * (extent.x + extent.width / 2) * size, y, size, coatAt(hour, near), flip);
}

/** A ship with its reflection and the bright line where it meets the water. */
export const ship = (hour, near, name, x, y, size, { flip = false, from = 0 } = {}) => {
  const hull = troops(hour, near, name, x, y, size, flip);
  // The reflection is the hull mirrored at y and pressed to 0.4 of its height, and it lies under
  // the ship. The rim is at most as wide as size, so that it does not swallow a small ship.
  return (
    `<g transform="translate(${x} ${y}) scale(1 -0.4) translate(${-x} ${-y})" opacity="0.4">${soft(hull, 0.9)}</g>` +
    against(hour, from, hull, { edge: Math.min(1.1, size) }) +
    oval(x, y + 1, extentOf(name).width * 0.53 * size, 0.5 + size * 0.8, hour.sun, 'opacity="0.4"')
  );
};

/** Smoke that leans and thins out, made of many faint puffs. */
export const plume = (x, y, size, colour, { lean = 0.5, opacity = 0.17, seed = 1, count = 56 } = {}) => {
  const next = chance(seed * 6143);
  return soft(
    times(count, i => {
      // Climbs from 0 at the source to 1 at the top, with one puff in each step. Puffs grow on the
      // way while their opacity falls from 1.25 to 0.25 of the given one.
      const up = (i + next()) / count;
      const reach = 7 + up * 46;
      const [across, over] = [(next() - 0.5) * reach * 1.3 + Math.sin(up * 7 + seed) * 9, (next() - 0.5) * 12];
      const strength = Math.round(opacity * (1.25 - up) * 100) / 100;
      return oval(
        x + (lean * up * 170 + across) * size,
        y - (up ** 0.9 * 215 + over) * size,
        reach * size * (0.5 + next() * 0.5),
        reach * size * (0.36 + next() * 0.4),
        colour,
        `opacity="${strength}"`,
      );
    }),
  );
};

/** A shaft of light that ends in the air. */
export function ray(x, y, length, turn, spread, colour, strength) {
  const id = `ray${drawn++}`;
  const stop = (offset, opacity) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${round(opacity * 100) / 100}"/>`;
  // The shaft is built along the x axis and then turned around its source, so the gradient follows
  // its length at any angle. A turn of 0 points right, 90 down.
  return `<linearGradient id="${id}">${stop(0, strength)}${stop(0.45, strength * 0.4)}${stop(1, 0)}</linearGradient><g transform="translate(${x} ${y}) rotate(${turn})"><polygon points="0,-1.5 ${length},${-spread} ${length},${spread} 0,1.5" fill="url(#${id})"/></g>`;
}
export const lampAt = (hour, x, y, size = 1) =>
  glow(x, y, 13 * size, hour.lamp, hour.isDay ? 0.25 : 0.85) + disc(x, y, 1.6 * size, mix(hour.lamp, "#FFFFFF", 0.4));
