import { delay, later, meanwhile, on, tweenTo, until } from '@/engine';
import { GameDragBody } from '@/level/components/GameDragBody';
import { Aside, overlaps, say } from '@/level/kit';
import type { map060 } from './map060';

/** Pixels from the hero's middle to where a nose touches the finger. */
const AT_FINGER = 95;
const WONDERS = ['咦，人呢？', '嗯……\n有股鸡蛋味', '这手指\n好香啊~', '呸，是咸的！'];

/** No crate hides him, and night after night another ghost sniffs at the finger on him. */
export class Sniffers extends Aside {
  override during(level: map060) {
    const { nodeMonsters: ghosts, nodeRole: hero } = level;
    const sniff = (line: string, i: number) => {
      const [nose, side] = i % 2 ? [ghosts.node.children[3], -1] : [ghosts.node.children[2], 1];
      return [
        until(() => ghosts.areOut && level.bTouchedRole),
        on(nose, delay(0.3), tweenTo(0.35, { x: side * AT_FINGER })),
        later(() => (level.bEnd ? [] : say(nose, line))),
        on(nose, tweenTo(0.35, { x: nose.x })),
        until(() => !ghosts.areOut),
      ];
    };
    const crates = level.getComponentsInChildren(GameDragBody);
    return [
      meanwhile(
        until(() => level.bEnd && crates.some(({ node }) => overlaps(node, hero))),
        say(ghosts.node.children[1], '箱子可挡不住我们！'),
      ),
      delay(1),
      say(hero, '天黑了谁护着我？'),
      ...WONDERS.flatMap(sniff),
    ];
  }
}
