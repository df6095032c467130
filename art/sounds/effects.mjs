// The short sounds of battle, diplomacy and interface. Nothing is shrill or sudden: many are heard hundreds of times.
import { hiss, slide, sound, strike, swell, times, tone } from "./synth.mjs";
import { pitch } from "./wave.mjs";

const soft = [1, 0.35, 0.12];
const warm = [1, 0.5, 0.3, 0.18, 0.1];
const rough = [1, 0.8, 0.6, 0.45, 0.35, 0.25, 0.2];
const bellTones = [1, 0.1, 0.35, 0, 0.12];

/**
 * This gives a single layer, whereas chime, chord, blast, engine and drum give lists that have to
 * be spread into sound.
 */
const note = (key, start, fade = 0.35, overtones = soft, strength = 1) =>
  times(tone(pitch(key), overtones), strike(fade, start, 0.006), strength);
/**
 * Keys enter one after another: with a gap of 0.16, four keys start at 0, 0.16, 0.32 and 0.48.
 */
const chime = (keys, gap, fade = 0.35, overtones = bellTones) => keys.map((key, i) => note(key, i * gap, fade, overtones));
/**
 * All keys start together, each at 0.6 instead of 1, because their strengths add up.
 */
const chord = (keys, start, fade, overtones = warm) => keys.map(key => note(key, start, fade, overtones, 0.6));

/**
 * A hiss that loses its brightness lies over a low tone that drops, with the default depth, from
 * 87 towards 33. The Math.max holds both at their first value until start; without it the
 * exponential would be enormous before a late blast, over 1200 for one at 0.5.
 */
const blast = (start, fade, { low = 30, high = 1400, depth = 60, punch = 1 } = {}) => [
  times(
    hiss(low, t => high * Math.exp(-Math.max(0, t - start) / (fade * 0.9)) + 90),
    strike(fade, start),
  ),
  times(
    tone(t => depth * (0.55 + 0.9 * Math.exp(-Math.max(0, t - start) / 0.07))),
    strike(fade * 0.55, start),
    punch,
  ),
];
const crack = start => times(hiss(500, 5200), strike(0.035, start), 0.8);
/**
 * Both edges of the hiss slide together, the lower at half the upper. From 2600 to 420, the band
 * moves from 1300-2600 down to 210-420.
 */
const whoosh = (seconds, from, to) =>
  times(
    hiss(t => slide(from, to, seconds)(t) * 0.5, slide(from, to, seconds)),
    swell(seconds, 0.35),
  );

/** Pistons or rotor blades: a pulse some times a second. */
const pulse =
  (perSecond, sharpness = 2) =>
  t =>
    (0.5 + 0.5 * Math.sin(2 * Math.PI * perSecond * t)) ** sharpness;
/**
 * Tone and hiss share one beat and so throb together. The tone's exponent of 0.6 keeps it fuller
 * between beats: halfway up the wave it stands at 0.66, the hiss only at 0.25. The pitch climbs by
 * 14% in the first 0.7 seconds, 58 to about 66, like an engine pulling away.
 */
const engine = (seconds, frequency, beat, { air = 500, strength = 0.5 } = {}) => [
  times(
    tone(t => frequency * (1 + 0.14 * Math.min(1, t / 0.7)), rough),
    pulse(beat, 0.6),
    swell(seconds, 0.25),
  ),
  times(hiss(60, air), pulse(beat), swell(seconds, 0.25), strength),
];
const clank = start => times(tone(640, [1, 0, 0.6, 0, 0.5]), strike(0.03, start), 0.1);
/**
 * Each call of draw gets its own starting time. Because of flat, it may return one layer, as clank
 * does, or a list, as with crack and blast together.
 */
const repeated = (count, gap, draw, start = 0) => Array.from({ length: count }, (_, i) => draw(start + i * gap)).flat();
/**
 * The pitch begins at one and a half times the frequency and settles within a few hundredths of a
 * second, 120 to 80 by default. The short hiss is the stick on the skin.
 */
const drum = (start, frequency = 80, fade = 0.22) => [
  times(
    tone(t => frequency * (1 + 0.5 * Math.exp(-Math.max(0, t - start) / 0.03))),
    strike(fade, start),
  ),
  times(hiss(100, 900), strike(0.04, start), 0.5),
];

/**
 * Every entry is a function, so a sound is worked out only when somebody calls it. The lengths
 * given to engine, whoosh and swell are mostly repeated from the first number of sound, so change
 * them together.
 */
export const effects = {
  // On the move
  smallVehicleMoveSound: () => sound(1.9, 0.4, ...engine(1.9, 58, 27)),
  bigVehicleMoveSound: () => sound(2.1, 0.45, ...engine(2.1, 42, 19, { air: 420 })),
  // The last of the nine clanks starts at 1.88, early enough to fade before the end at 2.3.
  oldTankMoveSound: () => sound(2.3, 0.5, ...engine(2.3, 34, 15, { air: 360, strength: 0.8 }), ...repeated(9, 0.21, clank, 0.2)),
  turboTankMoveSound: () =>
    sound(
      2.3,
      0.5,
      ...engine(2.3, 38, 23, { air: 420 }),
      times(tone(slide(480, 820, 1.4), soft), swell(2.3), 0.12),
      ...repeated(12, 0.16, clank, 0.2),
    ),
  propellerPlaneFlySound: () =>
    sound(2.6, 0.42, times(tone(slide(112, 86, 2.6), rough), pulse(31, 0.5), swell(2.6)), times(hiss(120, 900), swell(2.6), 0.4)),
  jetFlySound: () => sound(2.6, 0.45, whoosh(2.6, 2600, 420), times(hiss(40, 260), swell(2.6, 0.5), 1.4)),
  helicopterFlySound: () =>
    sound(2.4, 0.45, times(hiss(50, 700), pulse(11, 4), swell(2.4)), times(tone(74, warm), pulse(11, 2), swell(2.4), 0.3)),
  shipMoveSound: () =>
    sound(
      2.6,
      0.42,
      times(tone(88, warm), swell(1.9, 0.15), 0.8),
      times(tone(110.5, warm), swell(1.9, 0.15), 0.4),
      times(hiss(200, 1100), swell(2.6, 0.6), 0.5),
    ),

  // In battle
  oldTankShotSound: () => sound(1.1, 0.6, crack(0), ...blast(0, 0.26, { high: 1700 })),
  // The shot comes at 0 and the hit at 0.5, with a lower limit for the hiss, so it seems duller
  // and farther away.
  newTankShotExplosionSound: () =>
    sound(1.5, 0.62, crack(0), ...blast(0, 0.22, { high: 2100, depth: 72 }), ...blast(0.5, 0.3, { high: 900 })),
  // Four shots at 0, 0.14, 0.28 and 0.42. The short fade of 0.07 keeps them apart.
  IFVShotSound: () => sound(0.9, 0.5, ...repeated(4, 0.14, start => [crack(start), ...blast(start, 0.07, { high: 1900, depth: 95 })])),
  MLRSShotSound: () =>
    sound(
      2,
      0.55,
      ...repeated(5, 0.24, start => [
        times(
          hiss(260, t => 2600 - 900 * Math.min(1, Math.max(0, t - start))),
          strike(0.24, start, 0.05),
        ),
        ...blast(start, 0.09, { punch: 0.5 }),
      ]),
    ),
  infatryShotSound: () => sound(0.7, 0.42, ...repeated(5, 0.09, start => [crack(start), times(hiss(150, 1200), strike(0.05, start))])),
  tankShotExplosionSound: () => sound(1.4, 0.6, ...blast(0, 0.36, { high: 1500 })),
  // Uneven starts keep it from sounding like a machine. Each blast is longer and brighter than the
  // last, with fades from 0.2 to 0.35 and limits from 1300 to 1900.
  tankFightSound: () =>
    sound(
      2.6,
      0.6,
      ...[0, 0.55, 0.8, 1.5].flatMap((start, i) => [crack(start), ...blast(start, 0.2 + 0.05 * i, { high: 1300 + 200 * i })]),
    ),
  SRBMExplosionSound: () =>
    sound(3.4, 0.7, crack(0), ...blast(0, 0.9, { high: 1500, depth: 42 }), ...blast(0.35, 1.1, { high: 500, depth: 34, punch: 0.6 })),
  airplaneBombingSound: () =>
    sound(1.7, 0.35, times(tone(slide(1050, 420, 1.6), soft), swell(1.7, 0.7)), times(hiss(300, 1600), swell(1.7, 0.7), 0.3)),
  airplaneBombingExplosionSound: () =>
    sound(2, 0.65, ...blast(0, 0.48, { high: 1500, depth: 52 }), ...blast(0.28, 0.4, { high: 900, punch: 0.6 })),
  rocketFlySound: () => sound(1.6, 0.45, whoosh(1.6, 900, 3000), times(hiss(40, 300), swell(1.6, 0.3))),
  rocketFlySound2: () =>
    sound(2.1, 0.48, ...blast(0, 0.14, { punch: 0.6 }), whoosh(2.1, 3200, 700), times(hiss(40, 260), swell(2.1, 0.3), 1.2)),
  shieldSound: () => sound(0.8, 0.38, ...chime([52, 59, 64], 0.015, 0.22, [1, 0, 0.5, 0, 0.3]), times(hiss(700, 3000), strike(0.05), 0.3)),

  // How it ended
  VictoryMusic: () =>
    sound(
      4,
      0.5,
      ...chord([50, 57, 62], 0, 0.3),
      ...chord([55, 59, 62], 0.4, 0.3),
      ...chord([57, 61, 64], 0.8, 0.4),
      ...chord([50, 62, 66, 69], 1.3, 1.2),
      ...drum(0, 78),
      ...drum(0.4, 78),
      ...drum(0.8, 78),
      ...drum(1.3, 62, 0.5),
    ),
  // Three chords step downwards, and the drum waits for the last one, at 1.6.
  LossMusic: () =>
    sound(
      4,
      0.46,
      ...chord([50, 57, 65], 0, 0.6),
      ...chord([48, 55, 64], 0.8, 0.6),
      ...chord([46, 53, 62], 1.6, 1.2),
      ...drum(1.6, 55, 0.6),
    ),

  // Diplomacy and spies
  pieceDiplomaticEvent: () => sound(0.9, 0.3, ...chime([69, 76], 0.11, 0.28)),
  spyStability: () => sound(1.7, 0.42, ...chord([45, 51], 0, 0.7), ...drum(0, 60, 0.4), times(hiss(300, 1000), swell(1.6, 0.6), 0.4)),
  spyBuilding: () =>
    sound(
      1.6,
      0.48,
      ...repeated(3, 0.12, start => times(hiss(1500, 4500), strike(0.02, start), 0.35)),
      ...blast(0.42, 0.34, { high: 1100 }),
    ),
  // Five bubbles, each starting 50 higher than the one before and rising while it fades: the first
  // goes from 240 to about 274 in 0.07 seconds.
  spyArmyPoison: () =>
    sound(
      1.4,
      0.34,
      ...[0, 0.16, 0.28, 0.46, 0.58].map((start, i) =>
        times(
          tone(t => (240 + 50 * i) * (1 + 2 * Math.max(0, t - start)), soft),
          strike(0.07, start, 0.01),
        ),
      ),
      ...chord([44, 50], 0.5, 0.4),
    ),
  // Two pitches take turns every 0.35 seconds, as a siren does; 1.5 seconds hold two full rounds
  // and the start of a third.
  spyPoliceDenay: () =>
    sound(
      1.5,
      0.32,
      times(
        tone(t => (t % 0.7 < 0.35 ? 520 : 660), soft),
        swell(1.5, 0.3),
      ),
    ),
  // The third drum and the chord share the start at 0.72 and have to move together.
  warDeclare: () =>
    sound(2.9, 0.58, ...drum(0, 58, 0.5), ...drum(0.36, 58, 0.4), ...drum(0.72, 50, 0.8), ...chord([38, 45, 50, 53], 0.72, 0.9, rough)),
  pieceDeclare: () => sound(2.6, 0.4, ...chime([62, 66, 69, 74], 0.16, 0.8)),
  piecePropositionDenay: () => sound(0.9, 0.32, ...chime([64, 59], 0.16, 0.24, soft)),
  propositionAccept: () => sound(1, 0.34, ...chime([62, 69, 74], 0.1, 0.3)),

  // Building and learning
  buildingConstructionSound: () =>
    sound(
      1.3,
      0.4,
      ...repeated(4, 0.26, start => [
        times(tone(410, [1, 0, 0.5, 0, 0.4]), strike(0.05, start), 0.5),
        times(hiss(300, 2400), strike(0.03, start)),
      ]),
    ),
  // Four quick, quieter steps 0.12 apart, then three louder ones 0.18 apart.
  buildingArmySound: () =>
    sound(
      1.5,
      0.42,
      ...[0, 0.12, 0.24, 0.36, 0.54, 0.72, 0.9].flatMap((start, i) => [
        times(hiss(500, 3200), strike(0.05, start), i > 3 ? 0.9 : 0.5),
        ...drum(start, 110, 0.06),
      ]),
    ),
  buyBuildSlotSound: () => sound(0.8, 0.34, times(hiss(400, 2200), strike(0.03), 0.6), ...chime([74, 81], 0.08, 0.2)),
  techFinishSound: () => sound(1.8, 0.36, ...chime([62, 66, 69, 73, 78], 0.085, 0.5)),

  // Interface
  ClickButton1: () =>
    sound(0.1, 0.2, times(tone(slide(720, 520, 0.05), soft), strike(0.018, 0, 0.002)), times(hiss(600, 2600), strike(0.008), 0.4)),
  // The pitch falls for closing, whereas ClickYesNo starts from the same 560 and rises.
  CloseBtn: () => sound(0.13, 0.2, times(tone(slide(560, 360, 0.08), soft), strike(0.024, 0, 0.002))),
  ClickYesNo: () =>
    sound(0.16, 0.22, times(tone(slide(560, 760, 0.07), soft), strike(0.03, 0, 0.002)), times(hiss(600, 2400), strike(0.008), 0.3)),
  getRewardSound: () => sound(1.3, 0.36, ...chime([69, 74, 78, 81], 0.07, 0.32)),
  paySound: () => sound(0.6, 0.3, ...chime([86, 91, 88], 0.06, 0.07)),
  // Both chimes begin at 0: two short high keys over a slower, longer rise of three.
  purchaseSoundComplete: () => sound(1.3, 0.34, ...chime([86, 91], 0.06, 0.08), ...chime([67, 74, 79], 0.09, 0.35)),
  purchaseSoundFalse: () => sound(0.6, 0.3, note(50, 0, 0.1, warm), note(48, 0.15, 0.14, warm)),
  // The gap of 0.42 lets the second key ring out near the top of the slide, which ends at 0.5.
  upgradeEffect: () =>
    sound(1, 0.34, times(tone(slide(300, 900, 0.5), soft), swell(0.6, 0.7), 0.4), ...chime([74, 81], 0.42, 0.2).map(layer => layer)),
};
