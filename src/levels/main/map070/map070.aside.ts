import { fadeIn, on, put } from '@/engine';
import { Aside, play, say, standsAt, whenever } from '@/level/kit';
import type { map070 } from './map070';

/** Pixels to the left of the exit, with room for him between. */
const AT_HIS_SIDE = 92;

/** He never leaves without her, and she is on the picture as well. */
export class Couple extends Aside {
  override during(level: map070) {
    const { nodeRole: hero, nodeDoorEnd: exit } = level;
    const isAlone = () => standsAt(hero, exit) && !level._bSuccess && !level._chosen;
    return [whenever(isAlone, say(hero, '不能丢下女朋友！'))];
  }

  override atWin({ nodeRoleGirl: girl, nodeDoorEnd: exit }: map070) {
    return [on(girl, put({ x: exit.x - AT_HIS_SIDE }), fadeIn(0.3)), play(girl, 'dance')];
  }
}
