import { call, delay, jumpTo, on, put, until } from '@/engine';
import { Aside, GROUND_Y, play, say, sound } from '@/level/kit';
import type { map114 } from './map114';
import { SHOW_MOVES, UNDER_HER } from './moves';

/** Height at which the cards have gone, and from which it comes back. */
const BELOW = -380;
const HOP_SOUND = 121;

/** The girl misses a card. And who has once been out of the television doesn't go back. */
export class StrangerAmongCards extends Aside {
  override during({ nodeGirl: girl, nodeButtons, _allActions }: map114) {
    return [
      until(() => nodeButtons.isReady && !_allActions.length),
      say(girl, '咦？\n没有这一招！', { hold: 2, ...UNDER_HER }),
    ];
  }

  override atWin(level: map114) {
    const { nodeNpc1Shadow: shadow, nodeRolePad, nodeGirlPad } = level;
    const x = (nodeRolePad.x + nodeGirlPad.x) / 2;
    return [
      delay(0.1),
      call(() => shadow.moveInto(level)),
      sound(HOP_SOUND),
      on(shadow, put({ x, y: BELOW, scale: 1, angle: 0 }), jumpTo(0.6, x, GROUND_Y, 130)),
      play(shadow, SHOW_MOVES.at(-1)!),
    ];
  }
}
