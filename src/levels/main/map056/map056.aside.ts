import { call, meanwhile, type Node, until } from '@/engine';
import {
  Aside,
  face,
  isSpeaking,
  lastWord,
  overlaps,
  remark,
  walkTo,
  whenever,
  wornBy,
} from '@/level/kit';
import type { map056 } from './map056';

/** What the hero thinks of each thing when he has it on. */
const FEELS = [
  '红是红，可不是包',
  '大吉大利……不收橘子？',
  '红包卡在里头，\n倒不出来！',
  '敲锣打鼓也没用',
];

/** He tries everything on; and the monster comes back when it has had a look into its packet. */
export class Generosity extends Aside {
  override during(level: map056) {
    const { nodeRole: hero, nodeHang, nodeMonster } = level;
    const feel = (line: string, i: number) =>
      meanwhile(
        whenever(
          () => !level.bGetRedPacket && wornBy(hero) === nodeHang[i],
          call(() => remark(hero, line, 2)),
        ),
      );
    const isOffered = (thing: Node) => wornBy(hero) !== thing && overlaps(thing, nodeMonster);
    return [
      until(() => isSpeaking(nodeMonster)),
      ...FEELS.map(feel),
      whenever(
        () => nodeHang.some(isOffered),
        call(() => remark(hero, '他只收红包，\n别的不要！', 2)),
      ),
    ];
  }

  override atWin({ nodeMonster: monster, nodeRole: hero }: map056) {
    const how = { at: { x: -55, y: 65 }, toThe: 'left' } as const;
    return [
      walkTo(monster, 265, { speed: 480 }),
      face(monster, hero),
      lastWord(monster, '我拆开一看……\n就一毛钱？！', how),
    ];
  }
}
