import { rough, strokes, times } from "../scenes/stage.mjs";
import { against, firmament, hills, lampAt, land, ray, sea, ship, troops } from "../paintings/backlight.mjs";
import { campanile, gulls, palm, pennant, pine, sail, townlet } from "../paintings/landmarks.mjs";

/** The enemy's best troops play war on an island, behind the ships; their own coast lies empty. */
export const wrongIsland = (hour, isWon) =>
  firmament(hour, 300, 252, { low: 268, seed: 14, cover: 0.42 }) +
  rough(hills(hour, 270, 40, 0.14, { seed: 4 })) +
  sea(hour, 268, 300) +
  rough(
    land(hour, "452,274 500,250 548,214 584,196 618,168 650,176 690,146 726,170 764,190 808,226 852,244 908,274", 0.34, 0.14),
    land(hour, "490,278 560,256 640,246 720,252 800,258 880,280", 0.46, 0.1),
  ) +
  (isWon
    ? ""
    : [
        [540, -112, 0.5],
        [610, -74, 0.6],
        [690, -100, 0.5],
        [780, -62, 0.6],
        [838, -96, 0.45],
      ]
        .map(([x, turn, strength]) => ray(x, 262, 230, turn, 13, "#FFF0C8", strength))
        .join("") +
      times(26, i => lampAt(hour, 506 + ((i * 67) % 360), 262 + ((i * 31) % 14), 0.55)) +
      against(
        hour,
        -1,
        troops(hour, 0.6, "AirborneInfantry", 600, 172, 0.5) +
          troops(hour, 0.6, "AirborneInfantry", 760, 140, 0.42) +
          troops(hour, 0.6, "AirborneInfantry", 520, 128, 0.3),
      )) +
  (isWon
    ? sail(hour, 420, 326, 0.8) +
      sail(hour, 500, 350, 1.1) +
      gulls(hour, [
        [420, 170, 1.1],
        [450, 156, 0.9],
        [392, 150, 0.8],
      ])
    : ship(hour, 0.6, "Pr50", 520, 304, 0.45) + ship(hour, 0.6, "Pr50", 770, 306, 0.5, { flip: true })) +
  rough(land(hour, "-20,530 -20,250 40,262 100,270 170,300 250,318 330,340 380,360 400,384 400,530", 0.5)) +
  townlet(hour, 60, 352, 250, 84, { seed: 12, near: 0.66, step: 17 }) +
  campanile(hour, 140, 318, 92, 0.7) +
  rough(land(hour, "-20,530 -20,340 90,350 200,352 330,356 400,366 440,382 480,406 500,440 510,530", 0.68)) +
  times(7, i => palm(hour, 92 + i * 46, 366 + i * 2, 52 + (i % 3) * 8, 0.84)) +
  (isWon ? pennant(hour, 146, 232, 46) : times(5, i => lampAt(hour, 110 + i * 60, 352 + i * 2, 0.7))) +
  strokes(0.2) +
  rough(land(hour, "930,530 930,410 820,404 700,420 560,436 420,440 260,452 120,446 -20,462 -20,530", 0.88)) +
  against(
    hour,
    -1,
    troops(hour, 0.95, "Leopard1", 716, 424, 1, true) +
      troops(hour, 0.95, "M113", 588, 437, 0.95, true) +
      troops(hour, 0.95, "Infantry1960", 470, 442, 0.68, true),
  ) +
  pine(hour, 872, 440, 190, { near: 0.97, seed: 4 });
