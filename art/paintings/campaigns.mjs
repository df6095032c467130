import { figure, man } from "../scenes/figures.mjs";
import { curve, glow, rough, strokes } from "../scenes/stage.mjs";
import { against, firmament, hills, land, mist, ray, sea, shade, ship } from "./backlight.mjs";
import { hours, toneAt } from "./hours.mjs";
import { cabin, campanile, gulls, lighthouse, pine, sail, spruce } from "./landmarks.mjs";

/** A lighthouse over a sea that three fleets share. */
export const mediterranean = (hour = hours.dusk) =>
  firmament(hour, 350, 284, { low: 294, seed: 3, cover: 0.44 }) +
  rough(hills(hour, 296, 66, 0.2, { seed: 9, roughness: 0.55 }), hills(hour, 297, 30, 0.36, { seed: 23 })) +
  sea(hour, 294, 350) +
  ship(hour, 0.5, "GFord", 560, 307, 0.42, { from: -1 }) +
  ship(hour, 0.6, "ArleighBurke", 420, 316, 0.46, { from: -1 }) +
  ship(hour, 0.74, "OHPerry", 520, 344, 0.84, { from: -1 }) +
  strokes(0.2) +
  ray(696, 151, 700, 187, 62, "#FFEFC4", 0.62) +
  ray(696, 151, 300, 7, 30, "#FFEFC4", 0.5) +
  rough(land(hour, "930,530 930,300 850,284 780,290 714,306 670,322 648,352 618,372 606,402 572,430 558,464 512,500 500,530", 0.78)) +
  rough(land(hour, "930,530 930,372 840,366 760,398 684,452 640,500 624,530", 0.92)) +
  lighthouse(hour, 696, 326, 194) +
  glow(696, 151, 64, "#FFF2CC", 0.95) +
  cabin(hour, 658, 330, 1, "#B8A88E", "#6E3A30") +
  pine(hour, 814, 400, 176, { seed: 2 }) +
  pine(hour, 900, 436, 140, { seed: 5 }) +
  gulls(hour, [
    [580, 186, 1],
    [558, 174, 0.8],
    [604, 168, 0.7],
    [270, 214, 0.6],
  ]);

/** A fjord at first light: a small country, and somebody who looks at it for the first time. */
export const firstLight = (hour = hours.rose) =>
  firmament(hour, 500, 196, { low: 300, seed: 12, cover: 0.44, radius: 20 }) +
  rough(hills(hour, 290, 150, 0.14, { seed: 62, roughness: 0.6 })) +
  mist(hour, 210, 90, 0.5) +
  rough(
    land(hour, "-20,530 -20,40 50,50 120,96 170,140 230,180 290,226 340,262 410,300 410,530", 0.36, 0.18),
    land(hour, "930,530 930,20 880,50 826,74 770,130 722,160 676,214 640,250 590,300 590,530", 0.4, 0.18),
  ) +
  curve("M847 64Q844 130 846 180T841 300H847Q849 230 848 180T849 64Z", ["#FFFFFF", "#F4F0F4", toneAt(hour, 0.2)], 'opacity="0.65"') +
  mist(hour, 240, 66, 0.6) +
  sea(hour, 296, 500) +
  rough(
    land(hour, "-20,530 -20,220 60,232 140,262 210,284 280,296 340,306 300,326 200,340 -20,350", 0.58),
    land(hour, "930,530 930,240 850,262 770,284 700,298 640,308 690,324 800,336 930,344", 0.6),
  ) +
  [
    [120, 286, 0.6, 0],
    [168, 298, 0.7, 1],
    [222, 306, 0.76, 0],
    [274, 312, 0.7, 2],
    [82, 306, 0.84, 2],
    [148, 322, 0.9, 0],
    [212, 328, 0.9, 1],
  ]
    .map(([x, y, size, i]) => cabin(hour, x, y, size, ["#A8443A", "#E9DFC8", "#D0A04A"][i]))
    .join("") +
  campanile(hour, 56, 284, 84, 0.6) +
  [
    [740, 300, 40],
    [770, 304, 54],
    [806, 306, 44],
    [840, 310, 60],
    [880, 314, 50],
  ]
    .map(([x, y, high]) => spruce(hour, x, y, high, { near: 0.72 }))
    .join("") +
  ship(hour, 0.66, "Pr183", 590, 330, 0.62, { flip: true, from: -1 }) +
  sail(hour, 410, 340, 0.9) +
  gulls(hour, [
    [420, 140, 1.1],
    [452, 126, 0.9],
    [390, 120, 0.8],
  ]) +
  strokes(0.2) +
  rough(land(hour, "930,530 930,410 850,404 770,416 690,420 620,442 560,470 500,530", 0.9)) +
  against(
    hour,
    -1,
    shade(hour, 0.95, figure(716, 424, 150, { who: man(4), wears: "coat", left: "point", right: "hip" })) +
      shade(hour, 0.95, figure(780, 422, 146, { who: man(0), wears: "coat", left: "down", right: "down" })),
  ) +
  [
    [860, 440, 190],
    [906, 450, 150],
    [30, 520, 150],
    [80, 530, 110],
  ]
    .map(([x, y, high]) => spruce(hour, x, y, high, { near: 0.96 }))
    .join("");
