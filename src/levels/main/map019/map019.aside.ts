import { call, meanwhile } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, whenever } from '@/level/kit';
import { Fans } from '@/sets/encore';

/** At the first jump, at the second, and at any more. */
export class FansCheer extends Aside {
  override during(level: mapBase) {
    const fans = level.getComponentInChildren(Fans)!;
    const cheer = (jump: number) =>
      whenever(
        () => level._role.jumpCount >= jump,
        call(() => fans.onJump(jump)),
      );
    return [1, 2, 3].map((jump) => meanwhile(cheer(jump)));
  }
}
