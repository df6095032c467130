// What went well: warm light, people at work.
import { beret, peakedCap, uniform } from "../persons/dress.mjs";
import { bust, figure, hats, listener, man, rifle, woman } from "./figures.mjs";
import { blue, factory, red, scissors, star } from "./things.mjs";
import {
  at,
  beam,
  box,
  coins,
  crate,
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
  notes,
  paper,
  ridge,
  room,
  rough,
  shadowUnder,
  shape,
  sky,
  smoke,
  soft,
  strokes,
  sun,
  times,
  town,
  trees,
  unit,
  water,
  window,
} from "./stage.mjs";

/**
 * Each key becomes part of a picture's name, event_<key>, and drawEvents calls its function
 * without arguments. The strings are joined in paint order, so whatever comes later in a sum lies
 * in front. Coordinates run over a square of 512, and parts placed beyond it are cut off. A key
 * that also stands in the bad or neutral events loses to them, because those are spread later.
 */
export const goodEvents = {
  // The feet at 560 lie below the picture and the desk goes on after the woman, so she is seen
  // only from the waist up. Her offering hand lands near 290, 310, above the coins that start at
  // 300, 396; moving her means moving them. The bundles of notes are painted from the lowest up,
  // 18 apart. Spreading woman(0) adds the spectacles without changing the shared look.
  extra_money: () =>
    room(["#4A3A2C", "#7A5A38"], ["#4A3322", "#1E1610"], "#FFCB7A", 380) +
    window(300, 70, 110, 170, ["#7FA6B8", "#F2D6A2"]) +
    shadowUnder(180, 410, 260) +
    lit(
      figure(170, 560, 430, { who: { ...woman(0), spectacles: true }, wears: "blazer", colour: "#2F5568", left: "hold", right: "offer" }),
    ) +
    lit(desk(20, 400, 470, ["#8A5A32", "#4A2C18"], 130)) +
    lit(coins(300, 396, 16, 1.25), coins(364, 396, 10, 1.25), coins(66, 396, 7, 1.25), coins(332, 412, 6, 1.25)) +
    lit(notes(150, 386, 1.3), notes(154, 368, 1.3, -2), notes(148, 350, 1.3, 3)) +
    glow(330, 270, 120, "#FFE29A", 0.5),
  // Depth comes from feet and size together: 440 with 235 at the back, 470 with 270, then 492 with
  // 300 in front, painted in that order. The pack is passed as `carries`, so it lies behind arm
  // and torso and shows only at the left, where its box begins at x 8, well outside the shoulder.
  // The table follows last and hides the officer's feet at 436.
  volunteers: () =>
    sky(["#4C7C92", "#A9C0B4", "#F5D49A"], 0.7) +
    sun(420, 150, 26) +
    rough(ridge(330, 60, ["#8FA59A", "#C9BE96"], { seed: 5 }), town(360, ["#7C8A80", "#A89F80"], { seed: 4, high: 90 })) +
    ground(356, ["#A8946A", "#5A4C34"]) +
    strokes() +
    flag(384, 420, 300, blue, { size: 1.5 }) +
    shadowUnder(200, 470, 420) +
    lit(
      figure(56, 440, 235, { who: man(6), wears: "sweater", colour: "#6B7F52", stands: "walk" }),
      figure(300, 436, 230, { who: man(4), wears: "officer", colour: "#5F6A48", hat: hats.flat("#4B5438"), left: "offer" }),
    ) +
    lit(figure(128, 470, 270, { who: woman(2), wears: "sweater", colour: "#B5563C", trousers: "#3E4C63", stands: "walk" })) +
    lit(
      figure(212, 492, 300, {
        who: man(2),
        wears: "shirt",
        colour: "#3F6E94",
        trousers: "#4A4238",
        right: "offer",
        stands: "walk",
        carries: box(8, 214, 54, 150, ["#8A6A42", "#5E4628"], 'rx="16"'),
      }),
    ) +
    lit(desk(282, 430, 190, ["#6B5A3A", "#3A301E"], 90), paper(330, 420, 44, 10, 0, 0)),
  // The speaker comes before the lectern, which hides his legs, and the listeners come last
  // because they are nearest. Their busts end at 540, below the edge. Cloth and hair both go by i
  // % 3, so the first and fourth listener look alike, but i % 2 gives one a raised arm and the
  // other a cheer.
  respect: () =>
    hall(["#5E3530", "#8A4A3C"], ["#3A2420", "#140E10"]) +
    flag(64, 400, 320, blue, { size: 1.6 }) +
    flag(348, 400, 320, red, { size: 1.6 }) +
    lit(figure(226, 470, 360, { who: man(4), wears: "suit", colour: "#2A3A52", left: "up", right: "up" })) +
    lit(lectern(226, 430, ["#8A5E38", "#4E3018"], "#E3C26A")) +
    times(7, i => glow(20 + i * 76, 420 + (i % 2) * 20, 34, "#FFF3D0", 0.5)) +
    lit(
      times(6, i =>
        listener(
          34 + i * 88,
          540,
          150,
          ["#2E4054", "#4A3A4E", "#3A4A40"][i % 3],
          ["#2A201A", "#6A4A30", "#8F8C88"][i % 3],
          i % 2 ? "cheer" : "up",
        ),
      ),
    ),
  // The containers stand in six columns, three high except the second and fifth, which have two.
  // The lowest row ends at 300 + 25 = 325, just above the deck at 326. The colour index (i * 2 +
  // j) % 4 moves by 2 per column and by 1 per row, so neighbours never match. The cable at x 208
  // meets the middle of the hanging crate, 178 + 60 / 2. On the quay the third crate ends at 404 +
  // 42 = 446, the top of the one beneath it.
  trade_boom: () =>
    sky(["#3F6E86", "#D9A878", "#FBD08A"], 0.7) +
    sun(110, 210, 30) +
    rough(ridge(286, 40, ["#8C8E86", "#D0A67E"], { seed: 8 })) +
    water(276, ["#C9976A", "#3A6472", "#1E3C48"], "#FFE2AE") +
    lit(
      curve("M40 330H400L374 392H70Z", ["#A8402F", "#5A1E1C"]) +
        box(40, 326, 362, 8, "#E9DCC0") +
        box(54, 232, 46, 96, ["#F2EAD6", "#BFAF90"]) +
        times(3, i => box(60, 244 + i * 20, 34, 7, "#36505E")) +
        box(66, 210, 20, 24, "#B8402F") +
        times(6, i =>
          times(3 - (i % 3 === 1 ? 1 : 0), j =>
            crate(
              112 + i * 46,
              300 - j * 26,
              44,
              25,
              [
                ["#3F78A0", "#28506E"],
                ["#D98E3A", "#9A5A22"],
                ["#4F8A62", "#2E5A40"],
                ["#C44F3C", "#7E2C24"],
              ][(i * 2 + j) % 4],
            ),
          ),
        ),
    ) +
    lit(
      line("330,470 330,90", 11, "#33454E") +
        line("400,470 400,90", 11, "#33454E") +
        box(150, 82, 310, 14, ["#4A606A", "#2A3A42"]) +
        line("365,40 190,84", 4, "#33454E") +
        line("365,40 450,84", 4, "#33454E") +
        line("365,40 365,90", 8, "#33454E"),
    ) +
    line("208,96 208,176", 3, "#20282C") +
    lit(crate(178, 176, 60, 32, ["#E0A03E", "#9E6420"])) +
    rough(ground(436, ["#5A5650", "#26282A"])) +
    shadowUnder(110, 500, 130) +
    lit(figure(110, 506, 220, { who: man(5), wears: "worker", colour: "#3A5568", hat: hats.hard(), right: "up", left: "hip" })) +
    lit(
      crate(240, 446, 90, 44, ["#4F8A62", "#2E5A40"]),
      crate(330, 440, 96, 50, ["#3F78A0", "#28506E"]),
      crate(262, 404, 90, 42, ["#C44F3C", "#7E2C24"]),
    ),
  // The moon follows the window so that it shows in the panes. Its beam starts at 320 to 450, 236,
  // which is the window's lower edge: 320 + 130 across and 46 + 190 down. The drawing is centred
  // on 232, 372 and painted after the man, so its upper edge overlaps his hands near y 326 and he
  // seems to hold it. Sheet and lines share one turn of -4; change both or the lines slip off the
  // blue.
  espionage: () =>
    box(0, 0, 512, 512, ["#16222E", "#22333F", "#0E161E"]) +
    strokes() +
    window(320, 46, 130, 190, ["#2E5068", "#7FA0AE"], "#0C1218") +
    glow(400, 100, 60, "#F6F2DC", 0.8) +
    disc(400, 100, 17, "#FBF6E2") +
    beam("320,236 450,236 380,512 160,512", "#A9C6D0", 0.2) +
    lit(
      box(26, 250, 120, 190, ["#3A4A54", "#1E2A32"]) +
        box(36, 262, 100, 80, ["#2E3C46", "#1A242C"]) +
        disc(86, 302, 20, ["#8FA0A8", "#3E4E58"]) +
        line("86,286 86,318", 4, "#1A242C") +
        line("70,302 102,302", 4, "#1A242C") +
        box(36, 352, 100, 78, "#10181E"),
    ) +
    lit(
      figure(232, 560, 480, { who: man(1), wears: "coat", colour: "#6E5A42", hat: hats.fedora("#3A3230"), left: "hold", right: "hold" }),
    ) +
    lit(
      at(
        232,
        372,
        paper(0, 0, 150, 96, -4, 0) +
          box(-68, -42, 136, 84, ["#3E78A8", "#2A5A86"], 'transform="rotate(-4)"') +
          at(
            0,
            0,
            line("-50,16 -30,-6 26,-10 52,4 30,18 -44,20", 3, "#DCEBF4") +
              line("-10,-8 -26,-30 -14,-30 10,-9", 3, "#DCEBF4") +
              disc(36, 2, 5, "#DCEBF4"),
            { turn: -4 },
          ),
      ),
    ) +
    beam("132,330 300,330 330,420 150,420", "#FFE9A8", 0.55) +
    soft(box(0, 470, 512, 60, "#05080C"), 0.8),
  // Each brace of the derrick ends where the next begins: the first runs 148,360 to 220,360 to
  // 154,324, and the second starts at 154,324. The steps of 6 and 36 follow the slant of the legs,
  // so they change together. The oil jet comes after the derrick and covers it. The drops are
  // scattered by remainders, not by chance, so the picture comes out the same each time; drop 1
  // falls at 173, 187.
  resources: () =>
    sky(["#5A8AA0", "#E0C08E", "#F7D79A"], 0.8) +
    sun(400, 130, 28) +
    rough(ridge(330, 120, ["#9A8A7E", "#D6B088"], { seed: 12, roughness: 0.6 }), ridge(360, 60, ["#A07A58", "#8A6642"], { seed: 3 })) +
    ground(352, ["#B98A56", "#5E3E26"]) +
    strokes() +
    smoke(190, 130, 1.5, "#1C1816", { lean: 0.5, opacity: 0.95 }) +
    lit(
      line("140,400 184,150 228,400", 9, "#3E3A38") +
        times(6, i => line(`${148 + i * 6},${360 - i * 36} ${220 - i * 6},${360 - i * 36} ${154 + i * 6},${324 - i * 36}`, 4, "#4E4844")) +
        box(120, 392, 130, 18, ["#5A4E46", "#2E2826"]),
    ) +
    soft(curve("M178 392Q184 200 176 140Q190 110 196 140Q190 240 194 392Z", "#14110F"), 0.95) +
    shadowUnder(290, 492, 130) +
    shadowUnder(84, 496, 130) +
    lit(
      figure(290, 492, 230, { who: man(3), wears: "worker", colour: "#4A5A68", hat: hats.hard(), left: "cheer", right: "cheer" }),
      figure(84, 496, 240, {
        who: man(6),
        wears: "worker",
        colour: "#6A4E38",
        vest: "#D9B23E",
        hat: hats.hard("#E9E4D2"),
        right: "up",
        left: "hip",
      }),
    ) +
    times(14, i => disc(120 + ((i * 53) % 170), 150 + ((i * 37) % 200), 2.5, "#171310", 'opacity="0.8"')),
  // The two stand 134 apart with their arms stretched towards each other. His hand reaches about x
  // 242 and hers about 194, so the forearms overlap in the middle, hers on top because she is
  // painted second. With "skirt" the `trousers` colour dyes the skirt, and the legs take her skin.
  good_neighbours: () =>
    sky(["#4F86A8", "#BBD2C4", "#F8E0A8"], 0.8) +
    sun(220, 150, 30) +
    rough(
      ridge(320, 110, ["#8FAFB0", "#C9CFA8"], { seed: 6 }),
      ridge(352, 50, ["#7FA070", "#A8B070"], { seed: 9 }),
      trees(366, ["#4E7450", "#3A5A3E"], { seed: 3, size: 46, count: 26 }),
    ) +
    ground(362, ["#A3B56C", "#4E6B3C"]) +
    strokes() +
    rough(shape("196,362 244,362 420,520 20,520", ["#C9B88E", "#8A7A5A"])) +
    flag(60, 440, 330, blue, { size: 1.6 }) +
    flag(330, 440, 330, red, { size: 1.6 }) +
    shadowUnder(220, 490, 290) +
    lit(
      figure(150, 496, 330, { who: man(4), wears: "suit", colour: "#2E4260", tie: "#3F6FA3", right: "offer" }),
      figure(284, 496, 322, { who: woman(0), wears: "blazer", stands: "skirt", colour: "#8A3B45", trousers: "#5E2A34", left: "offer" }),
    ),
  // Twelve rays leave 215, 210 in steps of 0.524 radians, about 30 degrees, which closes the
  // circle; each is 0.16 wide, about 9 degrees. A different number of rays needs a new step of 2π
  // divided by that number. The bust has a scale of 400 / 320 = 1.25 and is cut at the lower edge,
  // 512. The medal is outside the bust, in picture coordinates, so it doesn't follow when the bust
  // is moved.
  general_hero: () =>
    hall(["#3E2A2E", "#6E3A38"], ["#2E1E1C", "#120C0C"]) +
    flag(40, 470, 420, red, { size: 2 }) +
    flag(318, 470, 420, red, { size: 2 }) +
    times(12, i =>
      beam(
        `215,210 ${215 + 420 * Math.cos(i * 0.524)},${210 + 420 * Math.sin(i * 0.524)} ${215 + 420 * Math.cos(i * 0.524 + 0.16)},${210 + 420 * Math.sin(i * 0.524 + 0.16)}`,
        "#FFDE9A",
        0.2,
      ),
    ) +
    glow(215, 200, 240, "#FFE2A4", 0.6) +
    lit(
      bust(216, 512, 400, {
        skin: "#DDB08A",
        hair: "#8E8D8C",
        cut: "cropped",
        age: 56,
        beard: "moustache",
        jaw: 24,
        hat: peakedCap("#66704C", "#7C2F36"),
        clothes: uniform("#5D6446", { rows: 3, stars: 3, decorated: 3 }),
      }),
    ) +
    lit(at(330, 440, star(0, 0, 46) + disc(0, 0, 18, ["#C24A3B", "#7C2A22"]), { turn: 8 })),
  // The ribbon is two lines that start beyond the left and right edges and droop at 272,430 and
  // 330,424, which leaves the cut open between them. It follows the figures and so runs in front
  // of them. The scissors at 296, 340 belong near the suited man's right hand, about 271, 302;
  // they are separate from him and have to be moved along with him.
  reform: () =>
    sky(["#5E97AE", "#C6DCC8", "#FBE3AE"], 0.8) +
    sun(80, 120, 28) +
    smoke(330, 120, 1, "#E9E4D6", { opacity: 0.6 }) +
    smoke(390, 100, 0.9, "#E9E4D6", { opacity: 0.6 }) +
    rough(factory(120, 370, 400, ["#A8684A", "#6E3E2E"])) +
    ground(366, ["#B5A27A", "#5E5038"]) +
    strokes() +
    shadowUnder(180, 496, 320) +
    lit(
      figure(176, 500, 340, { who: man(2), wears: "suit", colour: "#38506E", tie: "#D9A03E", right: "offer", left: "hip" }),
      figure(60, 492, 260, { who: man(3), wears: "worker", colour: "#4A5A68", hat: hats.hard(), left: "cheer", right: "up" }),
      figure(392, 492, 262, { who: woman(2), wears: "worker", colour: "#4A5A68", hat: hats.hard("#E9E4D2"), left: "up", right: "cheer" }),
    ) +
    lit(
      line("-10,372 90,398 200,400 262,392 272,430", 15, "#D23A2E"),
      line("530,366 430,396 346,392 330,424", 15, "#D23A2E"),
      scissors(296, 340, 1.15),
    ),
  // The floors are 44 apart and the posts 46 long, so each post reaches into the next slab and
  // leaves no gap. Windows start at 252, right under the slab at 244, and fill only the three
  // lower storeys; the upper ones stay open as unfinished. The crane's rope at x 240 holds the
  // middle of its load, 216 + 48 / 2. The briefcase is given as `holds`, in body units, so it
  // grows and moves with the man.
  investment: () =>
    sky(["#4C82A4", "#B9D2D2", "#FBDFA8"], 0.8) +
    sun(60, 190, 26) +
    rough(town(380, ["#8FA8B4", "#C2C8B8"], { seed: 11, high: 150 })) +
    lit(
      times(
        6,
        i =>
          box(168, 112 + i * 44, 150, 8, ["#8A8E92", "#5A6066"]) +
          times(4, j => box(170 + j * 46, 112 + i * 44, 8, 46, ["#9AA0A4", "#666C72"])),
      ),
      times(3, i => box(178, 252 + i * 44, 130, 34, ["#7FB2CC", "#3E6F8C"])),
    ) +
    lit(
      box(372, 60, 12, 330, ["#E0A03E", "#A8702A"]) +
        box(190, 62, 270, 10, ["#E0A03E", "#A8702A"]) +
        line("378,24 210,62", 3, "#A8702A") +
        line("378,24 450,62", 3, "#A8702A") +
        box(430, 70, 30, 24, "#6A6258") +
        line("240,72 240,94", 2.5, "#2A2A2A") +
        box(216, 94, 48, 9, ["#C9CED0", "#8A9094"]),
    ) +
    ground(376, ["#C2A878", "#6A543A"]) +
    strokes() +
    shadowUnder(190, 496, 330) +
    lit(
      figure(110, 500, 330, {
        who: man(5),
        wears: "suit",
        colour: "#3A3A48",
        tie: "#B5483C",
        right: "offer",
        left: "down",
        holds: box(8, 446, 90, 66, ["#7A5232", "#4A2E1C"], 'rx="6"'),
      }),
      figure(256, 500, 318, { who: woman(0), wears: "worker", colour: "#3F6078", hat: hats.hard(), left: "offer" }),
    ) +
    lit(coins(380, 492, 12, 1.1), coins(432, 496, 7, 1.1)),
  // The tank is painted before the people, so they stand in front of it. man(i * 3) picks looks 0,
  // 3 and 6, three different faces, and every other soldier stands 6 higher so that the row isn't
  // stiff. The one rifle drawing serves all three: as `holds` it is in body units and lies over
  // both hands. The officer's "salute" is among the raised poses, so his hand shows in front of
  // his face.
  army_hero: () =>
    sky(["#54809A", "#C9C2A0", "#F8CF8A"], 0.8) +
    sun(400, 200, 28) +
    rough(ridge(320, 90, ["#8C9A8A", "#C4B084"], { seed: 15 }), trees(352, ["#4E6444", "#3A4C34"], { seed: 7, size: 60, count: 22 })) +
    ground(348, ["#9A8E5A", "#4A4028"]) +
    strokes() +
    smoke(70, 330, 0.7, "#D9C9A4", { opacity: 0.6 }) +
    shadowUnder(240, 356, 360) +
    lit(unit("Leopard2A7", 236, 352, 1.7, ["#7A8660", "#5E6A48", "#3A4230"])) +
    shadowUnder(220, 492, 380) +
    lit(
      times(3, i =>
        figure(60 + i * 96, 500 - (i % 2) * 6, 270, {
          who: man(i * 3),
          wears: "soldier",
          colour: "#6E7A50",
          hat: hats.helmet(),
          left: "hold",
          right: "hold",
          stands: "walk",
          holds: rifle,
        }),
      ),
    ) +
    lit(figure(388, 500, 290, { who: man(4), wears: "officer", colour: "#5F6A48", hat: beret("#7C2F36"), left: "salute" })),
};
