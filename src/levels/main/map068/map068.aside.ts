import { call, delay, forever, later, meanwhile, seq, until } from '@/engine';
import { Aside, GROUND_Y, say, standsAt, whenever, wobble } from '@/level/kit';
import type { map068 } from './map068';

/** From a spring's mouth, over the head of who stands on its board. */
const ABOVE_RIDER = { x: 0, y: 135 };

/** A spring with a finger in its mouth complains, and the other one's board trembles; the hero just gets wet. */
export class ColdShower extends Aside {
  override during(level: map068) {
    const { nodeRole: hero, nodeFountain1, nodeFountain2 } = level;
    const springs = [nodeFountain1, nodeFountain2];
    const isHeld = () => !!level.touchedFountainNode;
    const isLifted = () =>
      springs.some(({ platform }) => platform.y > GROUND_Y + 50 && standsAt(hero, platform));
    const tremble = () => {
      const strained = springs.find(({ node }) => node !== level.touchedFountainNode)!;
      if (isHeld()) wobble(strained.platform, null);
    };
    return [
      meanwhile(until(isLifted), say(hero, '屁股凉飕飕的！')),
      meanwhile(forever(seq(delay(0.5), call(tremble)))),
      whenever(
        isHeld,
        later(() =>
          say(level.touchedFountainNode!, '别捂我嘴！\n下一喷全归那边', { at: ABOVE_RIDER }),
        ),
      ),
    ];
  }
}
