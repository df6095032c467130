// The few strokes all silhouettes are made of. Side views: x runs to the front, y upwards from the ground.
export const light = "#D6DFE8";
export const middle = "#9DB0C2";
export const shade = "#627A91";

const round = number => Math.round(number * 100) / 100;

/** A filled outline through points written as "x,y x,y ...". */
export const shape = (points, tone = light) =>
  `<polygon points="${points}" fill="${tone}" stroke="${tone}" stroke-width="1.5" stroke-linejoin="round"/>`;

export const curve = (path, tone = light) => `<path d="${path}" fill="${tone}"/>`;

export const line = (points, width, tone = light) =>
  `<polyline points="${points}" fill="none" stroke="${tone}" stroke-width="${width}" stroke-linejoin="round"/>`;

export const box = (x, y, width, height, tone = light, corner = 1.5) =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" rx="${corner}" fill="${tone}"/>`;

export const disc = (x, y, radius, tone = light) => `<circle cx="${round(x)}" cy="${round(y)}" r="${radius}" fill="${tone}"/>`;

export const at = (x, y, drawing, turn = 0, size = 1) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${drawing}</g>`;

export const row = (count, from, to, draw) =>
  Array.from({ length: count }, (_, i) => draw(count === 1 ? from : from + (i * (to - from)) / (count - 1), i)).join("");
