/*
 * Layers a river valley as SVG text, from the sky down to the cypresses in front. The river is
 * painted after both slopes, so that it lies on top of them, and the headlights after the river
 * and the town. The nearest banks then follow, and the two tanks stand on them in either outcome.
 * Winning swaps the headlights for white smoke and gulls, and adds a pennant.
 */
import { curve, oval, rough, soft, strokes, times } from "../scenes/stage.mjs";
import { against, firmament, hills, lampAt, land, mist, plume, troops } from "../paintings/backlight.mjs";
import { toneAt, watersOf } from "../paintings/hours.mjs";
import { campanile, cypress, gulls, pennant, townlet, whiteSmoke } from "../paintings/landmarks.mjs";

/** Twenty headlights come down the river; above it ours have dug in. */
export const oneValley = (hour, isWon) =>
  firmament(hour, 462, 196, { low: 300, seed: 21, cover: 0.4, radius: 20 }) +
  rough(hills(hour, 286, 190, 0.14, { seed: 44, roughness: 0.62 })) +
  mist(hour, 210, 90, 0.5) +
  rough(
    land(hour, "-20,530 -20,70 60,92 130,150 190,168 250,216 320,246 400,278 460,290 460,530", 0.32, 0.16),
    land(hour, "930,530 930,40 860,84 800,96 730,158 660,190 600,238 530,266 440,290 440,530", 0.38, 0.18),
  ) +
  mist(hour, 236, 80, 0.6) +
  rough(
    land(hour, "-20,530 -20,200 70,214 140,262 220,276 300,312 400,330 930,330 930,530", 0.5, 0.1),
    land(hour, "930,530 930,180 850,216 790,232 720,284 640,304 520,328 480,530", 0.56, 0.12),
  ) +
  curve(
    "M464 292C446 300 500 310 512 319C524 330 420 338 402 353C384 368 520 382 538 410C552 438 420 470 340 530L440 530C500 478 590 444 574 406C556 374 428 370 426 355C430 342 552 334 528 316C512 304 462 300 468 292Z",
    [hour.sun, watersOf(hour)[1]],
    `opacity="${isWon ? 0.95 : 0.7}"`,
  ) +
  townlet(hour, 300, 354, 96, 50, { seed: 5, near: 0.6, step: 12 }) +
  campanile(hour, 356, 340, 70, 0.64) +
  soft(oval(348, 364, 66, 9, toneAt(hour, 0.53))) +
  (isWon
    ? plume(330, 318, 0.4, whiteSmoke, { opacity: 0.1, seed: 2 }) +
      gulls(hour, [
        [560, 150, 1],
        [590, 138, 0.8],
        [536, 132, 0.7],
      ])
    : times(10, i => {
        // The column swings from side to side while it comes nearer: the swing widens from 20 to
        // 65, and the power of 1.4 stretches the gaps, from 4.6 between the first two pairs to
        // about 15 between the last. Pair 0 is at 500,292 with size 0.4, pair 9 at about 503,392
        // with size 1.3.
        const [x, y, size] = [500 + Math.sin(i * 0.62) * (20 + i * 5) + i * 5, 292 + i ** 1.4 * 4.6, 0.4 + i * 0.1];
        // Two lamps make one vehicle. Their distance follows size, from 2.8 at the far end to 9.1
        // at the near one.
        return lampAt(hour, x, y, size) + lampAt(hour, x + 7 * size, y, size);
      })) +
  strokes(0.2) +
  rough(
    land(hour, "930,530 930,338 860,342 760,344 680,350 600,354 566,378 540,430 530,530", 0.84),
    land(hour, "-20,530 -20,380 60,384 140,412 210,452 260,500 280,530", 0.86),
  ) +
  against(hour, -1, troops(hour, 0.94, "Leopard1", 786, 346, 0.95, true) + troops(hour, 0.95, "Leopard1", 654, 353, 0.86, true)) +
  (isWon ? pennant(hour, 850, 346, 76) : "") +
  [
    [24, 396, 150],
    [76, 412, 120],
    [120, 430, 92],
  ]
    .map(([x, y, high]) => cypress(hour, x, y, high, 0.97))
    .join("");
