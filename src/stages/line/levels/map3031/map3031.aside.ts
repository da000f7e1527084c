import { call, jumpTo, on, Sprite, until } from '@/engine';
import { Aside, appear, lastWord, remark, sound, vanish } from '@/level/kit';
import type { map3031 } from './map3031';

/** The x between which somebody is seen whole. */
const IN_VIEW = 430;
/** Pixels that the tub hops: they may be on the ledge or below it. */
const HOP = 60;
const SPLASH = 127;
const AT_ITS_RIM = { at: { x: 66, y: 76 }, toThe: 'right' } as const;

/** What the furballs run from is their bath. Held up by the wall, they are caught. */
export class BathTime extends Aside {
  override during({ nodeMonster: [first] }: map3031) {
    return [until(() => first.x > -IN_VIEW), call(() => remark(first, '快跑！它追来了！'))];
  }

  override atWin({ nodeMonster, nodeTub: tub }: map3031) {
    const [last, ...others] = nodeMonster
      .filter(({ x }) => Math.abs(x) < IN_VIEW)
      .sort((one, other) => one.x - other.x);
    if (!last) return [];
    const takeFright = () => {
      for (const monster of others) {
        const face = monster.getComponentInChildren(Sprite)!;
        face.path = '2d/map3031/scared';
        face.node.angle = 0;
      }
    };
    return [
      appear(tub),
      call(takeFright),
      on(tub, jumpTo(0.7, last.x, last.y - last.height / 2, HOP)),
      sound(SPLASH),
      vanish(last),
      appear(tub.find('bather')!),
      lastWord(tub, '别跑呀，该洗澡啦！', AT_ITS_RIM),
    ];
  }
}
