// What the packs of the store bring, 640 x 400.
import { at, beam, box, glow, lit, shadowUnder, shape, sky, soft, strokes, times, unit } from "../scenes/stage.mjs";
import { stack } from "./gold.mjs";
import { steelWall, vaultDoor } from "./rooms.mjs";

/**
 * From light to dark, the same order as the tones given to a formation.
 */
const olive = ["#6B775A", "#4A5442", "#232A21"];

/**
 * The far row of three is finished before the near row of two, and each row's shadows come before
 * its tanks, so nothing behind paints over what is in front.
 */
const tanks = () => {
  // The line where wall and floor meet; pillars and beams start or end on it too.
  const foot = 262;
  return (
    box(0, 0, 640, foot, ["#1D2830", "#3B4A50", "#52605E"]) +
    times(9, i => shape(`${i * 80 - 6},0 ${i * 80 + 6},0 ${i * 80 + 4},${foot} ${i * 80 - 4},${foot}`, ["#141C22", "#26323A"])) +
    times(8, i =>
      at(i * 80 + 16, 52, box(0, 0, 48, 40, ["#FFE9B4", "#D79A55"]) + box(23, 0, 3, 40, "#2A343A") + box(0, 19, 48, 3, "#2A343A")),
    ) +
    glow(320, 70, 430, "#FFD08A", 0.42) +
    strokes(0.3) +
    box(0, foot, 640, 150, ["#8A7F68", "#4A443A", "#24221F"]) +
    times(5, i => beam(`${i * 150 - 30},${foot} ${i * 150 + 60},${foot} ${i * 150 + 10},420 ${i * 150 - 160},420`, "#FFE0A0", 0.13)) +
    times(3, i => shadowUnder(120 + i * 180, 284, 160)) +
    lit(times(3, i => unit("M1Abrams", 52 + i * 182, 286, 0.9, olive))) +
    times(2, i => shadowUnder(140 + i * 262, 368, 230)) +
    lit(times(2, i => unit("M1Abrams", 34 + i * 262, 370, 1.36, olive))) +
    shadowUnder(584, 368, 130) +
    stack(584, 384, 14, 5, 2)
  );
};

/** The leader's nose is at x, y; two fly behind each of his wings. */
function formation(name, x, y, { size, back, aside, tones }) {
  // Side 0 is the leader. For the F35, side 1 is 100 behind and 47 below him, side -2 is 200
  // behind and 94 above.
  const places = [0, 1, -1, 2, -2].map(side => [-Math.abs(side) * back, side * aside]);
  const planes = colours => places.map(([px, py]) => unit(name, px, py, size, colours)).join("");
  // One dark tone three times turns the same planes into a flat shadow. It is painted first and
  // has the same turn, so it matches the formation above it.
  const night = "#07121A";
  return soft(at(x + 20, y + 62, planes([night, night, night]), { turn: -7 }), 0.32) + lit(at(x, y, planes(tones), { turn: -7 }));
}

const fighters = () =>
  sky(["#1F5674", "#3F8096", "#7FB0B4"], 0.85, 640) +
  glow(590, 30, 380, "#FFF0C4", 0.75) +
  strokes(0.3) +
  formation("F35", 566, 166, { size: 1.05, back: 100, aside: 47, tones: ["#C3CDD4", "#8496A4", "#3F5264"] });

const bombers = () =>
  sky(["#232F48", "#5C5670", "#C08A74"], 0.85, 640) +
  glow(60, 380, 380, "#FFC98A", 0.75) +
  strokes(0.3) +
  formation("B52", 552, 170, { size: 0.78, back: 92, aside: 52, tones: ["#B9C4CD", "#7E8F9D", "#3A4C5E"] });

/** Where each tower stands, from the back to the front; its size, its layers and what lies on the last. */
const heap = [
  [330, 262, 20, 8],
  [470, 262, 20, 6, 2],
  [400, 302, 22, 7, 2],
  [260, 310, 22, 4],
  [540, 308, 22, 3, 2],
  [470, 352, 24, 4, 1],
  [330, 360, 24, 2, 2],
];
/**
 * All shadows are laid before the first tower, so none falls on gold. Each place is spread into
 * the arguments of stack; where the fifth value is absent, tower falls back to a full last layer
 * of three bars.
 */
const gold = () =>
  steelWall(640, ["#20282F", "#4A4740", "#3A3630"]) +
  glow(330, 60, 420, "#FFD08A", 0.6) +
  box(0, 258, 640, 170, ["#6A5A42", "#2A241C"]) +
  lit(vaultDoor(120, 150, 0.94)) +
  beam("290,-20 370,-20 560,420 130,420", "#FFE6B0", 0.25) +
  times(heap.length, i => shadowUnder(heap[i][0], heap[i][1] - heap[i][2] * 1.1, heap[i][2] * 8)) +
  heap.map(place => stack(...place)).join("");

/**
 * These are functions, not finished drawings, so a picture is built only when its entry is called.
 */
export const packs = { tanks, fighters, bombers, gold };
