import { meanwhile, on, put, until } from '@/engine';
import { Aside, appear, lastWord, say, standsAt, walkTo, whenever } from '@/level/kit';
import { Melon } from './Melon';
import type { map112 } from './map112';

/** Who tries the door hears who has the key. Who waits for the box has time to think. And she has looked at what she got. */
export class MelonsAndSeeds extends Aside {
  override during(level: map112) {
    const melons = level.find('CC_nodeGuaParent')!;
    const isOneRipe = () => melons.getComponentsInChildren(Melon).some(({ isRipe }) => isRipe);
    const { nodeRole: hero, nodeDoorFalse: door, nodeKey: key } = level;
    const isLockedOut = () => !key.active && standsAt(hero, door.node);
    return [
      meanwhile(whenever(isLockedOut, say(hero, '钥匙在她手里'))),
      until(isOneRipe),
      say(hero, '一个瓜里，得有多少籽呀？', { hold: 2.5 }),
    ];
  }

  override atWin({ nodeNpc: neighbour, nodeRole: hero }: map112) {
    return [
      on(neighbour, put({ x: hero.x, opacity: 255 })),
      appear(neighbour),
      walkTo(neighbour, hero.x + 130),
      lastWord(neighbour, '粒粒皆辛苦？\n辛苦的是瓜！', { at: { x: 34, y: 76 }, toThe: 'right' }),
    ];
  }
}
