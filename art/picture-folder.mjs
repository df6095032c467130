import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { renderAsync, Resvg } from "@resvg/resvg-js";
import sharp from "sharp";

const drawingOf = width => ({ fitTo: { mode: "width", value: width }, font: { loadSystemFonts: false } });

/** Turns drawings (SVG texts) into picture files and remembers them for the game's index. */
export class PictureFolder {
  #folder;
  #sprites = [];
  #known = new Set();
  #paintings = [];

  constructor(folder) {
    this.#folder = folder;
    rmSync(join(folder, "pictures"), { recursive: true, force: true });
    for (const category of ["Flag", "Flag/large", "Person", "Person/large", "Unit", "UI", "UI/large"])
      mkdirSync(join(folder, "pictures", category), { recursive: true });
  }

  get count() {
    return this.#sprites.length;
  }

  add(category, key, svg, width) {
    const picture = this.#draw(this.#nameOf(category, key), svg, width);
    this.#sprites.push({ category, key, width: picture.width, height: picture.height });
  }

  /** The same picture once more, for where it is shown large. */
  addLarge(category, key, svg, width) {
    this.#draw(`${category}/large/${key}`, svg, width);
  }

  /**
   * A picture that covers all its ground, full of fine strokes: as wide as that where it is shown large, half as wide
   * elsewhere. Other pictures can be drawn meanwhile.
   */
  addPainting(category, key, svg, width) {
    this.#nameOf(category, key);
    this.#paintings.push(this.#paint(category, key, svg, width));
  }

  async #paint(category, key, svg, width) {
    const { pixels, width: wide, height: high } = await renderAsync(svg, drawingOf(width));
    const painting = sharp(pixels, { raw: { width: wide, height: high, channels: 4 } }).removeAlpha();
    const half = { width: wide / 2, height: Math.round(high / 2) };
    await this.#press(painting.clone(), `${category}/large/${key}`);
    await this.#press(painting.resize({ ...half, fit: "fill" }), `${category}/${key}`);
    this.#sprites.push({ category, key, ...half });
  }

  /** As WebP a painting takes a twentieth of the room. The game asks for every picture as PNG and reads what it gets. */
  #press(painting, name) {
    return painting.webp({ quality: 90, smartSubsample: true }).toFile(join(this.#folder, "pictures", `${name}.png`));
  }

  #nameOf(category, key) {
    const name = `${category}/${key}`;
    if (this.#known.has(name)) throw new Error(`The picture ${name} is drawn twice.`);
    this.#known.add(name);
    return name;
  }

  #draw(name, svg, width) {
    const picture = new Resvg(svg, drawingOf(width)).render();
    writeFileSync(join(this.#folder, "pictures", `${name}.png`), picture.asPng());
    return picture;
  }

  /** Writes the index last: where it stands, all its pictures do. */
  async close() {
    await Promise.all(this.#paintings);
    const order = (a, b) => a.category.localeCompare(b.category, "en") || (a.key < b.key ? -1 : 1);
    const lines = this.#sprites.sort(order).map(sprite => JSON.stringify(sprite));
    writeFileSync(join(this.#folder, "sprites.json"), `[\n${lines.join(",\n")}\n]\n`);
  }
}
