/*
 * Builds the picture as one string of markup, from the far sky to the near trees, and later pieces
 * cover earlier ones. Two rows of peaks with mist between them give the depth. The ridge in
 * "saddle" is shared: it is drawn as the snowy ground and also gives the height at which tanks,
 * lamps, rays, smoke and pennant are placed. The ground comes after the tanks and so covers what
 * reaches below the ridge. "isWon" swaps rays and lamps for smoke and a pennant, and tilts the
 * right-hand tanks differently.
 */
import { at, chance, rough, round, shape, strokes, times } from "../scenes/stage.mjs";
import { against, firmament, hills, lampAt, mist, plume, ray, surfaceAt, troops } from "../paintings/backlight.mjs";
import { mix, toneAt, tonesAt } from "../paintings/hours.mjs";
import { pennant, spruce } from "../paintings/landmarks.mjs";

/** Jagged peaks; snow shines on the side that the light reaches. */
const peaks = (hour, y, rise, near, seed) => {
  // All draws come from this one source, so adding or moving a call to "next" changes the shapes
  // after it.
  const next = chance(seed * 3313);
  const snow = mix(hour.sun, toneAt(hour, near), hour.isDay ? 0.15 : 0.42);
  /** A line from the top to its foot that breaks again and again. */
  const edge = ([x1, y1], [x2, y2], swing, depth = 4) => {
    // Only the end point is returned, so joined halves don't repeat their middle and the caller
    // must add the top itself. Depth 4 gives 16 points.
    if (!depth) return [[x2, y2]];
    const middle = [(x1 + x2) / 2 + (next() - 0.5) * swing, (y1 + y2) / 2 + (next() - 0.5) * swing * 0.5];
    return [...edge([x1, y1], middle, swing * 0.55, depth - 1), ...edge(middle, [x2, y2], swing * 0.55, depth - 1)];
  };
  const path = points => points.map(([x, height]) => `${round(x)},${round(height)}`).join(" ");
  return times(8, i => {
    // Even peaks count from the left and odd ones from the right: 0, 812, 248, 576 and so on, each
    // moved by up to 50.
    const top = [(i % 2 ? 930 - i * 118 : i * 124) + next() * 50, y - rise * (0.5 + next() * 0.5)];
    const half = (y - top[1]) * (1.1 + next() * 0.5);
    // The spine's foot lies a fifth of the half width to the right of the top. The snow between it
    // and the right edge reuses that edge's points, so both shapes meet exactly.
    const [left, right, spine] = [-1, 1, 0.2].map(side => edge(top, [top[0] + side * half, y + 20], half * 0.2));
    return (
      shape(path([top, ...right, ...left.toReversed()]), tonesAt(hour, near)) +
      shape(
        path([top, ...right, ...spine.toReversed()]),
        [snow, mix(snow, toneAt(hour, near), 0.5), toneAt(hour, near - 0.1)],
        'opacity="0.8"',
      )
    );
  });
};

/**
 * The first point is the lower left corner; the drawing adds the lower right one to close the
 * ground.
 */
const saddle = "-20,530 -20,266 80,270 180,292 280,324 380,346 455,352 540,344 640,318 740,288 830,268 930,262";

/** Two lines of tanks face each other over a pass. */
export const armourInThePyrenees = (hour, isWon) =>
  firmament(hour, 455, isWon ? 150 : 220, { low: 290, seed: 62, cover: 0.46, radius: 20 }) +
  rough(peaks(hour, 300, 200, 0.2, 3), hills(hour, 306, 100, 0.22, { seed: 71, roughness: 0.66 })) +
  mist(hour, 200, 90, 0.5) +
  rough(peaks(hour, 330, 130, 0.38, 8), hills(hour, 344, 84, 0.42, { seed: 83, roughness: 0.66 })) +
  mist(hour, 250, 90, 0.6) +
  (isWon ? "" : [606, 694, 784, 864].map(x => ray(x, surfaceAt(saddle, x) - 14, 190, 164, 18, "#FFF0C8", 0.45)).join("")) +
  [30, 140, 250].map(x => against(hour, 1, troops(hour, 0.84, "Leopard1", x + 24, surfaceAt(saddle, x + 24) + 6, 0.74))).join("") +
  [640, 730, 820, 900]
    .map((x, i) =>
      at(x, surfaceAt(saddle, x) + 6, against(hour, -1, troops(hour, 0.84, i % 2 ? "T72" : "M1Abrams", 0, 0, 0.68, true)), {
        turn: isWon ? [9, -4, 12, -16][i] : -16,
      }),
    )
    .join("") +
  (isWon
    ? [640, 730, 820]
        .map((x, i) => plume(x, surfaceAt(saddle, x) - 18, 0.5, "#4A4E58", { seed: i + 3, lean: 0.5, opacity: 0.12 }))
        .join("") + pennant(hour, 214, surfaceAt(saddle, 214) + 4, 84)
    : [92, 204].map(x => lampAt(hour, x, surfaceAt(saddle, x) - 12, 0.9)).join("") +
      [606, 694, 784, 864].map(x => lampAt(hour, x, surfaceAt(saddle, x) - 14, 1)).join("")) +
  rough(
    shape(`${saddle} 930,530`, [
      mix(toneAt(hour, 0.5), hour.isDay ? "#FFFFFF" : "#C8D4E4", 0.5),
      mix(toneAt(hour, 0.8), hour.isDay ? "#E8F0F4" : "#7A8CA8", 0.35),
    ]),
  ) +
  strokes(0.24) +
  [
    [40, 486, 170],
    [110, 510, 130],
    [176, 500, 100],
    [330, 470, 66],
    [372, 490, 90],
    [560, 476, 70],
    [604, 500, 104],
    [760, 500, 120],
    [826, 484, 160],
    [890, 510, 180],
  ]
    .map(([x, y, high]) => spruce(hour, x, y, high, { near: 0.95, snow: hour.isDay ? "#FFFFFF" : "#B8C6DC" }))
    .join("");
