// What happened, as one glance tells it. Key of a picture: event_<name>.
import {
  afloat,
  audience,
  box,
  coins,
  containers,
  curve,
  desk,
  disc,
  fire,
  flag,
  ground,
  hall,
  hills,
  lectern,
  line,
  moods,
  mountains,
  person,
  rifle,
  scene,
  shape,
  skyline,
  smoke,
  standing,
  sun,
  times,
} from "./stage.mjs";

const { good, bad, neutral } = moods;
const red = "#B9493D";
const blue = "#3F74A6";
const white = "#EEF0EC";

const goodEvents = {
  extra_money: m =>
    sun(m, 400, 130) +
    skyline(352, m.far) +
    standing("greek-temple", 180, 396, 230, m.mid) +
    ground(388, m.near) +
    coins(330, 410, 9, m) +
    coins(384, 424, 14, m) +
    coins(438, 412, 6, m) +
    person(100, 470, 1.25, m.far, { right: "forward" }) +
    person(220, 474, 1.3, m.far, { left: "hip" }),
  volunteers: m =>
    sun(m, 96, 140) +
    hills(366, m.far) +
    standing("barracks", 406, 396, 180, m.mid) +
    ground(386, m.mid) +
    times(6, i => person(46 + i * 56, 452 - (i % 2) * 4, 1.2, m.near, { walking: i < 5, bag: i % 2 ? m.far : undefined })) +
    desk(380, 462, 96, m.near) +
    person(432, 456, 1.15, m.near, { hat: "cap", left: "bent" }) +
    flag(490, 456, 210, red, m.near, white),
  respect: m =>
    hall(m) +
    person(256, 372, 1.25, m.near, { left: "high", right: "high" }) +
    lectern(256, 392, m.near, m.glow) +
    flag(110, 392, 220, blue, m.near, white) +
    flag(360, 392, 220, red, m.near, m.glow) +
    audience(478, m.mid, 6, 1.1),
  trade_boom: m =>
    sun(m, 392, 150, 50) +
    ground(372, "#4E7E8C") +
    standing("cargo-ship", 150, 398, 250, m.mid) +
    line("330,420 330,170 230,170 230,214", 10, m.near) +
    line("330,170 420,196 420,420", 10, m.near) +
    box(206, 214, 50, 24, red) +
    ground(414, m.near) +
    containers(268, 430, [
      [red, m.far],
      [blue, m.glow, m.far],
      [m.far, red, blue],
    ]) +
    person(190, 480, 1.1, m.far, { hat: "hard", accent: m.glow, right: "up" }),
  espionage: m =>
    box(0, 0, 512, 512, "#1B2C3A") +
    box(300, 60, 150, 210, m.mid) +
    line("375,60 375,270", 8, "#1B2C3A") +
    line("300,160 450,160", 8, "#1B2C3A") +
    disc(410, 110, 22, m.glow, 'opacity="0.9"') +
    shape("300,270 450,270 512,512 150,512", m.glow, 'opacity="0.12"') +
    desk(290, 460, 190, "#0B141C") +
    box(330, 396, 60, 16, white) +
    box(396, 392, 44, 20, m.glow) +
    afloat("spy", 176, 270, 290, "#0B141C") +
    afloat("files", 196, 444, 88, white),
  resources: m =>
    sun(m, 98, 150) +
    mountains(370, m.far) +
    hills(404, m.mid) +
    standing("oil-pump", 380, 420, 190, m.near) +
    standing("oil-rig", 262, 404, 150, m.mid) +
    ground(410, m.near) +
    standing("mine-wagon", 130, 446, 130, m.glow) +
    person(222, 452, 1, m.far, { hat: "hard", accent: m.glow, right: "up" }),
  good_neighbours: m =>
    sun(m, 256, 190, 58) +
    hills(380, m.far) +
    ground(396, m.mid) +
    line("256,400 256,512", 6, white, 'stroke-dasharray="16 16"') +
    flag(96, 420, 250, blue, m.near, white) +
    flag(400, 420, 250, red, m.near, m.glow) +
    person(196, 462, 1.7, m.near, { right: "forward" }) +
    person(316, 462, 1.7, m.near, { left: "forward" }),
  general_hero: m =>
    hall(m) +
    flag(52, 392, 270, red, m.near, m.glow) +
    flag(398, 392, 270, red, m.near, m.glow) +
    person(256, 470, 3, m.near, { hat: "cap", left: "hip" }) +
    disc(274, 284, 13, m.glow) +
    shape("266,252 282,252 278,274 270,274", red) +
    times(3, i => box(220 + i * 13, 262, 11, 6, [blue, m.glow, white][i])) +
    audience(500, "#0E1820", 7, 0.8),
  reform: m =>
    sun(m, 110, 140) +
    standing("factory", 196, 400, 270, m.mid) +
    smoke(300, 170, white, 0.5) +
    ground(396, m.near) +
    line("70,360 170,316 236,336 330,236 430,120", 13, m.glow) +
    shape("446,98 444,150 398,118", m.glow) +
    times(4, i => person(92 + i * 104, 462, 1, m.far, { hat: "hard", accent: m.glow, walking: i % 2 === 0 })),
  investment: m =>
    sun(m, 90, 150) +
    skyline(400, m.far) +
    standing("modern-city", 170, 404, 230, m.mid) +
    standing("crane", 372, 406, 300, m.near) +
    ground(400, m.near) +
    person(196, 470, 1.25, m.glow, { right: "forward" }) +
    person(272, 470, 1.25, m.far, { left: "forward" }),
  army_hero: m =>
    sun(m, 416, 140) +
    hills(376, m.far) +
    standing("barracks-tent", 104, 400, 130, m.mid) +
    standing("barracks-tent", 218, 396, 110, m.mid) +
    ground(392, m.mid) +
    times(5, i => person(54 + i * 78, 458, 1.35, m.near, { hat: "helmet", walking: true, right: "bent", held: rifle })) +
    person(456, 466, 1.5, m.near, { hat: "cap", left: "forward" }),
};

const badEvents = {
  mutiny: m =>
    sun(m, 120, 150) +
    hills(372, m.far) +
    standing("barracks", 392, 392, 190, m.mid) +
    ground(386, m.mid) +
    times(4, i => person(66 + i * 86, 456, 1.45, m.near, { left: i % 2 ? "up" : "hip", right: "high" })) +
    [
      [120, 250],
      [214, 216],
      [300, 262],
      [70, 464],
      [214, 486],
      [342, 480],
    ]
      .map(([x, y], i) => afloat("brodie-helmet", x, y, 54, m.near, i * 47))
      .join("") +
    person(444, 462, 1.5, m.near, { hat: "cap", left: "up" }),
  army_sick: m =>
    hills(366, m.far) +
    standing("military-ambulance", 396, 404, 180, m.near) +
    shape("18,404 66,250 268,250 316,404", m.mid) +
    shape("140,404 166,290 192,404", m.near) +
    box(150, 262, 34, 11, white) +
    box(161.5, 251, 11, 34, white) +
    ground(400, m.near) +
    times(
      3,
      i => box(44 + i * 130, 446, 96, 9, m.far) + disc(54 + i * 130, 436, 9, m.glow) + box(64 + i * 130, 432, 70, 14, m.far, 'rx="7"'),
    ) +
    person(160, 476, 1.05, white, { right: "forward" }) +
    person(420, 478, 1.05, white, { left: "forward", skirt: true }),
  epidemic: m =>
    skyline(400, m.mid, m.glow) +
    ground(396, m.near) +
    shape("206,396 306,396 470,512 42,512", m.mid) +
    times(4, i => box(252 - i, 404 + i * 28, 8 + i * 3, 14, m.far)) +
    afloat("biohazard", 256, 150, 130, m.glow) +
    [
      [150, 470, 1.8],
      [354, 474, 1.8],
    ]
      .map(
        ([x, y, size], i) =>
          person(x, y, size, white, { right: i ? "down" : "bent" }) +
          box(x - 13, y - 90 * size, 26, 14, "#7FB3BF", 'rx="4"') +
          disc(x + (i ? -32 : 32), y - 60, 0.1, white),
      )
      .join(""),
  army_pay: m =>
    box(0, 0, 512, 512, m.mid) +
    times(4, i => box(30 + i * 126, 60, 84, 120, m.far, 'opacity="0.5"')) +
    ground(398, m.near) +
    desk(300, 452, 180, "#0B0910") +
    coins(344, 404, 3, m) +
    coins(396, 404, 1, m) +
    person(430, 446, 1.45, "#0B0910", { left: "high", right: "high" }) +
    times(4, i =>
      person(40 + i * 62, 472, 1.6, "#0B0910", { hat: "helmet", right: i === 3 ? "forward" : "down", left: i % 2 ? "hip" : "down" }),
    ),
  scandal: m =>
    hall(m) +
    person(256, 390, 1.7, m.near, { left: "high", right: "forward" }) +
    lectern(256, 404, m.near, m.glow) +
    [
      [60, 440, 120, 0],
      [186, 480, 110, 0],
      [330, 484, 110, 0],
      [452, 440, 120, 0],
    ]
      .map(
        ([x, y, size]) =>
          afloat("photo-camera", x, y, size, m.mid) +
          disc(x, y - 54, 26, "#FFF6D8", 'opacity="0.75"') +
          disc(x, y - 54, 44, "#FFF6D8", 'opacity="0.25"'),
      )
      .join(""),
  drought: m =>
    sun(m, 370, 130, 66) +
    hills(336, m.far) +
    ground(330, "#A8683F") +
    [
      "0,372 90,356 150,392 240,366 330,400 420,360 512,382",
      "40,512 96,430 150,392 190,450 170,512",
      "240,366 262,438 190,450",
      "262,438 340,470 330,400",
      "340,470 320,512",
      "340,470 440,446 420,360",
      "440,446 512,470",
    ]
      .map(points => line(points, 6, m.near))
      .join("") +
    standing("dead-wood", 120, 372, 220, m.near) +
    standing("cow", 300, 366, 90, m.near),
  recession: m =>
    standing("factory", 220, 400, 380, m.mid) +
    ground(394, m.near) +
    times(12, i => line(`${i * 46 + 6},470 ${i * 46 + 6},366`, 6, "#0B0910")) +
    line("0,384 512,384", 5, "#0B0910") +
    line("0,440 512,440", 5, "#0B0910") +
    afloat("padlock", 256, 418, 84, m.glow) +
    person(90, 500, 1.3, m.far, { hat: "cap" }) +
    person(420, 500, 1.3, m.far, { left: "hip" }) +
    line("40,110 150,150 230,130 330,220 440,300", 12, m.glow) +
    shape("458,322 408,312 446,272", m.glow),
  border_incident: m =>
    mountains(360, m.far) +
    smoke(390, 340, "#2A2029", 1) +
    fire(390, 372, 0.8) +
    standing("watchtower", 116, 404, 270, m.mid) +
    ground(396, m.near) +
    box(196, 420, 12, 70, white) +
    shape("200,420 488,376 490,392 202,436", white) +
    times(5, i =>
      shape(
        `${236 + i * 52},${414.5 - i * 8} ${260 + i * 52},${411 - i * 8} ${262 + i * 52},${427 - i * 8} ${238 + i * 52},${430.5 - i * 8}`,
        red,
      ),
    ) +
    person(140, 488, 1.3, "#0B0910", { hat: "helmet", right: "bent", held: rifle }) +
    person(66, 492, 1.35, "#0B0910", { hat: "helmet", right: "forward" }),
  inflation: m =>
    skyline(340, m.far) +
    ground(392, m.near) +
    [
      [60, red],
      [300, blue],
    ]
      .map(
        ([x, colour]) =>
          times(6, i => box(x + i * 26, 236, 26, 40, i % 2 ? white : colour)) +
          line(`${x + 6},276 ${x + 6},420`, 7, m.near) +
          line(`${x + 150},276 ${x + 150},420`, 7, m.near) +
          box(x, 372, 156, 50, m.mid) +
          times(6, i => disc(x + 18 + i * 24, 368, 12, [m.glow, red, "#6E8B4E"][i % 3])),
      )
      .join("") +
    afloat("price-tag", 138, 324, 70, white) +
    afloat("price-tag", 378, 324, 70, white) +
    shape("256,70 322,150 282,150 282,214 230,214 230,150 190,150", m.glow) +
    person(226, 488, 1.45, "#0B0910", { right: "high", skirt: true }) +
    person(330, 492, 1.45, "#0B0910", { left: "hip" }),
  fire: m =>
    skyline(396, m.mid) +
    box(156, 150, 200, 250, m.near) +
    times(4, row => times(3, column => box(178 + column * 58, 176 + row * 54, 34, 30, (row + column) % 3 ? m.glow : "#3A2830"))) +
    smoke(240, 140, "#1D171F", 1.1) +
    fire(200, 160, 1.2) +
    fire(268, 156, 1.5) +
    fire(330, 162, 1.1) +
    ground(394, m.near) +
    line("96,462 200,330 236,262", 7, "#CFE4EA", 'opacity="0.8"') +
    person(80, 488, 1.4, "#0B0910", { hat: "helmet", right: "forward" }) +
    person(420, 490, 1.4, "#0B0910", { hat: "helmet", left: "up" }),
};

const neutralEvents = {
  tech_conference: m =>
    hall(m) +
    box(70, 70, 300, 180, "#DCE7EC") +
    afloat("processor", 220, 160, 150, m.mid) +
    person(420, 392, 1.7, m.near, { left: "high" }) +
    audience(478, m.mid, 6, 1.1),
  political_conference: m =>
    hall(m) +
    times(7, i =>
      flag(
        24 + i * 68,
        300,
        160,
        [blue, red, "#5E8C6A", m.glow, "#7A5A8C", white, red][i],
        m.near,
        [white, m.glow, white, red, white, blue, white][i],
      ),
    ) +
    person(256, 362, 1.15, m.near, { right: "high" }) +
    lectern(256, 388, m.near, m.glow) +
    audience(430, m.mid, 9, 0.8) +
    audience(486, m.near, 6, 1.15),
  peace_summit: m =>
    sun(m, 256, 150, 60) +
    afloat("peace-dove", 150, 120, 110, white) +
    afloat("peace-dove", 372, 92, 80, white) +
    hills(330, m.far) +
    ground(336, m.mid) +
    times(5, i => person(96 + i * 80, 404 - Math.abs(i - 2) * -6, 1.25, m.near)) +
    `<ellipse cx="256" cy="424" rx="216" ry="52" fill="#0D1722"/><ellipse cx="256" cy="412" rx="216" ry="50" fill="#8A6A48"/><ellipse cx="256" cy="412" rx="120" ry="24" fill="#A98560"/>` +
    times(5, i => box(104 + i * 68, 398 + (i % 2) * 14, 26, 9, white)),
  treaty: m =>
    box(0, 0, 512, 512, m.mid) +
    ground(300, "#6B4F38") +
    `<g transform="rotate(-7 250 320)">` +
    box(116, 130, 260, 320, "#F4EFE0") +
    times(8, i => box(148, 176 + i * 24, i % 3 === 2 ? 140 : 196, 7, "#A7A294")) +
    disc(318, 402, 26, red) +
    disc(318, 402, 16, "#D06A5C") +
    curve("M156 408q20 -26 34 0t30 -6t24 4", "none", 'stroke="#22354D" stroke-width="5"') +
    "</g>" +
    afloat("fountain-pen", 352, 256, 210, m.near, 90),
  refugees: m =>
    sun(m, 390, 170, 46) +
    mountains(350, m.far) +
    ground(346, m.mid) +
    shape("300,346 352,346 512,512 60,512", m.far) +
    [
      [316, 372, 0.5],
      [292, 388, 0.66],
      [328, 398, 0.72],
      [262, 420, 0.95],
      [320, 432, 1.05],
      [206, 470, 1.5],
      [300, 484, 1.6],
      [376, 470, 1.1],
    ]
      .map(([x, y, size], i) =>
        person(x, y, size, m.near, { walking: true, bag: i % 2 ? "#8A6A48" : undefined, skirt: i % 3 === 1, right: "down" }),
      )
      .join("") +
    box(322, 440, 34, 26, "#8A6A48", 'rx="3"'),
  discovery: m =>
    box(0, 0, 512, 512, m.mid) +
    times(
      3,
      i =>
        box(40 + i * 160, 60, 120, 10, m.far) +
        times(4, j => box(50 + i * 160 + j * 28, 30, 16, 30, [m.glow, white, "#8CC4B0", red][(i + j) % 4], 'opacity="0.8"')),
    ) +
    disc(300, 230, 130, m.glow, 'opacity="0.14"') +
    ground(400, m.near) +
    box(30, 370, 452, 16, white) +
    standing("microscope", 176, 374, 150, m.near) +
    standing("erlenmeyer", 312, 374, 130, "#8CE0C0") +
    standing("test-tubes", 424, 374, 90, m.glow) +
    person(86, 480, 2, white, { right: "forward" }) +
    afloat("dna1", 380, 170, 100, white),
  incident: m =>
    sun(m, 110, 180, 40) +
    ground(350, "#35566E") +
    times(6, i => line(`${i * 100 - 20},${392 + (i % 2) * 34} ${i * 100 + 44},${392 + (i % 2) * 34}`, 4, m.far)) +
    standing("battleship", 150, 404, 210, m.near) +
    afloat("jet-fighter", 352, 150, 150, m.near, 12) +
    line("268,512 268,40", 6, red, 'stroke-dasharray="20 16"') +
    afloat("siren", 420, 420, 120, "#E5806F"),
  socialism: m =>
    skyline(372, m.far) +
    ground(376, m.mid) +
    [
      [84, 470, 1.7],
      [176, 460, 1.5],
      [256, 474, 1.8],
      [342, 460, 1.5],
      [432, 472, 1.7],
    ]
      .map(([x, y, size], i) => person(x, y, size, m.near, { right: "up", left: i % 2 ? "up" : "hip" }))
      .join("") +
    [
      [40, 190, 150],
      [330, 190, 140],
    ]
      .map(
        ([x, y, width]) =>
          box(x, y, width, 62, red) +
          line(`${x},${y} ${x},330`, 6, m.near) +
          line(`${x + width},${y} ${x + width},330`, 6, m.near) +
          times(3, i => box(x + 18, y + 14 + i * 14, width - 36 - i * 22, 6, white)),
      )
      .join("") +
    flag(252, 340, 230, red, m.near) +
    audience(506, "#0B1420", 8, 0.9),
  tech_investment: m =>
    box(0, 0, 512, 512, m.top) +
    ["0,110 120,110 160,150 160,260", "512,90 400,90 350,140 350,230", "0,320 90,320 130,280", "512,300 420,300 380,260", "256,0 256,110"]
      .map(points => line(points, 5, m.far))
      .join("") +
    afloat("microchip", 256, 190, 210, m.glow) +
    ground(404, m.near) +
    standing("factory-arm", 110, 430, 170, m.far) +
    standing("vintage-robot", 400, 440, 190, m.far) +
    coins(236, 460, 5, m) +
    coins(290, 468, 8, m),
};

export function drawEvents(folder) {
  for (const [mood, events] of [
    [good, goodEvents],
    [bad, badEvents],
    [neutral, neutralEvents],
  ])
    for (const [name, draw] of Object.entries(events)) folder.add("UI", `event_${name}`, scene(mood, draw(mood)), 512);
}
