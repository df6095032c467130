// Rebels, and the countries they may found: invented designs that no real country flies.
import { placedGlyph } from "../library.mjs";
import { box, columns, disc, line, plain, ring, shape, star, stripes } from "./cloth.mjs";

const white = "#F4F4F0";
const black = "#16181C";
const gold = "#E9B53A";

/**
 * SVG paints in written order, so the cloth has to come before whatever lies on it. The field is
 * 640 wide and 480 high, and the positions follow from the widths of the bars: in free-1 the
 * upright bar covers 198 to 242 and the level one 218 to 262, so their middles cross at 220, 240,
 * where the star has its centre. A new width needs a new starting point, or the cross leaves the
 * star.
 */
export const rebelFlags = {
  rebel: plain(black) + placedGlyph("fist", 320, 240, 330, white),
  "free-1": plain("#1F8A8C") + box(0, 218, 640, 44, white) + box(198, 0, 44, 480, white) + star(220, 240, 84, "#EE7A2E"),
  "free-2": stripes(["#5B2E83", gold]) + disc(320, 240, 92, white),
  "free-3": stripes(["#EE7A2E", white]) + shape("0,0 280,240 0,480", black),
  "free-4": plain("#1E5138") + shape("0,480 0,384 512,0 640,0 640,96 128,480", gold),
  "free-5": plain("#7EC4E6") + ring(320, 240, 104, 40, black),
  "free-6": plain("#6E1F33") + line("60,40 250,240 60,440", 52, white) + line("220,40 410,240 220,440", 52, white),
  "free-7": plain(white) + box(0, 0, 320, 240, "#7A4FB5") + box(320, 240, 320, 240, "#7A4FB5"),
  "free-8": plain("#7D93AB") + star(320, 480, 330, "#C73A32", { rays: 18, inner: 0.62 }) + disc(320, 480, 176, "#C73A32"),
  "free-9": stripes(["#A8CF3C", "#1B2D5A"]) + star(320, 246, 110, white),
  "free-10": plain("#C8313A") + box(84, 84, 472, 312, white) + star(320, 250, 110, black),
  "free-11": columns(["#6B4628", white, "#2FB5B0"]) + star(320, 246, 84, gold),
  "free-12": plain(gold) + line("0,0 640,480", 84, "#1B2D5A") + line("640,0 0,480", 84, "#1B2D5A"),
};
