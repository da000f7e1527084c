import { all, later, meanwhile, moveTo, on, put, scaleTo, until } from '@/engine';
import { Aside, appear, lastWord, play, say, whenever, wornBy } from '@/level/kit';
import type { map093 } from './map093';

/** At the winch his words leave the swinging hook in sight. */
const BESIDE_HIM = { at: { x: -42, y: 40 }, toThe: 'left' } as const;

/** Somebody lives behind the door, and thinks little of people who knock with a hook. */
export class Lodger extends Aside {
  override during(level: map093) {
    const { nodeRole: hero, nodeMonster: lodger, nodeDoorEnd: door, nodeLine: line } = level;
    const isRiding = () => level._bRoleInGou && door._bOpened && line._bLineExtend;
    return [
      meanwhile(
        until(() => door._bOpened),
        meanwhile(say(door.node, '谁呀？\n吵死了……')),
        say(hero, '我怎么下去呢？', BESIDE_HIM),
      ),
      meanwhile(
        until(() => lodger.active),
        say(hero, '好沉！发财啦！', BESIDE_HIM),
        until(() => lodger.parent === level.nodeItemParent),
        later(() => say(lodger, wornBy(hero, 'maozi') ? '戴头盔？\n我踢屁股！' : '谁钩我家门？！')),
      ),
      whenever(
        isRiding,
        until(() => !isRiding()),
        say(hero, '呸呸，一嘴沙子！\n再来……'),
      ),
    ];
  }

  override atWin(level: map093) {
    const { nodeMonster: lodger, nodeDoorEnd: door } = level;
    const { x, y } = door.node;
    return [
      on(lodger, put({ x: x - 30, y, scale: 0 })),
      appear(lodger),
      play(lodger, 'dance'),
      on(lodger, all(scaleTo(0.3, 0.9), moveTo(0.3, x - 75, y))),
      lastWord(lodger, '稀客！进来坐~'),
    ];
  }
}
