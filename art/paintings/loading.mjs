import { placedGlyph } from "../library.mjs";
import { figure, hats, man } from "../scenes/figures.mjs";
import { box, chance, disc, glow, line, oval, rough, round, shape, soft, strokes, times } from "../scenes/stage.mjs";
import { against, firmament, hills, lampAt, land, mist, ray, sea, shade, ship, stars, surfaceAt, troops } from "./backlight.mjs";
import { hours, mix, toneAt, tonesAt } from "./hours.mjs";
import { spruce } from "./landmarks.mjs";

const floes = hour => {
  const next = chance(7001);
  return times(40, () => {
    const down = next() ** 1.3;
    const [x, y, long] = [next() * 940 - 20, 312 + down * 130, 9 + down * 44 * (0.5 + next())];
    const corners = Array.from({ length: 8 }, (_, i) => [((i + next() * 0.7) * Math.PI) / 4, 0.75 + next() * 0.25]);
    const ice = (sink, colour) =>
      shape(
        corners
          .map(([turn, far]) => `${round(x + Math.cos(turn) * far * long)},${round(y + sink + Math.sin(turn) * far * (2 + down * 8))}`)
          .join(" "),
        colour,
      );
    return ice(1 + down * 3, toneAt(hour, 0.6)) + ice(0, mix(toneAt(hour, 0.1), "#EAF4F6", 0.6));
  });
};

/** Ice, a ship that breaks it, and a light in the north. */
export const north = (hour = hours.night) =>
  firmament(hour, 620, 300, { low: 290, seed: 6, cover: 0.1, radius: 0, reach: 420 }) +
  stars(150, 230) +
  times(26, i => {
    const x = 90 + i * 28;
    const [top, foot] = [60 + Math.sin(i * 0.55) * 40 - i * 1.4, 176 + Math.sin(i * 0.55 + 0.5) * 44 - i * 1.6];
    return soft(
      shape(`${x},${round(top)} ${x + 30},${round(top - 8)} ${x + 34},${round(foot)} ${x + 4},${round(foot + 8)}`, [
        "#3E6AB0",
        "#5FE0B8",
        "#C8FFE0",
      ]),
      0.12 + 0.3 * Math.abs(Math.sin(i * 0.8)),
    );
  }) +
  rough(hills(hour, 296, 130, 0.2, { seed: 5, roughness: 0.6 }), hills(hour, 304, 66, 0.34, { seed: 17, roughness: 0.56 })) +
  mist(hour, 250, 56, 0.5) +
  sea(hour, 300, 620, { count: 90 }) +
  floes(hour) +
  ship(hour, 0.86, "Lider", 500, 372, 1.3, { from: 1 }) +
  lampAt(hour, 566, 318, 1.2) +
  ray(566, 318, 330, 4, 36, "#F4F8E8", 0.5) +
  strokes(0.2) +
  rough(
    shape("-20,530 -20,424 120,410 260,430 400,452 520,462 700,440 820,416 930,402 930,530", [
      mix(toneAt(hour, 0.4), "#EAF4F6", 0.5),
      mix(toneAt(hour, 0.75), "#9FB8C8", 0.3),
    ]),
  ) +
  [
    [34, 470, 170],
    [92, 490, 130],
    [150, 476, 104],
    [208, 506, 120],
    [700, 500, 100],
    [756, 486, 130],
    [820, 500, 170],
    [884, 480, 200],
  ]
    .map(([x, y, high]) => spruce(hour, x, y, high, { near: 0.93, snow: "#D4E4EC" }))
    .join("");

/** A city that a wall divides, and the tower that watches it. */
export const dividedCity = (hour = hours.ember) => {
  const next = chance(8117);
  const row = (y, high, near, step) =>
    times(Math.ceil(940 / step), i => {
      const [x, tall] = [i * step - 14, high * (0.45 + next() * 0.55)];
      const windows = times(Math.floor(tall / 15), floor =>
        times(Math.floor(step / 11) - 1, column =>
          next() > 0.66
            ? box(x + 6 + column * 11, y - tall + 8 + floor * 15, 4, 6, hour.lamp, `opacity="${round(0.5 + next() * 0.5)}"`)
            : "",
        ),
      );
      return (
        box(x, y - tall, step + 0.5, tall + 6, tonesAt(hour, near, 0.08)) +
        (next() > 0.6 ? box(x + step * 0.3, y - tall - 12, 5, 14, toneAt(hour, near)) : "") +
        windows
      );
    });
  return (
    firmament(hour, 330, 236, { low: 320, seed: 19, cover: 0.46, radius: 22 }) +
    rough(row(316, 110, 0.26, 38)) +
    against(
      hour,
      -1,
      line("610,300 610,90", 5, toneAt(hour, 0.5)) + disc(610, 128, 13, toneAt(hour, 0.5)) + line("610,100 610,56", 2, toneAt(hour, 0.5)),
    ) +
    mist(hour, 240, 80, 0.5) +
    row(352, 124, 0.52, 52) +
    box(-10, 348, 930, 180, tonesAt(hour, 0.74, -0.18)) +
    strokes(0.2) +
    ray(742, 186, 520, 150, 60, "#FFF2CC", 0.6) +
    times(
      15,
      i =>
        box(i * 64 - 20, 366, 62.5, 74, [mix(toneAt(hour, 0.6), "#C8C0B8", 0.35), toneAt(hour, 0.8)]) +
        box(i * 64 - 20, 360, 64, 9, mix(toneAt(hour, 0.5), "#D8D0C4", 0.4), 'rx="4"'),
    ) +
    rough(box(-10, 438, 930, 90, tonesAt(hour, 0.9, -0.08))) +
    soft(oval(330, 462, 150, 15, "#FFF2CC"), 0.4) +
    against(hour, -1, shade(hour, 0.96, placedGlyph("watchtower", 742, 286, 330, "#000000"))) +
    box(712, 176, 60, 17, "#FFE9B4") +
    glow(742, 184, 90, "#FFE9B8", 0.7) +
    against(
      hour,
      -1,
      shade(hour, 0.96, figure(204, 476, 116, { who: man(1), wears: "coat", hat: hats.fedora() })) +
        line("234,476 234,392", 3, toneAt(hour, 0.96)) +
        line("234,392 252,388", 3, toneAt(hour, 0.96)),
    ) +
    glow(254, 392, 50, hour.lamp, 0.9)
  );
};

const crest = "-20,530 -20,330 80,322 200,332 330,350 460,342 600,326 740,334 930,318";

/** Armour on its way over a wide plain, helicopters above it. */
export const plain = (hour = hours.ember) => {
  const next = chance(9241);
  return (
    firmament(hour, 600, 250, { low: 320, seed: 31, cover: 0.5, radius: 34, reach: 420 }) +
    rough(hills(hour, 322, 40, 0.2, { seed: 44 })) +
    mist(hour, 250, 90, 0.5) +
    against(
      hour,
      0,
      [
        ["Leopard2A7", 130],
        ["M2Bradly", 262],
        ["Leopard2A7", 400],
        ["Stryker", 530],
        ["Leopard2A7", 668],
        ["PZH2000", 810],
      ]
        .map(([name, x]) => troops(hour, 0.86, name, x, surfaceAt(crest, x) + 8, 0.92))
        .join(""),
    ) +
    against(
      hour,
      0,
      troops(hour, 0.82, "AH64", 330, 190, 0.66) + troops(hour, 0.78, "AH64", 452, 150, 0.5) + troops(hour, 0.86, "AH64", 190, 142, 0.86),
    ) +
    rough(land(hour, `${crest} 930,530`, 0.74, -0.2)) +
    strokes(0.2) +
    times(240, () => {
      const [x, high] = [next() * 930 - 10, 40 + next() * 70];
      const [lean, colour] = [next() * 16 - 4, mix(toneAt(hour, 0.9), hour.sun, next() ** 3 * 0.5)];
      return line(`${round(x)},520 ${round(x + lean)},${round(520 - high)}`, 1.3, colour) + oval(x + lean, 520 - high, 2.2, 7, colour);
    })
  );
};
