import { later, meanwhile, until } from '@/engine';
import { Aside, GROUND_Y, say, standsAt, whenever } from '@/level/kit';
import type { map068 } from './map068';

/** From a spring's mouth, over the head of who stands on its board. */
const ABOVE_RIDER = { x: 0, y: 135 };

/** A spring with a finger in its mouth complains, and the hero gets wet. */
export class ColdShower extends Aside {
  override during(level: map068) {
    const { nodeRole: hero, nodeFountain1, nodeFountain2 } = level;
    const isLifted = () =>
      [nodeFountain1, nodeFountain2].some(
        ({ platform }) => platform.y > GROUND_Y + 50 && standsAt(hero, platform),
      );
    const complain = () =>
      say(level.touchedFountainNode!, '别捂我嘴！\n下一喷全归那边', { at: ABOVE_RIDER });
    return [
      meanwhile(until(isLifted), say(hero, '屁股凉飕飕的！')),
      whenever(() => !!level.touchedFountainNode, later(complain)),
    ];
  }
}
