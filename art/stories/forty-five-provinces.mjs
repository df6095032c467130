/*
 * Builds the picture as SVG text, joined from the back to the front, so that each later layer
 * paints over the earlier ones. The towns are first worked out as plain data and then drawn in
 * that same order, far rows before near ones. The outcome changes only the sky, the lamps, the
 * glows and the pennants; land, arch and rider stay.
 */
import { placedGlyph } from "../library.mjs";
import { at, box, chance, glow, line, rough, shape, strokes } from "../scenes/stage.mjs";
import { against, firmament, hills, land, mist } from "../paintings/backlight.mjs";
import { toneAt } from "../paintings/hours.mjs";
import { campanile, cypress, pennant, townlet } from "../paintings/landmarks.mjs";

/** Cast in one piece: the strokes close what the icon leaves open. */
const rider = colour =>
  `<g stroke="${colour}" stroke-width="26" stroke-linejoin="round">${placedGlyph("cavalry", 0, 0, 194, colour)}</g>` +
  line("-8,-74 -18,-46", 9, colour);

/** Forty-five towns lie before the rider; not all of them are his. */
export const fortyFiveProvinces = (hour, isWon) => {
  const next = chance(4721);
  const towns = Array.from({ length: 45 }, (_, i) => {
    // Five rows of nine. The row alone gives 0, 0.2 and so on to 0.8, and the first draw pushes
    // the town a little nearer.
    const down = (Math.floor(i / 9) + next() * 0.6) / 5;
    // Odd rows shift by 0.4 of a column, as & drops the fraction of i / 9. Without the random
    // part, row 0 lies at y 264 with size 0.35, row 4 at about 384 with size 0.95.
    return { x: 14 + ((i % 9) + ((i / 9) & 1) * 0.4 + next() * 0.6) * 74, y: 264 + down ** 1.3 * 160, size: 0.35 + down * 0.75, i };
  });
  return (
    firmament(hour, 300, isWon ? 178 : 240, { low: 280, seed: 91, cover: 0.46, radius: 24 }) +
    rough(hills(hour, 262, 70, 0.16, { seed: 52 })) +
    rough(...[0, 1, 2, 3, 4].map(i => hills(hour, 272 + i ** 1.5 * 22, 14 + i * 7, 0.3 + i * 0.09, { seed: 60 + i }))) +
    mist(hour, 236, 70, 0.5) +
    towns
      .map(({ x, y, size, i }) => {
        // 16 and 45 share no factor, so each remainder occurs once: 16 towns are not ours and 29
        // are, scattered. Town 1 gives 16 and is ours, town 3 gives 3 and is not.
        const isOurs = isWon || (i * 16) % 45 >= 16;
        // The copy darkens the lamps of this town alone; hour itself serves the other layers.
        const colours = isOurs ? hour : { ...hour, lamp: toneAt(hour, 0.7) };
        return (
          (isOurs && !isWon ? glow(x, y - 6 * size, 40 * size, hour.lamp, 1) : "") +
          townlet(colours, x - 16 * size, y, 34 * size, 24 * size, { seed: i + 2, near: 0.66, step: 8 * size }) +
          campanile(colours, x, y - 4 * size, 30 * size, 0.7) +
          (isWon ? pennant(hour, x, y - 30 * size, 20 * size) : "")
        );
      })
      .join("") +
    strokes(0.2) +
    rough(land(hour, "930,530 930,420 840,412 760,416 690,430 600,452 480,476 300,492 100,500 -20,510 -20,530", 0.92)) +
    against(
      hour,
      -1,
      shape("700,430 708,330 836,330 844,430", toneAt(hour, 0.93)) +
        box(694, 322, 156, 12, toneAt(hour, 0.93)) +
        box(690, 420, 164, 14, toneAt(hour, 0.95)) +
        at(772, 232, rider(toneAt(hour, 0.94)), { flip: true }),
    ) +
    cypress(hour, 620, 470, 90, 0.96) +
    cypress(hour, 896, 440, 120, 0.96)
  );
};
