import { call, moveTo, on, put, quadOut } from '@/engine';
import { Aside, lastWord } from '@/level/kit';
import type { map535 } from './map535';

/** One of those that came out of the exit wants to go home. */
export class WantsHome extends Aside {
  override atWin({ nodeDoorEnd: { node: door }, nodeShark }: map535) {
    const shark = nodeShark.parent!.children.find(({ active }) => active)!;
    const y = door.y + 85;
    return [
      call(() => shark.stopAllActions()),
      on(shark, put({ x: door.x - 510, y, scaleX: -shark.scaleY })),
      on(shark, moveTo(0.9, door.x - 170, y).ease(quadOut)),
      lastWord(shark, '喂！\n那是我们家的门！', { at: { x: 30, y: 26 }, toThe: 'left' }),
    ];
  }
}
