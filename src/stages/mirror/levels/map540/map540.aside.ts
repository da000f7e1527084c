import { on, put } from '@/engine';
import { Aside, appear, GROUND_Y, lastWord, vanish, walkTo } from '@/level/kit';
import type { map540 } from './map540';

/** What has been washed off him is somebody, too. */
export class Leftover extends Aside {
  override atWin({ nodeBai: patches, nodeRoleHei: double, nodeRole: hero }: map540) {
    return [
      vanish(patches),
      on(double, put({ x: hero.x - 330, y: GROUND_Y, opacity: 255 })),
      appear(double),
      walkTo(double, hero.x - 105, { speed: 170 }),
      lastWord(double, '你擦干净了……\n那我是谁？！', { toThe: 'left' }),
    ];
  }
}
