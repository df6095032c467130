// Gold bars seen from above a corner. They lie in layers, each across the one below.
import { at, times } from "../scenes/stage.mjs";

const [long, wide, high] = [3, 1, 0.62];
const [gap, slope] = [0.035, 0.13];
const metal = { top: "#FBDF8E", left: "#DFA846", right: "#A9742A", edge: "#FFF6D2", stamp: "#D9A748" };
const gloom = { top: "#6E4818", left: "#5E3C12", right: "#3E260A" };
const night = "#2A1600";
const wood = { top: "#8A6A48", left: "#6A4C30", right: "#4A331F" };

/** Where a place in the room lies in the picture: x runs to the lower right, y to the lower left, z upwards. */
const flat = ([x, y, z]) => `${((x - y) * 0.9).toFixed(3)},${((x + y) * 0.47 - z * 0.98).toFixed(3)}`;
const outline = places => places.map(flat).join(" ");
const face = (places, colour) => `<polygon points="${outline(places)}" fill="${colour}"/>`;

/** The corners at one height, from the one behind over the right, the front and the left. */
const corners = (x, y, z, dx, dy, inset = 0) => [
  [x + inset, y + inset, z],
  [x + dx - inset, y + inset, z],
  [x + dx - inset, y + dy - inset, z],
  [x + inset, y + dy - inset, z],
];

function block([x, y, z], [dx, dy, dz], { top, left, right }, inset = 0) {
  const low = corners(x, y, z, dx, dy);
  const above = corners(x, y, z + dz, dx, dy, inset);
  return face([low[3], low[2], above[2], above[3]], left) + face([low[1], low[2], above[2], above[1]], right) + face(above, top);
}

/** The lower a bar lies, the darker are its sides. */
function bar(x, y, z = 0, isCrossing = false, shade = 0) {
  const [dx, dy] = isCrossing ? [wide, long] : [long, wide];
  const place = [x + gap, y + gap, z];
  const size = [dx - 2 * gap, dy - 2 * gap, high];
  const top = corners(x + gap, y + gap, z + high, size[0], size[1], slope);
  const stamp = corners(x + dx * 0.08, y + dy * 0.08, z + high, dx * 0.84, dy * 0.84, 0.19);
  return (
    block(place, size, metal, slope) +
    (shade > 0 ? `<g opacity="${shade.toFixed(2)}">${block(place, size, { top: "none", left: night, right: night }, slope)}</g>` : "") +
    `<polygon points="${outline(stamp)}" fill="none" stroke="${metal.stamp}" stroke-width="0.045" opacity="0.75"/>` +
    `<polyline points="${outline([top[3], top[2], top[1]])}" fill="none" stroke="${metal.edge}" stroke-width="0.05" stroke-linejoin="round" stroke-linecap="round" opacity="0.9"/>`
  );
}

/** Three bars to a layer; the uppermost may have fewer. */
const tower = (x, y, z, layers, last = 3) =>
  times(layers, layer => {
    const isCrossing = layer % 2 === 1;
    const count = layer === layers - 1 ? last : 3;
    const foot = z + layer * high;
    const [dx, dy] = isCrossing ? [count, 3] : [3, count];
    const shade = 0.22 - layer * 0.05;
    return (
      block([x + 0.1, y + 0.1, foot], [dx - 0.2, dy - 0.2, high * 0.93], gloom) +
      times(count, i => (isCrossing ? bar(x + i, y, foot, true, shade) : bar(x, y + i, foot, false, shade)))
    );
  });

/** A tower of gold for larger pictures; its front corner stands on x, y. */
export const stack = (x, y, size, layers, last) => at(x, y, tower(-3, -3, 0, layers, last), { size });

const deck = 0.46;
const pallet = (dx, dy) =>
  times(3, i => block([-0.2, -0.2 + ((dy - 0.4) * i) / 2, 0], [dx, 0.4, 0.3], { top: "#5A4028", left: "#4A331F", right: "#33221A" })) +
  times(Math.round(dx / 0.75), i => {
    const step = dx / Math.round(dx / 0.75);
    return block([-0.16 + i * step, -0.2, 0.3], [step - 0.08, dy, deck - 0.3], wood);
  });

/** Towers side by side on a pallet, given as rows from the back to the front: the layers of each, and what lies on the last. */
const load = (...rows) =>
  pallet(rows[0].length * 3.2 + 0.2, rows.length * 3.2 + 0.2) +
  rows.map((row, y) => row.map(([layers, last], x) => tower(x * 3.2, y * 3.2, deck, layers, last)).join("")).join("");

/** What can be taken at once, by its amount: the drawing, and how much of the usual room it fills. */
export const amounts = {
  70: [bar(0, 0), 0.42],
  150: [bar(0, 0) + bar(0, 1.05), 0.5],
  500: [tower(0, 0, 0, 2, 1), 0.56],
  1200: [tower(0, 0, 0, 3, 2), 0.6],
  2500: [tower(0, 0, 0, 5), 0.62],
  5500: [load([[4], [4, 2]]), 0.8],
  10000: [load([[4], [5, 2]], [[3], [3, 2]]), 0.86],
  20000: [load([[8], [7]], [[7], [6, 2]]), 0.9],
  50000: [load([[11], [10], [9]], [[10], [9], [8]], [[9], [7], [6]]), 1],
};
