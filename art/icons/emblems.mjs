// Emblems that belong to a family and grow richer: ranks, steps of influence, honour cards. And what flies over the map.
import { glyph, placedGlyph } from "../library.mjs";
import { badge } from "./badges.mjs";

const light = "#D6DFE8";
const gold = "#E8C68A";
const steel = "#A9CBE0";
const edge = "#5B7590";

const picture = (width, height, drawing) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${drawing}</svg>`;
const times = (count, draw) => Array.from({ length: count }, (_, i) => draw(i)).join("");

/**
 * The drawings are constants further down, so this may run only after the module has been loaded
 * to its end. An unknown icon in influence already stops the import, while one in cards throws
 * only when its card is drawn here.
 */
export function drawEmblems(folder) {
  for (let rank = 1; rank <= 12; rank++) folder.add("UI", `rank_${rank}`, badge(rank), 512);
  for (const [key, drawing] of Object.entries(influence)) folder.add("UI", `influence_${key}`, picture(96, 96, drawing), 128);
  for (const [key, [icon, colour]] of Object.entries(cards)) folder.add("UI", `card_${key}`, picture(240, 320, card(icon, colour)), 240);
  for (const [key, drawing] of Object.entries(projectiles)) folder.add("UI", `projectile_${key}`, picture(96, 48, drawing), 96);
  folder.add(
    "UI",
    "reminder",
    picture(96, 96, placedGlyph("world", 48, 48, 84, edge) + placedGlyph("crossed-swords", 48, 48, 80, light)),
    128,
  );
  folder.add("UI", "hand", hand, 296);
  folder.add("UI", "occupied_hatch", picture(64, 64, hatch), 64);
}

const globe = size => placedGlyph("world", 48, 50, size, light);
const ring = (radius, width = 5) => `<circle cx="48" cy="50" r="${radius}" fill="none" stroke="${light}" stroke-width="${width}"/>`;
const laurels = placedGlyph("laurels", 48, 52, 92, gold);

/**
 * A ring of radius 33 and width 4 leaves 31 units free inside, and a globe of 50 reaches 25, so a
 * gap stays between them. The middle star of great_power sits 5 higher than its neighbours, which
 * makes an arc of the three.
 */
const influence = {
  isolated_state: ring(24, 4),
  recognized_state: ring(27, 4) + `<circle cx="48" cy="50" r="11" fill="${light}"/>`,
  influential_state: ring(31, 4) + globe(46),
  regional_power: ring(33, 4) + globe(50) + placedGlyph("round-star", 48, 12, 20, gold),
  great_power: ring(33, 4) + globe(50) + [26, 48, 70].map(x => placedGlyph("round-star", x, x === 48 ? 11 : 16, 18, gold)).join(""),
  world_power: laurels + globe(50),
  sovrath: laurels + globe(46) + placedGlyph("queen-crown", 48, 15, 34, gold),
};

const cards = {
  dominator: ["eagle-emblem", gold],
  conqueror: ["tower-flag", gold],
  overlord: ["throne-king", gold],
  strategist: ["chess-knight", gold],
  commander: ["rally-the-troops", gold],
  architect: ["pencil-ruler", gold],
  tactician: ["compass", gold],
  diplomat: ["shaking-hands", gold],
  visionary: ["telescope", gold],
  ruler: ["imperial-crown", gold],
  winner: ["trophy", gold],
  builder: ["crane", gold],
  challenger: ["crossed-swords", gold],
  supreme: ["laurel-crown", gold],
  executor: ["scales", gold],
  pioneer: ["planet-conquest", gold],
  leader: ["public-speaker", gold],
  unifier: ["linked-rings", gold],
  ambassador: ["peace-dove", gold],
  champion: ["medallist", gold],
  land_attack: ["battle-tank", steel],
  land_defence: ["bunker", steel],
  air_attack: ["jet-fighter", steel],
  air_defence: ["radar-dish", steel],
  fleet_attack: ["battleship", steel],
  fleet_defence: ["anchor", steel],
  land_speed: ["tank-tread", steel],
  air_speed: ["rocket-flight", steel],
};

/**
 * Each card becomes a picture of its own, so the id "night" can be the same in all of them. The
 * border is 4 wide around a rectangle that starts at 3, so it begins at 1 and is not cut off.
 */
const card = (icon, colour) => `
  <defs><linearGradient id="night" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#2C4157"/><stop offset="1" stop-color="#141E29"/></linearGradient></defs>
  <rect x="3" y="3" width="234" height="314" rx="14" fill="url(#night)" stroke="${colour}" stroke-width="4"/>
  <rect x="14" y="14" width="212" height="292" rx="8" fill="none" stroke="${colour}" stroke-opacity="0.35" stroke-width="2"/>
  <circle cx="120" cy="146" r="88" fill="${colour}" fill-opacity="0.1"/>
  ${placedGlyph(icon, 120, 146, 134, colour)}
  ${placedGlyph("laurels", 120, 272, 44, colour)}${placedGlyph("round-star", 120, 272, 18, colour)}`;

const flame = (x, size) =>
  `<path d="M${x} ${24 - size}L${x - size * 3.4} 24L${x} ${24 + size}Z" fill="#E3A857"/><path d="M${x} ${24 - size / 2}L${x - size * 1.8} 24L${x} ${24 + size / 2}Z" fill="#F6E3B8"/>`;
/**
 * The body runs straight until 2.6 halves before its tip, then two curves meet on the middle line,
 * y 24. With 34, 92 and 9 the nose begins at 68.6.
 */
const shell = (from, to, half) =>
  `<path d="M${from} ${24 - half}H${to - half * 2.6}Q${to - half} ${24 - half} ${to} 24Q${to - half} ${24 + half} ${to - half * 2.6} ${24 + half}H${from}Z" fill="${light}"/><path d="M${from + 5} ${24 - half}v${half * 2}" stroke="${edge}" stroke-width="3"/>`;
const fins = (x, half) =>
  `<path d="M${x} ${24 - half * 2}L${x + half * 2.4} ${24 - half * 0.6}V${24 + half * 0.6}L${x} ${24 + half * 2}L${x + half * 0.6} 24Z" fill="${edge}"/>`;
/**
 * The flame comes first so that the shell hides its root, and the fins last so that they lie over
 * the tail.
 */
const rocket = (from, to, half) => flame(from + 2, half * 0.9) + shell(from, to, half) + fins(from - 2, half);

/**
 * All of them point to the right. The bomb's fins reach from 14 to 38 and its shell starts at 26,
 * so the shell, drawn later, covers their front part.
 */
const projectiles = {
  plane_bomb_map: fins(14, 10) + shell(26, 78, 12),
  atomic_missile_map: rocket(34, 92, 9) + `<circle cx="62" cy="24" r="4.5" fill="#E5806F"/>`,
  srbm_missile_map: rocket(34, 90, 7),
};

/**
 * Each line moves 64 to the right over the height, four steps of 16, so the pattern goes on in a
 * tile laid beside it. The first and the last line only touch a corner, which would otherwise lack
 * part of the stroke.
 */
const hatch = times(9, i => `<path d="M${i * 16 - 64} 64L${i * 16} 0" stroke="#FFFFFF" stroke-opacity="0.6" stroke-width="3.4"/>`);

// The hand of the lessons: its finger's tip lies in the upper left corner. Everything has one dark rim.
const sleeve = `<path d="M-84 232L96 -78L6 -131L-174 179Z" fill="#33465A"/><path d="M-12 246L136 -8L66 -50L-84 204Z" fill="#E3A857"/>`;
const pointing = `<g color="#FBF3DF">${glyph("pointing")}</g>${sleeve}`;
/**
 * The matrix is a half-turn: x, y goes to 500 - x, 450 - y. The lower copy's stroke of 42 shows 21
 * units beyond the shapes as the rim, and the upper copy hides the rest of it, also between hand
 * and sleeve.
 */
const hand = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-16 -14 716 634"><g transform="matrix(-1 0 0 -1 500 450)">
  <g stroke="#0C131B" stroke-width="42" stroke-linejoin="round">${pointing}</g>${pointing}</g></svg>`;
