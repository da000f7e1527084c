/*
 * Gives the watchman his remarks: one whenever a crate is dragged over the hero, and one after a
 * win. It reads the level's flags and nodes but leaves the flags as they are.
 */
import { call } from '@/engine';
import { GameDragBody } from '@/level/components/GameDragBody';
import { Aside, lastWord, overlaps, play, whenever } from '@/level/kit';
import type { map044 } from './map044';

/** He sees through every crate, and all that he has missed is the light. */
export class Watchman extends Aside {
  override during(level: map044) {
    const { nodeBoxs, nodeRole: hero, nodeBubble } = level;
    const drags = nodeBoxs.getComponentsInChildren(GameDragBody);
    // He stays silent while a finger covers his eye, as he can't see the crate then, and once the
    // watch is over. A crate that merely stands in front of the hero doesn't count; it must be in
    // a drag.
    const isCovered = () =>
      !level._bEnd &&
      !level._bHideEye &&
      drags.some(({ _bDraged, node }) => _bDraged && overlaps(node, hero));
    return [
      whenever(
        isCovered,
        call(() => nodeBubble.say('箱子挡不住我')),
      ),
    ];
  }

  /**
   * The finger on his eye may have left him in the 'blinded' animation, so he goes back to 'idle'
   * before he speaks.
   */
  override atWin({ nodeMonster: monster }: map044) {
    const how = { at: { x: -76, y: 20 }, toThe: 'left' } as const;
    return [play(monster, 'idle'), lastWord(monster, '报告！没人来过，\n就停了会儿电', how)];
  }
}
