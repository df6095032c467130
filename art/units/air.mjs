import { box, curve, disc, light, line, middle, row, shade, shape } from "./shapes.mjs";

// Aeroplanes are seen from above: the outline of the wings tells them apart. The nose points to the right at x = 0,
// the tail lies at x = -100. Wings and tails are given for one side and mirrored.

const mirrored = corners => shape(corners) + shape(corners.replaceAll(",", ",-"));
const bothSides = draw => draw(1) + draw(-1);

const hullOutline = (width, nose, tail) => {
  const half = width / 2;
  return curve(
    `M0 0Q${-nose * 0.35} ${half} ${-nose} ${half}L${-100 + tail} ${half}L-100 ${half * 0.35}L-100 ${-half * 0.35}L${-100 + tail} ${-half}L${-nose} ${-half}Q${-nose * 0.35} ${-half} 0 0Z`,
  );
};

const canopy = (x, length = 14, width = 4) => `<ellipse cx="${x}" cy="0" rx="${length / 2}" ry="${width / 2}" fill="${shade}"/>`;
const fin = (from, to, y = 0) => line(`${from},${y} ${to},${y}`, 1.6, shade);
const twinFins = (from, to, y) => bothSides(side => fin(from, to, side * y));
const nozzles = (y, width = 5) => bothSides(side => box(-104, side * y - width / 2, 8, width, middle));
const intake = box(-4, -3, 5, 6, middle);

const propeller = (x, y, length = 16, width = 5, blade = 9) =>
  box(x - length, y - width / 2, length, width, middle, 2) + line(`${x + 1},${y - blade} ${x + 1},${y + blade}`, 1.2, light);
const propellers = (places, ...sizes) => places.map(([x, y]) => bothSides(side => propeller(x, side * y, ...sizes))).join("");
const jets = (places, length = 12, width = 5) =>
  places.map(([x, y]) => bothSides(side => box(x - length, side * y - width / 2, length, width, middle, 2))).join("");

const plane = ({ body = 10, nose = 22, taper = 20, wing, tail, over = "", under = "" }) =>
  under + mirrored(wing) + (tail ? mirrored(tail) : "") + hullOutline(body, nose, taper) + over;

const sweptFighterTail = "-87,2 -96,17 -101,17 -98,2";
const broadTail = "-84,6 -98,24 -106,24 -103,6";

// Planes that were built again elsewhere or later, with something of their own.
const equipped = (parts, more) => ({ ...parts, over: parts.over + more });
const b29 = {
  body: 9,
  nose: 10,
  wing: "-33,4 -40,71 -46,71 -50,4",
  tail: "-87,3 -90,22 -96,22 -98,3",
  over:
    propellers(
      [
        [-27, 19],
        [-30, 41],
      ],
      22,
      6,
      9,
    ) +
    canopy(-5, 8, 6) +
    fin(-76, -101),
};
const dc3 = {
  body: 12,
  nose: 16,
  wing: "-28,5 -34,20 -50,73 -55,73 -54,5",
  tail: "-84,3 -90,26 -96,26 -97,3",
  over: propellers([[-20, 18]], 24, 8, 13) + canopy(-12, 5, 7) + fin(-78, -101),
};
const su27 = nozzle => ({
  body: 9,
  nose: 30,
  wing: "-20,3 -42,11 -68,35 -78,35 -80,11 -82,4",
  tail: "-82,12 -96,25 -104,25 -100,12",
  over: box(-94, -12, 48, 24, light, 3) + canopy(-22, 15) + twinFins(-76, -99, 13) + nozzles(8, nozzle) + shape("-92,-2 -112,-1 -112,1 -92,2"),
});

const planes = {
  // Fighters
  Mig15: { body: 13, nose: 12, wing: "-30,4 -64,49 -76,49 -56,4", tail: sweptFighterTail, over: intake + canopy(-27) + fin(-78, -101) },
  Mig17: {
    body: 12,
    nose: 12,
    wing: "-27,4 -44,20 -70,43 -82,43 -57,4",
    tail: sweptFighterTail,
    over: intake + canopy(-25) + fin(-74, -101),
  },
  F86: {
    body: 13,
    nose: 14,
    wing: "-32,4 -66,50 -77,50 -57,4",
    tail: "-82,4 -95,21 -102,21 -95,4",
    over: intake + canopy(-28, 18) + fin(-80, -101),
  },
  F84: {
    body: 14,
    nose: 12,
    wing: "-36,4 -43,46 -57,46 -62,4",
    tail: "-86,3 -89,20 -97,20 -98,3",
    over:
      intake +
      canopy(-30, 16) +
      fin(-82, -101) +
      bothSides(side => `<ellipse cx="-48" cy="${side * 47}" rx="16" ry="3.6" fill="${middle}"/>`),
  },
  Mig21: {
    body: 10,
    nose: 14,
    wing: "-36,4 -77,27 -81,27 -81,4",
    tail: "-84,4 -97,15 -103,15 -97,4",
    over: shape("8,0 -3,2.5 -3,-2.5", middle) + canopy(-24) + fin(-68, -100),
  },
  Su17: {
    body: 12,
    nose: 12,
    wing: "-32,4 -50,18 -60,40 -68,40 -70,18 -76,4",
    tail: "-82,4 -96,19 -103,19 -96,4",
    over: intake + canopy(-22) + fin(-66, -100) + twinFins(-46, -72, 18),
  },
  F111: {
    body: 14,
    nose: 34,
    wing: "-30,6 -46,14 -66,44 -75,43 -72,12 -76,6",
    tail: "-80,7 -98,25 -105,25 -103,7",
    over: canopy(-24, 14, 6) + fin(-74, -102) + nozzles(4),
  },
  F14: {
    body: 11,
    nose: 34,
    wing: "-32,6 -50,17 -66,50 -75,49 -76,17 -80,6",
    tail: broadTail,
    over: box(-98, -11, 56, 22, light, 3) + canopy(-24, 20) + twinFins(-78, -102, 10) + nozzles(8, 6),
  },
  Su27: su27(6),
  Su35: equipped(
    su27(7),
    bothSides(side => line(`-60,${side * 36} -82,${side * 36}`, 2, middle) + line(`-54,${side * 24} -74,${side * 24}`, 2, shade)),
  ),
  F15: {
    body: 10,
    nose: 32,
    wing: "-38,9 -66,33 -75,33 -80,9",
    tail: "-82,10 -96,24 -105,24 -103,16 -100,10",
    over: box(-96, -11, 62, 22, light, 2) + canopy(-22, 20, 5) + twinFins(-78, -103, 12) + nozzles(6, 7),
  },
  F16: {
    body: 11,
    nose: 30,
    wing: "-24,3 -44,8 -70,33 -77,33 -77,6",
    tail: "-82,6 -94,20 -101,20 -100,6",
    over: canopy(-24, 24, 5.5) + fin(-72, -101) + box(-105, -4, 8, 8, middle),
  },
  Su57: {
    body: 12,
    nose: 30,
    wing: "-18,4 -40,14 -72,36 -82,34 -84,10",
    tail: "-84,13 -98,26 -106,23 -100,12",
    over: shape("-34,0 -46,13 -92,14 -92,-14 -46,-13") + canopy(-22, 16) + twinFins(-80, -98, 13) + nozzles(9, 6),
  },
  F22: {
    body: 12,
    nose: 32,
    wing: "-30,6 -42,12 -69,36 -77,36 -86,12",
    tail: "-84,13 -96,26 -106,20 -106,12",
    over: shape("-24,5 -44,13 -92,13 -92,-13 -44,-13 -24,-5") + canopy(-22, 20, 5) + twinFins(-72, -92, 14) + nozzles(5, 8),
  },
  F35: {
    body: 15,
    nose: 30,
    wing: "-32,7 -44,12 -70,35 -78,35 -86,10",
    tail: "-84,9 -96,22 -106,20 -103,9",
    over: canopy(-22, 16, 5.5) + twinFins(-74, -94, 11) + box(-106, -5, 10, 10, middle),
  },
  A10: {
    body: 9,
    nose: 14,
    wing: "-38,4 -38,22 -42,54 -55,54 -60,22 -60,4",
    tail: "-88,3 -88,20 -100,20 -100,3",
    over: canopy(-16) + jets([[-62, 10]], 22, 10) + twinFins(-84, -102, 20) + line("0,0 4,0", 2, middle),
  },

  // Bombers
  B26: {
    body: 9,
    nose: 18,
    wing: "-28,4 -32,68 -40,68 -49,4",
    tail: "-85,3 -88,24 -95,24 -97,3",
    over: propellers([[-22, 20]], 30, 8, 13) + canopy(-18, 10) + fin(-80, -100),
  },
  B29: b29,
  Tu4: equipped(b29, disc(-30, 0, 2.6, shade) + disc(-58, 0, 2.6, shade) + disc(-99, 0, 2.6, middle)),
  B52: {
    body: 7,
    nose: 12,
    taper: 26,
    wing: "-26,3 -70,58 -77,58 -48,3",
    tail: "-84,2 -95,16 -101,16 -97,2",
    under: jets(
      [
        [-32, 18],
        [-46, 35],
      ],
      12,
      8,
    ),
    over: canopy(-6, 5) + fin(-80, -100),
  },
  Tu22m: {
    body: 11,
    nose: 34,
    wing: "-40,6 -60,17 -74,42 -82,41 -79,15 -84,6",
    tail: "-84,6 -98,20 -105,20 -101,6",
    over: shape("-32,6 -32,9 -90,9 -90,-9 -32,-9 -32,-6") + canopy(-16, 8) + fin(-62, -101) + nozzles(4, 6),
  },
  Tu160: {
    body: 8,
    nose: 30,
    wing: "-22,3 -50,14 -76,44 -83,43 -74,14 -86,6",
    tail: "-86,2 -97,13 -102,13 -97,2",
    over: canopy(-12, 6) + jets([[-62, 10]], 26, 10) + fin(-78, -101),
  },
  B2: {
    body: 1,
    wing: "-10,0 -72,92 -82,86 -62,56 -78,36 -62,16 -76,0",
    over: canopy(-24, 8, 10) + bothSides(side => shape(`-34,${side * 10} -34,${side * 22} -52,${side * 20} -52,${side * 12}`, middle)),
    nose: 1,
    taper: 1,
    flying: true,
  },

  // Transport
  Li2: equipped(dc3, disc(-38, 0, 3, shade)),
  DC3: dc3,
  AN12: {
    body: 13,
    nose: 16,
    wing: "-32,5 -33,26 -40,58 -47,58 -51,5",
    tail: "-85,3 -90,20 -97,20 -99,3",
    over:
      propellers(
        [
          [-23, 17],
          [-25, 34],
        ],
        20,
        6,
        8,
      ) +
      canopy(-9, 6, 8) +
      fin(-72, -101) +
      box(-104, -3, 8, 6, shade),
  },
  C130: {
    body: 14,
    nose: 14,
    wing: "-33,5 -33,28 -37,67 -44,67 -50,5",
    tail: "-85,3 -88,26 -96,26 -98,3",
    over:
      propellers(
        [
          [-22, 18],
          [-24, 36],
        ],
        22,
        6,
        9,
      ) +
      canopy(-8, 5, 9) +
      fin(-74, -101),
  },
  Il76: {
    body: 12,
    nose: 14,
    wing: "-32,5 -56,54 -63,54 -54,20 -54,5",
    tail: "-88,2 -98,18 -104,18 -99,2",
    under: jets(
      [
        [-32, 15],
        [-40, 29],
      ],
      14,
      6,
    ),
    over: canopy(-6, 6, 7) + fin(-76, -101),
  },
  C17: {
    body: 14,
    nose: 14,
    wing: "-30,6 -54,48 -61,49 -54,22 -56,6",
    tail: "-88,2 -99,20 -105,20 -100,2",
    under: jets(
      [
        [-29, 16],
        [-39, 30],
      ],
      16,
      7,
    ),
    over: canopy(-8, 6, 8) + fin(-78, -101) + bothSides(side => line(`-54,${side * 49} -62,${side * 51}`, 2.5, middle)),
  },

  // Drones
  Forpost: {
    body: 10,
    nose: 12,
    taper: 40,
    wing: "-40,4 -41,72 -50,72 -52,4",
    over: bothSides(side => line(`-46,${side * 18} -112,${side * 18}`, 3)) + box(-115, -20, 9, 40) + disc(-14, 0, 3, shade),
  },
  MQ9: {
    body: 8,
    nose: 14,
    taper: 40,
    wing: "-44,3 -47,88 -53,88 -57,3",
    tail: "-88,2 -94,24 -101,24 -100,2",
    over:
      disc(-10, 0, 3, shade) +
      line("-102,-10 -102,10", 1.4, middle) +
      bothSides(side => line(`-38,${side * 26} -56,${side * 26}`, 2.4, middle) + line(`-38,${side * 40} -56,${side * 40}`, 2.4, middle)),
  },
  X47: {
    body: 1,
    wing: "0,0 -58,42 -78,84 -92,84 -84,40 -100,0",
    over: shape("-14,0 -30,9 -44,0 -30,-9", shade) + box(-98, -6, 12, 12, middle),
    nose: 1,
    taper: 1,
    flying: true,
  },
};

const flyingWing = ({ wing, over }) => mirrored(wing) + over;

// Helicopters are seen from the side: their rotors and cabins tell them apart.
const rotor = (x, y, half) => line(`${x - half},${y} ${x + half},${y}`, 2.4, middle) + line(`${x},${y - 8} ${x},${y}`, 4, middle);
const tailRotor = (x, y, radius) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${middle}" stroke-width="2"/>` + disc(x, y, 2);
const stubWing = (x, y) => line(`${x - 14},${y} ${x + 12},${y}`, 5, shade) + line(`${x - 12},${y - 6} ${x + 14},${y - 6}`, 4, middle);
const skid = (from, to) =>
  line(`${from},2 ${to},2 ${to + 5},6`, 2.4, middle) +
  line(`${from + 12},2 ${from + 16},12`, 2, middle) +
  line(`${to - 8},2 ${to - 12},12`, 2, middle);

const helicopters = {
  Mi8:
    curve("M88 12H158Q176 14 176 28Q176 44 156 46H92L4 42L0 62H-8L-6 36Q60 22 88 12Z") +
    shape("160,28 160,40 168,38 173,28", shade) +
    row(4, 96, 144, x => disc(x, 32, 4, shade)) +
    box(96, 46, 48, 8, middle, 4) +
    rotor(118, 62, 100) +
    tailRotor(-6, 60, 14) +
    disc(102, 7, 7, shade) +
    disc(158, 6, 5, shade),
  Mi24:
    curve("M76 14H150L182 20L180 26L164 30Q160 44 146 46H92L2 40L-6 62H-14L-10 34Z") +
    shape("150,32 146,43 158,40 162,32", shade) +
    shape("132,38 128,48 140,47 146,38", shade) +
    box(84, 45, 42, 8, middle, 4) +
    stubWing(98, 22) +
    rotor(108, 62, 92) +
    tailRotor(-10, 60, 13) +
    disc(90, 7, 6, shade) +
    disc(146, 8, 5, shade),
  Ka52:
    curve("M60 16H140L164 22Q162 34 140 44H86L20 40L8 58H-2L6 30Z") +
    shape("128,30 124,42 138,41 150,31", shade) +
    stubWing(84, 24) +
    box(66, 43, 44, 8, middle, 4) +
    rotor(90, 62, 84) +
    rotor(90, 76, 84) +
    disc(78, 9, 6, shade) +
    disc(134, 9, 5, shade),
  AH1:
    curve("M70 16H140L166 20Q160 32 140 38L124 46H84L2 38L-8 60H-16L-10 32Z") +
    shape("106,38 108,45 124,44 138,36 134,33", shade) +
    stubWing(84, 22) +
    line("160,16 176,14", 3, middle) +
    skid(64, 128) +
    rotor(92, 60, 92) +
    tailRotor(-12, 58, 12),
  AH64:
    curve("M72 16H138L160 18L162 28L146 34L138 46H88L0 38L-8 60H-18L-12 30Z") +
    shape("110,38 112,48 124,48 130,38", shade) +
    shape("132,32 132,40 140,39 146,32", shade) +
    stubWing(86, 22) +
    line("134,10 160,8", 3, middle) +
    box(72, 44, 34, 9, middle, 4) +
    rotor(96, 64, 88) +
    disc(96, 70, 5) +
    tailRotor(-14, 58, 13) +
    disc(116, 7, 6, shade) +
    disc(-8, 22, 4, shade),
};

export const airUnits = {
  ...Object.fromEntries(Object.entries(planes).map(([unit, parts]) => [unit, parts.flying ? flyingWing(parts) : plane(parts)])),
  ...helicopters,
};
