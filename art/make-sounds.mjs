// Makes every sound of the game: node make-sounds.mjs <folder>
// The folder then holds sounds/<clip>.wav and their names in sounds.json.
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { effects } from "./sounds/effects.mjs";
import { themes } from "./sounds/themes.mjs";
import { wave } from "./sounds/wave.mjs";

const folder = join(process.argv[2], "sounds");
rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });

const clips = { ...effects, ...themes };
for (const [name, make] of Object.entries(clips)) writeFileSync(join(folder, `${name}.wav`), wave(make()));
writeFileSync(join(process.argv[2], "sounds.json"), JSON.stringify(Object.keys(clips).sort(), null, 1) + "\n");
console.log(`${Object.keys(clips).length} sounds`);
