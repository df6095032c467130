// Scenes are 512 units wide and built like a stage: sky, far, middle and near layers, each darker than the last.
import { placedGlyph } from "../library.mjs";

const round = number => Math.round(number * 10) / 10;

export const moods = {
  good: { top: "#2F5668", low: "#EBBF82", far: "#87A09A", mid: "#44697A", near: "#16252F", glow: "#F6CF7C" },
  bad: { top: "#2A2433", low: "#C9704E", far: "#84504E", mid: "#4D333C", near: "#17121A", glow: "#F5A45F" },
  neutral: { top: "#22354D", low: "#A9C1CF", far: "#7794A9", mid: "#415E78", near: "#131F2D", glow: "#EFDDA6" },
};

export const times = (count, draw) => Array.from({ length: count }, (_, i) => draw(i)).join("");
export const box = (x, y, width, height, colour, more = "") =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" fill="${colour}" ${more}/>`;
export const disc = (x, y, radius, colour, more = "") =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="${colour}" ${more}/>`;
export const shape = (points, colour, more = "") => `<polygon points="${points}" fill="${colour}" ${more}/>`;
export const line = (points, width, colour, more = "") =>
  `<polyline points="${points}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
export const curve = (path, colour, more = "") => `<path d="${path}" fill="${colour}" ${more}/>`;
/** An icon that stands on the ground. */
export const standing = (icon, x, ground, size, colour) => placedGlyph(icon, x, ground - size / 2 + size * 0.04, size, colour);
export const afloat = placedGlyph;

export const scene = (
  { top, low },
  drawing,
  width = 512,
  height = 512,
) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
  <defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${top}"/><stop offset="0.8" stop-color="${low}"/></linearGradient></defs>
  <rect width="${width}" height="${height}" fill="url(#sky)"/>${drawing}</svg>`;

export const sun = ({ glow }, x, y, radius = 44) =>
  disc(x, y, radius * 2.1, glow, 'opacity="0.16"') +
  disc(x, y, radius * 1.45, glow, 'opacity="0.22"') +
  disc(x, y, radius, glow, 'opacity="0.9"');
export const ground = (y, colour) => box(0, y, 1024, 520 - y, colour);
export const hills = (y, colour) => curve(`M0 ${y}Q90 ${y - 66} 190 ${y - 14}T390 ${y - 26}T620 ${y - 6}V520H0Z`, colour);
export const mountains = (y, colour) =>
  shape(`0,${y} 70,${y - 78} 120,${y - 30} 196,${y - 128} 270,${y - 44} 330,${y - 96} 402,${y - 22} 462,${y - 70} 540,${y}`, colour);

export const skyline = (y, colour, windows) =>
  [
    [0, 54, 96],
    [50, 40, 150],
    [94, 62, 82],
    [160, 36, 186],
    [200, 58, 120],
    [262, 44, 160],
    [310, 66, 92],
    [380, 38, 200],
    [422, 54, 128],
    [474, 44, 88],
  ]
    .map(
      ([x, width, height], i) =>
        box(x, y - height, width, height, colour) +
        (windows
          ? times(5, row =>
              times(3, column =>
                (row * 3 + column + i) % 4 === 0
                  ? box(x + 8 + (column * (width - 12)) / 3, y - height + 12 + row * 16, 5, 7, windows, 'opacity="0.75"')
                  : "",
              ),
            )
          : ""),
    )
    .join("");

/** A speaker's hall: lit wall, rows of light falling from above. */
export const hall = ({ mid, far, glow, near }) =>
  box(0, 0, 512, 400, mid) +
  times(7, i => box(10 + i * 76, 40, 36, 330, far, 'opacity="0.28"')) +
  shape("256,-40 90,400 422,400", glow, 'opacity="0.16"') +
  ground(392, near);

export const flag = (x, foot, height, cloth, pole, stripe) =>
  line(`${x},${foot} ${x},${foot - height}`, 4, pole) +
  curve(`M${x} ${foot - height}q20 -8 36 0t34 0v40q-18 8 -34 0t-36 0z`, cloth) +
  (stripe ? curve(`M${x} ${foot - height + 14}q20 -8 36 0t34 0v12q-18 8 -34 0t-36 0z`, stripe) : "");

export const smoke = (x, y, colour, size = 1) =>
  [
    [0, 0, 20],
    [14, -26, 26],
    [-8, -54, 32],
    [18, -88, 40],
    [-6, -128, 48],
  ]
    .map(([dx, dy, radius], i) => disc(x + dx * size, y + dy * size, radius * size, colour, `opacity="${0.62 - i * 0.1}"`))
    .join("");
export const fire = (x, y, size) =>
  curve(
    `M${x - 20 * size} ${y}Q${x - 34 * size} ${y - 34 * size} ${x - 8 * size} ${y - 56 * size}Q${x - 6 * size} ${y - 36 * size} ${x + 4 * size} ${y - 70 * size}Q${x + 36 * size} ${y - 34 * size} ${x + 20 * size} ${y}Z`,
    "#F08A3C",
  ) +
  curve(
    `M${x - 10 * size} ${y}Q${x - 14 * size} ${y - 20 * size} ${x} ${y - 38 * size}Q${x + 16 * size} ${y - 18 * size} ${x + 10 * size} ${y}Z`,
    "#FBD277",
  );

export const coins = (x, foot, count, { glow }) =>
  times(
    count,
    i =>
      curve(`M${x - 24} ${foot - i * 10}v-8a24 7 0 0 1 48 0v8a24 7 0 0 1 -48 0z`, i % 2 ? glow : "#D9A94E") +
      `<ellipse cx="${x}" cy="${foot - i * 10 - 8}" rx="24" ry="7" fill="#F9E2A8"/>`,
  );

export const containers = (x, foot, colours) =>
  colours
    .map((column, i) =>
      column
        .map(
          (colour, j) =>
            box(x + i * 66, foot - 28 - j * 30, 62, 28, colour) +
            times(5, k => box(x + i * 66 + 8 + k * 11, foot - 24 - j * 30, 2, 20, "#000000", 'opacity="0.2"')),
        )
        .join(""),
    )
    .join("");

const hats = {
  helmet: colour => curve("M-11 -90Q-11 -104 0 -104Q11 -104 11 -90Z", colour) + box(-13, -92, 26, 3.5, colour),
  cap: colour => curve("M-12 -96Q-14 -106 0 -107Q14 -106 12 -96Z", colour) + box(-9, -98, 21, 4, colour),
  hard: (_, accent) => curve("M-10 -94Q-10 -105 0 -105Q10 -105 10 -94Z", accent) + box(-12, -96, 26, 3, accent),
  hair: colour => curve("M-9 -92Q-14 -74 -10 -72H10Q14 -74 9 -92Z", colour),
};

const arms = {
  down: "15,-60 14,-42",
  bent: "18,-60 26,-66",
  up: "20,-90 22,-112",
  forward: "24,-68 38,-72",
  hip: "22,-62 12,-50",
  high: "22,-84 34,-100",
};
const arm = (side, pose, colour) =>
  line(
    `${side * 10},-75 ${arms[pose]
      .split(" ")
      .map(point =>
        point
          .split(",")
          .map((value, i) => (i ? value : value * side))
          .join(","),
      )
      .join(" ")}`,
    7,
    colour,
  );

/** Somebody 100 units tall times size, with feet at x, y. Poses name the arms. */
export const person = (
  x,
  y,
  size,
  colour,
  { left = "down", right = "down", hat, skirt = false, walking = false, bag, accent, flip = false, held = "" } = {},
) =>
  `<g transform="translate(${round(x)} ${round(y)}) scale(${flip ? -size : size} ${size})">` +
  (bag ? box(-26, -78, 15, 30, bag, 'rx="4"') : "") +
  disc(0, -92, 9, colour) +
  curve("M-14 -74Q-13 -81 -4 -82H4Q13 -81 14 -74L10 -40H-10Z", colour) +
  (skirt
    ? shape("-10,-44 10,-44 15,-16 -15,-16", colour) + line("-5,-18 -5,-2", 6, colour) + line("5,-18 5,-2", 6, colour)
    : walking
      ? line("-3,-42 -13,-20 -18,-1", 8, colour) + line("3,-42 12,-22 12,-1", 8, colour)
      : line("-5,-42 -6,-2", 8.5, colour) + line("5,-42 6,-2", 8.5, colour)) +
  arm(-1, left, colour) +
  arm(1, right, colour) +
  (hat ? hats[hat](colour, accent) : "") +
  held +
  "</g>";

/** Heads and shoulders seen from behind, for an audience at the lower edge. */
export const audience = (y, colour, count = 7, size = 1) =>
  times(count, i => {
    const x = (512 / count) * (i + 0.5) + (i % 2) * 6;
    return (
      disc(x, y - 34 * size, 17 * size, colour) +
      curve(
        `M${x - 40 * size} ${y + 40}Q${x - 38 * size} ${y - 16 * size} ${x} ${y - 18 * size}Q${x + 38 * size} ${y - 16 * size} ${x + 40 * size} ${y + 40}Z`,
        colour,
      )
    );
  });

export const lectern = (x, foot, colour, accent) =>
  shape(`${x - 30},${foot - 74} ${x + 30},${foot - 74} ${x + 22},${foot} ${x - 22},${foot}`, colour) +
  disc(x, foot - 46, 10, accent) +
  line(`${x + 10},${foot - 76} ${x + 4},${foot - 92}`, 2.5, colour);
export const desk = (x, foot, width, colour) =>
  box(x, foot - 46, width, 9, colour) + box(x + 8, foot - 40, 8, 40, colour) + box(x + width - 16, foot - 40, 8, 40, colour);
export const rifle = line("-22,-74 30,-54", 4, "#0B1016");
