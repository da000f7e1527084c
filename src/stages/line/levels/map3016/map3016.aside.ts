import { call, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, remark } from '@/level/kit';

/** Height at which he meets who lives up there. */
const NEIGHBOURS = 4200;

/** Somebody has seen more of his kind. */
export class Local extends Aside {
  override during(level: mapBase) {
    return [
      until(() => level.nodeRole.y > NEIGHBOURS),
      call(() => remark(level.find('alien')!, '你找门？门在楼下！', 2.4)),
    ];
  }
}
