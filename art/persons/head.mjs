import { bothSides, fill, middle as c, oval, stroke, tone } from "./paint.mjs";

export const skull = (half, jaw) =>
  `M${c - half} 100C${c - half} 66 ${c - half * 0.62} 51 ${c} 51C${c + half * 0.62} 51 ${c + half} 66 ${c + half} 100` +
  `C${c + half} 124 ${c + half * 0.88} 142 ${c + jaw} 154Q${c + jaw * 0.55} 167 ${c} 167Q${c - jaw * 0.55} 167 ${c - jaw} 154C${c - half * 0.88} 142 ${c - half} 124 ${c - half} 100Z`;

/** Neck, ears and face with calm features; light falls from the left. */
export function face({ skin, hair, half = 36, jaw = 20, age = 50, woman = false, eyes = "#3A2E28" }) {
  const shadow = tone(skin, 0.8);
  const line = tone(skin, 0.58);
  const lips = woman ? "#A8524E" : tone(skin, 0.66);
  const brow = tone(hair, 0.78);
  const outline = skull(half, jaw);
  const neck = woman ? 15 : 19;
  return (
    fill(`M${c - neck} 140V200H${c + neck}V140Z`, shadow) +
    bothSides(oval(c - half - 1, 110, 7, 11, skin) + oval(c - half - 1, 111, 3.5, 6.5, shadow)) +
    fill(outline, skin) +
    `<clipPath id="face"><path d="${outline}"/></clipPath><g clip-path="url(#face)">` +
    fill(`M${c + 50} 40H${c + 16}Q${c + 30} 90 ${c + 23} 124Q${c + 16} 150 ${c + 2} 170H${c + 50}Z`, shadow, 'opacity="0.55"') +
    "</g>" +
    bothSides(
      eye(line, eyes, woman) +
        stroke(woman ? `M${c - 25} 96Q${c - 17} 90 ${c - 8} 94` : `M${c - 26} 96Q${c - 17} 91 ${c - 8} 95`, woman ? 2.4 : 3.8, brow),
    ) +
    stroke(`M${c + 4} 106Q${c + 9} 121 ${c + 8} 126Q${c + 2} 131 ${c - 6} 127`, 2.2, line, 'opacity="0.75"') +
    mouth(lips, line, woman) +
    (age > 52 ? wrinkles(line, age) : "")
  );
}

const eye = (line, colour, woman) =>
  fill(`M${c - 25} 107Q${c - 17} 101 ${c - 9} 107Q${c - 17} 112 ${c - 25} 107Z`, "#F4F1EC") +
  oval(c - 17, 106.4, 3.5, 3.5, colour) +
  oval(c - 16, 105.4, 1, 1, "#FFFFFF") +
  stroke(`M${c - 26} 107Q${c - 17} 100.5 ${c - 8.5} 107`, woman ? 2.4 : 1.8, woman ? "#2A211E" : line);

const mouth = (lips, line, woman) =>
  woman
    ? fill(`M${c - 12} 144Q${c - 5} 139.5 ${c} 141.5Q${c + 5} 139.5 ${c + 12} 144Q${c} 152 ${c - 12} 144Z`, lips) +
      stroke(`M${c - 12} 144Q${c} 146.5 ${c + 12} 144`, 1.2, tone(lips, 0.7))
    : stroke(`M${c - 13} 144Q${c} 147 ${c + 13} 143.5`, 2.6, lips) +
      stroke(`M${c - 6} 152Q${c} 154 ${c + 6} 152`, 1.6, line, 'opacity="0.45"');

const wrinkles = (line, age) =>
  bothSides(
    stroke(`M${c - 14} 128Q${c - 20} 134 ${c - 19} 142`, 1.5, line, 'opacity="0.5"') +
      stroke(`M${c - 24} 114Q${c - 17} 118 ${c - 10} 114`, 1.3, line, 'opacity="0.45"'),
  ) + (age > 62 ? stroke(`M${c - 15} 80Q${c} 77 ${c + 15} 80M${c - 12} 73Q${c} 70.5 ${c + 12} 73`, 1.3, line, 'opacity="0.4"') : "");

/** Hair of men and short hair of women: drawn over the face. */
export const hairCuts = {
  short: (h, colour) =>
    fill(
      `M${c - h - 2} 104C${c - h - 9} 62 ${c - 26} 41 ${c} 41C${c + 26} 41 ${c + h + 9} 62 ${c + h + 2} 104L${c + h - 3} 102C${c + h - 2} 88 ${c + h - 7} 80 ${c + h - 12} 74Q${c} 66 ${c - h + 12} 74C${c - h + 7} 80 ${c - h + 2} 88 ${c - h + 3} 102Z`,
      colour,
    ),
  parted: (h, colour) =>
    fill(
      `M${c - h - 2} 104C${c - h - 9} 60 ${c - 28} 38 ${c + 2} 39C${c + 30} 40 ${c + h + 9} 62 ${c + h + 2} 104L${c + h - 3} 102Q${c + h - 2} 84 ${c + h - 9} 74Q${c + 4} 76 ${c - 18} 62Q${c - h + 4} 76 ${c - h + 3} 102Z`,
      colour,
    ) + stroke(`M${c - 18} 62Q${c - 12} 48 ${c + 4} 44`, 1.6, tone(colour, 0.75)),
  back: (h, colour) =>
    fill(
      `M${c - h - 2} 106C${c - h - 10} 58 ${c - 28} 35 ${c} 35C${c + 28} 35 ${c + h + 10} 58 ${c + h + 2} 106L${c + h - 3} 102Q${c + h - 3} 80 ${c + 20} 66Q${c} 58 ${c - 20} 66Q${c - h + 3} 80 ${c - h + 3} 102Z`,
      colour,
    ) + stroke(`M${c - 12} 60Q${c - 10} 46 ${c - 2} 40M${c + 6} 59Q${c + 10} 48 ${c + 14} 43`, 1.6, tone(colour, 0.8)),
  receding: (h, colour) =>
    fill(
      `M${c - h - 2} 106C${c - h - 8} 64 ${c - 26} 44 ${c} 44C${c + 26} 44 ${c + h + 8} 64 ${c + h + 2} 106L${c + h - 3} 102Q${c + h - 3} 82 ${c + h - 8} 70Q${c + 18} 54 ${c + 8} 60Q${c} 64 ${c - 8} 60Q${c - 18} 54 ${c - h + 8} 70Q${c - h + 3} 82 ${c - h + 3} 102Z`,
      colour,
    ),
  bald: (h, colour) =>
    bothSides(fill(`M${c - h - 3} 108Q${c - h - 7} 82 ${c - h + 2} 72Q${c - h + 5} 90 ${c - h + 4} 104Z`, colour)) +
    oval(c - 12, 62, 10, 4, "#FFFFFF", 'opacity="0.18"'),
  cropped: (h, colour) =>
    fill(
      `M${c - h - 1} 102C${c - h - 5} 64 ${c - 25} 46 ${c} 46C${c + 25} 46 ${c + h + 5} 64 ${c + h + 1} 102L${c + h - 2} 98Q${c + h - 3} 80 ${c + h - 9} 74Q${c} 68 ${c - h + 9} 74Q${c - h + 3} 80 ${c - h + 2} 98Z`,
      colour,
    ),
  curly: (h, colour) =>
    hairCuts.short(h, colour) + [-30, -18, -6, 6, 18, 30].map(x => oval(c + x, 54 - 12 * Math.cos(x / 24), 10, 9, colour)).join(""),
};

/** Longer hair lies partly behind the head: [behind, before]. */
export const longHair = {
  bob: (h, colour) => [
    fill(`M${c - h - 12} 150Q${c - h - 18} 38 ${c} 36Q${c + h + 18} 38 ${c + h + 12} 150Q${c} 168 ${c - h - 12} 150Z`, colour),
    hairCuts.parted(h + 2, colour) +
      bothSides(
        fill(
          `M${c - h - 10} 88Q${c - h - 12} 130 ${c - h - 9} 152Q${c - h + 2} 150 ${c - h + 3} 136Q${c - h - 1} 110 ${c - h + 3} 84Z`,
          colour,
        ),
      ),
  ],
  long: (h, colour) => [
    fill(`M${c - h - 18} 214Q${c - h - 22} 36 ${c} 35Q${c + h + 22} 36 ${c + h + 18} 214Z`, tone(colour, 0.85)),
    hairCuts.parted(h + 2, colour) +
      bothSides(
        fill(
          `M${c - h - 8} 86Q${c - h - 16} 150 ${c - h - 16} 206Q${c - h + 2} 190 ${c - h + 4} 150Q${c - h - 2} 112 ${c - h + 3} 84Z`,
          colour,
        ),
      ),
  ],
  knot: (h, colour) => [oval(c, 38, 19, 15, tone(colour, 0.88)), hairCuts.back(h, colour)],
  braid: (h, colour) => [
    hairCuts.short(h, colour),
    hairCuts.parted(h, colour) +
      [0, 1, 2, 3, 4, 5].map(i => oval(c + h + 8 - i, 120 + i * 14, 8 - i * 0.4, 9, i % 2 ? colour : tone(colour, 0.86))).join(""),
  ],
  waves: (h, colour) => [
    fill(`M${c - h - 14} 160Q${c - h - 22} 36 ${c} 34Q${c + h + 22} 36 ${c + h + 14} 160Q${c} 176 ${c - h - 14} 160Z`, tone(colour, 0.88)),
    hairCuts.curly(h + 1, colour) +
      bothSides([96, 112, 128, 144, 158].map((y, i) => oval(c - h - 7 - (i % 2) * 3, y, 9, 10, colour)).join("")),
  ],
};

export const beards = {
  none: () => "",
  moustache: colour =>
    fill(`M${c - 17} 140Q${c - 9} 130 ${c} 134Q${c + 9} 130 ${c + 17} 140Q${c + 8} 140 ${c} 138.5Q${c - 8} 140 ${c - 17} 140Z`, colour),
  goatee: colour =>
    beards.moustache(colour) + fill(`M${c - 10} 152Q${c} 149 ${c + 10} 152Q${c + 10} 170 ${c} 171Q${c - 10} 170 ${c - 10} 152Z`, colour),
  full: (colour, h, jaw) =>
    fill(
      `M${c - h} 110Q${c - h + 6} 130 ${c - 17} 133Q${c} 129 ${c + 17} 133Q${c + h - 6} 130 ${c + h} 110C${c + h + 1} 136 ${c + h * 0.9} 152 ${c + jaw} 164Q${c} 182 ${c - jaw} 164C${c - h * 0.9} 152 ${c - h - 1} 136 ${c - h} 110ZM${c - 11} 143Q${c} 139 ${c + 11} 143Q${c} 149 ${c - 11} 143Z`,
      colour,
      'fill-rule="evenodd"',
    ),
};

export const glasses =
  bothSides(
    `<rect x="${c - 28}" y="98" width="23" height="17" rx="6" fill="#FFFFFF" fill-opacity="0.12" stroke="#2B2F36" stroke-width="2.2"/>` +
      stroke(`M${c - 28} 104L${c - 37} 102`, 2.2, "#2B2F36"),
  ) + stroke(`M${c - 5} 104Q${c} 101 ${c + 5} 104`, 2.2, "#2B2F36");
