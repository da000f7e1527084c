import { call, delay, forever, jumpTo, later, type Node, on, seq, until } from '@/engine';
import { Aside, appear, type CutScene, cutScene, vanish, wobble } from '@/level/kit';
import type { map035 } from './map035';

/** Seconds that it rests under a hat, and that it takes to the next. */
const REST = 1.3;
const DASH = 0.4;

/** The cheat, for whoever looks: behind the hats the key slips from one to another, until the first is lifted. */
export class SneakingKey extends Aside {
  override during(level: map035) {
    const key = level.find('sneak')!;
    const hats = level.nodeMagicHat;
    const xOf = (hat: Node) => key.parent!.convertToNodeSpaceAR(hat.worldPosition).x;
    const dash = (from: Node, to: Node) => [
      delay(REST),
      call(() => wobble(from, null)),
      later(() => on(key, jumpTo(DASH, xOf(to), key.y, 12, 3))),
      call(() => wobble(to, null)),
    ];
    let run: CutScene;
    const sneak = () => {
      key.x = xOf(hats.at(-1)!);
      run = cutScene(level, forever(seq(...hats.flatMap((hat, i) => dash(hats.at(i - 1)!, hat)))));
    };
    return [
      until(() => level.nodeKeyFalse.every(({ active }) => !active)),
      appear(key),
      call(sneak),
      until(() => level._openCount > 0),
      call(() => run.stop()),
      vanish(key),
    ];
  }
}
