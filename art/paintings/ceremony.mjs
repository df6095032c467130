/*
 * Paints an empty stage as one string of SVG, from the back to the front: curtains, floor, beams,
 * glow, dust and a pool of light. The order of the sum is the order of the layers.
 */
import { beam, box, disc, glow, ground, oval, round, soft, strokes, times } from "../scenes/stage.mjs";
import { wide } from "./backlight.mjs";

/** Where a new rank is handed over: curtains, two lights, gold dust. */
export const ceremony = () =>
  box(0, 0, wide, 430, ["#101A26", "#243546", "#1A2634"]) +
  times(20, i => box(i * 48 - 8, 0, 22, 430, "#05090E", 'opacity="0.34"') + box(i * 48 + 16, 0, 6, 430, "#8FB0C8", 'opacity="0.07"')) +
  strokes(0.24) +
  ground(426, ["#16202B", "#0A1017"]) +
  beam("120,-60 190,-60 560,430 300,430", "#FFDFA6", 0.13) +
  beam("790,-60 720,-60 350,430 610,430", "#FFDFA6", 0.13) +
  glow(455, 204, 420, "#F0A94E", 0.8) +
  glow(455, 204, 210, "#FFE0A0", 0.5) +
  times(46, i => {
    // Each speck turns about 137 degrees further than the last, and the remainder scatters the
    // distances between 120 and 419, so the dust shows no rows.
    const [angle, reach] = [i * 2.399, 120 + ((i * 67) % 300)];
    return disc(
      455 + reach * Math.cos(angle),
      204 + reach * 0.7 * Math.sin(angle),
      0.8 + (i % 4) * 0.5,
      "#FFE3A6",
      `opacity="${round(0.25 + (i % 5) * 0.13)}"`,
    );
  }) +
  soft(oval(455, 446, 250, 16, "#FFD58A"), 0.2);
