import { at, box, curve, disc, light, line, middle, row, shade, shape } from "./shapes.mjs";

const deck = 36;

// ---- What carries ----

const tracks = (length, wheels, radius = 9) =>
  box(0, 0, length, 24, shade, 12) + row(wheels, 12, length - 12, x => disc(x, 11, radius) + disc(x, 11, 2.5, shade));

const trackedHull = (length, wheels, radius) =>
  tracks(length, wheels, radius) + shape(`2,21 5,${deck} ${length - 36},${deck} ${length + 3},23 ${length - 3},19 4,19`);

const wheel = (x, radius) => disc(x, radius, radius, shade) + disc(x, radius, radius * 0.55) + disc(x, radius, 1.8, shade);
const wheels = (positions, radius = 10) => positions.map(x => wheel(x, radius)).join("");

/** The boat-like hull of wheeled carriers. */
const boat = (length, positions, top = 40) =>
  shape(`0,24 4,${top} ${length - 44},${top} ${length - 10},29 ${length},22 ${length - 16},11 8,11`) + wheels(positions);

/** Cab to the right, an open bed behind it. */
const truck = (length, positions, cab = 30, radius = 10) =>
  wheels(positions, radius) +
  box(0, 14, length - cab, 7, middle) +
  shape(`${length - cab + 2},13 ${length - cab + 2},46 ${length - 8},46 ${length - 1},30 ${length},13`) +
  shape(`${length - cab + 9},33 ${length - cab + 9},42 ${length - 10},42 ${length - 6},33`, shade);

// ---- What shoots ----

const gun = (length, width = 4, turn = 0, end = "") => at(0, 0, box(0, -width / 2, length, width) + end, turn);
const brake = length => box(length - 8, -4, 8, 8);
const sleeve = (length, width = 7) => box(length * 0.55, -width / 2, 13, width);

const turrets = {
  dome: (width, height) => curve(`M${-width / 2} 0 C${-width / 2} ${height * 1.25} ${width / 2} ${height * 1.25} ${width / 2} 0Z`),
  flat: (width, height) =>
    shape(`${-width / 2},2 ${-width / 2 + 3},${height} ${width / 2 - 16},${height} ${width / 2},4 ${width / 2 - 3},0 ${-width / 2 + 3},0`),
  arrow: (width, height) =>
    shape(
      `${-width / 2},3 ${-width / 2},${height} ${width / 2 - 22},${height} ${width / 2 + 4},${height / 2} ${width / 2 - 12},0 ${-width / 2 + 10},0`,
    ),
  box: (width, height) =>
    shape(`${-width / 2},0 ${-width / 2 + 2},${height} ${width / 2 - 12},${height} ${width / 2},${height * 0.45} ${width / 2},0`),
};

const hatch = (x, height) => box(x - 6, height - 1, 12, 4, middle);
const ring = width => box(-width / 2 + 8, -1, width - 18, 2.5, shade, 0);
const machineGun = (x, height) =>
  line(`${x},${height} ${x},${height + 7}`, 2.5) + line(`${x - 5},${height + 7} ${x + 16},${height + 7}`, 2);

const tank = ({ length = 150, wheels: count = 6, radius, at: x = 72, kind, width, height = 18, barrel, extra = "" }) =>
  trackedHull(length, count, radius) +
  at(x, deck, at(width / 2 - 6, height * 0.5, barrel) + turrets[kind](width, height) + ring(width) + hatch(-width * 0.15, height) + extra);

const fightingVehicle = ({ length = 128, wheels: count = 6, x = 66, barrel, turret = turrets.dome(34, 11), extra = "" }) =>
  tracks(length, count, 7) +
  shape(`1,18 0,40 ${length - 40},40 ${length + 4},25 ${length - 8},17`) +
  at(x, 40, at(12, 6, barrel) + turret + extra);

const howitzer = ({ length = 146, wheels: count = 7, x = 50, width = 74, height = 30, barrel }) =>
  trackedHull(length, count, 8) +
  at(x, deck, at(width / 2 - 8, height * 0.5, barrel) + turrets.box(width, height) + ring(width) + hatch(-8, height));

/** Rows of tubes, seen from the side. */
const tubes = (length, rows, thickness = 6) =>
  row(rows, 0, (rows - 1) * (thickness + 1), y => box(0, y, length, thickness)) +
  box(length * 0.2, -2, 4, rows * (thickness + 1) + 3, shade) +
  box(length * 0.75, -2, 4, rows * (thickness + 1) + 3, shade);

const missile = (length, width) =>
  curve(
    `M0 ${-width / 2}H${length * 0.72}Q${length * 0.9} ${-width / 2} ${length} 0Q${length * 0.9} ${width / 2} ${length * 0.72} ${width / 2}H0Z`,
  ) + shape(`0,${-width} 0,${width} ${width * 1.4},${width / 2} ${width * 1.4},${-width / 2}`, middle);

const dish = (x, y) => line(`${x},${y} ${x},${y + 9}`, 3) + curve(`M${x - 3} ${y + 6}Q${x + 12} ${y + 15} ${x - 3} ${y + 24}Z`, middle);

export const landUnits = {
  // Armoured cars and carriers
  BRDM2: boat(104, [24, 76], 38) + at(46, 38, at(6, 5, gun(24, 3)) + turrets.dome(22, 9)),
  GAZ2975Tigr:
    wheels([24, 88], 12) +
    shape("2,14 2,48 66,48 82,33 112,30 114,14") +
    shape("46,35 46,44 64,44 74,35", shade) +
    shape("14,35 14,44 38,44 38,35", shade) +
    machineGun(36, 48),
  M706: boat(112, [26, 82], 43) + at(52, 43, at(8, 5, gun(22, 2.5) + at(0, 4, gun(22, 2.5))) + turrets.flat(30, 11)),
  HMMWV:
    wheels([22, 88], 12) +
    shape("2,14 4,30 26,44 64,44 76,31 108,29 112,14") +
    shape("34,32 34,41 62,41 70,32", shade) +
    machineGun(46, 44),
  Toyota:
    wheels([24, 92], 10) +
    shape("0,12 0,27 46,27 54,44 78,44 92,28 114,25 116,12") +
    shape("58,29 62,40 76,40 85,29", shade) +
    line("24,27 24,46", 4) +
    line("8,46 56,50", 4) +
    box(14, 43, 14, 9, middle),
  BTR60: boat(134, [20, 47, 82, 109], 38),
  BTR70: boat(138, [20, 46, 82, 108], 37) + at(84, 37, at(6, 5, gun(22, 3)) + turrets.dome(22, 9)),
  BTR80: boat(140, [20, 47, 82, 109], 40) + at(82, 40, at(6, 5, gun(30, 3)) + turrets.dome(24, 10)) + box(20, 28, 26, 5, shade),
  TPZ1Fuchs:
    wheels([22, 62, 104], 12) + shape("2,15 0,44 92,44 116,30 130,26 122,13") + shape("96,33 94,41 104,36", shade) + machineGun(58, 44),
  Stryker:
    wheels([20, 48, 80, 108], 10) +
    shape("0,15 0,46 102,46 134,25 126,13") +
    box(8, 27, 74, 3, shade, 0) +
    machineGun(70, 46) +
    box(60, 46, 20, 5, middle),
  LAV25: wheels([20, 47, 79, 106], 10) + shape("0,15 2,40 88,40 132,25 124,13") + at(58, 40, at(12, 7, gun(38, 3)) + turrets.flat(36, 14)),
  MTLB: tracks(128, 6, 7) + shape("2,18 0,34 94,34 134,22 124,16") + at(104, 31, turrets.dome(18, 9) + at(6, 5, gun(16, 2.5))),
  M113: tracks(108, 5, 7) + shape("2,18 0,50 82,50 112,24 106,17") + machineGun(56, 50) + box(48, 50, 16, 4, middle),

  // Infantry fighting vehicles
  BMP1: fightingVehicle({ barrel: gun(26, 5), extra: line("-6,12 26,13", 3.5, middle) }),
  BMP2: fightingVehicle({ barrel: gun(46, 2.5, 3), turret: turrets.dome(42, 12), extra: line("-10,13 16,14", 5, middle) }),
  BMP3: fightingVehicle({ length: 136, x: 78, barrel: gun(42, 5) + at(0, 5, gun(34, 2)), turret: turrets.dome(44, 14) }),
  M2Bradly:
    tracks(128, 6, 7) +
    shape("1,18 0,47 96,47 134,24 124,17") +
    box(10, 27, 80, 3, shade, 0) +
    at(60, 47, at(16, 8, gun(40, 3)) + turrets.flat(46, 17) + box(-20, 8, 26, 8, middle)),
  FV107Scimiter: tracks(96, 5, 7) + shape("1,18 2,33 60,33 100,22 94,16") + at(40, 33, at(14, 9, gun(50, 2.5)) + turrets.flat(42, 16)),

  // Tanks
  T34: tank({ length: 136, wheels: 5, radius: 11, at: 82, kind: "flat", width: 52, height: 19, barrel: gun(50, 5) }),
  T55: tank({
    length: 142,
    wheels: 5,
    radius: 11,
    at: 78,
    kind: "dome",
    width: 58,
    height: 18,
    barrel: gun(74, 4.5, 0, box(62, -3.5, 12, 7)),
  }),
  T72: tank({ length: 146, at: 74, kind: "dome", width: 66, height: 17, barrel: gun(86, 5, 0, sleeve(86)), extra: machineGun(-10, 20) }),
  T80: tank({
    length: 148,
    at: 74,
    kind: "dome",
    width: 70,
    height: 17,
    barrel: gun(88, 5, 0, sleeve(88)),
    extra: box(-48, 2, 16, 10, middle) + shape("12,2 36,3 30,12 14,15", middle),
  }),
  T90: tank({
    length: 148,
    at: 74,
    kind: "arrow",
    width: 70,
    height: 18,
    barrel: gun(88, 5, 0, sleeve(88)),
    extra: machineGun(-6, 21) + box(-46, 3, 14, 12, middle) + box(14, 17, 9, 6, middle),
  }),
  M3Stuart:
    tracks(100, 4, 9) +
    shape("1,20 4,46 62,46 76,34 102,30 104,19") +
    at(46, 46, at(10, 9, gun(28, 3.5)) + box(-18, 0, 36, 17) + hatch(-4, 17)),
  Leopard1: tank({
    length: 150,
    wheels: 7,
    radius: 8,
    at: 76,
    kind: "flat",
    width: 76,
    height: 17,
    barrel: gun(80, 4.5, 0, sleeve(80, 6.5)),
  }),
  M1Abrams: tank({
    length: 156,
    wheels: 7,
    radius: 8.5,
    at: 76,
    kind: "flat",
    width: 90,
    height: 18,
    barrel: gun(74, 5, 0, sleeve(74)),
    extra: machineGun(-4, 20) + box(-54, 6, 12, 10, middle),
  }),
  Leopard2A7: tank({
    length: 154,
    wheels: 7,
    radius: 8.5,
    at: 74,
    kind: "arrow",
    width: 88,
    height: 19,
    barrel: gun(92, 5, 0, sleeve(92)),
    extra: box(-4, 19, 10, 6, middle) + box(-50, 5, 10, 12, middle),
  }),

  // Guns on tracks
  SU85: tracks(134, 5, 11) + shape("2,20 4,36 40,37 54,54 88,54 138,23 130,18") + at(100, 42, gun(56, 5)),
  SPA2C1: howitzer({ length: 138, x: 44, width: 60, height: 22, barrel: gun(56, 5, 18, brake(56)) }),
  SPA2C3: howitzer({ length: 140, wheels: 6, x: 44, width: 66, height: 28, barrel: gun(76, 5.5, 22, brake(76) + sleeve(70)) }),
  SPA2C19: howitzer({ length: 146, wheels: 6, x: 56, width: 82, height: 32, barrel: gun(102, 5.5, 24, brake(102) + sleeve(90)) }),
  M40:
    tracks(140, 6, 9) +
    shape("2,20 0,34 96,34 142,24 134,18") +
    at(58, 40, gun(108, 7, 20) + box(-18, -6, 34, 13, middle)) +
    line("4,34 -10,6", 5, middle),
  PZH2000: howitzer({ length: 152, x: 52, width: 90, height: 34, barrel: gun(110, 5.5, 28, brake(110) + sleeve(96)) }),
  XM2001Crusader:
    trackedHull(150, 7, 8) +
    at(62, deck, at(34, 16, gun(112, 6, 26, sleeve(100, 9))) + shape("-50,0 -42,34 22,34 46,10 40,0") + box(-36, 10, 40, 3, shade, 0)),

  // Rocket launchers and missile carriers
  BM21Grad: truck(136, [22, 48, 112]) + at(14, 28, tubes(64, 4, 5), 26),
  BM30Smerch: truck(166, [20, 46, 112, 140], 34) + at(16, 28, tubes(98, 3, 8), 22),
  TOS1Buratino: trackedHull(148, 6, 9) + at(34, 40, tubes(66, 5, 6), 20) + box(60, 32, 22, 10, middle),
  M270:
    tracks(136, 6, 8) +
    box(0, 18, 134, 10) +
    shape("98,24 98,48 124,48 136,36 138,20") +
    shape("108,36 108,44 122,44 128,36", shade) +
    at(16, 34, box(0, 0, 78, 26) + box(4, 12, 70, 2, shade, 0) + box(24, 0, 3, 26, shade, 0), 24),
  Tochka: truck(144, [24, 70, 114]) + box(0, 17, 112, 12) + at(22, 30, missile(94, 13), 38),
  Iskander: truck(168, [22, 50, 108, 138], 34, 11) + box(0, 18, 130, 14) + at(14, 32, missile(118, 15), 52),
  Hrim2:
    truck(184, [20, 46, 84, 122, 152], 36, 11) +
    box(0, 18, 142, 8) +
    at(8, 30, box(0, 0, 128, 14) + box(0, 16, 128, 14, middle) + box(30, 0, 4, 30, shade, 0) + box(94, 0, 4, 30, shade, 0), 14),

  // Air defence
  ZSU23Shilka:
    tracks(128, 6, 8) +
    shape("2,20 3,34 92,34 132,23 124,18") +
    at(
      62,
      34,
      at(
        20,
        10,
        row(2, 0, 5, y => at(0, y, gun(46, 2.2, 24))),
      ) + turrets.flat(66, 17),
    ) +
    dish(40, 50),
  M247:
    trackedHull(146, 6, 9) +
    at(
      72,
      deck,
      at(
        26,
        14,
        row(2, 0, 6, y => at(0, y, gun(56, 3, 18))),
      ) + turrets.box(70, 26),
    ) +
    dish(54, 62) +
    dish(82, 60),
  PanzirS1:
    truck(160, [20, 48, 106, 134], 34) +
    box(14, 21, 88, 9) +
    at(62, 30, box(-22, 0, 44, 26) + at(10, 12, tubes(54, 3, 5), 28) + at(12, 6, gun(44, 3, 12))) +
    dish(46, 54),
  S300:
    truck(172, [22, 50, 110, 140], 34) +
    box(0, 19, 134, 8) +
    row(3, 6, 38, x => box(x, 14, 14, 92, light, 4) + box(x, 92, 14, 3, shade, 0)) +
    line("74,27 46,62", 5, middle),
  MIM104:
    truck(176, [18, 42, 124, 152], 34) +
    box(0, 18, 140, 8) +
    at(12, 28, box(0, 0, 84, 18) + box(0, 20, 84, 18, middle) + box(14, 0, 3, 38, shade, 0) + box(66, 0, 3, 38, shade, 0), 38) +
    line("64,24 58,58", 5, middle),

  // Warheads
  Pershing:
    truck(168, [22, 50, 110, 138], 34) +
    box(0, 18, 130, 8) +
    at(18, 28, missile(128, 14) + box(48, -7, 3, 14, shade, 0) + box(88, -7, 3, 14, shade, 0), 60),
  IskanderM:
    truck(168, [22, 50, 108, 138], 34, 11) +
    box(0, 18, 130, 14) +
    at(16, 34, missile(112, 17), 78) +
    at(40, 30, box(0, 0, 86, 12, middle), 0),
};
