// What a culture's people look like: skins, hair, and the formal dress beside the usual suit.
import { blazer, cloakOverWhite, headcloth, headwrap, openShirt, robe, roundCap, sari, standingCollar, turban } from "./dress.mjs";

const pale = ["#F3D3BD", "#EFC9AE", "#F5D9C6"];
const fair = ["#EBC3A2", "#E5B892", "#EFCBAE"];
const warm = ["#DDAE84", "#D3A075", "#E2B78F"];
const tan = ["#C98F62", "#BD8255", "#D09B6F"];
const brown = ["#9E6A44", "#8C5A38", "#A9764F"];
const deep = ["#6E452E", "#5C3825", "#7D5137"];

const lightHair = ["#8A6440", "#B08A55", "#5B4330", "#6E4F33"];
const brownHair = ["#4A3426", "#3A2A20", "#5B4330"];
const darkHair = ["#2A201B", "#221B18", "#332620"];
const blackHair = ["#1C1918", "#211D1B", "#171515"];

const scarves = ["#5A7A8C", "#7C5F74", "#4D6B5C", "#8C7458", "#3E4C63"];

export const cultures = {
  anglo_western: { skins: [...pale, fair[0]], hairs: [...lightHair, ...brownHair], uniform: ["#6B6A4A", "#34425A"] },
  romance_western: { waves: true, skins: [...fair, warm[2]], hairs: [...brownHair, ...darkHair], uniform: ["#4A5240", "#37435A"] },
  germanic_western: { skins: pale, hairs: lightHair, uniform: ["#6F7672", "#3D4858"] },
  nordic: { skins: pale, hairs: ["#C6A46E", "#B08A55", "#8A6440"], uniform: ["#5A6152", "#2F3F57"] },
  slavic: { skins: [...pale, fair[2]], hairs: [...lightHair, ...brownHair], uniform: ["#5C6347", "#4E5A45"] },
  finno_ugric: { skins: pale, hairs: ["#B08A55", "#8A6440", "#6E4F33"], uniform: ["#5F6656", "#4A5560"] },
  balkan: { waves: true, skins: [...fair, warm[2]], hairs: [...brownHair, ...darkHair], beards: 0.4, uniform: ["#59603F", "#46513F"] },
  turkic: { skins: [...fair, ...warm], hairs: darkHair, beards: 0.55, uniform: ["#5E6548", "#3E4B45"] },
  caucasian: { waves: true, skins: [...fair, warm[2]], hairs: [...darkHair, ...blackHair], beards: 0.6, uniform: ["#55593F", "#4A4F44"] },
  central_asian: {
    skins: warm,
    hairs: blackHair,
    dress: [{ clothes: () => standingCollar("#3B4A5C"), hat: roundCap("#26333F", "#D9C48A") }],
    uniform: ["#5D6444", "#4B5A55"],
  },
  arabic: {
    skins: [...warm, ...tan],
    hairs: blackHair,
    beards: 0.85,
    uniform: ["#8A7B58", "#5D6248"],
    dress: [
      { clothes: () => cloakOverWhite("#2B241E"), cloth: headcloth("#F4F4F0") },
      { clothes: () => cloakOverWhite("#5A4630"), cloth: headcloth("#F2EDE8", "#B4433C") },
    ],
    scarves,
  },
  persian_iranian: { skins: [...warm, fair[1]], hairs: blackHair, beards: 0.8, tieless: true, uniform: ["#5F6247", "#4C5548"], scarves },
  north_african: {
    skins: [...warm, ...tan],
    hairs: blackHair,
    beards: 0.5,
    dress: [{ clothes: () => robe("#E6DECB", "#B79A60"), hat: roundCap("#8E2F2B", "#8E2F2B") }],
    uniform: ["#7B7250", "#565C44"],
    scarves,
  },
  west_african: {
    skins: deep,
    hairs: blackHair,
    short: true,
    beards: 0.3,
    uniform: ["#4F5A3E", "#5F5B42"],
    dress: [
      { clothes: () => robe("#E9E4D6", "#C9A24A"), hat: roundCap("#3B2F57", "#D9B24C") },
      { clothes: () => robe("#35577A", "#D8C27E"), hat: roundCap("#274562", "#D8C27E") },
    ],
    wraps: [headwrap("#C06A2B", "#F0C25A"), headwrap("#2F6F73", "#E7C86A")],
  },
  east_african: {
    skins: [...deep, brown[1]],
    hairs: blackHair,
    short: true,
    beards: 0.3,
    uniform: ["#5C6142", "#6B6347"],
    scarves: scarves.slice(0, 2),
  },
  sub_saharan_african: {
    skins: deep,
    hairs: blackHair,
    short: true,
    beards: 0.3,
    dress: [{ clothes: () => openShirt("#B5622F", "#F0C25A") }],
    uniform: ["#4E5B3D", "#5A5740"],
    wraps: [headwrap("#8C3B3B", "#E8B94E")],
  },
  chinese: {
    skins: [...fair, warm[2]],
    hairs: blackHair,
    beards: 0.05,
    dress: [{ clothes: () => standingCollar("#47525E", "#2F3740") }],
    uniform: ["#5B6B46", "#3C4A5E"],
  },
  japanese: { skins: fair, hairs: blackHair, beards: 0.08, uniform: ["#4E5B4A", "#2F3B4E"] },
  korean: { skins: fair, hairs: blackHair, beards: 0.03, uniform: ["#5E6748", "#35435A"] },
  vietnamese: {
    skins: [...warm, fair[1]],
    hairs: blackHair,
    beards: 0.05,
    uniform: ["#5B6B3F", "#6B7050"],
    womenClothes: [() => standingCollar("#B8505A", "#F0DFC0"), () => blazer("#5B6B7C", "#F2EFE8")],
  },
  south_asian: {
    skins: [...tan, ...brown],
    hairs: blackHair,
    beards: 0.6,
    uniform: ["#6A6B45", "#7D7450"],
    dress: [
      { clothes: () => standingCollar("#3E3A4A") },
      { clothes: () => standingCollar("#6B5A44"), hat: turban("#B5622F"), beard: "full" },
      { clothes: () => standingCollar("#2F4A52"), hat: turban("#3F5F86"), beard: "full" },
    ],
    womenClothes: [() => sari("#A8434F", "#E3BE62"), () => sari("#2F7A78", "#E9CC7A")],
  },
  southeast_asian: {
    skins: [...warm, ...tan],
    hairs: blackHair,
    beards: 0.15,
    dress: [{ clothes: () => openShirt("#8A5A34", "#E0B765") }, { clothes: () => openShirt("#E9E3D2") }],
    uniform: ["#5C6543", "#4C5A4A"],
    scarves: scarves.slice(0, 1),
  },
  latin_american: {
    waves: true,
    skins: [...warm, ...tan, fair[1]],
    hairs: [...darkHair, ...blackHair],
    beards: 0.45,
    dress: [{ clothes: () => openShirt("#EDE8DC") }],
    uniform: ["#5E6446", "#4D5563"],
  },
  indigenous_american: {
    skins: tan,
    hairs: blackHair,
    beards: 0,
    dress: [{ clothes: () => robe("#7A3B33", "#E0B05A") }],
    uniform: ["#5C6245", "#6B6548"],
  },
  indigenous_oceanian: {
    waves: true,
    skins: [...brown, tan[1]],
    hairs: blackHair,
    beards: 0.3,
    dress: [{ clothes: () => openShirt("#2F6C78", "#F0D9A0") }, { clothes: () => openShirt("#9C4B3C", "#F3DDAA") }],
    uniform: ["#5F6547", "#E4E2D6"],
  },
};
