// Hills and hollows that never end, for the lumps in smoke and fire.
const octaves = 6;
const fall = 0.62;

function chance(x, y, purpose) {
  let hash = (Math.imul(x, 374761393) + Math.imul(y, 668265263) + Math.imul(purpose, 1442695041)) >>> 0;
  hash = Math.imul(hash ^ (hash >>> 13), 1274126177) >>> 0;
  return ((hash ^ (hash >>> 16)) & 0xffffff) / 0x1000000;
}

const ease = share => share ** 3 * (share * (share * 6 - 15) + 10);

function hills(x, y, purpose) {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const slope = (column, row) => {
    const angle = chance(column, row, purpose) * 2 * Math.PI;
    return Math.cos(angle) * (x - column) + Math.sin(angle) * (y - row);
  };
  const [across, down] = [ease(x - left), ease(y - top)];
  const upper = slope(left, top) * (1 - across) + slope(left + 1, top) * across;
  const lower = slope(left, top + 1) * (1 - across) + slope(left + 1, top + 1) * across;
  return upper * (1 - down) + lower * down;
}

/** From about -1 to 1: large lumps with smaller ones on them. */
export function lumps(x, y) {
  let sum = 0;
  for (let octave = 0, size = 1, strength = 1.5; octave < octaves; octave++, size *= 2, strength *= fall)
    sum += strength * hills(x * size, y * size, 17 + octave);
  return sum;
}
