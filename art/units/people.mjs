/*
 * Builds foot soldiers and missiles as strings of SVG markup from the strokes in shapes.mjs. A
 * soldier is put together from a helmet and a rifle chosen by name, and larger scenes repeat that
 * soldier at other places and sizes. The pictures are finished once, when the module loads;
 * units.mjs later flips them upright and frames them. Later markup paints over earlier markup, so
 * the order of the terms is part of the drawing.
 */
import { at, box, curve, disc, light, line, middle, shade, shape } from "./shapes.mjs";

// Soldiers stand about 90 units tall and look to the right.

const helmets = {
  brimmed: curve("M-10 0Q-10 13 0 13Q10 13 10 0Z") + line("-13,0 13,0", 2.6),
  round: curve("M-10 -2Q-11 13 0 13Q10 13 10 -1Z"),
  deep: curve("M-11 -6L-10 4Q-8 13 1 13Q11 12 11 1L5 0L3 -6Z"),
  modern: curve("M-11 -7L-10 4Q-8 13 1 13Q11 12 11 1L5 0L3 -7Z") + box(6, 4, 9, 5, middle) + line("-10,-2 -15,4", 2, middle),
  beret: curve("M-9 0L-12 8Q-4 14 10 8L9 1Z"),
};

/**
 * Each rifle is drawn around the point 8,56 where soldier places it, so the muzzle of long at
 * 34,13 ends up at 42,69. A misspelt name raises no error: the word undefined lands in the markup
 * instead.
 */
const rifles = {
  long: line("-20,-5 34,13", 3) + shape("-22,-9 -8,-4 -9,1 -24,-4"),
  assault: line("-8,0 28,11", 3) + shape("-22,-8 -8,-3 -9,3 -23,-2") + curve("M3 0Q2 -8 8 -12L12 -10Q7 -6 8 2Z"),
  carbine: line("-10,0 24,10", 4) + shape("-21,-7 -8,-3 -9,3 -22,-2") + shape("4,0 6,-10 11,-9 9,2") + box(-2, 4, 13, 4, light, 1),
};

/** Shoulders, arms on the weapon, a pack, and legs in mid-step. */
export const soldier = (helmet, rifle, pack = 1) =>
  shape("-9,44 -20,24 -24,4 -30,1 -15,0 -12,22 0,40", middle) +
  shape("-4,44 8,26 6,6 4,0 22,0 14,5 17,28 9,46") +
  box(-25, 48, 14 * pack, 24, shade, 3) +
  shape("-13,42 -15,72 -6,78 6,77 12,70 10,42") +
  at(0, 84, disc(1, -2, 7.5, middle) + helmets[helmet]) +
  at(8, 56, rifles[rifle]) +
  line("-6,72 -2,54 12,58", 6.5, middle) +
  line("10,70 22,58 26,62", 5.5);

/**
 * The rear soldier is the largest and comes last, so he overlaps the ones in front of him. An
 * omitted pack stays undefined and takes soldier's default of 1.
 */
const squad = (...soldierParts) =>
  at(44, 0, soldier(...soldierParts), 0, 0.94) + at(-8, -2, soldier(...soldierParts)) + at(-60, -4, soldier(...soldierParts), 0, 1.04);

const parachute =
  curve("M-46 0Q-44 48 0 50Q44 48 46 0Q34 9 23 0Q12 9 0 0Q-12 9 -23 0Q-34 9 -46 0Z") +
  curve("M-23 0Q-20 40 0 50Q20 40 23 0Q12 9 0 0Q-12 9 -23 0Z", middle) +
  [-44, -22, 22, 44].map(x => line(`${x},1 0,-42`, 1.4, middle)).join("");
/**
 * At size 0.58 the helmet's top, 97 above the feet, reaches about y = -36. The cords meet at -42,
 * so their ends vanish behind the helmet painted after them.
 */
const jumper = at(0, 0, parachute) + at(0, -92, soldier("round", "assault"), 0, 0.58);

/** A large missile of several stages, drawn upright. */
const stage = (from, to, width, tone = light) => box(-width / 2, from, width, to - from, tone, 0);
/**
 * The control points stand straight above the corners of the base, so the nose continues the walls
 * of the stage below without a kink.
 */
const cone = (from, to, width) =>
  curve(
    `M${-width / 2} ${from}Q${-width / 2} ${(from + to * 1.2) / 2.2} 0 ${to}Q${width / 2} ${(from + to * 1.2) / 2.2} ${width / 2} ${from}Z`,
  );
const flame = width =>
  curve(`M${-width * 0.4} -2Q${-width * 0.6} -22 0 -44Q${width * 0.6} -22 ${width * 0.4} -2Z`, middle) +
  curve(`M${-width * 0.2} -2Q${-width * 0.3} -14 0 -26Q${width * 0.3} -14 ${width * 0.2} -2Z`);

/**
 * The keys are the unit names that units.mjs looks up. In Marines the boat's side comes after the
 * men and hides their legs up to y = 34.
 */
export const people = {
  Infantry1945: squad("brimmed", "long"),
  Infantry1960: squad("round", "assault"),
  Infantry1990: squad("deep", "assault", 1.2),
  Infantry2025: squad("modern", "carbine", 1.2),
  AirborneInfantry: at(-62, 8, jumper, 0, 0.8) + at(0, 26, jumper) + at(62, 0, jumper, 0, 0.72),
  Marines:
    at(-34, 18, soldier("deep", "assault"), 0, 0.8) +
    at(4, 18, soldier("deep", "assault"), 0, 0.8) +
    at(42, 18, soldier("deep", "assault"), 0, 0.8) +
    shape("-84,2 -88,34 66,34 84,52 90,50 72,0") +
    box(-78, 26, 138, 3, shade, 0) +
    line("-100,0 -70,-4 -40,0 -10,-4 20,0 50,-4 80,0 104,-3", 4, middle),
  SpecialForces: at(-44, 0, soldier("modern", "carbine", 0.7)) + at(22, 0, soldier("beret", "carbine", 0.7)),
};

/**
 * Both are drawn upright and turned by -52, which tilts the nose to the right: the tip at 0,168
 * moves to about 132,103. A band inside a stage, such as 30 to 34 in R36M, must follow that stage
 * or it is covered.
 */
export const missiles = {
  MinutemanIII: at(
    0,
    0,
    flame(18) +
      stage(0, 62, 20) +
      stage(62, 66, 20, shade) +
      stage(66, 108, 15) +
      stage(108, 112, 15, shade) +
      stage(112, 136, 15) +
      cone(136, 168, 15),
    -52,
  ),
  R36M: at(
    0,
    0,
    flame(30) + stage(0, 80, 34) + stage(80, 85, 34, shade) + stage(85, 124, 34) + stage(30, 34, 34, middle) + cone(124, 172, 34),
    -52,
  ),
};
