// What stands and grows in the paintings: trees, towns, boats. All take their colours from the hour.
import { placedGlyph } from "../library.mjs";
import { at, box, chance, curve, line, oval, rough, round, shape, times } from "../scenes/stage.mjs";
import { mix, toneAt } from "./hours.mjs";

export const darkSmoke = "#18131F";
export const whiteSmoke = "#F4EFE4";

/** A stone pine: a leaning stem under a wide flat crown whose top catches the light. */
export const pine = (hour, x, y, high, { near = 0.96, seed = 1 } = {}) => {
  const next = chance(seed * 9176);
  const [top, colour, edge] = [y - high, toneAt(hour, near), mix(toneAt(hour, near), hour.sun, 0.4)];
  const crown = (count, reach, draw) => times(count, i => draw((i / (count - 1) - 0.5) * reach));
  return (
    curve(
      `M${x - high * 0.035} ${y}Q${x + high * 0.06} ${y - high * 0.5} ${x - high * 0.01} ${top + high * 0.14}L${x + high * 0.03} ${top + high * 0.14}Q${x + high * 0.11} ${y - high * 0.5} ${x + high * 0.04} ${y}Z`,
      colour,
    ) +
    [-0.2, 0.27]
      .map(side => line(`${x + high * 0.05},${y - high * 0.52} ${x + high * side},${top + high * 0.2}`, high * 0.018, colour))
      .join("") +
    rough(
      crown(15, 0.94, far => {
        const up = (0.25 - far * far) * 0.72;
        return oval(
          x + far * high,
          top + high * (0.22 - up * 0.6) + next() * 5,
          high * (0.1 + next() * 0.04),
          high * (0.05 + up * 0.5 + next() * 0.02),
          colour,
        );
      }) +
        crown(13, 0.84, far => {
          const up = (0.25 - far * far) * 0.72;
          return oval(
            x + far * high + next() * 6,
            top + high * (0.185 - up * 1.02),
            high * (0.03 + next() * 0.035),
            high * 0.012,
            edge,
            'opacity="0.45"',
          );
        }),
    )
  );
};
export const cypress = (hour, x, y, high, near = 0.9) =>
  curve(
    `M${x - high * 0.03} ${y}C${x - high * 0.15} ${y - high * 0.25} ${x - high * 0.1} ${y - high * 0.7} ${x} ${y - high}C${x + high * 0.1} ${y - high * 0.7} ${x + high * 0.15} ${y - high * 0.25} ${x + high * 0.03} ${y}Z`,
    toneAt(hour, near),
  );
export const palm = (hour, x, y, high, near = 0.95, turn = 0) =>
  placedGlyph("palm-tree", x + high * 0.2, y - high / 2 + 2, high, toneAt(hour, near), turn);
export const spruce = (hour, x, y, high, { near = 0.95, snow } = {}) =>
  times(6, i => {
    const [tip, foot, half] = [y - high * (1 - i * 0.14), y - high * (0.74 - i * 0.14), high * (0.07 + i * 0.028)];
    return (
      shape(
        `${round(x)},${round(tip)} ${round(x - half)},${round(foot)} ${round(x - half * 0.4)},${round(foot - high * 0.02)} ${round(x)},${round(foot + high * 0.02)} ${round(x + half * 0.5)},${round(foot - high * 0.02)} ${round(x + half)},${round(foot)}`,
        toneAt(hour, near),
      ) +
      (snow ? line(`${round(x)},${round(tip + 2)} ${round(x - half * 0.9)},${round(foot - 2)}`, high * 0.018, snow, 'opacity="0.75"') : "")
    );
  });

/** A town that climbs from its foot; by night its windows are lit. */
export function townlet(hour, x, foot, width, high, { seed = 1, near = 0.5, roofs = true, step = 15 } = {}) {
  const next = chance(seed * 5113);
  const walls = [0, 0.05, 0.1].map(more =>
    hour.isDay ? mix(toneAt(hour, near - 0.3 + more), "#FFF4DE", 0.45) : toneAt(hour, near + more),
  );
  const roof = hour.isDay ? mix(toneAt(hour, near), "#B5623F", 0.6) : toneAt(hour, near + 0.2);
  const window = hour.isDay ? toneAt(hour, near + 0.1) : hour.lamp;
  const scale = step / 15;
  return times(3, row =>
    times(Math.round(width / step), i => {
      const w = (11 + next() * 8) * scale;
      const left = x + i * step + (next() * 6 + row * 5) * scale;
      const bottom = foot - (2 - row) * high * 0.34 * Math.max(0, Math.sin(((left - x) / width) * Math.PI));
      const h = 10 * scale + next() * high * 0.24;
      return (
        box(left, bottom - h, w, h + 3, walls[Math.floor(next() * 3)]) +
        (roofs
          ? shape(
              `${round(left - 1.5)},${round(bottom - h)} ${round(left + w / 2)},${round(bottom - h - 4 * scale)} ${round(left + w + 1.5)},${round(bottom - h)}`,
              roof,
            )
          : "") +
        times(2, k => (next() > 0.42 ? box(left + (2.5 + k * 6) * scale, bottom - h + 3.5 * scale, 2.2 * scale, 3.2 * scale, window) : ""))
      );
    }),
  );
}

/** What is built of pale stone, which shines by day and is dark in the evening. */
const stoneAt = (hour, near) => (hour.isDay ? mix(toneAt(hour, near), "#FFF4DE", 0.42) : toneAt(hour, near));
const slab = (x, foot, width, high, colour) => box(x - width / 2, foot - high, width, high + 1, colour);
/** A bell tower with a pointed or flat top. */
export const campanile = (hour, x, foot, high, near = 0.6) => {
  const [colour, dark] = hour.isDay
    ? [mix(toneAt(hour, near), "#FFF4DE", 0.5), mix(toneAt(hour, near), "#B5623F", 0.45)]
    : [toneAt(hour, near), toneAt(hour, near + 0.15)];
  return (
    slab(x, foot, high * 0.17, high * 0.8, colour) +
    slab(x, foot - high * 0.58, high * 0.05, high * 0.14, hour.isDay ? dark : hour.lamp) +
    slab(x, foot - high * 0.79, high * 0.21, high * 0.03, dark) +
    shape(`${x - high * 0.1},${foot - high * 0.81} ${x},${foot - high} ${x + high * 0.1},${foot - high * 0.81}`, dark)
  );
};
export const minaret = (hour, x, foot, high, near = 0.6) => {
  const colour = stoneAt(hour, near);
  return (
    slab(x, foot, high * 0.08, high * 0.85, colour) +
    slab(x, foot - high * 0.62, high * 0.13, high * 0.025, colour) +
    shape(`${x - high * 0.045},${foot - high * 0.84} ${x},${foot - high} ${x + high * 0.045},${foot - high * 0.84}`, colour)
  );
};
export const dome = (hour, x, foot, radius, near = 0.6) => {
  const colours = [stoneAt(hour, near), stoneAt(hour, near + 0.08)];
  return (
    curve(
      `M${x - radius} ${foot}Q${x - radius * 1.02} ${foot - radius * 0.86} ${x} ${foot - radius * 1.04}Q${x + radius * 1.02} ${foot - radius * 0.86} ${x + radius} ${foot}Z`,
      colours,
    ) + line(`${x},${foot - radius} ${x},${foot - radius * 1.35}`, Math.max(1, radius * 0.05), colours[0])
  );
};
/** A large mosque: a dome over smaller ones between four minarets. */
export const mosque = (hour, x, foot, size, near = 0.65) =>
  [-74, -50, 50, 74].map(side => minaret(hour, x + side * size, foot, (Math.abs(side) > 60 ? 92 : 108) * size, near)).join("") +
  slab(x, foot, 104 * size, 24 * size, stoneAt(hour, near)) +
  [-34, 34].map(side => dome(hour, x + side * size, foot - 23 * size, 17 * size, near)).join("") +
  slab(x, foot - 20 * size, 58 * size, 16 * size, stoneAt(hour, near + 0.04)) +
  dome(hour, x, foot - 35 * size, 28 * size, near) +
  times(9, i =>
    box(
      x + (-45 + i * 10.5) * size,
      foot - 15 * size,
      4 * size,
      8 * size,
      hour.isDay ? toneAt(hour, near + 0.1) : hour.lamp,
      'opacity="0.85"',
    ),
  );
export const temple = (hour, x, foot, size, near = 0.65) => {
  const colour = stoneAt(hour, near);
  return (
    slab(x, foot, 124 * size, 5 * size, colour) +
    slab(x, foot - 5 * size, 116 * size, 4 * size, colour) +
    times(8, i => slab(x + (-50 + i * 14.3) * size, foot - 9 * size, 6 * size, 40 * size, colour)) +
    slab(x, foot - 48 * size, 114 * size, 8 * size, colour) +
    shape(`${x - 60 * size},${foot - 56 * size} ${x},${foot - 74 * size} ${x + 60 * size},${foot - 56 * size}`, colour)
  );
};

export const lighthouse = (hour, x, foot, high, lampColour = "#FFF6D6") => {
  const dark = toneAt(hour, 0.9);
  const half = up => high * (0.085 - up * 0.045);
  const band = (from, to, colour, more) =>
    shape(
      [
        [-1, from],
        [-1, to],
        [1, to],
        [1, from],
      ]
        .map(([side, up]) => `${round(x + side * half(up))},${round(foot - high * up)}`)
        .join(" "),
      colour,
      more,
    );
  return (
    band(0, 0.78, hour.isDay ? ["#FFF9EA", "#CFC8BA"] : ["#E9DAC0", "#8F8478"]) +
    [0.2, 0.5].map(up => band(up, up + 0.13, "#7E3A32", 'opacity="0.8"')).join("") +
    shape(
      `${x},${foot} ${x},${foot - high * 0.78} ${x + half(0.78)},${foot - high * 0.78} ${x + half(0)},${foot}`,
      "#10141E",
      'opacity="0.22"',
    ) +
    slab(x, foot - high * 0.775, high * 0.15, high * 0.025, dark) +
    slab(x, foot - high * 0.8, high * 0.08, high * 0.1, lampColour) +
    times(3, i => box(x - high * 0.042 + i * high * 0.039, foot - high * 0.9, high * 0.007, high * 0.1, dark)) +
    curve(`M${x - high * 0.055} ${foot - high * 0.9}Q${x} ${foot - high * 0.985} ${x + high * 0.055} ${foot - high * 0.9}Z`, dark) +
    line(`${x},${foot - high * 0.94} ${x},${foot - high}`, 1.6, dark)
  );
};

export const sail = (hour, x, y, size, near = 0.7) => {
  const cloth = mix(hour.sun, toneAt(hour, near), hour.isDay ? 0.12 : 0.5);
  return at(
    x,
    y,
    curve("M-16 0Q0 8 18 0L14 7H-12Z", toneAt(hour, near)) +
      curve("M1 -3V-44Q18 -22 17 -3Z", cloth) +
      curve("M-2 -3V-38Q-14 -18 -13 -3Z", mix(cloth, toneAt(hour, near), 0.2)) +
      oval(0, 9, 20, 1.4, hour.sun, 'opacity="0.5"'),
    { size },
  );
};
export const gulls = (hour, places) =>
  places
    .map(
      ([x, y, size]) =>
        `<path d="M${x - 9 * size} ${y - 3 * size}Q${x - 4 * size} ${y - 6 * size} ${x} ${y}Q${x + 4 * size} ${y - 6 * size} ${x + 9 * size} ${y - 3 * size}" fill="none" stroke="${toneAt(hour, 0.75)}" stroke-width="${1.5 * size}" stroke-linecap="round"/>`,
    )
    .join("");
/** A plain cloth of one colour on its pole. */
export const pennant = (hour, x, foot, high, colour = "#D8973F", near = 0.95) =>
  line(`${x},${foot} ${x},${foot - high}`, Math.max(1.2, high * 0.03), toneAt(hour, near)) +
  curve(
    `M${x} ${foot - high}q${high * 0.18} ${-high * 0.08} ${high * 0.34} 0t${high * 0.34} 0v${high * 0.36}q${-high * 0.18} ${high * 0.08} ${-high * 0.34} 0t${-high * 0.34} 0z`,
    colour,
  );

export const cabin = (hour, x, foot, size, colour, roof = toneAt(hour, 0.9)) =>
  box(x - 18 * size, foot - 24 * size, 36 * size, 24 * size, colour) +
  shape(`${x - 22 * size},${foot - 23 * size} ${x},${foot - 40 * size} ${x + 22 * size},${foot - 23 * size}`, roof) +
  [-10, 4].map(side => box(x + side * size, foot - 16 * size, 6.5 * size, 8 * size, hour.lamp)).join("");
