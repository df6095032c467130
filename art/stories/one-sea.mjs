/*
 * Joins SVG layers from the far hills to the ships in front, and the order decides what hides
 * what. Tanks and dust come before the dunes, so the ridge covers their feet, and the harbours
 * come after the sea they stand in. Winning leaves out tanks and dust, turns the warning lights
 * into pennants and puts sails and a single ship in place of the four warships.
 */
import { disc, glow, line, rough, shape, strokes, times } from "../scenes/stage.mjs";
import { against, firmament, hills, land, mist, plume, sea, ship, surfaceAt, troops } from "../paintings/backlight.mjs";
import { toneAt } from "../paintings/hours.mjs";
import { gulls, minaret, pennant, sail, townlet } from "../paintings/landmarks.mjs";

/**
 * Every offset is a multiple of size, so a port grows around x, y as one piece; at 0.56 its town
 * is about 52 wide. The post, the disc and the glow share x + 92 * size, and the post ends just
 * below the disc, so these numbers must move together.
 */
const port = (hour, isWon, x, y, size, seed) =>
  townlet(hour, x - 46 * size, y, 92 * size, 40 * size, { seed, near: 0.62, step: 12 * size, roofs: false }) +
  minaret(hour, x + 8 * size, y - 6 * size, 76 * size, 0.68) +
  rough(
    shape(
      `${x - 54 * size},${y} ${x + 70 * size},${y} ${x + 104 * size},${y + 8 * size} ${x - 50 * size},${y + 7 * size}`,
      toneAt(hour, 0.74),
    ),
  ) +
  (isWon
    ? pennant(hour, x + 90 * size, y + 4 * size, 44 * size)
    : glow(x + 92 * size, y - 12 * size, 34 * size, "#FF6A3C", 0.95) +
      disc(x + 92 * size, y - 12 * size, 2.6 * size, "#FFD9B0") +
      line(`${x + 92 * size},${y + 5 * size} ${x + 92 * size},${y - 11 * size}`, 2 * size, toneAt(hour, 0.8)));

/**
 * An open line of points that serves twice: closed with 930,340 it is the land, and through
 * surfaceAt it gives the height for each plume and tank. Changing it here moves all three
 * together. The tanks are set 10 lower than that height, and the land drawn later hides the
 * difference. Their x runs from 90 to 730, within the ends at -20 and 930.
 */
const dunes = "-20,330 -20,204 90,190 190,206 300,192 420,212 540,204 690,226 930,214";

/** Five harbours with red lights, and behind the dunes the dust of tanks on their way home. */
export const oneSea = (hour, isWon) =>
  firmament(hour, 236, 196, { low: 270, seed: 27, cover: 0.3, radius: 24 }) +
  rough(hills(hour, 256, 70, 0.2, { seed: 8, roughness: 0.42 })) +
  (isWon
    ? ""
    : times(9, i =>
        plume(66 + i * 80, surfaceAt(dunes, 66 + i * 80), 0.42, toneAt(hour, 0.36), { seed: i + 2, lean: -1.2, opacity: 0.2, count: 30 }),
      ) +
      against(
        hour,
        0,
        times(9, i => troops(hour, 0.62, i % 3 ? "T72" : "T90", 90 + i * 80, surfaceAt(dunes, 90 + i * 80) + 10, 0.5)),
      )) +
  rough(land(hour, `${dunes} 930,340`, 0.4, 0.14)) +
  mist(hour, 226, 60, 0.4) +
  rough(land(hour, "-20,340 -20,262 120,256 260,266 420,268 600,286 760,300 930,312 930,400", 0.5, 0.1)) +
  sea(hour, 300, 250) +
  rough(land(hour, "-20,302 120,296 280,298 430,304 560,314 690,330 800,352 930,372 930,280 560,280 -20,270", 0.52)) +
  port(hour, isWon, 70, 290, 0.56, 3) +
  port(hour, isWon, 228, 292, 0.66, 4) +
  port(hour, isWon, 398, 300, 0.8, 5) +
  port(hour, isWon, 580, 314, 0.96, 6) +
  port(hour, isWon, 782, 344, 1.14, 7) +
  strokes(0.2) +
  (isWon
    ? ship(hour, 0.6, "OHPerry", 380, 352, 0.6) +
      sail(hour, 520, 392, 1.3) +
      sail(hour, 130, 378, 1.1) +
      gulls(hour, [
        [520, 150, 1.1],
        [552, 138, 0.9],
        [486, 132, 0.7],
      ])
    : ship(hour, 0.78, "LCS1Freedom", 150, 342, 0.6) +
      ship(hour, 0.84, "ArleighBurke", 452, 372, 0.9) +
      ship(hour, 0.9, "Marines", 262, 408, 0.86) +
      ship(hour, 0.92, "Marines", 620, 432, 1));
