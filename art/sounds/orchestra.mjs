// Instruments for music that loops. Everything is written around the end of the loop into its beginning, so that no
// seam can be heard.
import { loudest, pitch, rate } from "./wave.mjs";

const tableSize = 2048;

/** One period of a tone, from the strengths of its overtones. */
const period = overtones =>
  Float32Array.from({ length: tableSize + 1 }, (_, i) =>
    overtones.reduce((sum, strength, n) => sum + strength * Math.sin((2 * Math.PI * (n + 1) * i) / tableSize), 0),
  );

const colours = {
  velvet: period([1, 0.42, 0.2, 0.1, 0.05]),
  strings: period([1, 0.6, 0.45, 0.32, 0.22, 0.14, 0.09, 0.05]),
  glass: period([1, 0, 0.16, 0, 0.05]),
  keys: period([1, 0.45, 0.08, 0.12]),
  deep: period([1, 0.3, 0.06]),
};

const shapes = {
  /** Rises and falls slowly. */
  bow: (t, length) => Math.min(1, t / Math.min(2.2, length * 0.4)) ** 1.5 * (t < length ? 1 : Math.max(0, 1 - (t - length) / 2.4) ** 2),
  /** Struck, then dying away. */
  pluck: (t, length) => Math.min(1, t / 0.012) * Math.exp(-t / (length * 0.5)),
  /** Short and dry. */
  touch: (t, length) => Math.min(1, t / 0.02) * Math.exp(-t / (length * 0.3)),
  /** Held by breath. */
  breath: (t, length) => Math.min(1, t / 0.28) * (t < length ? 1 : Math.max(0, 1 - (t - length) / 0.9) ** 2),
};
const tails = { bow: 2.4, pluck: 1.6, touch: 0.1, breath: 0.9 };

export class Music {
  constructor({ beatsPerMinute, beats }) {
    this.beat = 60 / beatsPerMinute;
    this.samples = new Float32Array(Math.round(beats * this.beat * rate));
  }

  /** One note: when and how long in beats. Slightly detuned voices make it broad. */
  play(key, start, length, { colour = "velvet", shape = "bow", volume = 0.1, voices = [0] }) {
    const seconds = length * this.beat;
    const count = Math.round((seconds + tails[shape] * (shape === "pluck" ? Math.max(1, seconds) : 1)) * rate);
    const first = Math.round(start * this.beat * rate);
    const table = colours[colour];
    const envelope = shapes[shape];
    for (const cents of voices) {
      const stride = (pitch(key + cents / 100) * tableSize) / rate;
      let place = ((cents + 50) * 37 + key * 101) % tableSize;
      let level = 0,
        climb = 0;
      for (let i = 0; i < count; i++) {
        if (i % 32 === 0) {
          // The envelope is asked now and then, with straight lines between; the last line ends in silence.
          const next = i + 32 < count ? (envelope((i + 32) / rate, seconds) * volume) / voices.length : 0;
          climb = (next - level) / 32;
        }
        level += climb;
        const whole = place | 0;
        this.samples[(first + i) % this.samples.length] += level * (table[whole] + (table[whole + 1] - table[whole]) * (place - whole));
        place += stride;
        if (place >= tableSize) place -= tableSize;
      }
    }
  }

  /** A drum with a falling pitch. */
  drum(start, { frequency = 60, fade = 0.22, volume = 0.2 }) {
    const first = Math.round(start * this.beat * rate);
    let phase = 0;
    for (let i = 0; i < fade * 6 * rate; i++) {
      const t = i / rate;
      phase += (2 * Math.PI * frequency * (1 + 0.7 * Math.exp(-t / 0.03))) / rate;
      this.samples[(first + i) % this.samples.length] += volume * Math.min(1, t / 0.004) * Math.exp(-t / fade) * Math.sin(phase);
    }
  }

  /** A brush or shaker: a breath of bright noise. */
  brush(start, { fade = 0.04, volume = 0.03 }) {
    const first = Math.round(start * this.beat * rate);
    let state = 4321,
      before = 0;
    for (let i = 0; i < fade * 6 * rate; i++) {
      state = (Math.imul(state, 1103515245) + 12345) | 0;
      const noise = state / 2147483648;
      const t = i / rate;
      this.samples[(first + i) % this.samples.length] += volume * Math.min(1, t / 0.01) * Math.exp(-t / fade) * (noise - before) * 0.7;
      before = noise;
    }
  }

  /** Adds the room and brings the loudest moment to the given level. */
  finish({ room = 0.3, level = 0.6 } = {}) {
    const wet = hallOf(this.samples);
    const mixed = this.samples.map((sample, i) => sample + room * wet[i]);
    const gain = level / loudest(mixed);
    return mixed.map(sample => sample * gain);
  }
}

/** Echoes of a hall. The loop runs through it twice: the first time only fills the hall. */
function hallOf(samples) {
  const echoes = [1116, 1277, 1422, 1617].map(length => ({ line: new Float32Array(length), at: 0, dull: 0 }));
  const blurs = [225, 556].map(length => ({ line: new Float32Array(length), at: 0 }));
  const wet = new Float32Array(samples.length);
  for (let pass = 0; pass < 2; pass++)
    for (let i = 0; i < samples.length; i++) {
      let sum = 0;
      for (const echo of echoes) {
        const heard = echo.line[echo.at];
        echo.dull = heard * 0.6 + echo.dull * 0.4;
        echo.line[echo.at] = samples[i] * 0.25 + echo.dull * 0.86;
        echo.at = (echo.at + 1) % echo.line.length;
        sum += heard;
      }
      for (const blur of blurs) {
        const heard = blur.line[blur.at];
        blur.line[blur.at] = sum + heard * 0.5;
        blur.at = (blur.at + 1) % blur.line.length;
        sum = heard - sum * 0.5;
      }
      wet[i] = sum;
    }
  return wet;
}
