// The game's music: slow chords that can be heard for an evening. Notes are numbers, 60 is the middle C.
import { Music } from "./orchestra.mjs";

/**
 * Detuning in hundredths of a half tone. Music.play divides the volume among the voices, so three
 * of them make a note broader without making it three times as strong.
 */
const broad = [-7, 0, 6];

/** Chords as [bass, ...keys], each held for the same number of beats. */
function carpet(music, chords, beats, { colour = "velvet", volume = 0.1, bass = 0.11 } = {}) {
  chords.forEach(([low, ...keys], i) => {
    // The bass lasts the whole chord and then fades for 2.4 more seconds under the next one. After
    // the last chord this fade runs on into the beginning of the loop.
    music.play(low, i * beats, beats, { colour: "deep", volume: bass, voices: [0, 4] });
    // The keys let go a little before the change: with 8 beats at 66 a minute, 0.32 beats or about
    // 0.3 seconds earlier.
    for (const key of keys)
      music.play(key, i * beats, beats * 0.96, { colour, volume, voices: broad });
  });
}

/** A melody as [beat, key, length] within each chord. */
function melody(music, phrases, beats, sound) {
  // The place of a phrase in the list picks its chord, so a chord without melody still needs an
  // empty phrase. With 8 beats, beat 1.5 of the phrase at index 2 falls on 2 * 8 + 1.5 = 17.5.
  phrases.forEach((phrase, i) => phrase.forEach(([beat, key, length]) => music.play(key, i * beats + beat, length, sound)));
}

function peace() {
  const beats = 8;
  const chords = [
    [38, 57, 61, 64, 66], [35, 57, 62, 66], [43, 59, 62, 66], [45, 57, 59, 64],
    [38, 57, 61, 66], [42, 57, 61, 64], [43, 55, 59, 66], [40, 55, 59, 62, 66],
    [35, 57, 62, 66], [43, 57, 59, 62], [40, 55, 59, 66], [45, 57, 62, 64],
  ];
  // The chords set the length of the loop: 12 * 8 = 96 beats at 66 a minute, about 87 seconds. A
  // new chord needs a phrase below at the same index, or the later phrases slip.
  const music = new Music({ beatsPerMinute: 66, beats: beats * chords.length });
  carpet(music, chords, beats);
  melody(music, [
    [[0, 78, 3], [1.5, 81, 3], [4, 76, 4]], [[0, 74, 3], [2, 78, 3], [5, 76, 3]], [[1, 71, 3], [2.5, 74, 3], [4, 78, 4]], [[0, 76, 4], [4, 71, 4]],
    [[0, 78, 3], [1.5, 81, 3], [4, 85, 4]], [[0, 81, 3], [3, 76, 4]], [[0, 78, 3], [2, 74, 3], [4, 71, 4]], [[1, 74, 3], [4, 67, 4]],
    [[0, 66, 3], [1.5, 71, 3], [3, 74, 3], [5, 78, 3]], [[0, 74, 4], [4, 71, 4]], [[0, 67, 3], [2, 71, 3], [4, 78, 4]], [[0, 76, 4], [5, 69, 3]],
  ], beats, { colour: "glass", shape: "pluck", volume: 0.09 });
  // The loudest sample is scaled to this level at the end, so the volumes above only weigh the
  // notes against each other.
  return music.finish({ room: 0.4, level: 0.36 });
}

function war() {
  const beats = 8;
  const chords = [
    [38, 57, 62, 65], [34, 58, 62, 65], [31, 55, 58, 62], [33, 57, 61, 64],
    [38, 57, 62, 65], [41, 57, 60, 65], [36, 55, 60, 64], [31, 55, 58, 62],
    [34, 58, 62, 65], [41, 57, 60, 65], [31, 58, 62, 67], [33, 57, 62, 64],
  ];
  const music = new Music({ beatsPerMinute: 80, beats: beats * chords.length });
  carpet(music, chords, beats, { colour: "strings", volume: 0.06, bass: 0.12 });
  // The keys are taken by position, so each chord here needs three of them after the bass.
  chords.forEach(([low, root, third, fifth], i) => {
    // With the 12 taken off below, the last note lies an octave above the bass: 38 + 24 - 12 = 50.
    const figure = [root, fifth, third, fifth, root, fifth, third, low + 24];
    // Sixteen half beats fill the chord and run through the figure twice, with an accent on every
    // fourth step.
    for (let step = 0; step < 16; step++)
      music.play(figure[step % 8] - 12, i * beats + step / 2, 0.5, { colour: "strings", shape: "touch", volume: step % 4 ? 0.045 : 0.065 });
    // The second half repeats the rhythm of the first four beats later, a little softer except for
    // its second stroke, which is nearly the same.
    for (const [beat, volume] of [[0, 0.24], [2.5, 0.11], [3, 0.15], [4, 0.2], [6.5, 0.1], [7, 0.12]])
      music.drum(i * beats + beat, { frequency: 52, volume });
    for (let beat = 1; beat < beats; beat += 2)
      music.brush(i * beats + beat, { volume: 0.02 });
  });
  // The two empty phrases leave the first 16 beats, 12 seconds, to the accompaniment.
  melody(music, [
    [], [], [[0, 62, 3], [3, 65, 1], [4, 67, 4]], [[0, 64, 6]],
    [[0, 69, 3], [3, 67, 1], [4, 65, 4]], [[0, 69, 4], [4, 72, 3]], [[0, 67, 6]], [[0, 65, 2], [2, 62, 5]],
    [[0, 65, 3], [3, 67, 1], [4, 70, 4]], [[0, 69, 4], [4, 65, 3]], [[0, 67, 3], [3, 65, 1], [4, 62, 4]], [[0, 64, 6]],
  ], beats, { colour: "velvet", shape: "breath", volume: 0.085, voices: [-4, 4] });
  return music.finish({ room: 0.34, level: 0.42 });
}

function battle() {
  const beats = 8;
  const chords = [
    [40, 55, 59, 66], [40, 55, 60, 64], [36, 55, 59, 64], [33, 57, 60, 64], [40, 55, 59, 64], [43, 55, 59, 62],
    [38, 57, 62, 66], [35, 57, 59, 66], [36, 55, 60, 64], [33, 57, 60, 67], [40, 55, 59, 66], [35, 54, 59, 64],
  ];
  const music = new Music({ beatsPerMinute: 90, beats: beats * chords.length });
  carpet(music, chords, beats, { volume: 0.07, bass: 0.08 });
  chords.forEach(([low, ...keys], i) => {
    for (let step = 0; step < 16; step++) {
      // Steps 6 and 14, on beats 3 and 7, leap up seven half tones, from 40 to 47 in the first
      // chord.
      music.play(low + (step % 8 === 6 ? 7 : 0), i * beats + step / 2, 0.5, { colour: "deep", shape: "touch", volume: step % 4 ? 0.1 : 0.15 });
      music.brush(i * beats + step / 2, { fade: 0.022, volume: step % 2 ? 0.022 : 0.012 });
    }
    music.drum(i * beats, { volume: 0.2 });
    music.drum(i * beats + 5, { volume: 0.1 });
    // The keys enter one by one on beats 2, 3.5 and 5, so the last of three ends on beat 7, within
    // the chord.
    keys.forEach((key, n) => music.play(key + 12, i * beats + 2 + n * 1.5, 2, { colour: "glass", shape: "pluck", volume: 0.045 }));
  });
  return music.finish({ room: 0.3, level: 0.38 });
}

function shop() {
  const beats = 4;
  const line = [
    [41, 57, 60, 64], [38, 57, 60, 65], [43, 58, 62, 65], [36, 58, 62, 64], [45, 55, 60, 64], [38, 54, 60, 64],
    [43, 58, 62, 69], [36, 55, 58, 64], [46, 57, 62, 65], [45, 55, 60, 64], [43, 58, 62, 65], [36, 58, 62, 67],
  ];
  // The chords go round twice so that the melody can differ the second time.
  const chords = [...line, ...line];
  const music = new Music({ beatsPerMinute: 92, beats: beats * chords.length });
  chords.forEach(([low, ...keys], i) => {
    // Beat 0 counts as false, which makes the first stroke the longer and louder one.
    for (const beat of [0, 1.5, 3])
      keys.forEach(key => music.play(key, i * beats + beat, beat ? 1 : 1.5, { colour: "keys", shape: "pluck", volume: beat ? 0.05 : 0.07 }));
    music.play(low, i * beats, 1.5, { colour: "deep", shape: "pluck", volume: 0.2 });
    music.play(low + 7, i * beats + 2, 1.2, { colour: "deep", shape: "pluck", volume: 0.14 });
    for (const beat of [1, 2, 3, 3.5])
      music.brush(i * beats + beat, { fade: beat % 2 === 1 ? 0.05 : 0.02, volume: 0.025 });
  });
  const song = [[[0, 72, 1], [1.5, 76, 1], [2.5, 74, 2]], [[1, 72, 2]], [[0, 74, 1], [1, 77, 1], [2.5, 74, 2]], [[0, 70, 2]], [[1, 72, 1], [2, 76, 2]], [[0, 72, 2]], [[0, 74, 1], [1.5, 81, 1], [3, 77, 2]], [[1, 76, 2]], [[0, 74, 1], [2, 77, 2]], [[0, 76, 1], [1.5, 72, 2]], [[0, 70, 1], [1.5, 74, 2]], [[1, 72, 3]]];
  // In the second round the phrases 2, 5, 8 and 11 become empty instead of being removed, which
  // keeps the others on their chords.
  melody(music, [...song, ...song.map((phrase, i) => (i % 3 === 2 ? [] : phrase))], beats, { colour: "glass", shape: "pluck", volume: 0.07 });
  return music.finish({ room: 0.22, level: 0.34 });
}

/**
 * These are the functions themselves, so a piece is computed only when its entry is called.
 */
export const themes = { mainThemeMusicPeace: peace, mainThemeMusicWar: war, combatMusic: battle, ShopMusic: shop };
