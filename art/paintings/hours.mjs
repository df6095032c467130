// The same land at another hour: whatever a painting shows takes its colour from the hour and from how near it stands.

/** From the zenith down, then the air at the horizon, what stands half way and what stands near, and the lights. */
export const hours = {
  dusk: {
    sky: ["#0E1B30", "#274360", "#7E6870", "#E6A56C", "#FCE0A6"],
    air: ["#E5AE84", "#6A6580", "#1D2C40", "#08111C"],
    sun: "#FFDFA4",
    cloud: ["#1F3048", "#E2A47C"],
    lamp: "#FFD283",
  },
  ember: {
    sky: ["#121A2E", "#33324F", "#854A55", "#DE8449", "#FBC979"],
    air: ["#EDA263", "#7A4350", "#1D1A2A", "#090C15"],
    sun: "#FFD48A",
    cloud: ["#2A2338", "#F08E56"],
    lamp: "#FFCB74",
  },
  violet: {
    sky: ["#10162C", "#2C2C54", "#6E4874", "#C97884", "#F9C6A0"],
    air: ["#E3A093", "#6A4A72", "#1E1D36", "#090D1A"],
    sun: "#FFDDB0",
    cloud: ["#2A2748", "#E58E8C"],
    lamp: "#FFD185",
  },
  steel: {
    sky: ["#0C1928", "#1F3D54", "#4C7683", "#B3BFA6", "#F8DFA4"],
    air: ["#D8C79A", "#557480", "#16303F", "#07121C"],
    sun: "#FFEBB8",
    cloud: ["#1C3243", "#DCC79C"],
    lamp: "#FFD98C",
  },
  night: {
    sky: ["#060C1A", "#0F2038", "#23405E", "#4E7490", "#A3B9B8"],
    air: ["#7F9CA8", "#2F4C64", "#10202F", "#050B14"],
    sun: "#E9F2EC",
    cloud: ["#0E1B2C", "#7C9CAC"],
    lamp: "#FFD07C",
  },
  gold: {
    sky: ["#5E93B0", "#97BCC2", "#DDD9B4", "#FBE6B0", "#FFF2CE"],
    air: ["#F1DDB0", "#9FAB8E", "#4A6550", "#1C342F"],
    water: ["#F6E6BC", "#93B6B2", "#42808E", "#1A4858"],
    sun: "#FFF6D8",
    cloud: ["#A9BFC2", "#FFF6DE"],
    lamp: "#FFF0C0",
    isDay: true,
  },
  rose: {
    sky: ["#6488B4", "#A2B4CC", "#E2C8C4", "#FCDCC0", "#FFEFD4"],
    air: ["#F2D2BE", "#A99DAA", "#54607A", "#202E44"],
    water: ["#F8DFCA", "#A3AFC4", "#557BA0", "#223F60"],
    sun: "#FFF3DC",
    cloud: ["#AEB4CC", "#FFEEE0"],
    lamp: "#FFEFC4",
    isDay: true,
  },
  clear: {
    sky: ["#3F86B4", "#7FB4CE", "#C3DCD8", "#F0EBCC", "#FFF6DA"],
    air: ["#DCE4D2", "#8BAFA8", "#3C6A66", "#143438"],
    water: ["#EAF1DC", "#80B8C4", "#2C7E9A", "#0F465E"],
    sun: "#FFFBE8",
    cloud: ["#94B9C8", "#FFFFFF"],
    lamp: "#FFF2C8",
    isDay: true,
  },
};

/** Water mirrors the air, by day bluer than the land. */
export const watersOf = hour =>
  hour.water ?? [mix(hour.air[0], hour.sky[4], 0.4), toneAt(hour, 0.36), toneAt(hour, 0.6), toneAt(hour, 0.84)];

const channels = colour => [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16));
export function mix(from, to, part) {
  const other = channels(to);
  const mixed = channels(from).map((value, i) => Math.round(value + (other[i] - value) * part));
  return `#${mixed.map(value => value.toString(16).padStart(2, "0")).join("")}`;
}

/** The colour of what stands against the light: 0 at the horizon, 1 right before us. */
export function toneAt(hour, near) {
  const place = Math.min(Math.max(near, 0), 0.999) * (hour.air.length - 1);
  return mix(hour.air[Math.floor(place)], hour.air[Math.floor(place) + 1], place % 1);
}
/** From top to foot, where mist makes it paler. */
export const tonesAt = (hour, near, mist = 0.16) => [toneAt(hour, near), toneAt(hour, near - mist)];
/** Light, middle and shade of a unit. */
export const coatAt = (hour, near) => [toneAt(hour, near - 0.09), toneAt(hour, near), toneAt(hour, near + 0.12)];
