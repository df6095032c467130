// Draws every picture of the game: node make-pictures.mjs <folder>
// The folder then holds pictures/<Category>/<key>.png and the index sprites.json.
import { PictureFolder } from "./picture-folder.mjs";
import { drawBuildings } from "./buildings/buildings.mjs";
import { drawEffects } from "./effects/effects.mjs";
import { drawFlags } from "./flags/flags.mjs";
import { drawEmblems } from "./icons/emblems.mjs";
import { drawIcons } from "./icons/icons.mjs";
import { writeProgramIcon } from "./icons/program.mjs";
import { drawPaintings } from "./paintings/paintings.mjs";
import { drawPersons } from "./persons/persons.mjs";
import { drawEvents } from "./scenes/events.mjs";
import { drawViews } from "./scenes/views.mjs";
import { drawStories } from "./stories/stories.mjs";
import { drawTreasury } from "./treasury/treasury.mjs";
import { drawUnits } from "./units/units.mjs";

const folder = new PictureFolder(process.argv[2]);
// These take longest, and the others are drawn meanwhile.
drawPaintings(folder);
drawStories(folder);
drawEvents(folder);
drawFlags(folder);
drawIcons(folder);
drawEmblems(folder);
drawEffects(folder);
drawUnits(folder);
drawBuildings(folder);
drawPersons(folder);
drawViews(folder);
drawTreasury(folder);
writeProgramIcon(process.argv[2]);
await folder.close();
console.log(`${folder.count} pictures`);
