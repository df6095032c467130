// The wide picture that explains a battle.
import {
  disc,
  fire,
  glow,
  lit,
  ridge,
  rough,
  scene,
  shadowUnder,
  shape,
  sky,
  smoke,
  strokes,
  times,
  trees,
  unit,
  ground,
} from "./stage.mjs";

/**
 * The same width goes to the scene, its sky and its ridge; if one differed, part of the picture
 * would stay empty.
 */
const wide = 910;

export function drawViews(folder) {
  folder.add("UI", "tutorial_battle", scene(battle(), wide), wide);
}

const own = ["#D6DFE8", "#9DB0C2", "#4A6178"];
const hostile = ["#C0655A", "#93473F", "#5E2F2B"];

/**
 * Heights are halved, so the hexagons seem to lie on the ground. Corners point left and right.
 */
const hexagon = (x, y, radius) =>
  Array.from(
    { length: 6 },
    (_, i) => `${(x + radius * Math.cos((i * Math.PI) / 3)).toFixed(1)},${(y + radius * 0.5 * Math.sin((i * Math.PI) / 3)).toFixed(1)}`,
  ).join(" ");

/**
 * Painted from back to front. The shadows repeat the positions of the units, so moving a unit
 * means changing both.
 */
const battle = () =>
  sky(["#5E93AE", "#C9D6C2", "#F4E2B0"], 0.7, wide) +
  rough(
    ridge(256, 90, ["#8FA7A4", "#B9C0A0"], { seed: 4, width: wide }),
    trees(262, ["#4E7048", "#3A5638"], { seed: 2, size: 36, count: 50, to: 920 }),
  ) +
  ground(250, ["#A9B874", "#5E7C42", "#38502E"]) +
  strokes() +
  times(66, i => {
    // Columns are 93 apart, 1.5 times the radius, and odd ones sit half a row lower, so the edges
    // meet. The marked numbers 3, 14 and 25 are column 3 in rows 0 to 2.
    const [column, row] = [i % 11, Math.floor(i / 11)];
    return shape(
      hexagon(column * 93, 270 + row * 54 + (column % 2) * 27, 62),
      [3, 14, 25].includes(i) ? "#F6E08A" : "none",
      'fill-opacity="0.35" stroke="#F4F3D8" stroke-opacity="0.4" stroke-width="2"',
    );
  }) +
  [
    [120, 352],
    [250, 446],
    [60, 470],
    [800, 348],
    [870, 450],
  ]
    .map(([x, y]) => shadowUnder(x, y, 190))
    .join("") +
  lit(unit("T72", 120, 352, 1, own), unit("M1Abrams", 250, 446, 1.25, own), unit("M2Bradly", 60, 470, 1, own)) +
  lit(unit("T55", 800, 348, 0.9, hostile, true), unit("T80", 870, 450, 1.15, hostile, true)) +
  smoke(660, 290, 0.9, "#3A3632") +
  fire(650, 318, 0.6) +
  glow(384, 404, 34, "#FFE9A8") +
  disc(384, 404, 6, "#FFFFFF");
