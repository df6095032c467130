// The missions of the campaigns. Each is drawn twice: the evening before it, and the morning after it is won.
import { paint } from "../paintings/paintings.mjs";
import { hours } from "../paintings/hours.mjs";
import { acrossTheAdriatic } from "./across-the-adriatic.mjs";
import { armourInThePyrenees } from "./armour-in-the-pyrenees.mjs";
import { eightFires } from "./eight-fires.mjs";
import { emptyTill } from "./empty-till.mjs";
import { fortyFiveProvinces } from "./forty-five-provinces.mjs";
import { friendsOfBoth } from "./friends-of-both.mjs";
import { onePeninsula } from "./one-peninsula.mjs";
import { oneSea } from "./one-sea.mjs";
import { oneValley } from "./one-valley.mjs";
import { secretInTheHills } from "./secret-in-the-hills.mjs";
import { threeHarbours } from "./three-harbours.mjs";
import { wrongIsland } from "./wrong-island.mjs";

/** In the order of the missions: the drawing, the light of the evening and that of the morning. */
const missions = {
  italy: [
    [eightFires, "ember", "gold"],
    [oneValley, "violet", "clear"],
    [wrongIsland, "dusk", "rose"],
    [acrossTheAdriatic, "ember", "gold"],
    [friendsOfBoth, "steel", "rose"],
    [oneSea, "ember", "clear"],
  ],
  spain: [
    [emptyTill, "ember", "gold"],
    [secretInTheHills, "night", "gold"],
    [armourInThePyrenees, "violet", "clear"],
    [onePeninsula, "dusk", "rose"],
    [threeHarbours, "ember", "clear"],
    [fortyFiveProvinces, "violet", "gold"],
  ],
};

export function drawStories(folder) {
  for (const [country, stories] of Object.entries(missions))
    stories.forEach(([draw, evening, morning], number) => {
      paint(folder, `story_${country}_${number}_evening`, draw(hours[evening], false));
      paint(folder, `story_${country}_${number}_morning`, draw(hours[morning], true));
    });
}
