import { fire, glow, rough, strokes } from "../scenes/stage.mjs";
import { firmament, hills, land, mist, plume, sea, ship } from "../paintings/backlight.mjs";
import { darkSmoke, gulls, minaret, sail, townlet, whiteSmoke } from "../paintings/landmarks.mjs";

/** Troops cross to a harbour that burns. The morning after, the boats are back. */
export const acrossTheAdriatic = (hour, isWon) =>
  firmament(hour, isWon ? 250 : 600, isWon ? 214 : 282, { low: 292, seed: 5, cover: 0.42, radius: isWon ? 19 : 0 }) +
  rough(hills(hour, 292, 168, 0.2, { seed: 12, roughness: 0.52 }), hills(hour, 298, 104, 0.36, { seed: 31 })) +
  mist(hour, 250, 56, 0.4) +
  plume(562, 268, isWon ? 0.4 : 1.2, isWon ? whiteSmoke : darkSmoke, { seed: 3, lean: 0.9, opacity: isWon ? 0.09 : 0.2 }) +
  (isWon ? "" : plume(702, 274, 0.8, darkSmoke, { seed: 8, lean: 0.9, opacity: 0.19 })) +
  rough(land(hour, "380,318 420,296 500,284 600,278 700,280 800,270 930,262 930,318", 0.54)) +
  townlet(hour, 470, 302, 330, 58, { seed: 4, near: 0.6 }) +
  minaret(hour, 668, 286, 64, 0.66) +
  minaret(hour, 520, 290, 52, 0.66) +
  (isWon
    ? ""
    : glow(560, 270, 80, "#FF8A3A", 0.95) +
      fire(552, 278, 0.36) +
      fire(574, 280, 0.26) +
      glow(702, 274, 50, "#FF8A3A", 0.85) +
      fire(702, 281, 0.24) +
      fire(618, 288, 0.16)) +
  sea(hour, 304, isWon ? 250 : 580) +
  strokes(0.2) +
  (isWon
    ? ship(hour, 0.5, "OHPerry", 90, 332, 0.6, { flip: true }) +
      sail(hour, 330, 376, 1.2) +
      sail(hour, 420, 350, 0.8) +
      sail(hour, 560, 360, 0.9) +
      sail(hour, 690, 400, 1.5) +
      gulls(hour, [
        [420, 170, 1.2],
        [452, 156, 1],
        [380, 140, 0.8],
        [500, 190, 0.7],
        [640, 120, 0.9],
      ])
    : ship(hour, 0.7, "LCS1Freedom", 736, 342, 0.56, { flip: true, from: -1 }) +
      ship(hour, 0.72, "OHPerry", 420, 334, 0.56, { from: 1 }) +
      ship(hour, 0.82, "ArleighBurke", 196, 358, 0.9, { from: 1 }) +
      ship(hour, 0.88, "Marines", 486, 388, 0.7, { from: 1 }) +
      ship(hour, 0.88, "Marines", 650, 410, 0.82, { from: 1 }) +
      ship(hour, 0.92, "Marines", 330, 436, 1, { from: 1 }));
