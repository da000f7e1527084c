import { until } from '@/engine';
import { Aside, lastWord, say } from '@/level/kit';
import type { map064 } from './map064';

/** He kicks about in the air. The shark beside the island has taken aim as well. */
export class AboveSharks extends Aside {
  override during(level: map064) {
    const { controls, nodeShanParent: parachute } = level;
    const isKicking = () => level._bRoleFall && !parachute.isOpen && controls.isPressed('jump');
    return [until(isKicking), say(level.nodeRole, '没处蹬啊！\n背包还这么沉……')];
  }

  override atWin(level: map064) {
    const shark = level.find('CC_nodeSharks')!.children[2];
    return [lastWord(shark, '我也瞄准了……\n嘴都张酸了')];
  }
}
