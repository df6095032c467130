import { fire, glow, oval, rough, soft, strokes } from "../scenes/stage.mjs";
import { against, firmament, hills, land, mist, plume, sea, ship, troops } from "../paintings/backlight.mjs";
import { toneAt } from "../paintings/hours.mjs";
import { campanile, cypress, pine, townlet, darkSmoke, whiteSmoke } from "../paintings/landmarks.mjs";

/** A hill town that burns, or the morning after still smokes a little. */
const burningTown = (hour, isWon, x, y, size, seed, near = 0.5) =>
  plume(x + 4, y - 14 * size, size * (isWon ? 0.5 : 1), isWon ? whiteSmoke : darkSmoke, {
    seed,
    lean: 0.75,
    opacity: isWon ? 0.09 : 0.17,
    count: 44,
  }) +
  (isWon ? "" : glow(x, y - 10 * size, 66 * size, "#FF8636", 0.95)) +
  townlet(hour, x - 30 * size, y, 60 * size, 40 * size, { seed, near: 0.62, step: 9 * size + 1 }) +
  campanile(hour, x - 16 * size, y - 6 * size, 46 * size, 0.66) +
  (isWon ? "" : fire(x + 4 * size, y - 8 * size, 0.36 * size) + fire(x + 18 * size, y - 4 * size, 0.24 * size)) +
  soft(oval(x + 4, y + 9 * size, 44 * size, 8 * size, toneAt(hour, near + 0.03)));

/** Six towns burn on land, two on islands; two columns and one ship wait below. */
export const eightFires = (hour, isWon) =>
  firmament(hour, 640, 250, { low: 262, seed: 8, cover: 0.44 }) +
  rough(hills(hour, 264, 96, 0.16, { seed: 12, roughness: 0.55 })) +
  sea(hour, 262, 640) +
  rough(
    land(hour, "566,266 590,256 624,246 660,250 690,262 700,266", 0.36),
    land(hour, "728,280 776,266 812,256 850,262 884,276 896,281", 0.44),
  ) +
  burningTown(hour, isWon, 634, 252, 0.5, 3, 0.38) +
  burningTown(hour, isWon, 822, 264, 0.66, 4, 0.46) +
  rough(land(hour, "-20,530 -20,214 60,206 140,222 226,216 300,236 380,246 452,258 520,270 470,286 410,300 360,530", 0.42)) +
  burningTown(hour, isWon, 214, 222, 0.56, 5, 0.42) +
  burningTown(hour, isWon, 352, 245, 0.6, 6, 0.42) +
  burningTown(hour, isWon, 60, 211, 0.62, 7, 0.42) +
  mist(hour, 236, 60, 0.3) +
  rough(land(hour, "-20,530 -20,290 70,276 160,288 250,282 330,300 404,318 452,344 484,380 500,430 510,530", 0.6)) +
  burningTown(hour, isWon, 296, 294, 0.9, 8, 0.6) +
  burningTown(hour, isWon, 128, 285, 1, 9, 0.6) +
  burningTown(hour, isWon, 412, 332, 0.84, 10, 0.6) +
  ship(hour, 0.74, "OHPerry", 668, 326, 0.72) +
  strokes(0.2) +
  rough(land(hour, "-20,530 -20,404 90,384 210,392 330,412 470,424 600,440 760,462 930,470 930,530", 0.86)) +
  against(
    hour,
    1,
    troops(hour, 0.95, "M706", 72, 390, 0.8) +
      troops(hour, 0.95, "T55", 206, 395, 0.95) +
      troops(hour, 0.95, "Infantry1960", 350, 418, 0.62) +
      troops(hour, 0.95, "Infantry1960", 450, 426, 0.62),
  ) +
  cypress(hour, 560, 440, 96, 0.95) +
  cypress(hour, 586, 444, 72, 0.95) +
  pine(hour, 812, 480, 170, { near: 0.97, seed: 3 });
