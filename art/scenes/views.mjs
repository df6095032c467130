// The wide pictures of campaigns and lessons.
import {
  box,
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
  sun,
  times,
  trees,
  unit,
  water,
  ground,
} from "./stage.mjs";

const wide = 910;

export function drawViews(folder) {
  folder.add("UI", "campaign_mediterranean", scene(mediterranean(), wide), wide);
  folder.add("UI", "tutorial_battle", scene(battle(), wide), wide);
}

const own = ["#D6DFE8", "#9DB0C2", "#4A6178"];
const hostile = ["#C0655A", "#93473F", "#5E2F2B"];

const house = i => {
  const [x, y] = [12 + i * 25, 216 + (i % 3) * 16 + Math.max(0, i - 5) * 21];
  return (
    box(x, y, 21, 34, i % 2 ? ["#F4E8D2", "#BFA888"] : ["#E6CFAE", "#A88A68"]) +
    shape(`${x - 3},${y} ${x + 10},${y - 12} ${x + 24},${y}`, "#B5623F") +
    box(x + 7, y + 9, 6, 9, "#4A5A66")
  );
};

const mediterranean = () =>
  sky(["#3E7C9E", "#D9B48C", "#FBD798"], 0.7, wide) +
  sun(560, 232, 34) +
  rough(ridge(300, 90, ["#8FA5AC", "#D0B796"], { seed: 6, width: wide })) +
  water(292, ["#D9B184", "#3F8292", "#1E4C62"], "#FFEFC4", { width: wide }) +
  strokes() +
  lit(unit("OHPerry", 330, 342, 0.8, ["#9DB0B6", "#7A9098", "#4A626C"]), unit("GFord", 660, 334, 1, ["#9DB0B6", "#7A9098", "#4A626C"])) +
  rough(shape("-9,520 -9,236 60,214 120,236 150,290 240,330 276,380 250,430 212,470 226,520", ["#8A9A5E", "#3E4A30"])) +
  lit(times(9, house)) +
  lit(unit("ArleighBurke", 490, 412, 1.5, ["#B9C8CE", "#8CA2AC", "#4E6874"]));

const hexagon = (x, y, radius) =>
  Array.from(
    { length: 6 },
    (_, i) => `${(x + radius * Math.cos((i * Math.PI) / 3)).toFixed(1)},${(y + radius * 0.5 * Math.sin((i * Math.PI) / 3)).toFixed(1)}`,
  ).join(" ");

const battle = () =>
  sky(["#5E93AE", "#C9D6C2", "#F4E2B0"], 0.7, wide) +
  rough(
    ridge(256, 90, ["#8FA7A4", "#B9C0A0"], { seed: 4, width: wide }),
    trees(262, ["#4E7048", "#3A5638"], { seed: 2, size: 36, count: 50, to: 920 }),
  ) +
  ground(250, ["#A9B874", "#5E7C42", "#38502E"]) +
  strokes() +
  times(66, i => {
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
