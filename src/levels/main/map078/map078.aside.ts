import { later, meanwhile } from '@/engine';
import { Aside, play, say, whenever } from '@/level/kit';
import type { map078 } from './map078';

/** The river god has a golden door to offer for whatever falls in. */
export class GoldenDoor extends Aside {
  override during(level: map078) {
    const { nodeRiverGodSpine: god, nodeGodRole: offer } = level;
    const aside = { hold: 2, at: { x: 44, y: 48 }, toThe: 'right' } as const;
    const askFor = () =>
      level.nodeDing.active ? '你掉的是这扇金门吗？' : '钉子？没看见。\n金门要吗？';
    const isSnatched = () => offer.parent !== level.nodeGod;
    return [
      meanwhile(whenever(isSnatched, play(god, 'anger'), say(god, '贪心！', { hold: 0.4 }))),
      whenever(
        () => level.nodeGodArea.active,
        later(() => say(god, askFor(), aside)),
      ),
    ];
  }
}
