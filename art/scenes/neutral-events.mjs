// What the player has to decide: cooler light, people who wait for an answer.
import { figure, hats, listener, man, woman } from "./figures.mjs";
import {
  afloat,
  at,
  beam,
  box,
  coins,
  curve,
  desk,
  disc,
  flag,
  glow,
  ground,
  hall,
  lectern,
  line,
  lit,
  oval,
  paper,
  ridge,
  room,
  rough,
  shadowUnder,
  shape,
  sky,
  soft,
  strokes,
  sun,
  times,
  town,
  water,
  window,
} from "./stage.mjs";
import { banner, blue, factory, red, rocket, suitcase } from "./things.mjs";

/**
 * Both this list and the next have four entries, and listeners() wraps at 4; a change in length
 * needs a change there.
 */
const cloths = ["#2E4054", "#4A3A4E", "#3A4A40", "#5A4436"];
const hairs = ["#2A201A", "#6A4A30", "#8F8C88", "#1E1A18"];
/**
 * Puts each listener in the middle of an equal share of the width: six stand at about 43, 128 and
 * so on to 469. Hair steps by 3 while cloth steps by 1, so the pairs run 0-0, 1-3, 2-2, 3-1 and
 * then repeat. No arm is passed, so they sit still.
 */
const listeners = (y, size, count) =>
  lit(times(count, i => listener((512 / count) * (i + 0.5), y, size, cloths[i % 4], hairs[(i * 3) % 4])));

/**
 * Spread last in drawEvents, so a key here replaces the same key among the good or bad events.
 */
export const neutralEvents = {
  // The orbits are one ellipse turned by 0, 60 and 120 degrees about the nucleus at 200, 144. Each
  // small disc sits at the tip of one of them: 200 + 92 = 292 for the first, and 154, 64 and 154,
  // 224 for the turned ones. The speaker's pointing hand ends near 225, 221, still inside the
  // screen.
  tech_conference: () =>
    hall(["#1E3448", "#2E5068"], ["#16222E", "#0A1016"], "#CFE8F4") +
    glow(200, 150, 240, "#7FD0F0", 0.5) +
    box(52, 46, 300, 196, ["#0E2A3E", "#16405C"], 'stroke="#8FD4F0" stroke-width="3"') +
    times(
      3,
      i =>
        `<ellipse cx="200" cy="144" rx="92" ry="32" fill="none" stroke="#9FE4FF" stroke-width="4" transform="rotate(${i * 60} 200 144)"/>`,
    ) +
    lit(
      disc(200, 144, 19, ["#FFE29A", "#E08A3E"]),
      disc(292, 144, 8, "#BFF0FF"),
      disc(154, 64, 8, "#BFF0FF"),
      disc(154, 224, 8, "#BFF0FF"),
    ) +
    lit(figure(330, 462, 330, { who: { ...man(4), spectacles: true }, wears: "doctor", colour: "#E9EEF0", left: "point", right: "hip" })) +
    listeners(540, 160, 6),
  // The flags take their colours by plain index, so a ninth flag needs a ninth pair. The speaker,
  // the lectern and the emblem share x 220. The back row of listeners comes first and the larger
  // front row covers it; eight shares of 64 against six of about 85 keep the heads from lining up.
  political_conference: () =>
    hall(["#3A4A62", "#5E7490"], ["#2A3444", "#10151E"]) +
    lit(disc(220, 108, 62, ["#E8D9A8", "#A8843E"]), disc(220, 108, 52, ["#4A86A8", "#24506E"])) +
    lit(afloat("earth-africa-europe", 220, 108, 104, "#DCE9D2")) +
    times(8, i =>
      flag(
        6 + i * 58,
        372,
        180,
        [
          ["#2F6690", "#F1EAD6"],
          ["#9C2F3C", "#E8C676"],
          ["#3E7A54", "#F1EAD6"],
          ["#6A4A86", "#E8C676"],
          ["#C9742E", "#F1EAD6"],
          ["#2F8F8A", "#1E3A52"],
          ["#E0B93A", "#3E5A8A"],
          ["#F1EAD6", "#9C2F3C"],
        ][i],
        { size: 0.62 },
      ),
    ) +
    lit(
      figure(220, 470, 290, { who: woman(1), wears: "blazer", colour: "#2E4A6E", left: "offer", right: "offer" }),
      lectern(220, 440, ["#8A6440", "#4E3420"], "#E3C26A"),
    ) +
    listeners(490, 120, 8) +
    listeners(548, 160, 6),
  // The table follows the delegates and hides their legs; its darker oval lies 12 lower and serves
  // as the edge. The sheets bend along the far rim by a sine: their y runs 430, about 419, 414,
  // about 419 and 430. The outer delegates stand lower and are larger, which closes the half
  // circle round the table.
  peace_summit: () =>
    sky(["#3E6C90", "#A9C8D2", "#F4E0B0"], 0.7) +
    sun(210, 150, 34) +
    rough(ridge(270, 90, ["#7F9CB0", "#B9C8C2"], { seed: 14 })) +
    water(266, ["#A9C4C8", "#4A7890", "#2A4C66"], "#FFF3CF") +
    lit(afloat("peace-dove", 96, 96, 104, "#FBF8EE"), afloat("peace-dove", 330, 70, 76, "#FBF8EE")) +
    lit(
      figure(80, 520, 310, { who: man(4), wears: "suit", colour: "#2E3A52" }),
      figure(158, 490, 290, { who: woman(0), wears: "blazer", colour: "#7A3B4A" }),
      figure(232, 484, 290, { who: man(3), wears: "suit", colour: "#3E5A50", tie: "#D9A03E" }),
      figure(308, 490, 290, { who: man(5), wears: "suit", colour: "#5A4A3A" }),
      figure(388, 520, 310, { who: woman(2), wears: "blazer", colour: "#3A5A7E" }),
    ) +
    lit(oval(234, 446, 236, 60, ["#5E3A22", "#2E1C12"]), oval(234, 434, 236, 58, ["#B07A4A", "#7A4E2C"])) +
    soft(oval(190, 424, 120, 20, "#FFE9BE"), 0.5) +
    lit(
      times(5, i => paper(92 + i * 72, 430 + Math.sin((i * Math.PI) / 4) * -16, 40, 13, 0, 0)),
      afloat("olive", 236, 448, 44, "#6E8B4E"),
    ),
  // The man's right arm is "none" because it has to lie on the desk, and the desk is painted after
  // him. The lines further down draw that arm instead, from his shoulder near 161, 231 to the
  // paper. They repeat his suit colour and the skin of man(6), and their width of 24 is that of a
  // sleeve at his scale, so a change to him has to be made there too.
  treaty: () =>
    room(["#6E5A48", "#A08462"], ["#3A2C22", "#15100C"], "#FFE9C0", 380) +
    window(60, 50, 130, 190, ["#7FA8C4", "#DCE0C4"], "#4A3A2C") +
    lit(
      figure(120, 560, 450, { who: man(6), wears: "suit", colour: "#2E4260", tie: "#C9A23E", left: "hip", right: "none" }),
      figure(318, 560, 440, { who: woman(1), wears: "blazer", colour: "#7A3B4A", right: "hip" }),
    ) +
    lit(desk(-20, 406, 552, ["#8A5A34", "#4A2C18"], 130)) +
    lit(paper(232, 432, 190, 66, 0, 5)) +
    lit(disc(300, 450, 12, ["#D24A3A", "#8A2A20"])) +
    lit(
      line("163,238 178,330 176,412", 24, "#2E4260"),
      disc(180, 426, 12, "#EBC6A6"),
      line("202,448 176,404", 5, "#1E2A3A"),
      line("202,448 204,453", 3, "#D9B24C"),
    ) +
    flag(350, 406, 92, blue, { size: 0.6 }) +
    flag(404, 406, 92, red, { size: 0.6 }),
  // The column grows from far to near: the first is 50 high with feet at 362, the seventh 134 high
  // at 416. Odd steps shift 18 to the right, which makes two loose files. The bundle with the
  // child's face is in the mother's body units and covers her arm, as `holds` is painted last. The
  // child in front is an ordinary figure at a smaller size.
  refugees: () =>
    sky(["#3E5068", "#8A98A4", "#E0B48A"], 0.7) +
    sun(390, 210, 24, "#FFD9A0") +
    rough(ridge(310, 130, ["#6E8090", "#A8A49C"], { seed: 21, roughness: 0.6 }), ridge(346, 40, ["#6A7268", "#8A8672"], { seed: 5 })) +
    ground(340, ["#8A8068", "#38332A"]) +
    rough(shape("300,340 330,340 470,520 10,520", ["#B0A284", "#7A6C54"])) +
    strokes() +
    lit(
      times(7, i =>
        figure(330 - i * 9 + (i % 2) * 18, 362 + i * 9, 50 + i * 14, {
          who: i % 2 ? woman(i) : man(i),
          wears: "coat",
          colour: ["#5E5A52", "#6A4A42", "#4A5A62"][i % 3],
          stands: "walk",
        }),
      ),
    ) +
    shadowUnder(170, 500, 320) +
    lit(
      figure(88, 500, 330, {
        who: man(5),
        wears: "coat",
        colour: "#5E5648",
        hat: hats.flat(),
        stands: "walk",
        left: "down",
        holds: suitcase(-10, 440, 1.35),
      }),
      figure(272, 500, 308, {
        who: woman(0),
        wears: "coat",
        colour: "#7A4A42",
        hat: hats.scarf("#4E6A7E"),
        left: "down",
        right: "hold",
        holds:
          oval(150, 330, 52, 82, ["#9FC0CC", "#5E8494"]) +
          disc(146, 282, 30, "#F2D2B8") +
          line("134,284 140,284", 4, "#5A3A2A") +
          line("152,284 158,284", 4, "#5A3A2A"),
      }),
    ) +
    lit(figure(182, 506, 190, { who: woman(2), wears: "sweater", colour: "#C97A3E", trousers: "#4A5468", right: "up" })),
  // The chalk lines get uneven ends from a remainder: 150, 197, 174 and 151. The bubbles are
  // spread the same way, so nothing changes between two drawings. Glass, liquid and bubbles follow
  // in that order, each over the last. The glow is painted before the people, so it shines from
  // behind them.
  discovery: () =>
    room(["#2E4650", "#4E747A"], ["#2A2E30", "#0E1012"], "#BFE8DC", 390) +
    box(30, 40, 220, 150, ["#1E3A30", "#2A4A3C"], 'stroke="#7A5A3A" stroke-width="7"') +
    line("50,80 90,80 100,64 120,96 140,70 160,80 220,80", 3, "#DCEBDF", 'opacity="0.8"') +
    times(4, i => line(`52,${112 + i * 18} ${150 + ((i * 47) % 70)},${112 + i * 18}`, 3, "#DCEBDF", 'opacity="0.55"')) +
    glow(240, 300, 210, "#7FF0C0", 0.75) +
    lit(
      figure(118, 560, 450, { who: { ...woman(1), spectacles: true }, wears: "doctor", colour: "#E4ECEA", right: "offer", left: "hip" }),
    ) +
    lit(figure(372, 540, 380, { who: man(2), wears: "doctor", colour: "#DCE4E4", left: "hold", right: "hold" })) +
    lit(desk(-20, 420, 552, ["#C9D2D2", "#6E7A7C"], 110)) +
    lit(
      curve("M226 270h32v42l36 70q8 22 -14 24h-76q-22 -2 -14 -24l36 -70z", "#CFF5E8", 'opacity="0.45"'),
      curve("M206 350h72l18 36q4 18 -16 18h-76q-20 0 -16 -18z", ["#8CF5C4", "#2FA87A"]),
    ) +
    times(8, i => disc(216 + ((i * 29) % 56), 300 + ((i * 41) % 84), 3 + (i % 3), "#E6FFF4", 'opacity="0.8"')) +
    lit(
      afloat("microscope", 388, 366, 104, "#3A444C"),
      times(4, i =>
        box(
          22 + i * 16,
          366,
          10,
          44,
          [
            ["#F0C95A", "#C9742E"],
            ["#E07A6A", "#9C2F3C"],
            ["#7FC0E8", "#2F6690"],
            ["#B9A0E0", "#6A4A86"],
          ][i],
          'rx="4"',
        ),
      ),
    ),
  // The two halves of the map share one torn edge, shifted by 14: 200, 208, 196, 212 against 214,
  // 222, 210, 226. Change a point on one side and the other has to follow. The pointing hands stop
  // near x 175 and 254, on either side of the woman at 212, who is painted after both men and so
  // stands between them.
  incident: () =>
    room(["#5A5E70", "#8A8288"], ["#2E2622", "#100D0C"], "#FFD9B0", 390) +
    box(92, 40, 236, 150, ["#C9B88E", "#A08C62"], 'stroke="#5A4430" stroke-width="8"') +
    rough(
      curve("M104 60Q150 50 200 74L208 110L196 150L212 184H104Z", ["#4F8A7E", "#3A6A62"]),
      curve("M316 54Q260 60 214 74L222 110L210 150L226 184H316Z", ["#B5563C", "#8A3E2C"]),
    ) +
    line("207,50 214,78 203,110 214,140 204,182", 5, "#1E1410") +
    lit(
      figure(50, 520, 390, { who: man(6), wears: "suit", colour: "#2E6660", tie: "#E8C676", right: "point", left: "fist" }),
      figure(378, 520, 390, { who: man(4), wears: "suit", colour: "#8A3B34", tie: "#2A2E33", left: "point", right: "fist" }),
    ) +
    lit(figure(212, 556, 322, { who: woman(0), wears: "blazer", colour: "#3E4E6A", left: "offer", right: "offer" })) +
    lit(desk(60, 440, 310, ["#7A5232", "#3E2818"], 100), paper(150, 436, 60, 14, -3, 0), paper(280, 436, 60, 14, 4, 0)),
  // The two remainders vary the back row: a left fist for odd numbers, a right one for every third
  // from the first. So the first raises the right, the second the left, the fourth both, and the
  // third and fifth neither. Banner and flags are painted before the people, and the three larger
  // figures come last, in front.
  socialism: () =>
    sky(["#4A5468", "#A89A94", "#EBB98A"], 0.7) +
    rough(factory(170, 350, 330, ["#6A5A5A", "#4A3E40"]), town(352, ["#7A7074", "#8E807A"], { seed: 8, high: 110, to: 190 })) +
    ground(346, ["#8A7A70", "#2E2826"]) +
    strokes() +
    banner(36, 92, 300, 66) +
    flag(30, 420, 330, ["#C22E26"], { size: 1.5 }) +
    flag(352, 410, 330, ["#C22E26"], { size: 1.5 }) +
    lit(
      times(6, i =>
        figure(20 + i * 76, 430, 230, {
          who: i % 2 ? woman(i) : man(i),
          wears: "sweater",
          colour: ["#5A6472", "#7A5A42", "#4E6A5A"][i % 3],
          left: i % 2 ? "fist" : "down",
          right: i % 3 ? "down" : "fist",
        }),
      ),
    ) +
    lit(
      figure(76, 506, 310, { who: man(5), wears: "coat", colour: "#4A5A6E", hat: hats.flat(), right: "fist" }),
      figure(190, 518, 340, { who: woman(0), wears: "sweater", colour: "#B03A2E", trousers: "#3A3E4A", left: "cheer", right: "fist" }),
      figure(306, 506, 310, { who: man(3), wears: "sweater", colour: "#7A6244", trousers: "#3A3E4A", left: "fist", right: "hip" }),
    ),
  // Each roof truss ends where the next begins, 120 further on, so five of them make one zigzag
  // past the right edge. The rocket at x 236 stands midway between the masts at 150 and 322, and
  // the rungs come after it and cross in front. The drawing in the woman's hands is centred on
  // 120, 400 in body units, where both hands meet, and covers them.
  tech_investment: () =>
    room(["#486074", "#7A94A2"], ["#3A4046", "#14181C"], "#CFE0F0", 400) +
    times(5, i => line(`${i * 120 - 20},0 ${i * 120 + 40},60 ${i * 120 + 100},0`, 6, "#1E2A36")) +
    beam("170,0 300,0 380,420 90,420", "#E6F0FA", 0.3) +
    lit(rocket(236, 410, 1.35)) +
    lit(
      line("150,410 150,120", 7, "#D98E3A"),
      line("322,410 322,120", 7, "#D98E3A"),
      times(5, i => line(`150,${140 + i * 62} 322,${140 + i * 62}`, 5, "#D98E3A")),
    ) +
    shadowUnder(220, 496, 360) +
    lit(figure(86, 506, 330, { who: { ...man(4), spectacles: true }, wears: "doctor", colour: "#E6ECEE", right: "up", left: "hip" })) +
    lit(
      figure(350, 506, 316, {
        who: woman(1),
        wears: "worker",
        colour: "#3F5A78",
        hat: hats.hard("#E9E4D2"),
        left: "hold",
        right: "hold",
        holds: at(
          120,
          400,
          box(-86, -56, 172, 112, ["#3E78A8", "#2A5A86"]) + line("-60,10 -20,-20 40,-20 64,0 40,20 -20,20 -60,10", 5, "#DCEBF4"),
        ),
      }),
    ) +
    lit(coins(196, 496, 2, 1.1), coins(250, 500, 1, 1.1)),
};
