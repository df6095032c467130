// All that the store and the daily rewards show.
import { scene } from "../scenes/stage.mjs";
import { packs } from "./packs.mjs";
import { rooms } from "./rooms.mjs";
import { drawThings } from "./things.mjs";

export function drawTreasury(folder) {
  for (const [key, [draw, width, height, pixels]] of Object.entries(rooms)) folder.add("UI", key, scene(draw(), width, height), pixels);
  for (const [name, draw] of Object.entries(packs)) folder.add("UI", `pack_${name}`, scene(draw(), 640, 400), 960);
  drawThings(folder);
}
