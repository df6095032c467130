import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Turns drawings (SVG texts) into picture files and remembers them for the game's index. */
export class PictureFolder {
  #folder;
  #sprites = [];
  #known = new Set();

  constructor(folder) {
    this.#folder = folder;
    rmSync(join(folder, "pictures"), { recursive: true, force: true });
    for (const category of ["Flag", "Flag/large", "Person", "Person/large", "Unit", "UI"]) mkdirSync(join(folder, "pictures", category), { recursive: true });
  }

  get count() {
    return this.#sprites.length;
  }

  add(category, key, svg, width) {
    const name = `${category}/${key}`;
    if (this.#known.has(name)) throw new Error(`The picture ${name} is drawn twice.`);
    this.#known.add(name);

    const picture = this.#draw(name, svg, width);
    this.#sprites.push({ category, key, width: picture.width, height: picture.height });
  }

  /** The same picture once more, for where it is shown large. */
  addLarge(category, key, svg, width) {
    this.#draw(`${category}/large/${key}`, svg, width);
  }

  #draw(name, svg, width) {
    const picture = new Resvg(svg, { fitTo: { mode: "width", value: width }, font: { loadSystemFonts: false } }).render();
    writeFileSync(join(this.#folder, "pictures", `${name}.png`), picture.asPng());
    return picture;
  }

  /** Writes the index last: where it stands, all its pictures do. */
  close() {
    const order = (a, b) => a.category.localeCompare(b.category, "en") || (a.key < b.key ? -1 : 1);
    const lines = this.#sprites.sort(order).map(sprite => JSON.stringify(sprite));
    writeFileSync(join(this.#folder, "sprites.json"), `[\n${lines.join(",\n")}\n]\n`);
  }
}
