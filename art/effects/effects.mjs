// What shots, hits and fires on the battle board are made of. The game moves, grows and fades these few pictures.
// Clouds, craters and tracks are grey: the game gives them the tones of the land.
import { lumps } from "./noise.mjs";

const kinds = 4;
const middle = 0.5;

export function drawEffects(folder) {
  for (let kind = 0; kind < kinds; kind++) {
    folder.add("UI", `effect_cloud${kind}`, pointwise(64, (x, y) => cloud(x, y, kind)), 64);
    folder.add("UI", `effect_flame${kind}`, pointwise(64, (x, y) => flame(x, y, kind)), 64);
  }
  folder.add("UI", "effect_crater", pointwise(96, crater), 96);
  folder.add("UI", "effect_muzzle", pointwise(96, muzzle), 96);
  folder.add("UI", "effect_tracks", tracks, 240);
  folder.add("UI", "effect_glow", round(["#FFC870", 0.75, 0], ["#F07828", 0.27, 0.35], ["#E04010", 0, 1]), 128);
  folder.add("UI", "effect_spark", round(["#FFF4C8", 1, 0], ["#FFB050", 0.63, 0.4], ["#FF8020", 0, 1]), 16);
  folder.add("UI", "effect_wisp", round(["#F6F4EE", 0.92, 0], ["#E2E4E4", 0.51, 0.5], ["#D0D6DA", 0, 1]), 16);
}

/** A picture that tells for each point, from -1 to 1 across and down, its colour and how much it covers. */
function pointwise(size, pointAt) {
  let points = "";
  for (let row = 0; row < size; row++)
    for (let column = 0; column < size; column++) {
      const [colour, cover] = pointAt(((column + middle) / size) * 2 - 1, ((row + middle) / size) * 2 - 1);
      if (cover > 0.004)
        points += `<rect x="${column}" y="${row}" width="1" height="1" fill="rgb(${colour.map(Math.round)})" fill-opacity="${Math.min(1, cover).toFixed(3)}"/>`;
    }
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}">${points}</svg>`;
}

function round(...steps) {
  const stops = steps.map(([colour, cover, at]) => `<stop offset="${at}" stop-color="${colour}" stop-opacity="${cover}"/>`).join("");
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 2"><radialGradient id="light">${stops}</radialGradient><circle cx="1" cy="1" r="1" fill="url(#light)"/></svg>`;
}

const clamp = (value, least = 0, most = 1) => Math.min(most, Math.max(least, value));
const mix = (one, other, share) => one.map((channel, i) => channel + (other[i] - channel) * clamp(share));

/** From 0 at one end to 1 at the other, gently. */
function rise(from, to, value) {
  const share = clamp((value - from) / (to - from));
  return share * share * (3 - 2 * share);
}

/** Lumps that the sun lights from the upper left. */
function cloud(x, y, kind) {
  const away = Math.hypot(x, y);
  const lump = lumps((x * 44 + kind * 130) / 128, (y * 44 + kind * 57) / 128);
  const fine = lumps((x * 100 + kind * 31) / 128, (y * 100) / 128);
  const light = 255 * clamp(0.42 - (x * 0.45 + y * 0.55) + lump * 0.9);
  return [[light, light, light], rise(0.98, 0.35, away + lump * 0.42 + fine * 0.1) * rise(1, 0.82, away)];
}

const fire = [
  { from: 0, colour: [255, 248, 205] },
  { from: 0.32, colour: [255, 176, 62] },
  { from: 0.62, colour: [206, 66, 22] },
  { from: 0.92, colour: [60, 34, 28] },
];

/** White in its heart, then yellow, red, soot. */
function flame(x, y, kind) {
  const away = Math.hypot(x, y);
  const heat = away + 0.6 * lumps((x * 52 + kind * 90) / 128, (y * 52 + kind * 41) / 128);
  const outside = fire.find(ring => ring.from > Math.max(0, heat)) ?? fire.at(-1);
  const inside = fire[fire.indexOf(outside) - 1];
  const colour = mix(inside.colour, outside.colour, (heat - inside.from) / (outside.from - inside.from));
  return [colour, rise(0.95, 0.6, heat) * rise(1, 0.85, away)];
}

function crater(x, y) {
  const ragged = lumps((Math.atan2(y, x) * 40 + 200) / 128, 20 / 128) + lumps((x * 60) / 128, (y * 60) / 128);
  const away = Math.hypot(x, y) + ragged * 0.3;
  const light = 255 * clamp(away * 0.6);
  return [[light, light, light], rise(0.95, 0.2, away) * 0.78];
}

/** A tongue of fire to the right, and two short ones aside. */
function muzzle(x, y) {
  const light = Math.max(tongue(0, 0.95, 0.17), tongue(0.95, 0.5, 0.09), tongue(-0.95, 0.5, 0.09), rise(0.3, 0, Math.hypot(x, y)));
  return [mix([255, 130, 40], [255, 252, 220], light * 1.7), light * 1.8];

  function tongue(angle, length, width) {
    const along = x * Math.cos(angle) + y * Math.sin(angle) + 0.06;
    const aside = Math.abs(y * Math.cos(angle) - x * Math.sin(angle));
    if (along < 0 || along > length + 0.06) return 0;
    const reach = width * Math.sin(Math.PI * (along / (length + 0.06)) ** 0.6);
    return clamp((reach - aside) / (width * 0.8));
  }
}

const rut = y => `<path d="M0 ${y + 5}C40 ${y - 4} 70 ${y + 3} 120 ${y}"/>`;
const tracks = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 30">
  <linearGradient id="old" gradientUnits="userSpaceOnUse" x2="120"><stop stop-opacity="0"/><stop offset="1" stop-opacity="0.41"/></linearGradient>
  <g fill="none" stroke="url(#old)" stroke-width="1.5">${[3, 7.5, 12, 16.5].map(rut).join("")}</g></svg>`;
