// What happened, as one glance tells it. Key of a picture: event_<name>.
import { badEvents } from "./bad-events.mjs";
import { goodEvents } from "./good-events.mjs";
import { neutralEvents } from "./neutral-events.mjs";
import { scene } from "./stage.mjs";

export function drawEvents(folder) {
  for (const [name, draw] of Object.entries({ ...goodEvents, ...badEvents, ...neutralEvents }))
    folder.addPainting("UI", `event_${name}`, scene(draw()), 1024);
}
