/*
 * Paints a bay as SVG text from the far shore to the palms in front, with each quay laid before
 * the frigates beside it. A frigate keeps its place in both outcomes. When won, it is lowered by
 * 19 times its size, tilted and clipped just below its waterline, so that only the upper part
 * shows. The clip is named after x alone, so no two frigates in a picture may share an x. The
 * approaching fighters belong to the evening; smoke, sails and gulls replace them in the morning.
 */
import { at, box, line, oval, rough, shape, strokes } from "../scenes/stage.mjs";
import { against, firmament, hills, lampAt, land, mist, plume, sea, ship, troops } from "../paintings/backlight.mjs";
import { toneAt } from "../paintings/hours.mjs";
import { gulls, minaret, palm, sail, townlet } from "../paintings/landmarks.mjs";

/** At anchor, or on the ground of the harbour with only its masts above the water. */
const frigate = (hour, isWon, x, y, size, flip) =>
  isWon
    ? `<clipPath id="afloat${x}"><rect x="${x - 90}" y="${y - 120}" width="180" height="121"/></clipPath><g clip-path="url(#afloat${x})">${at(x, y + 19 * size, troops(hour, 0.8, "Pr1135", 0, 0, size, flip), { turn: flip ? 8 : -9 })}</g>` +
      oval(x, y + 1, 50 * size, 2, hour.sun, 'opacity="0.6"')
    : ship(hour, 0.8, "Pr1135", x, y, size, { flip });

/**
 * Here x, y is the left end, and length is in picture units, not multiplied by size; thickness,
 * post and lamp do scale. The post is 7 wide and starts 8 before the right end, so its middle is
 * 4.5 before it, which is where the lamp hangs, 2 above the top. For the first quay, 150 long at
 * size 0.7, the lamp is at about 437,246. The foot of the post reaches slightly into the deck, so
 * no gap shows.
 */
const quay = (hour, x, y, length, size) =>
  rough(
    shape(
      `${x},${y - 5 * size} ${x + length},${y - 3 * size} ${x + length + 8 * size},${y + 5 * size} ${x},${y + 7 * size}`,
      toneAt(hour, 0.6),
    ),
  ) +
  box(x + length - 8 * size, y - 26 * size, 7 * size, 24 * size, toneAt(hour, 0.8)) +
  lampAt(hour, x + length - 4.5 * size, y - 28 * size, size);

/** Six frigates in three harbours, and the fighters that come for them. */
export const threeHarbours = (hour, isWon) =>
  firmament(hour, 560, isWon ? 160 : 222, { low: 262, seed: 84, cover: 0.44, radius: 20 }) +
  rough(hills(hour, 250, 150, 0.2, { seed: 36, roughness: 0.56 }), hills(hour, 262, 80, 0.34, { seed: 47 })) +
  mist(hour, 210, 60, 0.5) +
  sea(hour, 256, 560) +
  rough(
    land(hour, "-20,262 120,252 260,256 420,262 300,270 -20,276", 0.46),
    land(hour, "930,262 800,258 700,268 620,284 560,300 690,304 930,312", 0.54),
    land(hour, "-20,530 -20,290 60,294 140,310 210,330 250,352 210,372 100,388 -20,400", 0.62),
  ) +
  townlet(hour, 120, 260, 180, 44, { seed: 3, near: 0.56, step: 10, roofs: false }) +
  minaret(hour, 206, 250, 58, 0.6) +
  townlet(hour, 690, 296, 210, 66, { seed: 5, near: 0.62, step: 14, roofs: false }) +
  minaret(hour, 782, 280, 82, 0.66) +
  townlet(hour, -20, 352, 190, 90, { seed: 7, near: 0.68, step: 18, roofs: false }) +
  minaret(hour, 78, 330, 124, 0.72) +
  quay(hour, 290, 266, 150, 0.7) +
  quay(hour, 470, 308, 160, 0.9) +
  quay(hour, 170, 374, 190, 1.2) +
  frigate(hour, isWon, 336, 282, 0.42) +
  frigate(hour, isWon, 420, 286, 0.44, true) +
  frigate(hour, isWon, 590, 332, 0.58) +
  frigate(hour, isWon, 706, 338, 0.6, true) +
  frigate(hour, isWon, 236, 404, 0.8) +
  frigate(hour, isWon, 392, 412, 0.82, true) +
  (isWon
    ? [
        [336, 270],
        [590, 312],
        [392, 388],
      ]
        .map(([x, y], i) => plume(x, y, 0.5, "#5A5E66", { seed: i + 4, opacity: 0.1 }))
        .join("") +
      sail(hour, 560, 420, 1.3) +
      sail(hour, 700, 396, 1) +
      gulls(hour, [
        [480, 150, 1.1],
        [512, 136, 0.9],
      ])
    : [
        [470, 150, 0.5, 158],
        [560, 118, 0.62, 160],
        [668, 92, 0.76, 162],
        [796, 130, 0.95, 164],
      ]
        .map(
          ([x, y, size, turn]) =>
            line(`${x + 30 * size},${y - 8 * size} ${x + 260 * size},${y - 76 * size}`, 3 * size, hour.sun, 'opacity="0.28"') +
            against(hour, -1, at(x, y, `<g transform="scale(1 0.5)">${troops(hour, 0.9, "F16", 0, 0, 1)}</g>`, { size: size * 1.1, turn })),
        )
        .join("")) +
  strokes(0.2) +
  palm(hour, 840, 520, 170) +
  palm(hour, 890, 530, 130);
