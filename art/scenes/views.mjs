// The wide pictures of campaigns and lessons.
import { box, curve, disc, ground, line, moods, mountains, scene, shape, sun, times } from "./stage.mjs";
import { silhouette } from "../units/units.mjs";

const wide = 910;

export function drawViews(folder) {
  folder.add("UI", "campaign_mediterranean", scene(moods.good, mediterranean(moods.good), wide), 910);
  folder.add("UI", "tutorial_battle", scene(moods.neutral, battle(moods.neutral), wide), 910);
}

const unit = (name, x, y, size, tones, mirrored = false) =>
  `<g transform="translate(${x} ${y}) scale(${mirrored ? -size : size} ${size})">${silhouette(name, tones)}</g>`;

const own = ["#D6DFE8", "#9DB0C2", "#4A6178"];
const hostile = ["#C0655A", "#93473F", "#5E2F2B"];

const mediterranean = m =>
  sun(m, 560, 262, 52) +
  `<g transform="scale(1.8 1)">${mountains(300, m.far)}</g>` +
  ground(296, "#4F8491") +
  times(18, i =>
    line(`${(i * 97) % 900},${312 + ((i * 37) % 180)} ${((i * 97) % 900) + 50},${312 + ((i * 37) % 180)}`, 3, m.glow, 'opacity="0.45"'),
  ) +
  curve("M0 512V250Q60 214 120 236Q150 300 240 330Q300 380 250 430Q200 470 220 512Z", m.near) +
  times(
    9,
    i =>
      box(20 + i * 22, 226 + (i % 3) * 14 + Math.max(0, i - 5) * 20, 18, 26, i % 2 ? "#E9DCC4" : "#D9C3A0") +
      shape(
        `${18 + i * 22},${226 + (i % 3) * 14 + Math.max(0, i - 5) * 20} ${29 + i * 22},${216 + (i % 3) * 14 + Math.max(0, i - 5) * 20} ${40 + i * 22},${226 + (i % 3) * 14 + Math.max(0, i - 5) * 20}`,
        "#B5623F",
      ),
  ) +
  unit("OHPerry", 330, 342, 0.7, [m.mid, m.mid, m.far]) +
  unit("ArleighBurke", 480, 402, 1.3, [m.near, "#2B4453", "#3A6270"]) +
  unit("GFord", 640, 334, 0.9, [m.mid, "#365666", m.far]);

const hexagon = (x, y, radius) =>
  times(
    6,
    i =>
      `${i ? " " : ""}${(x + radius * Math.cos((i * Math.PI) / 3)).toFixed(1)},${(y + radius * 0.5 * Math.sin((i * Math.PI) / 3)).toFixed(1)}`,
  );

const battle = m =>
  `<g transform="scale(1.8 1)">${mountains(250, m.far)}</g>` +
  ground(246, "#4E6558") +
  times(66, i => {
    const column = i % 11,
      row = Math.floor(i / 11);
    return shape(
      hexagon(column * 93, 270 + row * 54 + (column % 2) * 27, 62),
      [3, 14, 25].includes(i) ? m.glow : "none",
      `fill-opacity="0.35" stroke="#B9CBB9" stroke-opacity="0.5" stroke-width="2.5"`,
    );
  }) +
  unit("T72", 120, 352, 1, own) +
  unit("M1Abrams", 250, 446, 1.25, own) +
  unit("M2Bradly", 60, 470, 1, own) +
  unit("T55", 800, 348, 0.9, hostile, true) +
  unit("T80", 870, 450, 1.15, hostile, true) +
  disc(650, 300, 30, m.glow, 'opacity="0.5"') +
  disc(650, 300, 16, "#FFF2CF");
