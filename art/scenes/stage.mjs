// Scenes are 512 units wide and built like a stage: sky or wall, far, middle and near layers. Filters give them the light and
// the strokes of a painting. Wherever a colour is asked for, a list of colours runs from top to bottom.
import { placedGlyph } from "../library.mjs";
import { silhouette } from "../units/units.mjs";

/**
 * One decimal keeps the markup short: 12.345 becomes 12.3. Exact halves go up, so 0.75 becomes
 * 0.8.
 */
export const round = number => Math.round(number * 10) / 10;

/**
 * One counter for paint and glow together, never reset, so gradient ids stay different even when
 * several scenes end up in the same document. The same drawing therefore gets other ids each time
 * it is built.
 */
let fades = 0;
/**
 * A single colour goes straight into the element. A list becomes a gradient written just before
 * the element that uses it, and because the gradient spans that element's own box, each shape runs
 * through the whole list by itself.
 */
const paint = (colours, draw) => {
  if (typeof colours === "string") return draw(colours);
  const id = `fade${fades++}`;
  // Three colours land on 0, 0.5 and 1; four land on 0, 0.3, 0.7 and 1 after rounding. A list
  // needs at least two entries, since one alone would divide 0 by 0, which is why some callers
  // repeat a colour.
  const stops = colours.map((colour, i) => `<stop offset="${round(i / (colours.length - 1))}" stop-color="${colour}"/>`);
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops.join("")}</linearGradient>${draw(`url(#${id})`)}`;
};

/**
 * The callback gets 0, 1, 2 and so on, strictly in that order, which matters where it draws
 * numbers from chance. A count of 0 gives an empty string.
 */
export const times = (count, draw) => Array.from({ length: count }, (_, i) => draw(i)).join("");
/**
 * The text in more goes into the tag as it is, for opacity, rx or stroke. It must not set fill
 * again, because an attribute may appear only once.
 */
export const box = (x, y, width, height, colour, more = "") =>
  paint(colour, fill => `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" fill="${fill}" ${more}/>`);
export const disc = (x, y, radius, colour, more = "") =>
  paint(colour, fill => `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="${fill}" ${more}/>`);
export const oval = (x, y, rx, ry, colour, more = "") =>
  paint(colour, fill => `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}" fill="${fill}" ${more}/>`);
/**
 * Unlike box and disc, this does not round: the points arrive as finished text, so the caller does
 * the rounding.
 */
export const shape = (points, colour, more = "") => paint(colour, fill => `<polygon points="${points}" fill="${fill}" ${more}/>`);
/**
 * The colour has to be a single one, as it skips paint and a list would be written out with
 * commas.
 */
export const line = (points, width, colour, more = "") =>
  `<polyline points="${points}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
export const curve = (path, colour, more = "") => paint(colour, fill => `<path d="${path}" fill="${fill}" ${more}/>`);
/**
 * The drawing is scaled first, then turned, then moved, so its own 0,0 ends up at x,y. A flip
 * mirrors it around that point: with size 2, the spot 10,5 lands at -20,10 from x,y.
 */
export const at = (x, y, drawing, { size = 1, turn = 0, flip = false } = {}) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${flip ? -size : size} ${size})">${drawing}</g>`;

export const afloat = placedGlyph;
export const unit = (name, x, y, size, tones, flip = false) => at(x, y, silhouette(name, tones), { size, flip });

// ---- Light and strokes ----

const filter = (id, steps, room = 'x="-10%" y="-10%" width="120%" height="120%"') =>
  `<filter id="${id}" ${room} color-interpolation-filters="sRGB">${steps}</filter>`;
/**
 * All three colour rows read only the red channel, so coloured noise turns grey, and the last row
 * makes it opaque. With a gain of 1.3 and a base of -0.06, a red of 0.5 becomes 0.59.
 */
const grey = (gain, base) => `<feColorMatrix values="${`${gain} 0 0 0 ${base} `.repeat(3)}0 0 0 0 1"/>`;

const filters = width => {
  // Noise filters work on a frame in scene units, 20 beyond every edge, instead of the box of what
  // is drawn. A scene 910 wide gets a frame of 950.
  const wholeScene = `filterUnits="userSpaceOnUse" x="-20" y="-20" width="${width + 40}" height="552"`;
  // In clouds, opacity comes from the noise as 2.8 times red minus 1.2: below about 0.43 the sky
  // stays clear, above about 0.79 the cloud is solid. The blurs get 60% of room on each side
  // because a filter cuts off whatever leaves its region.
  return (
    // Roundness: light from the upper left falls on whatever is drawn.
    filter(
      "round",
      `<feGaussianBlur in="SourceAlpha" stdDeviation="4"/>
    <feDiffuseLighting surfaceScale="6" diffuseConstant="1.3" lighting-color="#FFF6E6"><feDistantLight azimuth="225" elevation="52"/></feDiffuseLighting>
    <feComposite in2="SourceGraphic" operator="arithmetic" k1="1.1"/><feComposite in2="SourceAlpha" operator="in"/>`,
    ) +
    filter(
      "brush",
      `<feTurbulence type="fractalNoise" baseFrequency="0.04" numOctaves="3" seed="4"/><feDisplacementMap in="SourceGraphic" scale="8" xChannelSelector="R" yChannelSelector="G"/>`,
      wholeScene,
    ) +
    filter(
      "strokes",
      `<feTurbulence type="fractalNoise" baseFrequency="0.011 0.06" numOctaves="4" seed="9"/>${grey(1.3, -0.06)}`,
      wholeScene,
    ) +
    filter("canvas", `<feTurbulence type="fractalNoise" baseFrequency="0.09" numOctaves="2" seed="2"/>${grey(1.2, -0.06)}`, wholeScene) +
    filter(
      "clouds",
      `<feTurbulence type="fractalNoise" baseFrequency="0.006 0.017" numOctaves="5" seed="3"/><feColorMatrix values="0 0 0 0 1 0 0 0 0 0.96 0 0 0 0 0.88 2.8 0 0 0 -1.2"/>`,
      wholeScene,
    ) +
    filter("soft", `<feGaussianBlur stdDeviation="7"/>`, 'x="-60%" y="-60%" width="220%" height="220%"') +
    filter("softer", `<feGaussianBlur stdDeviation="20"/>`, 'x="-60%" y="-60%" width="220%" height="220%"')
  );
};

/** Things and people that the light makes round. */
export const lit = (...drawings) => `<g filter="url(#round)">${drawings.join("")}</g>`;
/** Land, walls and all that stays behind: with uneven edges, as a brush leaves them. */
export const rough = (...drawings) => `<g filter="url(#brush)">${drawings.join("")}</g>`;
/**
 * Opacity counts for the blurred group as a whole, so overlapping shapes inside do not show
 * through one another because of it.
 */
export const soft = (drawing, opacity = 1) => `<g filter="url(#soft)" opacity="${opacity}">${drawing}</g>`;
/**
 * The filter replaces the rectangle's own paint with noise, and soft-light mixes that with what
 * lies beneath, so this belongs after the things it should texture. Its 1024 units also cover
 * scenes wider than 512.
 */
export const strokes = (opacity = 0.27) =>
  `<rect width="1024" height="512" filter="url(#strokes)" style="mix-blend-mode:soft-light" opacity="${opacity}"/>`;

/**
 * The filters that lit, rough, soft and strokes refer to by id are defined here and in cutOut, so
 * their output needs one of these two around it. Canvas grain and dusk come after the drawing
 * because they work on everything below them. The dusk is clear up to 55% of its radius and
 * reaches 28% at its rim.
 */
export const scene = (
  drawing,
  width = 512,
  height = 512,
) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs>${filters(width)}
  <radialGradient id="dusk" cx="0.45" cy="0.45" r="0.75"><stop offset="0.55" stop-color="#0B1018" stop-opacity="0"/><stop offset="1" stop-color="#0B1018" stop-opacity="0.28"/></radialGradient></defs>
  ${drawing}<rect width="${width}" height="${height}" filter="url(#canvas)" style="mix-blend-mode:soft-light" opacity="0.16"/>
  <rect width="${width}" height="${height}" fill="url(#dusk)"/></svg>`;

/** A thing without a room around it, in a frame of x, y, width and height. */
export const cutOut = (drawing, frame) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${frame.map(round).join(" ")}"><defs>${filters(512)}</defs>${drawing}</svg>`;

/** Light that fades around its middle. */
export function glow(x, y, radius, colour, opacity = 1) {
  const id = `glow${fades++}`;
  // Each stop is scaled by the opacity: at 0.5 the middle has 0.5, the ring at 35% of the radius
  // 0.21, and the rim 0. The colour must be a single one.
  const stop = (offset, strength) => `<stop offset="${offset}" stop-color="${colour}" stop-opacity="${strength * opacity}"/>`;
  return `<radialGradient id="${id}">${stop(0, 1)}${stop(0.35, 0.42)}${stop(1, 0)}</radialGradient>${disc(x, y, radius, `url(#${id})`)}`;
}
/**
 * The colour tints only the halo, which reaches five times the radius; the disc itself keeps its
 * near white.
 */
export const sun = (x, y, radius, colour = "#FFE9B8") => glow(x, y, radius * 5, colour, 0.75) + soft(disc(x, y, radius, "#FFF8E4"), 0.95);
/**
 * The cloud rectangle needs no fill, as its filter ignores it and puts noise there. A wider scene
 * must pass its width here too, or the sky ends at 512.
 */
export const sky = (colours, clouds = 0.6, width = 512) =>
  box(0, 0, width, 512, colours) + `<rect width="${width}" height="512" filter="url(#clouds)" opacity="${clouds}"/>`;
/** A shaft of light or a searchlight. */
export const beam = (points, colour, opacity = 0.3) => soft(shape(points, colour), opacity);

// ---- Land ----

/** The same numbers for the same seed, from 0 to 1. */
export const chance = seed => () => {
  // The argument itself is the running state, so every call of chance has a row of its own. The
  // product stays far below 2 to the power of 53 and is therefore exact, and adding 11 gets a seed
  // of 0 moving.
  seed = (seed * 16807 + 11) % 2147483647;
  // The result can be 0 but never 1. Seed 1 gives a state of 16818, a remainder of 6811 and so
  // about 0.68.
  return (seed % 10007) / 10007;
};

/** The outline of hills or, with more roughness, of mountains. */
export function ridge(y, rise, colours, { seed = 1, roughness = 0.5, width = 512 } = {}) {
  // Ridge, trees, town and water each multiply the seed by another factor, so that seed 1 does not
  // give all of them the same row of numbers.
  const next = chance(seed * 7919);
  let heights = [next(), next(), next(), next(), next()];
  // Each step puts a new point between every two neighbours, shifted by at most half the swing,
  // and the swing shrinks by the roughness. Five heights grow to 9, 17, 33, 65 and then 129, a
  // point every 4 units at a width of 512.
  for (let step = 0, swing = 0.5; step < 5; step++, swing *= roughness)
    heights = heights.flatMap((height, i) => (i ? [(heights[i - 1] + height) / 2 + (next() - 0.5) * swing, height] : [height]));
  const points = heights.map((height, i) => `${round((i * width) / (heights.length - 1))},${round(y - height * rise)}`);
  // The outline closes 9 units outside both sides and below the frame, so the uneven edge from
  // rough, which shifts things by up to 4 units, does not open a gap at the border.
  return shape(
    `-9,520 -9,${round(y - heights[0] * rise)} ${points.join(" ")} ${width + 9},${round(y - heights.at(-1) * rise)} ${width + 9},520`,
    colours,
  );
}
/**
 * It reaches from -10 to 1034 and down to 522 whatever the scene's width, so y has to lie above
 * 522.
 */
export const ground = (y, colours) => box(-10, y, 1044, 522 - y, colours);
export const shadowUnder = (x, y, width) => soft(oval(x, y, width / 2, width / 11, "#05080C"), 0.5);

export function trees(y, colours, { seed = 1, size = 40, count = 16, from = -10, to = 520 } = {}) {
  const next = chance(seed * 104729);
  return times(count, i => {
    // Every tree has its own slot and stands anywhere within it, which avoids both bare stretches
    // and an even row. With the defaults a slot is about 33 units wide.
    const x = from + ((i + next()) * (to - from)) / count;
    const high = size * (0.7 + next() * 0.6);
    // Three triangles from top to bottom, each lower and wider and laid over the one before. Every
    // one starts the colour list afresh, which sets the tiers apart.
    return times(3, part =>
      shape(
        `${round(x)},${round(y - high + part * high * 0.2)} ${round(x - high * (0.14 + part * 0.06))},${round(y - high * 0.55 + part * high * 0.26)} ${round(x + high * (0.14 + part * 0.06))},${round(y - high * 0.55 + part * high * 0.26)}`,
        colours,
      ),
    );
  });
}

/** Houses of a town, with lamps in some windows. */
export function town(y, colours, { seed = 1, high = 150, wide = 46, lamps, from = -20, to = 530 } = {}) {
  const next = chance(seed * 15485);
  let drawing = "";
  // There is no counter: x moves on by the width of each house, so wide must be above 0 or the
  // loop would not end. The last house may stick out beyond to.
  for (let x = from; x < to;) {
    const width = wide * (0.7 + next() * 0.7);
    const height = high * (0.4 + next() * 0.6);
    // The extra unit of width closes the seam to the next house, and the 4 units of height sink
    // the foot below y.
    drawing += box(x, y - height, width + 1, height + 4, colours);
    drawing += next() > 0.6 ? box(x + width * 0.35, y - height - 14, width * 0.2, 16, colours) : "";
    // Windows take numbers from the same row as the houses, so the same seed with and without
    // lamps gives different houses after the first. A house 150 high and 46 wide has room for 8
    // rows of 3 windows.
    if (lamps)
      for (let row = 0; row < height / 17 - 1; row++)
        for (let column = 0; column < width / 12 - 1; column++)
          if (next() > 0.62)
            drawing += box(x + 6 + column * 12, y - height + 9 + row * 17, 5.5, 8, lamps, `opacity="${round(0.4 + next() * 0.6)}"`);
    x += width;
  }
  return drawing;
}

export const water = (y, colours, gleam, { seed = 1, width = 512 } = {}) => {
  const next = chance(seed * 7523);
  return (
    ground(y, colours) +
    times(46, () => {
      // The power crowds the gleams towards the horizon: a draw of 0.5 becomes about 0.33. The
      // same value sets place, length and thickness, so far gleams are short and thin, and near
      // ones reach 84 by 4.
      const down = next() ** 1.6;
      const long = 14 + down * 70;
      return box(
        next() * width - long / 2,
        y + 4 + down * (500 - y),
        long,
        1 + down * 3,
        gleam,
        `rx="2" opacity="${round(0.15 + next() * 0.4)}"`,
      );
    })
  );
};

// ---- Rooms ----

/** A wall with light from the upper left, and a floor. */
export const room = (wall, floor, light = "#FFE3B0", foot = 400) =>
  box(0, 0, 512, foot + 4, wall) +
  glow(110, 60, 380, light, 0.5) +
  strokes(0.24) +
  ground(foot, floor) +
  beam(`60,${foot} 250,${foot} 400,520 40,520`, light, 0.14);
/**
 * Frame, view and bars are laid over one another in this order. The frame adds 7 units on every
 * side of the given measures, and view is a colour or a list of them.
 */
export const window = (x, y, width, height, view, frame = "#3A2E28") =>
  box(x - 7, y - 7, width + 14, height + 14, frame) +
  box(x, y, width, height, view) +
  box(x + width / 2 - 2.5, y, 5, height, frame) +
  box(x, y + height * 0.45, width, 5, frame);
/** A speaker's hall: curtains, and light falling from above. */
export const hall = (curtain, floor, light = "#FFE9C0") =>
  box(0, 0, 512, 404, curtain) +
  times(11, i => box(i * 48 - 8, 0, 24, 402, ["#000000", "#000000"], 'opacity="0.16"')) +
  strokes(0.24) +
  ground(398, floor) +
  beam("200,-60 300,-60 440,420 60,420", light, 0.34) +
  soft(oval(250, 420, 190, 22, light), 0.3);
/**
 * The top lies 10 units above y, so things standing on the desk have their foot at y - 10.
 */
export const desk = (x, y, width, colours, depth = 74) =>
  box(x + 8, y, width - 16, depth, colours) +
  box(x, y - 10, width, 14, colours, 'rx="3"') +
  box(x, y - 10, width, 4, "#FFFFFF", 'opacity="0.16" rx="2"');
export const lectern = (x, foot, colours, emblem) =>
  shape(`${x - 46},${foot - 118} ${x + 46},${foot - 118} ${x + 36},${foot} ${x - 36},${foot}`, colours) +
  box(x - 54, foot - 128, 108, 13, colours, 'rx="3"') +
  disc(x, foot - 70, 17, emblem) +
  disc(x, foot - 70, 11, "#00000033") +
  line(`${x + 16},${foot - 128} ${x + 10},${foot - 152}`, 3, "#15181C") +
  line(`${x - 16},${foot - 128} ${x - 10},${foot - 152}`, 3, "#15181C");

// ---- Things ----

/** Cloth in the wind: two or three stripes with folds. */
export function flag(x, foot, height, stripes, { size = 1, flip = false } = {}) {
  const high = (54 * size) / stripes.length;
  const cloth = stripes.map((colour, i) => {
    const y = 4 + i * high;
    // The upper edge is one wave, as t mirrors the bend of q, and the lower edge runs the same
    // wave back. Half a unit of overlap hides the seam between stripes.
    return `<path d="M0 ${y}q${22 * size} -9 ${42 * size} 0t${42 * size} 0v${high + 0.5}q${-22 * size} 9 ${-42 * size} 0t${-42 * size} 0z" fill="${colour}"/>`;
  });
  const fold = `<path d="M${34 * size} 2q${10 * size} 4 ${18 * size} 4v${54 * size}q${-9 * size} -2 ${-18 * size} -5z" fill="#000" opacity="0.2"/>`;
  // Size is already worked into the cloth's numbers, so at gets only the flip; passing size as
  // well would scale twice. The cloth begins at 0, so a flip swings it to the other side of the
  // pole.
  return (
    line(`${x},${foot} ${x},${foot - height}`, 4 * size, "#6A5A44") +
    disc(x, foot - height - 3, 4 * size, "#E3C26A") +
    at(x, foot - height, cloth.join("") + fold, { flip })
  );
}

export function smoke(x, y, size, colour, { lean = 0.4, opacity = 0.75 } = {}) {
  // Going up, the puffs grow from 13 to 47 times size and fade from 0.8 to 0.1 with the default
  // opacity, while the sine sways them sideways.
  const puffs = times(11, i =>
    disc(
      x + lean * i * 13 * size + Math.sin(i * 2.3) * 11 * size,
      y - i * 15 * size,
      (13 + i * 3.4) * size,
      colour,
      `opacity="${round(opacity * (1 - i / 12))}"`,
    ),
  );
  // The same puffs appear twice, blurred and then crisp at 40% of their opacity, which gives the
  // smoke some body. The replacement finds the opacity by its exact spelling in the puffs above,
  // so both must change together.
  return `<g filter="url(#brush)">${soft(puffs)}${puffs.replace(/opacity="([\d.]+)"/g, (_, value) => `opacity="${round(value * 0.4)}"`)}</g>`;
}
const flame = (x, y, size, colours) =>
  curve(
    `M${x - 20 * size} ${y}Q${x - 38 * size} ${y - 36 * size} ${x - 10 * size} ${y - 62 * size}Q${x - 8 * size} ${y - 40 * size} ${x + 2 * size} ${y - 88 * size}Q${x + 8 * size} ${y - 56 * size} ${x + 18 * size} ${y - 64 * size}Q${x + 38 * size} ${y - 30 * size} ${x + 20 * size} ${y}Z`,
    colours,
  );
/**
 * The largest flame comes first so that the paler, smaller ones stay visible inside it. At size 1
 * they are about 88, 60 and 32 high, all standing on y.
 */
export const fire = (x, y, size) =>
  glow(x, y - 30 * size, 110 * size, "#FF8A3A", 0.6) +
  flame(x, y, size, ["#E2542A", "#F58A34"]) +
  flame(x + 2 * size, y, size * 0.68, ["#F9A63C", "#FFC95E"]) +
  flame(x, y, size * 0.36, ["#FFE08A", "#FFF6D0"]);

/**
 * The pile is built from the foot up, so each coin covers part of the one below.
 */
export const coins = (x, foot, count, size = 1) =>
  times(count, i => {
    const y = foot - i * 9 * size;
    // The offset depends on x as well, so piles side by side lean differently but look the same on
    // every run. It stays within 2 units at any size.
    const shift = Math.sin(i * 2.1 + x) * 2;
    return (
      curve(
        `M${x - 24 * size + shift} ${y}v${-8 * size}a${24 * size} ${8 * size} 0 0 1 ${48 * size} 0v${8 * size}a${24 * size} ${8 * size} 0 0 1 ${-48 * size} 0z`,
        ["#E6B54E", "#9A6A22"],
      ) +
      oval(x + shift, y - 8 * size, 24 * size, 8 * size, ["#FBE39B", "#E9BC55"]) +
      oval(x + shift, y - 8 * size, 16 * size, 5 * size, "#D9A441", 'opacity="0.6"')
    );
  });
export const notes = (x, y, size = 1, turn = 0) =>
  at(
    x,
    y,
    box(-30, -12, 60, 24, ["#A9C79A", "#6E9468"]) +
      box(-27, -9, 54, 18, "none", 'stroke="#DCE9CC" stroke-width="1.4"') +
      disc(0, 0, 7, "#DCE9CC") +
      box(-8, -12.5, 16, 25, "#E6D9A8", 'opacity="0.85"'),
    { size, turn },
  );
/**
 * Everything is drawn around 0,0, so the sheet turns about its middle. Every third line is
 * shorter, like the end of a paragraph.
 */
export const paper = (x, y, width, height, turn = 0, lines = 6) =>
  at(
    x,
    y,
    box(-width / 2, -height / 2, width, height, ["#FBF6E8", "#DCD3BC"]) +
      times(lines, i =>
        box(-width * 0.38, -height * 0.36 + (i * height * 0.72) / lines, width * (i % 3 === 2 ? 0.5 : 0.76), height * 0.03, "#8D8672"),
      ),
    { turn },
  );
/**
 * A groove every 9 units: a width of 60 gives 6 of them, the last at 50. The height must exceed 6,
 * or the grooves have nothing left.
 */
export const crate = (x, y, width, height, colours) =>
  box(x, y, width, height, colours) +
  times(Math.floor(width / 9), i => box(x + 5 + i * 9, y + 3, 2, height - 6, "#000000", 'opacity="0.2"')) +
  box(x, y, width, 3, "#FFFFFF", 'opacity="0.2"');
