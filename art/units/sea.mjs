/*
 * Draws ships, submarines and carriers from the side as strings of SVG markup. Small helpers
 * return single parts, the table of ships joins them with plain string addition, and the export at
 * the end stretches each result to 1.35 times its height. Heights in the table are therefore those
 * before the stretch. Parts know nothing of each other: each call repeats the deck height it
 * stands on, so a changed hull needs its upper works, guns and masts moved by hand. What is added
 * later paints over what came before.
 */
import { at, box, curve, disc, light, line, middle, row, shade, shape } from "./shapes.mjs";

// The waterline lies at y = 0, the bow points to the right.

const water = length => curve(`M-8 -3Q${length / 2} -6 ${length + 6} -3L${length + 2} -6H-4Z`, shade);
/**
 * The deck rises towards the front, and bow tells how far the stem leans out over the waterline.
 * hull(232, 17, 24) has its deck at 15 at the stern, 16 at x = 127.6 and 21 at the tip, while the
 * waterline ends at 208. The strip of water is included; ships that start from a bare shape have
 * to add water themselves.
 */
const hull = (length, height = 15, bow = 18) =>
  shape(`2,0 0,${height - 2} ${length * 0.55},${height - 1} ${length},${height + 4} ${length - bow},0`) + water(length);

/** Blocks of the upper works as "from, width, height" on the deck. */
const works = (deck, ...blocks) =>
  blocks
    .map(([x, width, height, tone = light]) =>
      shape(`${x},${deck - 2} ${x + 2},${deck + height} ${x + width - 4},${deck + height} ${x + width},${deck - 2}`, tone),
    )
    .join("");
/**
 * The yards hang 6 and 11 below the top, so the mast must be taller than 11 or they sink under its
 * foot. A mast from 28 to 46 carries them at 40 and 35.
 */
const mast = (x, from, to) =>
  line(`${x},${from} ${x},${to}`, 2.2) +
  line(`${x - 6},${to - 6} ${x + 6},${to - 6}`, 1.6) +
  line(`${x - 4},${to - 11} ${x + 4},${to - 11}`, 1.4);
/**
 * The crossbar sits halfway up and reaches further forward than back: from 26 to 56 at x = 102 it
 * lies at 41 and runs from 98 to 111.
 */
const lattice = (x, from, to) =>
  line(`${x - 5},${from} ${x},${to} ${x + 5},${from}`, 2) + line(`${x - 4},${(from + to) / 2} ${x + 9},${(from + to) / 2}`, 2.4, middle);
/**
 * The top is shifted 2 to the rear and is 2 narrower than the foot, which gives the backward rake.
 * With x = 78 and width 12 the foot spans 78 to 90 and the top 76 to 86.
 */
const funnel = (x, deck, height = 14, width = 12) =>
  shape(`${x},${deck} ${x - 2},${deck + height} ${x + width - 4},${deck + height} ${x + width},${deck}`, middle);
/**
 * The inner group is needed because at scales both axes alike, and a gun that points aft must be
 * mirrored in x alone. At size 0.9 and x = 50 the muzzle, 21 from the pivot, lies at 31.1 when it
 * is turned back.
 */
const turret = (x, y, size = 1, back = false) =>
  at(x, y, `<g transform="scale(${back ? -size : size} ${size})">${shape("-7,-1 -6,6 4,6 8,-1") + line("5,4 21,7", 2)}</g>`);
/**
 * The barrels reach 36 from the pivot, so a turned turret at x = 40 ends at x = 4, still above the
 * hull.
 */
const bigTurret = (x, y, back = false) =>
  at(
    x,
    y,
    `<g transform="scale(${back ? -1 : 1} 1)">${shape("-11,-1 -10,7 6,7 13,-1") + line("8,4 36,9", 2.4) + line("8,1 36,6", 2.4, middle)}</g>`,
  );
const radar = (x, y) => line(`${x},${y} ${x},${y + 5}`, 2) + curve(`M${x - 8} ${y + 5}H${x + 8}L${x + 6} ${y + 10}H${x - 6}Z`, middle);
/**
 * The end of the row is computed so that the distance between tubes is exactly step: four from 134
 * with step 12 stand at 134, 146, 158 and 170. The tubes are 20 long and overlap on purpose of the
 * step; the turn of 14 lifts their front ends.
 */
const launchers = (from, count, deck, step = 11) =>
  row(count, from, from + step * (count - 1), x => at(x, deck, box(0, 0, 20, 5, middle, 2), 14));
const windows = (x, y, width) => box(x, y, width, 2, shade, 0);
const jet = (x, deck) =>
  shape(`${x},${deck + 1} ${x - 2},${deck + 6} ${x + 3},${deck + 3} ${x + 12},${deck + 3} ${x + 17},${deck + 1}`, middle);

/**
 * The back of the body lies at 0.72 of height, and the sail has to be given a deck close to that:
 * 30 gives 21.6, and Akula passes 22. Inside this function sail is the finished markup from the
 * caller and hides the helper of the same name. The sail and the extras come after the body so
 * that they stay visible on it.
 */
const submarine = ({ length, height = 20, sail, extra = "" }) =>
  curve(
    `M0 4Q4 ${height * 0.55} ${length * 0.22} ${height * 0.72}L${length * 0.8} ${height * 0.72}Q${length} ${height * 0.7} ${length} ${height * 0.1}Q${length} ${-height * 0.3} ${length * 0.8} ${-height * 0.3}L${length * 0.2} ${-height * 0.28}Q8 -2 0 4Z`,
  ) +
  shape(`2,2 -4,${height * 0.9} 5,${height * 0.9} 14,4 5,${-height * 0.5} -4,${-height * 0.5}`, middle) +
  sail +
  extra +
  line(`-10,${-height * 0.5} -10,${height * 0.9}`, 2, shade);

/**
 * The foot starts 3 below the given deck, which sinks it into the curved back and leaves no gap.
 * The thin pole stands at 0.6 of the width and rises 9 above the roof.
 */
const sail = (x, deck, width, height) =>
  shape(`${x},${deck - 3} ${x + 2},${deck + height} ${x + width - 3},${deck + height} ${x + width + 3},${deck - 3}`) +
  line(`${x + width * 0.6},${deck + height} ${x + width * 0.6},${deck + height + 9}`, 1.8, middle);

/**
 * Only the front 34 units of the deck follow jump: with length 230 and jump 9 it climbs from 21 at
 * x = 196 to 30 at the tip. The six jets stand 24.8 apart from 14 to 138 and, being 19 long, stay
 * clear of each other and of the ramp. The island follows them and covers those behind it.
 */
const carrier = ({ length = 230, jump = 0, island, extra = "" }) =>
  shape(`12,0 4,15 0,18 0,21 ${length - 34},21 ${length},${21 + jump} ${length},${18 + jump} ${length - 12},14 ${length - 30},0`) +
  box(10, 13, length - 48, 2, shade, 0) +
  water(length) +
  row(6, 14, length - 92, x => jet(x, 21)) +
  island +
  extra;

/**
 * Blocks of works give their height above the deck, while masts take absolute heights. In Pr183
 * the block of 16 on deck 13 ends at 29, and the mast starts at 28 to overlap it. The keys become
 * unit names in units.mjs, where a later table wins if a name occurs twice.
 */
const ships = {
  // Boats
  Pr183:
    hull(128, 13, 12) +
    works(13, [52, 26, 9], [56, 14, 16]) +
    windows(60, 25, 8) +
    mast(62, 28, 46) +
    turret(98, 13, 0.6) +
    turret(34, 13, 0.6, true) +
    at(66, 14, box(0, 0, 34, 5, middle, 2.5), 4),
  PT109:
    hull(118, 12, 10) +
    works(12, [50, 28, 8], [56, 14, 13]) +
    windows(58, 21, 10) +
    mast(48, 12, 34) +
    at(20, 14, box(0, 0, 30, 5, middle, 2.5), 6) +
    at(78, 12, box(0, 0, 26, 5, middle, 2.5), 6) +
    line("62,25 76,31", 2),
  Pr03160:
    hull(124, 14, 22) + shape("34,12 40,28 74,28 92,13") + windows(62, 23, 13) + mast(54, 28, 44) + line("92,18 108,20", 2.4, middle),

  // Frigates and destroyers
  Pr50:
    hull(188, 14) +
    works(14, [104, 30, 10], [110, 16, 18]) +
    funnel(78, 14, 14) +
    mast(100, 24, 52) +
    turret(152, 16, 0.9) +
    turret(50, 14, 0.9, true) +
    turret(24, 14, 0.9, true),
  Pr1135:
    hull(196, 15) +
    works(15, [96, 40, 11], [112, 18, 19]) +
    funnel(76, 15, 13, 16) +
    lattice(102, 26, 56) +
    at(142, 16, box(0, 0, 26, 9, middle, 2), 10) +
    turret(48, 15, 0.9, true) +
    turret(26, 15, 0.9, true),
  OHPerry:
    hull(196, 16, 26) +
    works(16, [40, 110, 13]) +
    works(29, [112, 26, 8]) +
    windows(122, 32, 12) +
    lattice(100, 29, 60) +
    turret(80, 29, 0.7) +
    at(164, 16, line("0,0 0,9 14,13", 3, middle)) +
    box(44, 18, 26, 9, shade, 0),
  LCS1Freedom:
    shape("2,0 0,18 150,20 200,24 178,0") +
    shape("30,18 36,38 118,38 144,20") +
    shape("62,38 68,48 98,48 106,38") +
    windows(98, 33, 20) +
    mast(80, 48, 66) +
    turret(158, 20, 0.7) +
    box(38, 20, 22, 12, shade, 0) +
    water(198),
  Lider:
    hull(220, 17, 24) +
    shape("70,15 78,36 146,36 156,17") +
    shape("104,36 108,56 128,56 134,36") +
    shape("112,56 114,70 122,70 124,56", middle) +
    windows(126, 31, 18) +
    turret(186, 19, 0.9) +
    shape("36,15 40,28 66,28 68,15") +
    box(158, 18, 16, 3, shade, 0),
  Zumwalt:
    shape("4,0 14,18 178,18 214,0") +
    shape("62,16 78,54 116,54 132,16") +
    windows(94, 42, 18) +
    box(84, 26, 12, 8, shade, 0) +
    shape("142,17 146,23 158,23 164,17", middle) +
    shape("168,17 171,22 181,22 186,16", middle) +
    water(214),
  ArleighBurke:
    hull(212, 16, 24) +
    works(16, [58, 24, 12], [112, 44, 16]) +
    shape("116,30 120,44 142,44 150,30") +
    windows(128, 38, 14) +
    funnel(64, 26, 14, 14) +
    funnel(96, 16, 24, 14) +
    line("112,42 104,68", 2.6) +
    line("102,60 114,60", 1.8) +
    turret(178, 18, 0.9) +
    disc(140, 25, 4, shade),

  // Cruisers and battleships
  Pr23:
    hull(232, 17) +
    works(17, [104, 40, 12], [114, 22, 30], [60, 18, 10]) +
    funnel(84, 17, 24, 14) +
    mast(124, 46, 68) +
    bigTurret(168, 20) +
    bigTurret(150, 28) +
    bigTurret(40, 16, true),
  IowaLinkor:
    hull(240, 15, 14) +
    works(15, [92, 62, 12], [126, 18, 30], [80, 20, 8]) +
    shape("130,45 132,60 139,60 140,45") +
    funnel(108, 24, 20, 14) +
    funnel(86, 22, 18, 13) +
    bigTurret(186, 17) +
    bigTurret(164, 25) +
    bigTurret(50, 15, true),
  Pr1164:
    hull(232, 17, 24) +
    works(17, [96, 52, 14], [116, 24, 26]) +
    shape("120,42 126,64 134,64 138,42") +
    funnel(82, 17, 18, 15) +
    launchers(134, 4, 22, 12) +
    turret(202, 20, 0.9) +
    radar(106, 30) +
    box(40, 17, 34, 4, middle),

  // Submarines
  K3LenKomsomol: submarine({ length: 200, sail: sail(112, 15, 30, 14) }),
  Akula: submarine({ length: 214, height: 30, sail: sail(78, 22, 44, 17), extra: row(6, 128, 182, x => box(x, 17, 6, 3, shade, 0)) }),
  PermitSSN: submarine({ length: 188, sail: sail(124, 15, 18, 16), extra: line("120,24 150,24", 3, middle) }),
  OhioSSN: submarine({
    length: 224,
    height: 22,
    sail: sail(160, 16, 18, 17) + line("156,26 184,26", 3, middle),
    extra: row(8, 76, 146, x => box(x, 12.5, 6, 3, shade, 0)),
  }),

  // Carriers
  Pr1143Kuznezov: carrier({
    jump: 9,
    island: works(21, [122, 40, 20], [128, 26, 32]) + funnel(130, 48, 8) + mast(146, 52, 70) + windows(142, 46, 10),
  }),
  KittyHawk: carrier({ island: works(21, [118, 28, 22], [124, 18, 30]) + mast(132, 50, 74) + lattice(106, 21, 50) + windows(130, 45, 9) }),
  GFord: carrier({
    length: 236,
    island: works(21, [70, 22, 26]) + shape("74,46 77,62 84,62 88,46", middle) + windows(78, 41, 10),
    extra: jet(128, 21) + jet(176, 21),
  }),
};

// Ships are long and low; a little extra height keeps their upper works readable on a small card.
export const seaUnits = Object.fromEntries(
  Object.entries(ships).map(([unit, drawing]) => [unit, `<g transform="scale(1 1.35)">${drawing}</g>`]),
);
