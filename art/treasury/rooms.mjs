// The treasury of the country. Once full, with its treasurer, and once empty.
import { figure, man, woman } from "../scenes/figures.mjs";
import { at, beam, box, coins, disc, glow, ground, line, lit, oval, paper, shadowUnder, shape, strokes, times } from "../scenes/stage.mjs";
import { stack } from "./gold.mjs";

/** A lamp on its cable; x, y is the middle of its glass. */
export const lamp = (x, y, size, glass) =>
  at(
    x,
    y,
    line("0,-120 0,-60", 5, "#0E1318") +
      shape("-80,0 80,0 46,-66 -46,-66", ["#4A5662", "#1E252C"]) +
      shape("-80,0 -46,-66 -34,-66 -52,0", "#FFFFFF", 'opacity="0.1"') +
      oval(0, 1, 78, 12, glass),
    { size },
  );

export const steelWall = (width, colours) =>
  box(0, 0, width, 420, colours) +
  times(Math.ceil(width / 60), i => box(i * 60 + 8, 0, 3, 410, "#000000", 'opacity="0.28"')) +
  times(5, i => box(0, 84 * i + 30, width, 2.5, "#000000", 'opacity="0.22"')) +
  strokes(0.3);

/** The round door of a vault, with the wheel that opens it. */
export const vaultDoor = (x, y, size) =>
  at(
    x,
    y,
    disc(0, 0, 115, ["#27323C", "#10171D"]) +
      disc(0, 0, 105, "#0A0F14") +
      disc(0, 0, 100, ["#93A3AF", "#4B5A67"]) +
      disc(0, 0, 84, ["#6E7F8C", "#394754"]) +
      times(16, i => at(0, 0, disc(92, 0, 3.5, ["#D6DEE4", "#6A7884"]), { turn: i * 22.5 })) +
      disc(0, 0, 62, ["#83939F", "#46545F"]) +
      times(3, i => at(0, 0, box(-52, -4.5, 104, 9, ["#E9D9A8", "#8D6A2C"], 'rx="4"'), { turn: i * 60 + 15 })) +
      disc(0, 0, 52, "none", 'stroke="#C9A458" stroke-width="6"') +
      disc(0, 0, 20, ["#F6E6B4", "#A27A34"]) +
      disc(0, 0, 10, "#5A4018"),
    { size },
  );

const shelf = (x, y, width) =>
  box(x, y, width, 9, ["#7E909E", "#3A4854"]) + box(x, y + 9, width, 12, ["#0A0F14", "#0A0F1400"], 'opacity="0.7"');
const post = x => box(x, 40, 8, 400, ["#5C6C79", "#28343E"]);

/** Stands at the side of a window: the front of the counter stays dark, for figures. */
const fullTreasury = () =>
  steelWall(256, ["#2A333B", "#4A4B48", "#2E3134"]) +
  glow(128, 40, 330, "#FFD28A", 0.62) +
  lit(vaultDoor(128, 158, 0.92)) +
  times(3, row => shelf(-20, 112 + row * 96, 50) + shelf(226, 112 + row * 96, 50)) +
  times(
    3,
    row => stack(6, 116 + row * 96, 8.5, [4, 3, 5][row], 3 - (row % 2)) + stack(252, 116 + row * 96, 8.5, [3, 5, 4][row], 2 + (row % 2)),
  ) +
  beam("98,30 158,30 250,430 6,430", "#FFE2A6", 0.26) +
  lamp(128, 37, 0.35, "#FFF3CF") +
  treasurer +
  box(-4, 400, 264, 140, ["#4E3828", "#2A1D15", "#17110D"]) +
  times(2, i => box(14 + i * 118, 424, 110, 130, "#000000", 'opacity="0.22" rx="2"')) +
  lit(box(-6, 394, 268, 13, ["#8A6242", "#5A3C26"])) +
  stack(40, 400, 11.5, 5, 2) +
  stack(214, 402, 11.5, 4) +
  stack(74, 405, 11.5, 1, 2);

const treasurer =
  lit(
    figure(128, 640, 480, {
      who: { ...woman(0), spectacles: true, hair: "#4A3226" },
      wears: "blazer",
      colour: "#27485A",
      left: "hold",
      right: "hold",
    }),
  ) +
  lit(
    at(
      128,
      374,
      box(-46, -31, 92, 62, ["#7A3B32", "#4E221D"], 'rx="3"') +
        box(-40, -26, 80, 52, "none", 'stroke="#D9B25A" stroke-width="2"') +
        disc(0, 0, 11, ["#F0D48A", "#A27A34"]),
    ),
  );

/** A web where gold lay, in the corner at x, y. */
function web(x, y) {
  const threads = [0, 1, 2, 3, 4].map(i => [Math.cos(i * 0.37 + 0.05), Math.sin(i * 0.37 + 0.05)]);
  const thread = (points, width) => line(points.join(" "), width, "#C9D6E2", 'opacity="0.4"');
  const ring = radius =>
    threads.flatMap(([dx, dy], i) => {
      const [nx, ny] = threads[i + 1] ?? [dx, dy];
      return [`${x + dx * radius},${y + dy * radius}`, `${x + (dx + nx) * radius * 0.44},${y + (dy + ny) * radius * 0.44}`];
    });
  return (
    threads.map(([dx, dy]) => thread([`${x},${y}`, `${x + dx * 62},${y + dy * 62}`], 1.1)).join("") +
    [20, 33, 46, 57].map(radius => thread(ring(radius).slice(0, -1), 0.9)).join("")
  );
}

const emptyTreasury = () =>
  steelWall(512, ["#1A242E", "#2A3743", "#161E26"]) +
  glow(256, 30, 330, "#9FC2DC", 0.3) +
  ground(404, ["#26303A", "#0C1116"]) +
  lit(vaultDoor(256, 196, 1.06)) +
  post(122) +
  post(382) +
  times(3, row => shelf(-60, 150 + row * 110, 190) + shelf(382, 150 + row * 110, 190)) +
  web(391, 159) +
  beam("226,40 286,40 380,430 132,430", "#BFD8EA", 0.16) +
  lamp(256, 43, 0.4, "#DDEBF5") +
  lit(coins(54, 366, 2, 0.75)) +
  shadowUnder(256, 492, 250) +
  lit(figure(256, 505, 400, { who: man(4), colour: "#34465E", tie: "#8A2F36", left: "offer", right: "offer" })) +
  lit(paper(120, 470, 58, 44, -14), paper(404, 482, 54, 42, 18), paper(344, 452, 44, 34, -34));

export const rooms = {
  treasury: [fullTreasury, 256, 532, 640],
  treasury_empty: [emptyTreasury, 512, 512, 820],
};
