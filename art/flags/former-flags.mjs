// Flags of former states and earlier designs of present ones; the number is the year of adoption.
// Emblems are simplified to what can be seen on a small picture.
import { placedGlyph } from "../library.mjs";
import { arc, box, columns, curve, disc, inset, line, lion, plain, ring, shape, star, stripes, wreath } from "./cloth.mjs";

/**
 * Shared by emblems, stars and wreaths, and also passed to colony as a badge colour, as for
 * fj-1908 and ki-1937. Flags with a yellow of their own write it out, such as #FFD700 in su or
 * #FCD116 in cm-1957, so a change here leaves those as they are.
 */
const gold = "#FFCE00";
/**
 * Serves as stripe, as star, as badge colour and, for fj-1908 and ki-1937, as the ground of the
 * badge. The flags la-1952, ro-1952, rw-1962 and ye-1927 spell out the same #CE1126, so they do
 * not follow a change made here.
 */
const red = "#CE1126";
/**
 * Colours the stars on the red, white and black flags, several badges and the badge ground of
 * zw-1923. The same #007A3D is written out in iq-1959 and sc-1977, which therefore have to be
 * changed by hand to stay alike.
 */
const green = "#007A3D";
/**
 * Also the ground that colony puts behind a badge when no third colour is given. A badge that is
 * itself white would vanish there and needs a ground of its own.
 */
const white = "#FFFFFF";
/**
 * Used for stripes, for outlines in sr-1959 and for the badge of zm-1939. In lc-1939 it is the
 * ground instead, with a gold badge on it.
 */
const black = "#000000";

/**
 * Fills the upper left quarter of the cloth, 320 of 640 by 240 of 480. It is made once while the
 * module loads, from the present flag gb, and reused by colony, ca-1957, hk-1959 and tz-1919. Each
 * of them paints its plain field first, because the field would otherwise cover it. A change to
 * the present gb drawing thus shows in all of them. Where another size is needed, inset is called
 * again: vu-1906 stretches the flag to 320 by 480, and za-1928 squeezes it into 66 by 68.
 */
const unionJack = inset("gb", 0, 0, 320, 240);
/**
 * Three equal stripes of 160, so the white one runs from y = 160 to 320. The flags eg-1958,
 * iq-1963 and ye-1962 lay green stars on it, which have to fit between those edges: a star of
 * radius 60 at y = 242 reaches from 182 to about 291. The flag yd writes the same three stripes
 * out for itself and does not follow a change made here.
 */
const arabColours = stripes([red, white, black]);

/** A British colony flew the blue ensign with a badge of its own. */
const colony = (badge, colour, ground = white) =>
  plain("#00247D") + unionJack + disc(480, 240, 100, ground) + placedGlyph(badge, 480, 240, 140, colour);

/** The Netherlands Antilles had a star for each island. */
const antilles = stars =>
  plain(white) + box(256, 0, 128, 480, "#DC171D") + box(0, 160, 640, 160, "#012A87") + stars.map(([x, y]) => star(x, y, 24, white)).join("");

/**
 * Keys become picture names in drawFlags, which wraps each value in an svg of 640 by 480, so
 * values hold bare elements. A rebel flag with the same key would replace the one here. Parts are
 * painted in order, and some shapes exist only through covering: in km-1978 a green disc of radius
 * 104 at x = 344 hides part of a white one of 120 at 300, leaving a crescent 60 wide at the left.
 * Stars in a circle use steps of a full turn in radians: 1.2566 for five in mm-1948, 0.4488 for
 * fourteen in mm-1974.
 */
export const formerFlags = {
  su:
    plain("#CC0000") +
    placedGlyph("hammer-sickle", 130, 168, 130, "#FFD700") +
    star(130, 68, 30, "#CC0000", { edge: "#FFD700", edgeWidth: 7 }),
  dd:
    stripes([black, "#DD0000", gold]) +
    disc(320, 240, 112, "#DD0000") +
    ring(320, 240, 100, 18, gold) +
    line("320,180 320,300", 14, gold) +
    box(286, 168, 68, 30, gold) +
    line("320,212 276,300", 9, gold) +
    line("320,212 364,300", 9, gold),
  yu: stripes(["#003893", white, "#DE0000"]) + star(320, 250, 150, "#DE0000", { edge: gold, edgeWidth: 14 }),
  yd: stripes([red, white, black]) + shape("0,0 250,240 0,480", "#52A9DC") + star(86, 240, 56, red),
  vs: plain("#FFDD00") + box(0, 176, 640, 28, "#DA251D") + box(0, 226, 640, 28, "#DA251D") + box(0, 276, 640, 28, "#DA251D"),

  "ae-1892": columns([white, red], [1, 3]),
  "af-1987":
    stripes([black, "#D32011", "#007A36"]) +
    disc(124, 104, 62, "#007A36") +
    wreath(124, 104, 62, gold) +
    star(124, 62, 16, "#D32011") +
    shape("100,126 124,92 148,126", white),
  "al-1946": inset("al", 0, 0, 640, 480) + star(320, 60, 40, "#E41E20", { edge: gold, edgeWidth: 8 }),
  "an-1959": antilles([[242, 208], [320, 192], [398, 208], [242, 272], [320, 288], [398, 272]]),
  "an-1986": antilles([[236, 218], [320, 194], [404, 218], [270, 280], [370, 280]]),
  "bb-1870": colony("trident", "#00267F"),
  "bf-1959": stripes([black, white, red]),
  "bg-1971":
    stripes([white, "#00966E", "#D62612"]) + wreath(130, 86, 62, "#D9A100") + lion(134, 88, 76, "#B98A00") + star(130, 26, 16, "#D62612"),
  "bj-1975": plain("#008751") + star(118, 108, 78, "#E8112D"),
  "bs-1869": colony("shooner-sailboat", "#1D4F91"),
  "bz-1919": colony("crossed-axes", "#8A4B20"),
  "ca-1957":
    plain("#CF142B") +
    unionJack +
    shape("416,150 544,150 544,262 480,340 416,262", white) +
    box(424, 158, 54, 46, "#CF142B") +
    box(482, 158, 54, 46, "#F4C300") +
    box(424, 208, 54, 40, "#00539B") +
    box(482, 208, 54, 40, "#3A66B0") +
    placedGlyph("maple-leaf", 480, 288, 58, "#CF142B"),
  "cd-1960": plain("#00209F") + star(360, 250, 140, gold) + [48, 125, 202, 279, 356, 433].map((y) => star(66, y, 30, gold)).join(""),
  "cd-1971":
    plain("#3DA648") +
    disc(320, 240, 136, gold) +
    line("262,330 330,268 344,226", 34, "#8A4B20") +
    line("300,300 372,176", 16, "#8A4B20") +
    curve("M360 196Q330 150 372 96Q376 128 404 140Q430 172 388 204Z", "#D7261E"),
  "cg-1970":
    plain("#DC241F") +
    wreath(122, 118, 76, "#009543") +
    line("92,150 152,88", 12, gold) +
    line("152,150 92,88", 12, gold) +
    box(74, 76, 38, 20, gold) +
    shape("142,76 176,84 156,104", gold) +
    star(122, 46, 24, gold),
  "cm-1957": columns(["#007A5E", red, "#FCD116"]),
  "cv-1975": stripes(["#FCD116", green]) + box(0, 0, 214, 480, red) + wreath(107, 176, 72, gold) + star(107, 176, 48, black),
  "dm-1955": colony("palm-tree", green),
  "eg-1958": arabColours + star(224, 242, 56, green) + star(416, 242, 56, green),
  "es-1945":
    stripes(["#AA151B", "#F1BF00", "#AA151B"], [1, 2, 1]) +
    placedGlyph("eagle-emblem", 236, 236, 226, "#26201C") +
    shape("202,196 270,196 270,250 236,282 202,250", "#AA151B") +
    box(202, 196, 34, 34, "#F1BF00") +
    box(236, 230, 34, 22, "#F1BF00"),
  "et-1897":
    stripes(["#078930", "#FCDD09", "#DA121A"]) +
    lion(
      322,
      244,
      176,
      "#A8690F",
      line("-56,8 -56,-58", 4, "#A8690F") +
        line("-66,-46 -46,-46", 4, "#A8690F") +
        shape("-44,-42 -40,-56 -32,-46 -26,-58 -20,-42", "#A8690F"),
    ),
  "et-1987":
    stripes(["#078930", "#FCDD09", "#DA121A"]) + disc(320, 240, 92, "#0F47AF") + wreath(320, 240, 88, gold) + star(320, 236, 52, gold),
  "fj-1908": colony("lion", gold, red),
  "gd-1903": colony("galleon", "#8A4B20"),
  "gm-1889": colony("elephant", "#4A3A2C"),
  "gr-1822": plain("#0D5EAF") + box(0, 190, 640, 100, white) + box(270, 0, 100, 480, white),
  "gy-1919": colony("galleon", "#1D4F91"),
  "hk-1959":
    plain("#00247D") +
    unionJack +
    disc(480, 240, 92, white) +
    shape("440,190 520,190 520,250 480,294 440,250", red) +
    box(440, 222, 80, 30, "#3C8DC5") +
    shape("452,236 508,236 498,248 462,248", white),
  "iq-1959":
    columns([black, white, "#007A3D"]) +
    star(320, 240, 96, "#E31B23", { rays: 8, inner: 0.62 }) +
    disc(320, 240, 42, white) +
    disc(320, 240, 36, "#FFC72C"),
  "iq-1963": arabColours + star(160, 242, 54, green) + star(320, 242, 54, green) + star(480, 242, 54, green),
  "ir-1933":
    stripes(["#239F40", white, "#DA0000"]) +
    star(344, 200, 62, "#E8A800", { rays: 14, inner: 0.68 }) +
    lion(322, 252, 116, "#C98500", arc("M-56 6Q-80 -22 -62 -54", 5, "#C98500")),
  "jm-1906": colony("cross-shield", red),
  "ke-1921": colony("lion", red),
  "kh-1989":
    stripes(["#E00025", "#032EA1"]) +
    shape(
      "196,330 444,330 444,306 420,306 420,236 404,196 388,236 388,266 372,266 372,210 356,166 340,210 340,180 320,118 300,180 300,210 284,166 268,210 268,266 252,266 252,236 236,196 220,236 220,306 196,306",
      gold,
    ),
  "ki-1937": colony("sunrise", gold, red),
  "km-1978":
    plain("#3A9B35") +
    disc(300, 240, 120, white) +
    disc(344, 240, 104, "#3A9B35") +
    [150, 210, 270, 330].map(y => star(352, y, 24, white)).join(""),
  "kn-1871": colony("pineapple", "#B98200"),
  "la-1952":
    plain("#CE1126") +
    shape("320,84 250,136 390,136", white) +
    line("320,60 320,190", 8, white) +
    box(262, 142, 116, 9, white) +
    disc(320, 218, 44, white) +
    line("320,236 320,322", 22, white) +
    disc(258, 216, 30, white) +
    disc(382, 216, 30, white) +
    line("246,226 222,262 226,296", 14, white) +
    line("394,226 418,262 414,296", 14, white) +
    line("282,240 282,330", 26, white) +
    line("358,240 358,330", 26, white) +
    box(238, 344, 164, 14, white) +
    box(218, 364, 204, 14, white) +
    box(198, 384, 244, 14, white),
  "lc-1939": colony("fleur-de-lys", gold, black),
  "ls-1951": colony("croc-jaws", green),
  "ls-1987":
    plain("#00209F") +
    shape("0,0 640,0 0,480", white) +
    shape("640,480 640,130 170,480", green) +
    line("84,210 236,58", 10, "#8A5A2B") +
    `<ellipse cx="160" cy="134" rx="50" ry="84" fill="#8A5A2B"/>`,
  "ly-1977": plain("#239E46"),
  "mm-1948":
    plain("#EE1C25") +
    box(0, 0, 300, 240, "#12237F") +
    star(150, 122, 56, white) +
    [0, 1, 2, 3, 4].map(i => star(150 + 84 * Math.sin(i * 1.2566), 122 - 84 * Math.cos(i * 1.2566), 22, white)).join(""),
  "mm-1974":
    plain("#EE1C25") +
    box(0, 0, 300, 240, "#12237F") +
    Array.from({ length: 14 }, (_, i) => star(150 + 92 * Math.sin(i * 0.4488), 120 - 92 * Math.cos(i * 0.4488), 13, white)).join("") +
    placedGlyph("big-gear", 150, 120, 112, white) +
    placedGlyph("grain", 150, 120, 66, "#12237F"),
  "mn-1949": inset("mn", 0, 0, 640, 480) + star(107, 44, 36, "#FFD900"),
  "mr-1959": plain("#00A95C") + curve("M190 170A132 132 0 0 0 450 170A146 146 0 0 1 190 170Z", gold) + star(320, 150, 44, gold),
  "mu-1906": colony("star-key", "#B98200"),
  "mw-1914": colony("feline", "#C9772B"),
  "om-1856": plain("#D81E28"),
  "ro-1952":
    columns(["#002B7F", "#FCD116", "#CE1126"]) +
    disc(320, 240, 84, "#8CC4E8") +
    shape("248,270 292,200 318,236 346,188 392,270", "#2E6B3A") +
    box(252, 268, 136, 22, "#4E90C8") +
    wreath(320, 240, 88, "#B98200", 12) +
    star(320, 150, 24, "#CE1126"),
  "rw-1962":
    columns(["#CE1126", "#FCD116", "#00A651"]) +
    curve(
      "M262 130H342Q398 130 398 190Q398 232 360 246L404 350H354L316 254H306V350H262ZM306 166V220H332Q354 220 354 192Q354 166 332 166Z",
      black,
    ),
  "sb-1956": colony("sea-turtle", green),
  "sc-1903": colony("tortoise", "#6B4A2A"),
  "sc-1977": stripes(["#D62828", "#007A3D"], [3, 2]) + curve("M0 270Q160 200 320 262T640 250V320Q480 384 320 326T0 336Z", white),
  "sd-1956": stripes(["#0072C6", "#FCDD09", "#00843D"]),
  "sl-1889": colony("palm-tree", green),
  "sr-1959":
    plain(white) +
    `<ellipse cx="320" cy="240" rx="190" ry="130" fill="none" stroke="${black}" stroke-width="8"/>` +
    [
      [320, 110, black],
      [502, 200, "#8A4B20"],
      [432, 345, gold],
      [208, 345, red],
      [138, 200, white],
    ]
      .map(([x, y, colour]) => star(x, y, 48, colour, { edge: black, edgeWidth: 4 }))
      .join(""),
  "sz-1890": colony("spears", "#8A4B20"),
  "tt-1889": colony("sailboat", "#1D4F91"),
  "tz-1919": plain("#00247D") +
    unionJack +
    disc(480, 240, 100, white) +
    line("446,306 450,252 492,248 496,306", 14, "#B9772B") +
    line("490,248 510,172 532,180", 14, "#B9772B"),
  "ug-1914": colony("heron", "#4A3A2C"),
  "vc-1907": colony("scales", "#1D4F91"),
  "vu-1906": inset("gb", 0, 0, 320, 480) + inset("fr", 320, 0, 320, 480),
  "ye-1927":
    plain("#CE1126") +
    arc("M170 262Q320 214 484 262", 16, white) +
    line("190,240 182,284", 12, white) +
    line("150,268 180,260", 14, white) +
    [
      [110, 92],
      [530, 92],
      [320, 176],
      [110, 388],
      [530, 388],
    ]
      .map(([x, y]) => star(x, y, 34, white))
      .join(""),
  "ye-1962": arabColours + star(320, 242, 60, green),
  "za-1928":
    stripes(["#FF7F00", white, "#00247D"]) +
    inset("gb", 220, 206, 66, 68) +
    box(291, 206, 58, 68, white) +
    [0, 2, 4].map(i => box(291, 206 + i * 13.6, 58, 13.6, "#F47B20")).join("") +
    box(291, 206, 26, 27, "#AE1C28") +
    box(354, 206, 66, 68, "#AE1C28") +
    box(370, 229, 50, 22, white) +
    box(370, 251, 50, 23, "#21468B") +
    box(354, 206, 17, 68, "#00843D"),
  "zm-1939": colony("eagle-emblem", black),
  "zw-1923": colony("war-pick", gold, green),
};
