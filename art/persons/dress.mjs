import { bothSides, fill, middle as c, oval, stroke, tone } from "./paint.mjs";

const torso = (colour, wide = 0) =>
  fill(
    `M${6 - wide} 340V238Q${12 - wide} 206 54 196L${c - 22} 178Q${c} 196 ${c + 22} 178L186 196Q${228 + wide} 206 ${234 + wide} 238V340Z`,
    colour,
  );
const shade = `<path d="M196 200Q228 208 234 238V340H176Q204 270 196 200Z" fill="#000000" opacity="0.16"/>`;
export const shirtFront = colour =>
  fill(`M${c - 22} 177Q${c} 195 ${c + 22} 177L${c + 30} 196L${c + 6} 340H${c - 6}L${c - 30} 196Z`, colour);
export const collar = colour => bothSides(fill(`M${c - 20} 171L${c - 26} 184L${c - 12} 210L${c} 191Z`, colour));
export const lapels = colour =>
  bothSides(fill(`M${c - 25} 180L${c - 46} 194L${c - 38} 214L${c - 48} 220L${c - 6} 312L${c - 4} 300Z`, tone(colour, 1.14)));
export const necktie = colour =>
  fill(`M${c - 8} 192H${c + 8}L${c + 5} 207L${c + 11} 290L${c} 306L${c - 11} 290L${c - 5} 207Z`, colour) +
  fill(`M${c - 8} 191H${c + 8}L${c + 5} 207H${c - 5}Z`, tone(colour, 0.8));

export const suit = (colour, tie, shirt = "#EEF1F4") =>
  torso(colour) + shirtFront(shirt) + collar(tone(shirt, 0.97)) + (tie ? necktie(tie) : "") + lapels(colour) + shade;

/** Jackets and shirts closed up to a standing collar, with a row of buttons. */
export const standingCollar = (colour, buttons = "#C9B27A") =>
  torso(colour) +
  fill(`M${c - 22} 172Q${c} 188 ${c + 22} 172L${c + 25} 190Q${c} 206 ${c - 25} 190Z`, tone(colour, 1.1)) +
  stroke(`M${c} 198V340`, 1.6, tone(colour, 0.7)) +
  [214, 236, 258, 280, 302].map(y => oval(c + 5, y, 2.6, 2.6, buttons)).join("") +
  shade;

export const openShirt = (colour, pattern) =>
  torso(colour) +
  (pattern
    ? [
        [50, 226],
        [84, 250],
        [156, 250],
        [190, 226],
        [60, 284],
        [180, 284],
        [96, 300],
        [146, 302],
      ]
        .map(([x, y]) => oval(x, y, 7, 7, pattern, 'opacity="0.7"'))
        .join("")
    : "") +
  fill(`M${c - 18} 178L${c} 216L${c + 18} 178Z`, "#00000022") +
  bothSides(fill(`M${c - 20} 172L${c - 30} 188L${c - 14} 214L${c - 2} 204Z`, tone(colour, 1.12))) +
  shade;

export const robe = (colour, trim) =>
  torso(colour, 10) +
  fill(`M${c - 22} 176Q${c} 196 ${c + 22} 176L${c + 30} 194Q${c} 224 ${c - 30} 194Z`, trim) +
  stroke(`M${c} 210V280`, 9, trim) +
  stroke(`M58 198Q70 260 60 340M182 198Q170 260 180 340`, 2, tone(colour, 0.8)) +
  shade;

export const cloakOverWhite = cloak =>
  torso("#F1F1EC") +
  standingNeck +
  fill(`M6 340V238Q12 206 54 196L84 187Q104 250 106 340Z`, cloak) +
  fill(`M234 340V238Q228 206 186 196L156 187Q136 250 134 340Z`, cloak) +
  stroke("M84 187Q104 250 106 340M156 187Q136 250 134 340", 4, "#C9A95B") +
  shade;
const standingNeck = fill(`M${c - 20} 174Q${c} 190 ${c + 20} 174L${c + 23} 188Q${c} 204 ${c - 23} 188Z`, "#DEDED8");

export const blazer = (colour, blouse) =>
  torso(colour, -8) +
  fill(`M${c - 20} 180Q${c} 216 ${c + 20} 180L${c + 30} 196L${c} 268L${c - 30} 196Z`, blouse) +
  bothSides(fill(`M${c - 23} 182L${c - 42} 194L${c - 36} 214L${c - 2} 284L${c - 4} 262Z`, tone(colour, 1.16))) +
  bothSides([0, 1, 2, 3].map(i => oval(c - 3 - i * 6, 203 - i * i * 1.3, 2.6, 2.6, "#F6F1E4")).join("")) +
  shade;

export const sari = (colour, trim) =>
  torso(tone(colour, 0.8), -8) +
  fill(`M16 340V240Q20 208 54 196L92 184Q134 232 220 262V340Z`, colour) +
  stroke("M92 184Q134 232 220 262", 7, trim) +
  shade;

export const turtleneckAndCoat = (sweater, coat) =>
  torso(coat) +
  fill(`M${c - 24} 168Q${c} 180 ${c + 24} 168L${c + 34} 196L${c + 16} 340H${c - 16}L${c - 34} 196Z`, sweater) +
  stroke(`M${c - 23} 184Q${c} 196 ${c + 23} 184`, 2, tone(sweater, 0.75)) +
  bothSides(fill(`M${c - 26} 176L${c - 56} 194L${c - 46} 228L${c - 58} 234L${c - 14} 340H${c - 10}L${c - 32} 196Z`, tone(coat, 1.16))) +
  shade;

const ribbonColours = ["#B5483C", "#D9B24C", "#3F6FA3", "#4B8A5C", "#E6E2D6", "#6A4C93"];
const ribbons = rows =>
  Array.from(
    { length: rows * 4 },
    (_, i) =>
      `<rect x="${152 + (i % 4) * 12}" y="${226 + Math.floor(i / 4) * 7}" width="11" height="5.6" fill="${ribbonColours[(i * 5 + rows) % 6]}"/>`,
  ).join("");
const medals = count =>
  Array.from(
    { length: count },
    (_, i) =>
      `<rect x="${154 + i * 15}" y="250" width="8" height="13" fill="${ribbonColours[i]}"/>` +
      oval(158 + i * 15, 268, 6, 6, "#D9B24C") +
      oval(158 + i * 15, 268, 3, 3, "#B98A2E"),
  ).join("");

export const uniform = (colour, { tie = "#2A2E33", shirt = "#D9DCCB", rows = 2, stars = 2, decorated = 0 } = {}) =>
  torso(colour) +
  shirtFront(shirt) +
  collar(tone(shirt, 1.1)) +
  necktie(tie) +
  lapels(colour) +
  bothSides(
    fill("M26 214L64 193L74 201L34 224Z", tone(colour, 0.72)) +
      Array.from({ length: stars }, (_, i) => oval(40 + i * 11, 213 - i * 5.6, 2.8, 2.8, "#E3C26A")).join("") +
      fill(`M${c - 38} 200l7 -4l5 12l-7 4Z`, "#C24A3B"),
  ) +
  ribbons(rows) +
  medals(decorated) +
  shade;

// ---- On the head ----

export const peakedCap = (colour, band) =>
  fill(`M${c - 40} 80Q${c - 62} 52 ${c - 50} 40Q${c} 14 ${c + 50} 40Q${c + 62} 52 ${c + 40} 80Z`, colour) +
  fill(`M${c - 41} 68Q${c} 54 ${c + 41} 68V84Q${c} 72 ${c - 41} 84Z`, band) +
  fill(`M${c - 40} 83Q${c} 70 ${c + 40} 83Q${c + 30} 97 ${c} 97Q${c - 30} 97 ${c - 40} 83Z`, "#15181C") +
  stroke(`M${c - 39} 82Q${c} 70 ${c + 39} 82`, 2, "#D9B24C") +
  oval(c, 48, 8, 9, "#D9B24C") +
  oval(c, 48, 4, 5, "#9C7424");

export const beret = colour =>
  fill(`M${c - 41} 82Q${c - 50} 40 ${c - 8} 36Q${c + 56} 32 ${c + 58} 62Q${c + 56} 80 ${c + 38} 78Q${c} 70 ${c - 41} 82Z`, colour) +
  stroke(`M${c - 40} 81Q${c} 69 ${c + 39} 77`, 5, tone(colour, 0.6)) +
  oval(c - 18, 60, 7, 8, "#D9B24C") +
  oval(c - 18, 60, 3.5, 4.5, "#9C7424");

export const headcloth = (colour, check) => [
  fill(`M${c - 52} 236Q${c - 60} 40 ${c} 36Q${c + 60} 40 ${c + 52} 236Z`, tone(colour, 0.86)),
  fill(`M${c - 40} 84Q${c - 46} 38 ${c} 36Q${c + 46} 38 ${c + 40} 84Q${c} 64 ${c - 40} 84Z`, colour) +
    bothSides(
      fill(`M${c - 40} 78Q${c - 34} 120 ${c - 38} 156Q${c - 32} 200 ${c - 46} 238L${c - 62} 226Q${c - 58} 120 ${c - 47} 66Z`, colour),
    ) +
    (check
      ? stroke(
          `M${c - 24} 44V68M${c - 8} 40V66M${c + 8} 40V66M${c + 24} 44V68M${c - 50} 120L${c - 40} 122M${c - 54} 150L${c - 40} 152M${c - 56} 180L${c - 40} 182M${c + 50} 120L${c + 40} 122M${c + 54} 150L${c + 40} 152M${c + 56} 180L${c + 40} 182`,
          2.2,
          check,
          'opacity="0.7"',
        )
      : "") +
    stroke(`M${c - 42} 64Q${c} 44 ${c + 42} 64M${c - 42} 71Q${c} 51 ${c + 42} 71`, 4.6, "#1B1B1D"),
];

export const turban = colour =>
  fill(
    `M${c - 40} 84Q${c - 58} 50 ${c - 30} 34Q${c} 20 ${c + 30} 34Q${c + 58} 50 ${c + 40} 84Q${c + 20} 66 ${c} 60Q${c - 20} 66 ${c - 40} 84Z`,
    colour,
  ) +
  stroke(
    `M${c - 44} 66Q${c - 14} 58 ${c + 14} 28M${c - 40} 50Q${c - 16} 46 ${c - 2} 26M${c + 44} 66Q${c + 24} 56 ${c} 60M${c + 46} 52Q${c + 24} 42 ${c + 6} 46`,
    2,
    tone(colour, 0.76),
  );

export const roundCap = (colour, pattern) =>
  fill(`M${c - 38} 76Q${c - 40} 42 ${c - 28} 38Q${c} 30 ${c + 28} 38Q${c + 40} 42 ${c + 38} 76Q${c} 62 ${c - 38} 76Z`, colour) +
  stroke(`M${c - 36} 66Q${c} 52 ${c + 36} 66`, 4, pattern, 'stroke-dasharray="5 6"');

export const headscarf = colour => [
  fill(`M${c - 50} 226Q${c - 62} 34 ${c} 34Q${c + 62} 34 ${c + 50} 226Z`, tone(colour, 0.85)),
  fill(
    `M${c - 46} 206Q${c - 58} 36 ${c} 35Q${c + 58} 36 ${c + 46} 206Q${c} 236 ${c - 46} 206ZM${c} 66Q${c - 36} 68 ${c - 35} 108Q${c - 32} 164 ${c} 169Q${c + 32} 164 ${c + 35} 108Q${c + 36} 68 ${c} 66Z`,
    colour,
    'fill-rule="evenodd"',
  ) + stroke(`M${c - 32} 150Q${c - 4} 196 ${c + 42} 196M${c + 34} 146Q${c + 24} 178 ${c - 12} 196`, 2.2, tone(colour, 0.78)),
];

export const headwrap = (colour, pattern) =>
  fill(`M${c - 40} 82Q${c - 60} 30 ${c - 18} 16Q${c + 30} -2 ${c + 54} 30Q${c + 58} 62 ${c + 40} 82Q${c} 58 ${c - 40} 82Z`, colour) +
  stroke(
    `M${c - 42} 68Q${c - 4} 48 ${c + 34} 12M${c - 36} 44Q${c - 10} 36 ${c + 6} 12M${c + 46} 60Q${c + 34} 44 ${c + 2} 46`,
    3.4,
    pattern,
    'opacity="0.8"',
  );
