// Short sounds are sums of layers. A layer is a function of time in seconds, asked sample by sample.
import { loudest, rate } from "./wave.mjs";

/** Noise that is the same in every build. */
function noiseSource() {
  let state = 22222;
  return () => {
    state = (Math.imul(state, 1103515245) + 12345) | 0;
    return state / 2147483648;
  };
}

const at = (value, t) => (typeof value === "function" ? value(t) : value);

/** Noise between two frequencies; both may move in time. */
export function hiss(from, to) {
  const noise = noiseSource();
  let upper = 0,
    upper2 = 0,
    lower = 0;
  return t => {
    const openness = 1 - Math.exp((-2 * Math.PI * at(to, t)) / rate);
    upper += openness * (noise() - upper);
    upper2 += openness * (upper - upper2);
    lower += (1 - Math.exp((-2 * Math.PI * at(from, t)) / rate)) * (upper2 - lower);
    return (upper2 - lower) * 2.4;
  };
}

/** A tone with overtones, given as their strengths; the frequency may move in time. */
export function tone(frequency, overtones = [1]) {
  let phase = 0;
  return t => {
    phase += (2 * Math.PI * at(frequency, t)) / rate;
    let sum = 0;
    for (let i = 0; i < overtones.length; i++) sum += overtones[i] * Math.sin(phase * (i + 1));
    return sum;
  };
}

/** Starts within a moment and dies away; after "fade" seconds about a third is left. */
export const strike =
  (fade, start = 0, rise = 0.003) =>
  t =>
    t < start ? 0 : Math.min(1, (t - start) / rise) * Math.exp(-(t - start) / fade);
export const swell =
  (seconds, peak = 0.4) =>
  t =>
    (t < seconds * peak ? t / (seconds * peak) : Math.max(0, (seconds - t) / (seconds * (1 - peak)))) ** 1.4;
export const times =
  (...layers) =>
  t =>
    layers.reduce((product, layer) => product * at(layer, t), 1);
export const slide = (from, to, seconds) => t => from * (to / from) ** Math.min(1, t / seconds);

export function sound(seconds, volume, ...layers) {
  const samples = new Float32Array(Math.round(seconds * rate));
  for (const layer of layers) for (let i = 0; i < samples.length; i++) samples[i] += layer(i / rate);
  const gain = volume / loudest(samples);
  const fade = Math.min(samples.length / 2, rate * 0.03);
  for (let i = 0; i < samples.length; i++) samples[i] *= gain * Math.min(1, (samples.length - 1 - i) / fade);
  return samples;
}
