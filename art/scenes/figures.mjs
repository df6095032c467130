// Whole people for scenes: the heads of the portraits on bodies that stand, walk, carry and point.
import { collar, lapels, necktie, shirtFront } from "../persons/dress.mjs";
import { skull } from "../persons/head.mjs";
import { bothSides, fill, middle as c, oval, stroke, tone } from "../persons/paint.mjs";
import { person } from "../persons/persons.mjs";

// Bodies go on in the measures of the portraits: the crown at 36, the shoulders at 200, the feet here.
const feet = 745;
/**
 * The span from crown to feet, 745 - 36 = 709. A figure's size is divided by it, so size is the
 * height without a hat.
 */
const height = feet - 36;

/** Elbow and hand of the left arm; the right one mirrors them. */
const arms = {
  down: [36, 330, 44, 436],
  hip: [-4, 322, 58, 410],
  fold: [34, 326, 132, 346],
  hold: [30, 330, 86, 390],
  offer: [12, 318, -66, 330],
  point: [-2, 262, -92, 232],
  up: [2, 190, 6, 78],
  fist: [-12, 214, -6, 104],
  cheer: [-14, 176, -52, 74],
  head: [-22, 160, 62, 72],
  face: [10, 300, 96, 140],
  salute: [-34, 190, 74, 92],
};

/**
 * The arm starts at the shoulder 56, 226. A short sleeve paints the whole arm in skin first, then
 * covers it halfway to the elbow, which for "down" is 46, 278. The hand sits 16 percent of the
 * forearm beyond the last point, so 44, 436 becomes about 45, 453.
 */
const sleeve = ([x1, y1, x2, y2], colour, skin, isShort) =>
  (isShort ? stroke(`M56 226L${x1} ${y1}L${x2} ${y2}`, 27, skin) + stroke(`M56 226L${(56 + x1) / 2} ${(226 + y1) / 2}`, 38, colour) : "") +
  (isShort ? "" : stroke(`M56 226L${x1} ${y1}L${x2} ${y2}`, 37, colour)) +
  oval(x2 + (x2 - x1) * 0.16, y2 + (y2 - y1) * 0.16, 17, 18, skin);

/** Closes a jacket below its lapels. */
const closed = colour => fill(`M${c - 13} 292L${c} 306L${c + 13} 292L${c + 15} 345H${c - 15}Z`, colour);
/**
 * x is the middle of the sole and y the ground it stands on; the shoe rises 26 above that.
 */
const shoe = (x, y, colour) => fill(`M${x - 22} ${y}Q${x - 24} ${y - 26} ${x} ${y - 26}Q${x + 24} ${y - 26} ${x + 22} ${y}Z`, colour);

const legs = {
  // The trousers end at 723 while the shoes, painted earlier, begin at 719, so the overlap of 4
  // closes the ankle.
  stand: colour => fill(`M50 440H120L112 ${feet - 22}H68Z`, colour) + fill(`M120 440H190L172 ${feet - 22}H128Z`, tone(colour, 0.84)),
  // The right leg goes on first and ends about 30 units higher, which sets it back. figure()
  // raises its shoe by 34 to match, so change the two together.
  walk: colour =>
    fill(`M118 440H190L208 ${feet - 50}L164 ${feet - 44}Z`, tone(colour, 0.78)) + fill(`M50 440H132L88 ${feet - 18}H42Z`, colour),
  // The bare legs begin at 560 and go on first, so that the skirt, with its hem near 620, hides
  // their tops.
  skirt: (colour, skin) =>
    fill(`M72 560H104L102 ${feet - 20}H78ZM136 560H168L162 ${feet - 20}H138Z`, tone(skin, 0.9)) +
    fill(`M52 430H188L204 620Q120 640 36 620Z`, colour),
};

/**
 * `low` moves only the hem; shoulders and waist stay, so a coat is the same trunk made longer. The
 * middle of the hem hangs 7 below its ends.
 */
const torso = (colour, low = 470) =>
  fill(
    `M52 202Q84 190 ${c - 22} 178Q${c} 196 ${c + 22} 178Q156 190 188 202Q202 210 198 232L186 340L194 ${low}Q120 ${low + 14} 46 ${low}L54 340L42 232Q38 210 52 202Z`,
    colour,
  );
/**
 * Takes the same `low` as the torso beneath it, or the shade would miss the hem. Being translucent
 * black painted last, it suits an outfit of any colour.
 */
const shadow = (low = 470) =>
  `<path d="M188 202Q202 210 198 232L186 340L194 ${low}L150 ${low + 8}Q176 300 160 196Z" fill="#000" opacity="0.17"/>`;
const belt = colour => fill("M50 412Q120 424 190 412V434Q120 446 50 434Z", colour) + fill("M108 418h24v18h-24Z", "#C9A95B");
const pockets = colour => bothSides(fill("M66 262H104V300H66Z", tone(colour, 0.86)) + fill("M64 258H106V270H64Z", tone(colour, 1.12)));

/** What covers the body, and the colour of its sleeves and legs. */
const outfits = {
  // The order is that of real clothes: shirt, collar, tie, then the jacket over them. A falsy
  // `tie` leaves the necktie off, while one left out gets the default.
  suit: (colour, { tie = "#8A2F36", shirt = "#EEF1F4" } = {}) =>
    torso(colour) +
    shirtFront(shirt) +
    collar(tone(shirt, 0.97)) +
    (tie ? necktie(tie) : "") +
    lapels(colour) +
    closed(colour) +
    stroke(`M${c} 306V468`, 4, tone(colour, 0.72)) +
    shadow(),
  blazer: (colour, { shirt = "#F2EFE8" } = {}) => torso(colour, 450) + shirtFront(shirt) + lapels(colour) + closed(colour) + shadow(450),
  soldier: colour => torso(colour) + pockets(colour) + stroke(`M${c} 196V410`, 4, tone(colour, 0.7)) + belt("#2B2A25") + shadow(),
  // The four ribbons are 8 wide and start 9 apart, at x 150, 159, 168 and 177, which leaves a gap
  // of 1 between them.
  officer: colour =>
    torso(colour) +
    shirtFront("#D9DCCB") +
    collar("#E6E8DA") +
    necktie("#2A2E33") +
    lapels(colour) +
    closed(colour) +
    belt("#3A2C20") +
    [0, 1, 2, 3].map(i => fill(`M${150 + i * 9} 262h8v8h-8Z`, ["#B5483C", "#D9B24C", "#3F6FA3", "#E6E2D6"][i])).join("") +
    shadow(),
  // The vest stops at 440 and the torso at 470, so a strip of the worker's own colour shows below
  // it.
  worker: (colour, { vest = "#E58A2E" } = {}) =>
    torso(colour) +
    fill("M66 198L104 184L120 300L136 184L174 198L182 440H58Z", vest) +
    fill("M58 340H182V360H58ZM84 192h16v150h-16ZM140 192h16v150h-16Z", "#F4EBC3", 'opacity="0.85"') +
    shadow(),
  doctor: (colour, { shirt = "#7FA7B8" } = {}) =>
    torso(colour, 590) +
    shirtFront(shirt) +
    lapels(tone(colour, 0.95)) +
    closed(colour) +
    stroke(`M${c} 300V590`, 4, tone(colour, 0.78)) +
    shadow(590),
  coat: colour =>
    torso(colour, 610) +
    bothSides(fill(`M${c - 24} 178L${c - 58} 200L${c - 44} 236L${c - 4} 300Z`, tone(colour, 1.18))) +
    belt(tone(colour, 0.7)) +
    stroke(`M${c} 300V600`, 4, tone(colour, 0.7)) +
    shadow(610),
  // figure() gives short sleeves to this name alone. The neckline is black with alpha 30 hex,
  // about 19 percent, so it tints the shirt's own colour.
  shirt: colour => torso(colour, 440) + fill(`M${c - 18} 178L${c} 212L${c + 18} 178Z`, "#00000030") + shadow(440),
  sweater: colour =>
    torso(colour, 450) +
    stroke(`M${c - 23} 184Q${c} 202 ${c + 23} 184`, 8, tone(colour, 1.15)) +
    stroke("M50 440Q120 452 190 440", 8, tone(colour, 0.85)) +
    shadow(450),
};

const helmetOf = colour =>
  fill(`M${c - 48} 88Q${c - 50} 28 ${c} 28Q${c + 50} 28 ${c + 48} 88Q${c} 70 ${c - 48} 88Z`, colour) +
  stroke(`M${c - 50} 86Q${c} 66 ${c + 50} 86`, 7, tone(colour, 0.72)) +
  oval(c - 16, 48, 16, 8, "#FFFFFF", 'opacity="0.14"') +
  stroke(`M${c - 40} 90Q${c - 34} 150 ${c} 168Q${c + 34} 150 ${c + 40} 90`, 3, "#2A2720", 'opacity="0.7"');

/**
 * Each entry is a function returning a drawing in body units, so it has to be called even when the
 * default colour will do, as in hats.hard().
 */
export const hats = {
  helmet: (colour = "#5B6347") => helmetOf(colour),
  hard: (colour = "#F0B93A") =>
    fill(`M${c - 44} 80Q${c - 44} 30 ${c} 30Q${c + 44} 30 ${c + 44} 80Z`, colour) +
    fill(`M${c - 56} 78Q${c} 62 ${c + 56} 78V88Q${c} 74 ${c - 56} 88Z`, tone(colour, 0.85)) +
    fill(`M${c - 7} 30H${c + 7}V70H${c - 7}Z`, tone(colour, 1.2)),
  // The two top curves meet between peaks at 24 with a control point at 34, which dents the crown
  // to 29. The brim goes on last and covers the lower edge of the band.
  fedora: (colour = "#2B2A2E") =>
    fill(`M${c - 38} 74Q${c - 42} 22 ${c - 12} 24Q${c} 34 ${c + 12} 24Q${c + 42} 22 ${c + 38} 74Z`, colour) +
    fill(`M${c - 39} 58Q${c} 46 ${c + 39} 58V74Q${c} 62 ${c - 39} 74Z`, tone(colour, 0.55)) +
    fill(`M${c - 74} 80Q${c} 50 ${c + 74} 80Q${c} 92 ${c - 74} 80Z`, tone(colour, 0.85)),
  straw: (colour = "#D9B870") =>
    fill(`M${c - 38} 74Q${c - 36} 26 ${c} 26Q${c + 36} 26 ${c + 38} 74Z`, colour) +
    fill(`M${c - 38} 62Q${c} 50 ${c + 38} 62V74Q${c} 62 ${c - 38} 74Z`, "#8A4A35") +
    fill(`M${c - 82} 82Q${c} 48 ${c + 82} 82Q${c} 96 ${c - 82} 82Z`, tone(colour, 0.92)),
  flat: (colour = "#5A5148") =>
    fill(`M${c - 44} 78Q${c - 52} 40 ${c} 36Q${c + 52} 36 ${c + 46} 76Q${c} 62 ${c - 44} 78Z`, colour) +
    fill(`M${c - 42} 80Q${c - 4} 62 ${c + 30} 74Q${c} 92 ${c - 42} 84Z`, tone(colour, 0.7)),
  fire: (colour = "#C23A2B") =>
    helmetOf(colour) +
    fill(`M${c - 64} 92Q${c} 58 ${c + 64} 92Q${c} 84 ${c - 64} 92Z`, tone(colour, 0.8)) +
    fill(`M${c - 12} 40h24v26l-12 8l-12 -8Z`, "#E9C25A"),
  // One closed outline goes round the outside and comes back along the face, which stays
  // uncovered.
  scarf: (colour = "#8A3B45") =>
    fill(
      `M${c - 46} 176Q${c - 58} 34 ${c} 34Q${c + 58} 34 ${c + 46} 176Q${c + 30} 186 ${c + 24} 160Q${c + 42} 120 ${c + 34} 92Q${c} 60 ${c - 34} 92Q${c - 42} 120 ${c - 24} 160Q${c - 30} 186 ${c - 46} 176Z`,
      colour,
    ),
  mask: () =>
    fill(`M${c - 34} 122Q${c} 112 ${c + 34} 122Q${c + 32} 156 ${c} 166Q${c - 32} 156 ${c - 34} 122Z`, "#DCE9EC") +
    stroke(`M${c - 34} 124L${c - 40} 108M${c + 34} 124L${c + 40} 108`, 3, "#DCE9EC"),
  // The even-odd rule cuts the inner outline out of the hood whichever way it runs; the
  // translucent visor then fills exactly that opening.
  hood: (colour = "#E9E6D2") =>
    fill(
      `M${c - 52} 190Q${c - 66} 24 ${c} 24Q${c + 66} 24 ${c + 52} 190ZM${c - 34} 84V126H${c + 34}V84Q${c} 72 ${c - 34} 84Z`,
      colour,
      'fill-rule="evenodd"',
    ) +
    fill(`M${c - 34} 84Q${c} 72 ${c + 34} 84V126H${c - 34}Z`, "#7FB6C4", 'opacity="0.6"') +
    fill(`M${c - 20} 134H${c + 20}V160Q${c} 172 ${c - 20} 160Z`, "#4C5A5E") +
    oval(c - 10, 148, 6, 6, "#8FA2A8") +
    oval(c + 10, 148, 6, 6, "#8FA2A8"),
};

/**
 * Scenes pick people by position, so reordering this list changes who appears in them. An entry
 * without `age` gets 40 in figure() and 45 in bust().
 */
const looks = [
  { skin: "#E8BF9E", hair: "#4A3527", cut: "short" },
  { skin: "#D9A47C", hair: "#241D1A", cut: "parted" },
  { skin: "#F0CDB0", hair: "#8A6238", cut: "back" },
  { skin: "#8A5A3C", hair: "#1B1715", cut: "cropped" },
  { skin: "#E0AE86", hair: "#6B6B6E", cut: "receding", age: 58 },
  { skin: "#C98F66", hair: "#2A211C", cut: "short", beard: "full" },
  { skin: "#EBC6A6", hair: "#7A4A2A", cut: "parted", beard: "moustache" },
];
const women = [
  { skin: "#EBC6A6", hair: "#6A3F28", long: "bob", isWoman: true, half: 34, jaw: 15 },
  { skin: "#D9A47C", hair: "#231B18", long: "knot", isWoman: true, half: 34, jaw: 15 },
  { skin: "#F0D0B6", hair: "#B98A4E", long: "long", isWoman: true, half: 34, jaw: 15 },
  { skin: "#7D5138", hair: "#1B1715", long: "waves", isWoman: true, half: 34, jaw: 15 },
];
/**
 * Wraps round the seven looks, so man(9) is man(2). The object returned is shared: spread it into
 * a new one to add something such as spectacles.
 */
export const man = number => looks[number % looks.length];
export const woman = number => women[number % women.length];

/** Somebody with feet at x, y. The left and the right are the beholder's. */
export function figure(
  x,
  y,
  size,
  {
    who = man(0),
    wears = "suit",
    colour = "#34465E",
    trousers,
    left = "down",
    right = "down",
    stands = "stand",
    hat = "",
    holds = "",
    carries = "",
    shoes = "#221E1C",
    hands = who.skin,
    flip = false,
    ...more
  } = {},
) {
  // A size of 355 gives a scale of about 0.5.
  const scale = size / height;
  const isShort = wears === "shirt";
  // "none" leaves the arm out, for a scene that draws its own. Any other name has to be a key of
  // `arms`, since its four numbers are destructured.
  const arm = pose => (pose === "none" ? "" : sleeve(arms[pose], colour, hands, isShort));
  // These poses bring the hand before the chest or the head, so their arms go on after the person;
  // the others go behind the clothes.
  const isRaised = pose => ["face", "head", "fold", "hold", "salute"].includes(pose);
  // Maps x to 240 - x, a mirror about 120, so a right hand at 44 lands at 196.
  const mirrored = drawing => `<g transform="translate(240 0) scale(-1 1)">${drawing}</g>`;
  const [leftArm, rightArm] = [arm(left), mirrored(arm(right))];
  // Later parts cover earlier ones: what is carried on the back lies deepest, then lowered arms,
  // shoes, legs and outfit. `more` hands options such as `tie`, `shirt` and `vest` on to the
  // outfit.
  const body =
    carries +
    (isRaised(left) ? "" : leftArm) +
    (isRaised(right) ? "" : rightArm) +
    (stands === "walk" ? shoe(190, feet - 34, shoes) + shoe(62, feet, shoes) : shoe(84, feet, shoes) + shoe(156, feet, shoes)) +
    legs[stands](trousers ?? tone(colour, 0.8), who.skin) +
    outfits[wears](colour, more);
  // Transforms apply from right to left: the feet move to the origin, are scaled or flipped there,
  // then go to x, y. Clothes and hat follow `...who`, so a look can't replace them. `holds` comes
  // last and covers even raised hands.
  return (
    `<g transform="translate(${x} ${y}) scale(${flip ? -scale : scale} ${scale}) translate(-${c} -${feet})">` +
    person({ age: 40, ...who, clothes: body, hat }) +
    (isRaised(left) ? leftArm : "") +
    (isRaised(right) ? rightArm : "") +
    holds +
    "</g>"
  );
}

/** The same seen from behind, down to the waist; for listeners at the lower edge. */
export const listener = (x, y, size, colour, hair, arm = "") =>
  `<g transform="translate(${x} ${y}) scale(${size / 300}) translate(-${c} -340)">` +
  (arm ? sleeve(arms[arm], colour, "#D9A47C") : "") +
  fill(`M${c - 19} 140V200H${c + 19}V140Z`, "#B98560") +
  fill(`M6 340V238Q12 206 54 196L${c - 20} 180H${c + 20}L186 196Q228 206 234 238V340Z`, colour) +
  fill(`M186 196Q228 206 234 238V340H180Q200 260 186 196Z`, "#000", 'opacity="0.2"') +
  fill(skull(38, 22), hair) +
  oval(c - 14, 80, 16, 22, "#FFFFFF", 'opacity="0.07"') +
  "</g>";

/** A portrait without its frame, from the waist up. */
export const bust = (x, foot, size, { hat = "", ...looks }) =>
  `<g transform="translate(${x} ${foot}) scale(${size / 320}) translate(-${c} -340)">${person({ age: 45, ...looks, hat })}</g>`;

/** Held before the chest. */
export const rifle =
  stroke("M40 438L196 300", 13, "#26282A") +
  stroke("M30 452L66 416", 24, "#4E3A28") +
  stroke("M190 306L222 278", 6, "#1A1C1E") +
  stroke("M118 372L134 410", 11, "#26282A");
