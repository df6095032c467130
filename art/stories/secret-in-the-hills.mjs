/*
 * Composes a mountain scene as SVG text, back to front, around one ridge line that the windmills,
 * the slope and the gate have to fit. The outcome is chosen at several separate places: the stars,
 * the turn of the sails, the gate and what stands on the road. The gate has the same outline in
 * both pictures, once shut with bars and once open and glowing, so both curves must be changed
 * together. Light spilling from it is painted before the lorries, which therefore stand in front
 * of it.
 */
import { placedGlyph } from "../library.mjs";
import { figure, hats, man } from "../scenes/figures.mjs";
import { at, box, curve, glow, line, rough, round, shape, soft, strokes, times } from "../scenes/stage.mjs";
import { against, firmament, hills, lampAt, land, mist, ray, shade, stars, troops } from "../paintings/backlight.mjs";
import { mix, toneAt, tonesAt } from "../paintings/hours.mjs";
import { pine } from "../paintings/landmarks.mjs";

/**
 * All measures are shares of high, so a mill keeps its proportions at any size. The body is
 * painted first, then the cap, then the sails across both.
 */
const mill = (hour, x, foot, high, turn) => {
  const colour = toneAt(hour, 0.86);
  // The sails reach 0.56 of high from here, so a sail pointing straight down still ends 0.16 of
  // high above the foot. For the first mill, with foot 230 and high 92, the hub is at about 164.
  const hub = foot - high * 0.72;
  // Drawn upright around 0,0 and then turned about the hub, a quarter turn further for each i. The
  // cloth lies on one side of the spar and stops 0.12 of high short of the hub. Since four equal
  // sails look the same after 90 degrees, only the remainder of turn shows; winning adds 30, which
  // is visible.
  const wing = i =>
    at(
      x,
      hub,
      line(`0,0 0,${round(-high * 0.56)}`, high * 0.018, colour) + box(0, -high * 0.56, high * 0.11, high * 0.44, colour, 'opacity="0.88"'),
      { turn: turn + i * 90 },
    );
  // By day only the body is mixed towards white; cap and sails keep the dark colour.
  return (
    shape(
      `${x - high * 0.17},${foot} ${x - high * 0.14},${foot - high * 0.68} ${x + high * 0.14},${foot - high * 0.68} ${x + high * 0.17},${foot}`,
      hour.isDay ? mix(colour, "#FFF4DE", 0.6) : colour,
    ) +
    shape(`${x - high * 0.17},${foot - high * 0.67} ${x},${foot - high * 0.92} ${x + high * 0.17},${foot - high * 0.67}`, colour) +
    times(4, wing)
  );
};

/**
 * Left open at the right, so the land closes it with 930,530. The windmills don't read this line:
 * their feet are written by hand, some 5 to 7 below it, and the slope painted afterwards hides
 * them. If the ridge is lowered here, the mills have to follow, or they will float.
 */
const pass = "-20,530 -20,250 60,236 150,204 250,172 330,180 420,214 520,246 640,262 760,250 930,262";

/** Windmills on the ridge; below them lorries vanish into the mountain. */
export const secretInTheHills = (hour, isWon) =>
  firmament(hour, 690, isWon ? 176 : 214, { low: 290, seed: 52, cover: 0.42, radius: isWon ? 20 : 15 }) +
  (isWon ? "" : stars(90, 190)) +
  rough(hills(hour, 276, 90, 0.16, { seed: 15 }), hills(hour, 290, 66, 0.3, { seed: 27 })) +
  mist(hour, 220, 80, 0.5) +
  against(
    hour,
    1,
    [
      [96, 226, 92, 20],
      [196, 190, 104, 48],
      [318, 180, 112, 8],
      [440, 222, 96, 34],
    ]
      .map(([x, y, high, turn]) => mill(hour, x, y + 4, high, turn + (isWon ? 30 : 0)))
      .join(""),
  ) +
  rough(land(hour, `${pass} 930,530`, 0.62, -0.2)) +
  // A gate into the mountain, and the road to it.
  curve(
    "M232 406H348Q430 398 530 406T770 424T930 470V530H760Q690 452 540 436T232 414Z",
    mix(toneAt(hour, 0.6), hour.isDay ? "#E9D9B4" : "#8FB8C0", hour.isDay ? 0.5 : 0.24),
  ) +
  shape("206,410 214,318 250,296 330,296 366,318 374,410", toneAt(hour, 0.92)) +
  (isWon
    ? curve("M232 408V344Q232 318 290 318T348 344V408Z", tonesAt(hour, 0.74)) +
      line("290,320 290,408", 2.5, toneAt(hour, 0.95)) +
      times(4, i => line(`234,${342 + i * 18} 346,${342 + i * 18}`, 1.5, toneAt(hour, 0.9)))
    : glow(290, 370, 190, "#7FF0D8", 0.75) +
      curve("M232 408V344Q232 318 290 318T348 344V408Z", ["#E8FFF4", "#7FE0CC"]) +
      placedGlyph("nuclear", 290, 352, 34, "#1E4A4A") +
      soft(shape("236,410 344,410 440,452 170,452", "#9FF0DC"), 0.3)) +
  (isWon
    ? [
        [470, 440, 46],
        [528, 452, 54],
        [600, 440, 44],
        [650, 470, 60],
        [560, 484, 60],
        [730, 462, 50],
      ]
        .map(([x, y, size], i) =>
          against(
            hour,
            1,
            at(x, y, placedGlyph("sheep", 0, -size * 0.4, size, mix(toneAt(hour, 0.6), "#FFF8E6", 0.8)), { flip: i % 2 > 0 }),
          ),
        )
        .join("") +
      against(hour, 1, shade(hour, 0.95, figure(800, 476, 104, { who: man(1), wears: "coat", hat: hats.straw(), left: "offer" }))) +
      line("786,476 782,392", 3, toneAt(hour, 0.95))
    : against(
        hour,
        1,
        troops(hour, 0.99, "Hrim2", 470, 414, 0.6, true) +
          troops(hour, 0.99, "Iskander", 614, 426, 0.72, true) +
          troops(hour, 0.99, "Hrim2", 786, 448, 0.9, true),
      ) +
      [
        [424, 404, 0.9],
        [566, 412, 1.1],
        [716, 430, 1.3],
      ]
        .map(([x, y, size]) => lampAt(hour, x, y, size) + ray(x, y, 90 * size, 176, 12 * size, "#FFE9B0", 0.6))
        .join("") +
      against(hour, 1, placedGlyph("watchtower", 166, 356, 118, toneAt(hour, 0.95))) +
      ray(166, 312, 300, -26, 30, "#FFF2CC", 0.4)) +
  strokes(0.2) +
  rough(land(hour, "-20,530 -20,440 80,446 180,474 320,486 500,500 930,520 930,530", 0.94)) +
  pine(hour, 64, 470, 150, { near: 0.97, seed: 8 });
