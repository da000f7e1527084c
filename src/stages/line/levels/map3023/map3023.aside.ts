import { call, delay, until } from '@/engine';
import { Aside, say, wobble } from '@/level/kit';
import { bodyOf } from '@/stages/line/kit';
import type { map3023 } from './map3023';

/** Seconds from the stroke until the stone has rolled against whatever is there, and px/s below which that holds it. */
const SETTLES = 1.2;
const HELD = 12;
/** Where the countdown isn't. */
const BEHIND_HIM = { at: { x: -40, y: 50 }, toThe: 'left', hold: 1.2 } as const;

/** Until the countdown ends the rider finds out that he is tied up. */
export class TiedUp extends Aside {
  override during(level: map3023) {
    const { nodeMonster: rider, nodeRole: hero, nodeStone: stone } = level;
    const speed = () => {
      const { x, y } = bodyOf(stone).linearVelocity;
      return Math.hypot(x, y);
    };
    const heave = [call(() => wobble(stone, null)), delay(0.5)];
    return [
      until(() => level._bGameStart),
      delay(SETTLES),
      until(() => speed() < HELD && !level.isDown),
      say(rider, '咦？怎么不滚了？', BEHIND_HIM),
      say(hero, '风景不错吧~'),
      say(rider, '石头，快滚呀！', BEHIND_HIM),
      ...heave,
      ...heave,
      say(rider, '呼……腿软了', BEHIND_HIM),
    ];
  }
}
