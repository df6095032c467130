// Larger things that scenes are about.
import { at, box, curve, disc, line, oval, shape, times } from "./stage.mjs";

/** Two flags that no country flies. */
export const blue = ["#2F6690", "#F1EAD6", "#2F8F8A"];
/**
 * The first two entries are alike on purpose of the result: flag gives every entry an equal share,
 * so this reads as two stripes, red over two thirds and gold over one.
 */
export const red = ["#9C2F3C", "#9C2F3C", "#E8C676"];

/**
 * Sixteen corners alternate between the full radius and 0.55 of it, which makes eight points.
 */
export const star = (x, y, radius) =>
  at(
    x,
    y,
    shape(
      Array.from({ length: 16 }, (_, i) => {
        const far = i % 2 ? radius * 0.55 : radius;
        // Corners are 22.5 degrees apart, starting on the right. With a radius of 10, the first is
        // 10.0,0.0 and the second, on the shorter radius, 5.1,2.1.
        return `${(far * Math.cos((i * Math.PI) / 8)).toFixed(1)},${(far * Math.sin((i * Math.PI) / 8)).toFixed(1)}`;
      }).join(" "),
      ["#FBE39B", "#B98A2E"],
    ),
  );

/**
 * Drawn lying flat around the joint and then turned by 38 degrees. The joint's disc follows the
 * blades so that it covers their crossing, and the two handles differ only in the sign of side,
 * which mirrors both their place and their tilt.
 */
export const scissors = (x, y, size) =>
  at(
    x,
    y,
    shape("-48,-24 70,10 66,20 -52,-14", ["#E6EAED", "#A9B2B8"]) +
      shape("-48,24 70,-10 66,-20 -52,14", ["#F4F6F7", "#BFC7CC"]) +
      disc(2, 0, 5, "#5A6268") +
      [-1, 1]
        .map(
          side =>
            `<ellipse cx="-68" cy="${side * 27}" rx="22" ry="16" fill="none" stroke="#2A2E36" stroke-width="9" transform="rotate(${side * -14} -68 ${side * 27})"/>`,
        )
        .join(""),
    { size, turn: 38 },
  );

/** Halls with a sawtooth roof and two chimneys; x is the left end. */
export const factory = (x, foot, width, colours) =>
  times(2, i =>
    shape(
      `${x + width * (0.5 + i * 0.15)},${foot} ${x + width * (0.51 + i * 0.15)},${foot - 250 + i * 20} ${x + width * (0.57 + i * 0.15)},${foot - 250 + i * 20} ${x + width * (0.58 + i * 0.15)},${foot}`,
      colours,
    ),
  ) +
  box(x, foot - 110, width, 112, colours) +
  times(5, i =>
    shape(`${x + (i * width) / 5},${foot - 109} ${x + (i * width) / 5},${foot - 160} ${x + ((i + 1) * width) / 5},${foot - 109}`, colours),
  ) +
  times(10, i => box(x + 14 + i * (width / 10), foot - 84, width / 16, 34, ["#F7DB9A", "#C99A56"]));

/**
 * Here x and y mark the upper left corner of the body, not its middle, and the finder rises 12
 * units above that. The lens sits at 37,26, so at size 2 its middle is 74 to the right and 52
 * down. Its discs go from large to small, each leaving a ring of the last.
 */
export const camera = (x, y, size) =>
  at(
    x,
    y,
    box(0, 0, 74, 50, ["#3A3C42", "#141518"], 'rx="6"') +
      box(20, -12, 32, 14, ["#4A4C52", "#26282C"], 'rx="3"') +
      disc(37, 26, 20, ["#5A5E66", "#1A1C20"]) +
      disc(37, 26, 13, ["#2E4A66", "#0C1420"]) +
      disc(32, 21, 4, "#BFD8EA"),
    { size },
  );

/** Somebody ill, seen from the side of the bed; x is the head's end. */
export const bed = (x, foot, width, who) =>
  line(`${x},${foot} ${x},${foot - 92}`, 6, "#8A9094") +
  line(`${x + width},${foot} ${x + width},${foot - 66}`, 6, "#8A9094") +
  box(x, foot - 46, width, 20, ["#DCD8C8", "#8E8A78"]) +
  oval(x + 36, foot - 54, 34, 14, ["#FBF8EC", "#CFCAB6"]) +
  oval(x + 42, foot - 66, 16, 14, [who.skin, who.skin]) +
  curve(`M${x + 26} ${foot - 68}q4 -16 18 -14q-8 6 -8 22z`, who.hair) +
  curve(`M${x + 62} ${foot - 42}q4 -34 40 -34q70 -4 ${width - 106} 14v22z`, ["#7F9A8C", "#4A6258"]);

/** Cloth between two poles, with lines in place of words. */
export const banner = (x, y, width, height) =>
  line(`${x},${y - 6} ${x},${y + 250}`, 6, "#5A4430") +
  line(`${x + width},${y - 6} ${x + width},${y + 250}`, 6, "#5A4430") +
  curve(`M${x} ${y}q${width / 4} 12 ${width / 2} 4t${width / 2} 0v${height}q${-width / 4} 12 ${-width / 2} 4t${-width / 2} 0z`, [
    "#D0382C",
    "#8E211C",
  ]) +
  times(3, i => line(`${x + 34 + i * 12},${y + 20 + i * 15} ${x + width - 34 - i * 20},${y + 20 + i * 15}`, 7, "#F6E9CC"));

/**
 * As with the camera, x and y are the upper left corner of the body, and the handle stands above
 * y. It is drawn first, so the body covers the lower ends of its line.
 */
export const suitcase = (x, y, size) =>
  at(
    x,
    y,
    line("24,0 24,-14 52,-14 52,0", 6, "#3A281A") +
      box(0, 0, 78, 58, ["#A8744A", "#6A4428"], 'rx="6"') +
      box(12, 0, 7, 58, "#4A2E1C") +
      box(58, 0, 7, 58, "#4A2E1C"),
    { size },
  );

/** Half built: the upper stages have no skin yet. */
export const rocket = (x, foot, size) =>
  at(
    x,
    foot,
    shape("-30,-20 -58,0 -30,0", "#B5402F") +
      shape("30,-20 58,0 30,0", "#B5402F") +
      box(-30, -130, 60, 130, ["#F1F3F4", "#A9B2B8"]) +
      box(-30, -92, 60, 12, "#B5402F") +
      times(5, i => box(-28, -140 - i * 16, 56, 4, "#8A969E")) +
      times(4, i => box(-26 + i * 16, -206, 4, 76, "#8A969E")) +
      curve("M-28 -206Q-26 -250 0 -276Q26 -250 28 -206Z", "none", 'stroke="#8A969E" stroke-width="4"') +
      box(-16, -196, 32, 50, ["#E0B93A", "#A87A22"], 'rx="10"'),
    { size },
  );
