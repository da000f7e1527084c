import { until } from '@/engine';
import { Aside, say } from '@/level/kit';
import { Health } from '@/sets/guns';
import type { map109 } from './map109';

/** Beside the gunner's countdown, and below the health bar. */
const LEFT = { toThe: 'left', hold: 1.4 } as const;

/** It counts on its armour, and tells the shooter so. */
export class TankBrags extends Aside {
  override during({ nodeTank: tank }: map109) {
    const health = tank.getComponentInChildren(Health)!;
    return [
      until(() => health.hp < 7),
      say(tank, '越打越不疼！', LEFT),
      until(() => tank.find('anger')!.active),
      say(tank, '从外面是打不坏我的！', LEFT),
    ];
  }
}
