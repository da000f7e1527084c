/*
 * After the win, finds the crate that is still whole and lets it hop to a spot 120 px left of the
 * hero, where it has the last word.
 */
import { call, jumpTo, on } from '@/engine';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { Aside, GROUND_Y, lastWord, setBodily } from '@/level/kit';
import type { map529 } from './map529';

/** The one that is left pushes itself forward. */
export class LastCrate extends Aside {
  override atWin(level: map529) {
    const crates = level.getComponentsInChildren(GameBoxFall);
    // The template `CC_nodeBox` is never a match, as it stays inactive. The `!` relies on each
    // broken crate having left a new one.
    const { node: crate } = crates.find(({ node, bBroken }) => node.activeInScene && !bBroken)!;
    return [
      call(() => setBodily(crate, false)),
      on(crate, jumpTo(0.5, level.nodeRole.x - 120, GROUND_Y, 60)),
      lastWord(crate, '来都来了，\n不拆拆我？', { toThe: 'left' }),
    ];
  }
}
