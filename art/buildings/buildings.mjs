// Buildings stand on y = 0 and share the strokes and tones of the units. A little lamp light marks where people work.
import { landUnits } from "../units/land.mjs";
import { soldier } from "../units/people.mjs";
import { seaUnits } from "../units/sea.mjs";
import { framed } from "../units/units.mjs";
import { at, box, curve, disc, light, line, middle, row, shade, shape } from "../units/shapes.mjs";

/**
 * Stands beside the imported light, middle and shade as the one warm tone shared by windows,
 * flags, trefoils and small details. It is a plain fill, so it looks lit only where darker parts
 * surround it.
 */
const lamp = "#E8C68A";
/**
 * Goes to folder.add for each building alike, however wide its drawing is: the court's floor spans
 * 160 units, the bunker 210.
 */
const size = 256;

/**
 * The drawings count y upwards from the floor while SVG counts it downwards, so the scale of -1
 * turns each one over before framed gets it. Without it all buildings would hang upside down. The
 * table stands further down as a const, which works because it is read only when this function is
 * called, after the module has loaded.
 */
export function drawBuildings(folder) {
  // The key becomes part of the picture's name, so famely_center is added as
  // building_famely_center. Changing a key's spelling changes the name under which the picture is
  // found.
  for (const [building, drawing] of Object.entries(buildings))
    folder.add("UI", `building_${building}`, framed(`<g transform="scale(1 -1)">${drawing}</g>`, 1), size);
}

/**
 * The slab hangs below the floor, from y = -4 to 0, so walls that start at 0 rest on its upper
 * edge. ground(-10, 180) gives a box 190 wide.
 */
const ground = (from, to) => box(from, -4, to - from, 4, shade);
/**
 * Places come from the indexes i and j, not from the positions row hands over, so gap and storey
 * are steps from one window's start to the next. A window is lit where (i + 2 * j) % lit is 1:
 * with lit = 3 those are columns 1, 4, 7 in the lowest row and 2, 5, 8 in the one above. With lit
 * = 1 the remainder is never 1, so tone alone decides; the family houses use this with tone lamp
 * to light both windows.
 */
const windows = (x, y, columns, rows, { width = 6, height = 9, gap = 14, storey = 18, tone = shade, lit = 3 } = {}) =>
  row(rows, 0, rows - 1, (_, j) =>
    row(columns, 0, columns - 1, (_, i) => box(x + i * gap, y + j * storey, width, height, (i + 2 * j) % lit === 1 ? lamp : tone, 0.5)),
  );
/**
 * from and to are the middles of the outer pillars, which therefore reach half a width further. In
 * the court, 24 to 136 with width 7 covers 20.5 to 139.5, inside the hall's 18 to 142.
 */
const pillars = (from, to, count, bottom, top, width = 7) => row(count, from, to, x => box(x - width / 2, bottom, width, top - bottom));
/**
 * The tip stands over the middle of the base, and height counts from y, not from the floor:
 * gable(6, 154, 73, 34) has its tip at 80,107.
 */
const gable = (from, to, y, height, tone = light) => shape(`${from},${y} ${to},${y} ${(from + to) / 2},${y + height}`, tone);
/**
 * y is the foot of the pole, so a flag can stand on a roof. On the army base it starts at 58,56,
 * the top of the dome of radius 56, and the pole ends at 100.
 */
const flag = (x, y, height) =>
  line(`${x},${y} ${x},${y + height}`, 2.4) + shape(`${x + 1},${y + height} ${x + 24},${y + height - 6} ${x + 1},${y + height - 14}`, lamp);
/**
 * The crown reaches from 0.36 to 1.0 of the height and is drawn after the trunk, so it hides the
 * trunk's end at 0.5. The whole tree is thus exactly as tall as asked.
 */
const tree = (x, height) => line(`${x},0 ${x},${height * 0.5}`, 3, shade) + disc(x, height * 0.68, height * 0.32, middle);
/**
 * Each tooth rises 20 straight up at its left edge and slopes down to the right. The last one
 * starts one width before the end, so the roof closes flush with the wall: 4 teeth of 42 make a
 * hall of 168 with the last tooth at 126. The total height is height + 20.
 */
const sawtoothHall = (from, teeth, width, height) =>
  box(from, 0, teeth * width, height) +
  row(teeth, from, from + (teeth - 1) * width, x => shape(`${x},${height} ${x},${height + 20} ${x + width},${height}`, middle));
/**
 * The sides lean in by 2 each towards the top. The band lies from 12 to 8 below the top and is
 * drawn last: chimney(132, 108) has it from y = 96 to 100.
 */
const chimney = (x, height, width = 12) =>
  shape(`${x},0 ${x + 2},${height} ${x + width - 2},${height} ${x + width},0`) + box(x + 1, height - 12, width - 2, 4, shade, 0);
/**
 * Three puffs drift up to the right and grow. Offsets and sizes all scale with radius, so
 * neighbours overlap at any size: radius 7 at 140,118 puts the last puff at 160.3,129.2 with
 * radius 10.5.
 */
const smoke = (x, y, radius = 8) =>
  disc(x, y, radius, middle) +
  disc(x + radius * 1.2, y + radius * 0.9, radius * 1.25, middle) +
  disc(x + radius * 2.9, y + radius * 1.6, radius * 1.5, middle);
/**
 * Sweep flag 0 bends the arc towards larger y, which is up only because the drawing is turned over
 * later. With 1 it would hang below its base, as the pans of the court's scales do on purpose.
 */
const dome = (x, y, radius, tone = light) => curve(`M${x - radius} ${y}A${radius} ${radius} 0 0 0 ${x + radius} ${y}Z`, tone);
/**
 * The sides are curves pulled towards 0.45 of half but never reaching it: the waist is about 0.6
 * of half, some three quarters of the way up, and the mouth opens again to 0.66. The rim is drawn
 * last and stands 1 above height.
 */
const coolingTower = (x, height, half) =>
  curve(
    `M${x - half} 0Q${x - half * 0.45} ${height * 0.6} ${x - half * 0.66} ${height}H${x + half * 0.66}Q${x + half * 0.45} ${height * 0.6} ${x + half} 0Z`,
  ) + box(x - half * 0.66, height - 4, half * 1.32, 5, shade, 0);
/**
 * One blade is drawn from the centre to the right and turned three times, 120 degrees apart. Its
 * far corners lie at about 0.96 of the radius, so it stays inside the disc. The small disc comes
 * last to cover the point where the blades meet.
 */
const trefoil = (x, y, radius) =>
  disc(x, y, radius, lamp) +
  [90, 210, 330]
    .map(turn => at(x, y, shape(`0,0 ${radius * 0.85},${radius * 0.45} ${radius * 0.85},${-radius * 0.45}`, "#31465A"), turn))
    .join("") +
  disc(x, y, radius * 0.22, lamp);
/**
 * Stands on x = 0 with its body from y = 0 to height, while the fins reach down to -5 and out to
 * 17 on both sides. Only the length follows height; the body stays 18 wide. A caller must leave
 * room for the fins: placed at y = 7 in the weapon factory, they end at 2, just above the floor.
 */
const warhead = height =>
  curve(`M-9 0V${height * 0.62}Q-9 ${height * 0.86} 0 ${height}Q9 ${height * 0.86} 9 ${height * 0.62}V0Z`) +
  shape("-9,0 -17,-5 -17,5 -9,16", middle) +
  shape("9,0 17,-5 17,5 9,16", middle) +
  box(-9, height * 0.55, 18, 3, shade, 0);

/**
 * Built once and placed twice beside the recruit center. It must stand above the table, which uses
 * it while the module loads.
 */
const recruit = soldier("round", "assault");

/**
 * Each value is one finished string, built while the module loads, so the helpers above must
 * already exist. Later parts cover earlier ones: the army base's dome of 46 over that of 56 leaves
 * a rim of 10. Lists made with map need join, or commas would land between the elements. The
 * road's dashes shrink with distance, from 12 long at the bottom to 6 at the top. The silo alone
 * digs deep below the floor, to -58.
 */
const buildings = {
  court:
    box(0, 0, 160, 6, middle) +
    box(7, 6, 146, 6) +
    box(18, 12, 124, 52, shade) +
    pillars(24, 136, 7, 12, 64) +
    box(10, 64, 140, 8) +
    gable(6, 154, 73, 34) +
    line("80,79 80,98", 2.4, shade) +
    line("66,93 94,93", 2.4, shade) +
    curve("M59 86A7 7 0 0 1 73 86Z", shade) +
    curve("M87 86A7 7 0 0 1 101 86Z", shade),
  army_base:
    ground(-10, 180) +
    dome(58, 0, 56) +
    dome(58, 0, 46, middle) +
    box(40, 0, 36, 30, shade) +
    box(50, 6, 16, 16, lamp, 0.5) +
    line("138,0 144,62", 4, middle) +
    line("168,0 162,62", 4, middle) +
    line("140,16 166,44", 2, middle) +
    line("166,16 140,44", 2, middle) +
    box(134, 62, 38, 20) +
    box(138, 67, 30, 8, lamp, 0.5) +
    gable(130, 176, 83, 13, middle) +
    flag(58, 56, 44),
  airport:
    ground(-10, 190) +
    shape("6,0 10,84 30,84 34,0") +
    shape("-4,84 -10,104 50,104 44,84") +
    box(-4, 89, 48, 9, lamp, 0.5) +
    box(0, 104, 40, 5, middle) +
    line("20,109 20,128", 2.4, middle) +
    dome(112, 0, 52) +
    box(84, 0, 56, 30, shade) +
    at(
      82,
      84,
      curve("M0 6Q44 2 78 8Q86 12 78 16Q40 18 8 14Z") +
        shape("4,12 -8,32 4,32 18,14", middle) +
        shape("34,8 16,-12 28,-12 54,8", middle) +
        box(66, 12, 8, 3, shade),
      14,
    ),
  military_factory:
    ground(-6, 186) +
    chimney(132, 108) +
    chimney(150, 92) +
    smoke(140, 118, 7) +
    sawtoothHall(0, 4, 42, 52) +
    windows(10, 40, 11, 1) +
    box(18, 0, 110, 35, "#31465A") +
    at(28, 0, landUnits.T72, 0, 0.62),
  shipyard:
    line("20,0 20,112", 7, middle) +
    line("150,0 150,112", 7, middle) +
    box(0, 108, 182, 10) +
    line("20,84 44,108", 4, middle) +
    line("150,84 126,108", 4, middle) +
    box(92, 98, 18, 12, shade) +
    line("101,98 101,66", 2, middle) +
    box(90, 56, 22, 10, lamp, 1) +
    at(-8, 6, seaUnits.Pr50, 0, 0.98) +
    ground(-14, 196),
  recruit_center:
    ground(-8, 178) +
    box(30, 0, 112, 66) +
    box(24, 66, 124, 7, middle) +
    box(74, 0, 24, 34, shade) +
    windows(40, 40, 7, 1) +
    windows(40, 14, 2, 1) +
    windows(110, 14, 2, 1) +
    flag(86, 73, 44) +
    at(4, 0, recruit, 0, 0.6) +
    at(172, 0, recruit, 0, 0.6),
  cityhall:
    ground(-6, 176) +
    box(0, 0, 170, 54) +
    box(-4, 54, 178, 6, middle) +
    windows(10, 32, 4, 1) +
    windows(10, 11, 4, 1) +
    windows(112, 32, 4, 1) +
    windows(112, 11, 4, 1) +
    box(66, 0, 38, 112) +
    box(62, 112, 46, 5, middle) +
    shape("66,117 104,117 85,148") +
    disc(85, 92, 14, shade) +
    disc(85, 92, 11, lamp) +
    line("85,92 85,100", 2, shade) +
    line("85,92 91,89", 2, shade) +
    curve("M74 0V22A11 11 0 0 0 96 22V0Z", shade),
  argo:
    ground(-10, 190) +
    shape("10,0 10,46 28,68 58,78 88,68 106,46 106,0") +
    shape("4,46 24,70 58,82 92,70 112,46 106,44 88,66 58,76 28,66 10,44", middle) +
    box(38, 0, 40, 36, shade) +
    line("38,0 78,36", 2.5, light) +
    line("78,0 38,36", 2.5, light) +
    box(50, 48, 16, 12, lamp, 0.5) +
    box(120, 0, 28, 92) +
    dome(134, 92, 14, middle) +
    row(4, 18, 78, y => box(120, y, 28, 2, shade, 0)) +
    row(4, 158, 182, x => line(`${x},0 ${x},24`, 2, lamp) + `<ellipse cx="${x}" cy="30" rx="3.4" ry="9" fill="${lamp}"/>`),
  cultural:
    box(-6, 0, 176, 6, middle) +
    box(4, 6, 156, 58) +
    dome(82, 64, 52) +
    dome(82, 64, 42, middle) +
    line("82,114 82,128", 3) +
    box(26, 10, 112, 46, shade) +
    curve("M26 56V10Q52 16 50 56Z", "#B4594E") +
    curve("M138 56V10Q112 16 114 56Z", "#B4594E") +
    curve("M70 42Q82 36 94 42Q94 22 82 16Q70 22 70 42Z", lamp) +
    disc(77, 34, 2, shade) +
    disc(87, 34, 2, shade) +
    curve("M76 26Q82 20 88 26Z", shade),
  trade:
    ground(-8, 182) +
    box(4, 0, 108, 62) +
    box(12, 8, 44, 30, lamp, 1) +
    box(68, 0, 28, 38, shade) +
    row(7, -2, 100, (x, i) => curve(`M${x} 66V50A8.6 8.6 0 0 1 ${x + 17} 50V66Z`, i % 2 ? light : "#B4594E")) +
    box(-2, 64, 119, 8, middle) +
    [0, 1]
      .map(i => box(124, i * 25, 52, 23, i ? middle : "#5F87A3") + row(5, 131, 168, x => box(x, 3 + i * 25, 2, 17, shade, 0)))
      .join("") +
    box(132, 50, 44, 23, lamp) +
    row(4, 139, 168, x => box(x, 53, 2, 17, shade, 0)),
  industrial:
    ground(-6, 184) +
    chimney(116, 120, 14) +
    chimney(138, 104, 14) +
    chimney(160, 88, 14) +
    smoke(124, 130, 8) +
    smoke(168, 98, 6) +
    sawtoothHall(0, 3, 38, 50) +
    windows(8, 28, 7, 1) +
    box(44, 0, 26, 22, shade) +
    box(112, 0, 66, 34, middle) +
    windows(120, 14, 4, 1),
  famely_center:
    ground(-6, 184) +
    tree(88, 62) +
    tree(176, 44) +
    box(6, 0, 66, 46) +
    gable(-2, 80, 46, 34, middle) +
    box(56, 60, 9, 20, middle) +
    box(32, 0, 14, 24, shade) +
    windows(13, 20, 2, 1, { gap: 40, width: 10, lit: 1, tone: lamp }) +
    box(104, 0, 58, 38) +
    gable(97, 169, 38, 28, middle) +
    box(126, 0, 13, 21, shade) +
    windows(110, 17, 2, 1, { gap: 36, width: 10, lit: 1, tone: lamp }) +
    curve("M85 18Q74 29 80 34Q85 36 87 31Q89 36 94 34Q100 29 89 18L87 16Z", "#D9776A"),
  bunker:
    shape("-20,0 18,44 52,58 118,58 152,44 190,0", middle) +
    shape("14,0 26,48 144,48 156,0") +
    shape("34,24 38,38 132,38 136,24", "#31465A") +
    line("104,31 168,34", 5) +
    box(20, 8, 130, 3, shade, 0) +
    row(6, -14, 26, (x, i) => `<ellipse cx="${x + i * 2}" cy="${5 + (i % 2) * 8}" rx="10" ry="5" fill="${shade}"/>`) +
    line("64,58 64,84", 2) +
    disc(64, 85, 3, lamp),
  nuclear_effect:
    curve("M56 0Q74 40 66 84H104Q96 40 114 0Z", "#E59A5C") +
    curve("M70 0Q82 40 78 84H92Q88 40 100 0Z", "#F6D08A") +
    `<ellipse cx="85" cy="52" rx="44" ry="9" fill="none" stroke="#D9776A" stroke-width="6"/>` +
    disc(46, 100, 26, "#C9604E") +
    disc(124, 100, 26, "#C9604E") +
    disc(85, 116, 42, "#D9776A") +
    disc(60, 112, 24, "#E59A5C") +
    disc(108, 114, 25, "#E59A5C") +
    disc(84, 126, 24, "#F6D08A") +
    `<ellipse cx="85" cy="3" rx="72" ry="9" fill="#C9604E"/>`,
  road:
    shape("-10,0 180,0 100,104 70,104", shade) +
    row(5, 0, 4, i =>
      shape(
        `${85 - 5 + i * 0.8},${4 + i * 21} ${85 + 5 - i * 0.8},${4 + i * 21} ${85 + 4.2 - i * 0.8},${16 + i * 19.5} ${85 - 4.2 + i * 0.8},${16 + i * 19.5}`,
        lamp,
      ),
    ) +
    line("-10,0 70,104", 4) +
    line("180,0 100,104", 4) +
    box(-24, 66, 218, 11) +
    box(-24, 80, 218, 3, middle, 0) +
    box(6, 0, 10, 66, middle) +
    box(154, 0, 10, 66, middle) +
    box(112, 84, 30, 11, "#B4594E", 3) +
    box(30, 84, 20, 10, middle, 3),
  education:
    ground(-8, 184) +
    box(0, 0, 176, 48) +
    windows(9, 28, 3, 1) +
    windows(9, 9, 3, 1) +
    windows(133, 28, 3, 1) +
    windows(133, 9, 3, 1) +
    box(52, 0, 72, 56, shade) +
    pillars(57, 119, 5, 0, 56, 6) +
    gable(46, 130, 57, 20, middle) +
    box(68, 74, 40, 12) +
    dome(88, 86, 20) +
    shape("88,108 124,119 88,130 52,119", lamp) +
    line("118,119 118,104", 2, lamp),
  uranium_plant:
    ground(-10, 190) +
    smoke(34, 118, 9) +
    smoke(92, 104, 8) +
    coolingTower(34, 106, 34) +
    coolingTower(92, 92, 29) +
    box(124, 0, 50, 44) +
    dome(149, 44, 25) +
    trefoil(149, 25, 14),
  nuclear_weapon_factory:
    ground(-8, 184) +
    curve("M0 0V62Q88 116 176 62V0Z") +
    curve("M0 62Q88 116 176 62V54Q88 108 0 54Z", middle) +
    box(46, 0, 84, 62, "#31465A") +
    at(88, 7, warhead(50)) +
    row(2, 64, 112, x => box(x - 4, 0, 8, 22, middle)) +
    trefoil(24, 34, 12) +
    trefoil(152, 34, 12),
  missile_silo:
    shape("-20,0 -20,-58 56,-58 56,0", shade) +
    shape("114,0 114,-58 190,-58 190,0", shade) +
    box(56, -58, 58, 62, "#31465A") +
    box(52, -58, 5, 60, middle, 0) +
    box(113, -58, 5, 60, middle, 0) +
    at(85, -46, at(0, 0, warhead(66), 0, 1.5)) +
    at(50, 2, box(-56, -5, 56, 11, middle, 2), -38) +
    at(120, 2, box(0, -5, 56, 11, middle, 2), 38) +
    box(-20, -1, 70, 4) +
    box(120, -1, 70, 4),
};
