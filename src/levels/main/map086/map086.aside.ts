import { on, put } from '@/engine';
import { Aside, appear, lastWord, walkTo } from '@/level/kit';
import type { map086 } from './map086';

/** One of his mates brings it. */
export class NewsFromTheOffice extends Aside {
  override atWin({ nodeDoorEnd: exit, _company: company }: map086) {
    const coworker = company.at(-1)!;
    const { node } = coworker;
    coworker.enabled = false;
    node.stopAllActions();
    return [
      on(node, put({ x: exit.x - 420, opacity: 255 })),
      appear(node),
      walkTo(node, exit.x - 130, { speed: 320 }),
      lastWord(node, '老板说：明天\n搬两万块！', { at: { x: -34, y: 70 }, toThe: 'left' }),
    ];
  }
}
