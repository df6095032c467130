import { rough, strokes } from "../scenes/stage.mjs";
import { firmament, hills, land, ray, sea, ship } from "../paintings/backlight.mjs";
import { cypress, gulls, mosque, pine, sail, temple, townlet } from "../paintings/landmarks.mjs";

/** Two friends threaten each other over a strait; between them one small ship. */
export const friendsOfBoth = (hour, isWon) =>
  firmament(hour, 455, isWon ? 210 : 262, { low: 284, seed: 33, cover: 0.42, radius: 22 }) +
  rough(hills(hour, 286, 60, 0.16, { seed: 18 })) +
  sea(hour, 284, 455) +
  (isWon
    ? ""
    : ray(150, 222, 420, -16, 26, "#FFF0C8", 0.6) +
      ray(250, 262, 330, -40, 20, "#FFF0C8", 0.45) +
      ray(760, 222, 420, 196, 26, "#FFF0C8", 0.6) +
      ray(664, 262, 330, 220, 20, "#FFF0C8", 0.45)) +
  rough(
    land(hour, "-20,530 -20,196 60,190 130,206 200,210 244,236 262,272 300,300 286,330 240,346 220,530", 0.58),
    land(hour, "930,530 930,196 850,188 790,208 716,212 676,238 652,274 610,304 628,334 672,350 700,530", 0.58),
  ) +
  temple(hour, 134, 210, 1.05, 0.72) +
  mosque(hour, 778, 212, 0.94, 0.72) +
  townlet(hour, 30, 330, 220, 76, { seed: 8, near: 0.68, step: 16, roofs: false }) +
  townlet(hour, 670, 334, 220, 76, { seed: 15, near: 0.68, step: 16 }) +
  rough(
    land(hour, "-20,530 -20,326 120,328 230,332 290,346 274,380 262,530", 0.74),
    land(hour, "930,530 930,330 800,332 690,336 622,350 640,380 652,530", 0.74),
  ) +
  (isWon
    ? sail(hour, 352, 330, 0.8) +
      sail(hour, 556, 336, 0.9) +
      sail(hour, 600, 394, 1.4) +
      sail(hour, 300, 404, 1.5) +
      gulls(hour, [
        [470, 120, 1.2],
        [500, 106, 1],
        [430, 98, 0.8],
      ])
    : ship(hour, 0.74, "ArleighBurke", 366, 318, 0.44, { from: 1 }) +
      ship(hour, 0.74, "Pr1135", 548, 318, 0.44, { flip: true, from: -1 }) +
      ship(hour, 0.84, "OHPerry", 340, 372, 0.74, { from: 1 }) +
      ship(hour, 0.84, "Lider", 574, 374, 0.74, { flip: true, from: -1 })) +
  sail(hour, 455, 420, 1.7, 0.6) +
  strokes(0.2) +
  pine(hour, 46, 470, 130, { near: 0.96, seed: 6 }) +
  cypress(hour, 838, 470, 120, 0.96) +
  cypress(hour, 870, 476, 150, 0.96) +
  rough(land(hour, "-20,530 -20,458 80,462 170,486 240,530", 0.92), land(hour, "930,530 930,460 840,462 760,488 690,530", 0.92));
