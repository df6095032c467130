import { Resvg } from "@resvg/resvg-js";
import { airUnits } from "./air.mjs";
import { landUnits } from "./land.mjs";
import { missiles, people } from "./people.mjs";
import { seaUnits } from "./sea.mjs";
import { light, middle, shade } from "./shapes.mjs";

const units = { ...landUnits, ...airUnits, ...seaUnits, ...people, ...missiles };
const width = 240;
const margin = 4;
const proportion = 1.5;

export function drawUnits(folder) {
  for (const [unit, drawing] of Object.entries(units))
    folder.add("Unit", unit, framed(`<g transform="scale(1 -1)">${drawing}</g>`, proportion), width);
}

/** A unit in other tones, for larger pictures; it stands on y = 0. */
export function silhouette(unit, [lightTone, middleTone, shadeTone]) {
  const tones = { [light]: lightTone, [middle]: middleTone, [shade]: shadeTone };
  return `<g transform="scale(1 -1)">${units[unit].replace(/#\w{6}/g, tone => tones[tone])}</g>`;
}

/** Puts a silhouette into the middle of a frame; small ones keep some air around them. */
export function framed(drawing, proportion) {
  const box = new Resvg(picture("-500 -500 1000 1000", drawing)).getBBox();
  const wide = Math.max(box.width + 2 * margin, (box.height + 2 * margin) * proportion, 130);
  const high = wide / proportion;
  return picture([box.x + (box.width - wide) / 2, box.y + (box.height - high) / 2, wide, high].join(" "), drawing);
}

const picture = (view, drawing) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}">${drawing}</svg>`;
