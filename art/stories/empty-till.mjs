import { figure, man } from "../scenes/figures.mjs";
import { at, box, coins, curve, disc, glow, line, oval, paper, rough, shape, strokes, times } from "../scenes/stage.mjs";
import { against, firmament, hills, shade, wide } from "../paintings/backlight.mjs";
import { mix, toneAt, tonesAt } from "../paintings/hours.mjs";
import { campanile, dome, townlet } from "../paintings/landmarks.mjs";

/** An old till with its drawer open, and how much lies in it. */
const till = (hour, x, foot, size, isFull) =>
  at(
    x,
    foot,
    against(
      hour,
      0,
      shape("-66,-46 -60,-96 -44,-136 44,-136 60,-96 66,-46", tonesAt(hour, 0.9, -0.06)) +
        curve("M-36 -136Q-34 -164 0 -166Q34 -164 36 -136Z", toneAt(hour, 0.92)) +
        box(-72, -48, 144, 48, tonesAt(hour, 0.94, 0.05), 'rx="3"') +
        line("66,-98 84,-122 84,-134", 5, toneAt(hour, 0.94)) +
        disc(84, -138, 6, toneAt(hour, 0.94)),
    ) +
      times(4, row => times(6, i => disc(-40 + i * 16 - row * 0.6, -118 + row * 17, 4.4, mix(toneAt(hour, 0.8), hour.sun, 0.3)))) +
      box(-24, -158, 48, 16, hour.isDay ? "#F7ECCB" : "#E8C98A", 'rx="2"') +
      (isFull ? coins(-46, -8, 4, 0.9) + coins(-2, -8, 6, 0.9) + coins(44, -8, 3, 0.9) : "") +
      shape("-82,-14 82,-14 92,4 -92,4", toneAt(hour, 0.99)) +
      (isFull
        ? times(9, i => oval(-64 + i * 16, -11 + (i % 2) * 3, 10, 4, ["#FBE39B", "#D9A441"]))
        : oval(34, -6, 9, 3.4, ["#FBE39B", "#D9A441"])) +
      box(-92, 3, 184, 20, [mix(toneAt(hour, 0.86), hour.sun, 0.12), toneAt(hour, 0.96)], 'rx="2"') +
      disc(0, 13, 4, "#C99A4A"),
    { size },
  );

/** The treasury at the window: one coin is left in the drawer. */
export const emptyTill = (hour, isWon, wall = [mix(toneAt(hour, 0.93), "#3A2A26", 0.6), toneAt(hour, 0.97)]) =>
  firmament(hour, 400, isWon ? 190 : 246, { low: 330, seed: 41, cover: 0.44, radius: 22 }) +
  rough(hills(hour, 300, 50, 0.2, { seed: 6 })) +
  times(16, i => box(i * 60 - 10, 268 + ((i * 37) % 34), 61, 120, tonesAt(hour, 0.36, 0.1))) +
  dome(hour, 556, 262, 34, 0.44) +
  box(520, 260, 72, 60, tonesAt(hour, 0.44)) +
  campanile(hour, 496, 300, 106, 0.46) +
  campanile(hour, 616, 300, 106, 0.46) +
  campanile(hour, 232, 310, 90, 0.42) +
  townlet(hour, 150, 366, 620, 70, { seed: 9, near: 0.56, step: 18 }) +
  strokes(0.2) +
  // The room: dark walls around a high window, and curtains.
  [326, 455, 584].map(x => box(x - 3, 20, 6, 360, wall[0])).join("") +
  box(196, 170, 518, 6, wall[0]) +
  curve(`M-10 -10H920V522H-10ZM196 372V150Q196 24 455 24T714 150V372Z`, wall, 'fill-rule="evenodd"') +
  curve("M196 372V150Q196 24 455 24T714 150V372", "none", `stroke="${mix(toneAt(hour, 0.8), hour.sun, 0.3)}" stroke-width="3"`) +
  [-1, 1]
    .map(side =>
      at(
        455,
        0,
        times(6, i =>
          curve(
            `M${176 + i * 20} 0Q${(isWon ? 236 : 206) + i * 14} 220 ${(isWon ? 262 : 232) + i * 12} 400H${(isWon ? 276 : 250) + i * 12}Q${250 + i * 14} 200 ${200 + i * 20} 0Z`,
            [mix("#6E2230", toneAt(hour, 0.9), 0.45 + (i % 2) * 0.2), mix("#4A1620", toneAt(hour, 0.98), 0.5)],
          ),
        ),
        { flip: side < 0 },
      ),
    )
    .join("") +
  glow(455, 420, 420, hour.sun, 0.2) +
  against(
    hour,
    1,
    shade(hour, 0.97, figure(300, 470, 350, { who: man(4), wears: "suit", left: isWon ? "hip" : "head", right: isWon ? "hip" : "head" })),
  ) +
  rough(box(-10, 404, wide + 20, 120, [mix(toneAt(hour, 0.82), "#7A4A2A", 0.4), toneAt(hour, 0.99)])) +
  box(-10, 402, wide + 20, 3, hour.sun, 'opacity="0.55"') +
  till(hour, 530, 410, 1.04, isWon) +
  (isWon
    ? coins(660, 424, 7) + coins(706, 430, 4) + coins(396, 428, 3)
    : at(690, 420, paper(0, 0, 70, 24, -4, 3) + paper(30, 8, 60, 20, 8, 3)));
