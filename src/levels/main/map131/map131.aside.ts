import { call, Label, on, put, until } from '@/engine';
import { Aside, lastWord, walkTo } from '@/level/kit';
import type { map131 } from './map131';

/** The stall closes with its last dumpling. Whom the signpost has sent off finds out in the end. */
export class SoldOut extends Aside {
  override during(level: map131) {
    const sign = level.find('stallSign')!.getComponentInChildren(Label)!;
    return [until(() => !level.nodeShopPos.children.length), call(() => (sign.text = '卖完收摊'))];
  }

  override atWin({ nodeMonster: monster }: map131) {
    return [
      on(monster, put({ x: -760 })),
      walkTo(monster, -430, { speed: 400, gait: 'run' }),
      lastWord(monster, '跑了三里地，\n粽子铺呢？！', { at: { x: 0, y: 95 } }),
    ];
  }
}
