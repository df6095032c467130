import { figure, man } from "../scenes/figures.mjs";
import { box, curve, line, oval, rough, soft, strokes, times } from "../scenes/stage.mjs";
import { against, firmament, hills, lampAt, land, sea, shade, troops, wide } from "../paintings/backlight.mjs";
import { toneAt, tonesAt, watersOf } from "../paintings/hours.mjs";
import { campanile, cypress, gulls, pennant, pine, sail, townlet } from "../paintings/landmarks.mjs";

/** A bridge between two friends, with a gate in its middle. */
export const onePeninsula = (hour, isWon) =>
  firmament(hour, 455, isWon ? 216 : 262, { low: 300, seed: 75, cover: 0.42, radius: 26 }) +
  rough(hills(hour, 300, 60, 0.16, { seed: 33 })) +
  sea(hour, 296, 455) +
  rough(
    land(hour, "-20,530 -20,150 60,160 130,190 190,226 236,250 262,296 280,340 296,400 300,530", 0.54),
    land(hour, "930,530 930,146 860,158 800,176 730,216 684,248 650,296 632,340 616,400 610,530", 0.54),
  ) +
  townlet(hour, 6, 214, 140, 70, { seed: 21, near: 0.62, step: 15 }) +
  soft(oval(80, 222, 96, 10, toneAt(hour, 0.58))) +
  townlet(hour, 762, 210, 140, 70, { seed: 28, near: 0.62, step: 15 }) +
  soft(oval(834, 218, 96, 10, toneAt(hour, 0.58))) +
  campanile(hour, 84, 170, 84, 0.68) +
  campanile(hour, 846, 176, 72, 0.68) +
  against(
    hour,
    0,
    curve(
      `M150 262H760V290H740L730 470H704V380Q704 312 660 312T616 380V480H588V384Q588 306 522 306T470 380V486H440V380Q440 306 388 306T322 384V480H294V380Q294 312 250 312T206 380V470H180L170 290H150Z`,
      tonesAt(hour, 0.84, 0.1),
    ) +
      curve("M418 264V176H410V164H500V176H492V264H474V222Q474 200 455 200T436 222V264Z", toneAt(hour, 0.86)) +
      times(5, i => box(411 + i * 19, 155, 11, 10, toneAt(hour, 0.86))) +
      box(150, 254, 268, 9, toneAt(hour, 0.86)) +
      box(492, 254, 268, 9, toneAt(hour, 0.86)),
  ) +
  (isWon
    ? pennant(hour, 424, 160, 54) +
      pennant(hour, 486, 160, 54, "#3F8F86") +
      against(
        hour,
        0,
        [
          [250, 0],
          [292, 1],
          [336, 3],
          [560, 2],
          [606, 5],
          [662, 6],
        ]
          .map(([x, i]) =>
            shade(
              hour,
              0.92,
              figure(x, 256, 54, {
                who: man(i),
                wears: i % 2 ? "coat" : "suit",
                stands: "walk",
                left: i % 3 ? "down" : "cheer",
                flip: x > 455,
              }),
            ),
          )
          .join(""),
      )
    : times(4, i => line(`${441 + i * 9.4},204 ${441 + i * 9.4},262`, 2.4, toneAt(hour, 0.95))) +
      times(3, i => line(`437,${216 + i * 16} 473,${216 + i * 16}`, 2, toneAt(hour, 0.95))) +
      against(
        hour,
        0,
        troops(hour, 0.92, "Infantry1990", 356, 256, 0.42) +
          troops(hour, 0.92, "Infantry1990", 556, 256, 0.42, true) +
          troops(hour, 0.92, "M113", 262, 256, 0.5) +
          troops(hour, 0.92, "BTR80", 652, 256, 0.5, true),
      ) +
      lampAt(hour, 410, 216, 1) +
      lampAt(hour, 500, 216, 1)) +
  box(-10, 468, wide + 20, 60, watersOf(hour).slice(2)) +
  times(40, i =>
    oval(455 + Math.sin(i * 5.1) * (30 + i * 3), 474 + i, 8 + (i % 5) * 5, 1.1, hour.sun, `opacity="${0.25 + (i % 4) * 0.14}"`),
  ) +
  strokes(0.2) +
  (isWon
    ? sail(hour, 524, 474, 1.2) +
      gulls(hour, [
        [300, 120, 1.1],
        [332, 108, 0.9],
        [610, 130, 1],
      ])
    : "") +
  rough(
    land(hour, "-20,530 -20,452 90,460 200,472 262,492 300,530", 0.84),
    land(hour, "930,530 930,452 820,462 716,474 660,494 630,530", 0.84),
  ) +
  cypress(hour, 60, 500, 150, 0.96) +
  cypress(hour, 96, 506, 110, 0.96) +
  pine(hour, 850, 510, 170, { near: 0.97, seed: 9 });
