import { call, moveTo, on, put, quadIn } from '@/engine';
import { Aside, lastWord, sound, wobble } from '@/level/kit';
import type { map525 } from './map525';

/** It has found something else to pull at. */
export class MagnetClings extends Aside {
  override atWin({ nodeMagnet: magnet, nodeRole: hero }: map525) {
    return [
      on(magnet, put({ angle: 0 }), moveTo(0.5, hero.x - 88, hero.y + 62).ease(quadIn)),
      sound(130),
      call(() => wobble(magnet, null)),
      lastWord(magnet, '门上也有铁！\n我不走啦~', { at: { x: -20, y: 40 }, toThe: 'left' }),
    ];
  }
}
