import { forever, jumpBy, meanwhile, moveBy, moveTo, on, seq, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import {
  Aside,
  appear,
  FlipBook,
  facingOf,
  Picture,
  Plant,
  say,
  vanish,
  whenever,
} from '@/level/kit';

/** Pixels by which it stays behind him, and in which it comes closer. */
const BEHIND = 105;
const STEP = 14;
/** Above the door he may come flying, and to its right is the button that he jumps with. */
const AT_ITS_FOOT = { below: true, toThe: 'left', at: { x: -36, y: 0 }, hold: 1.4 } as const;

/** Follows the hero while he looks the other way. When he turns round, it has always stood there. */
export const TreeWithLegs = ({ x }: { x: number }) => (
  <>
    <Plant kind="tree" x={x} retort="我只是棵树">
      <node y={-2} active={false}>
        <Picture path="2d/map001/treeRuns1" anchorY={0} />
        <Picture path="2d/map001/treeRuns2" anchorY={0} />
        <FlipBook every={0.11} />
      </node>
    </Plant>
    <WalkToTheDoor />
  </>
);

class WalkToTheDoor extends Aside {
  override during(level: mapBase) {
    const { nodeRole: hero } = level;
    const [tree, door] = [level.find('tree')!, level.find('CC_nodeDoorEnd')!];
    const [standing, running] = tree.children;
    const start = tree.x;
    const isUnseen = () => facingOf(hero) > 0 && hero.x > tree.x + BEHIND;
    const isCaught = () => facingOf(hero) < 0 && tree.x > start;
    const sneak = [
      until(isUnseen),
      vanish(standing),
      appear(running),
      on(tree, moveBy(0.1, STEP, 0)),
      vanish(running),
      appear(standing),
    ];
    return [
      meanwhile(forever(seq(...sneak))),
      meanwhile(whenever(isCaught, say(tree, '看什么看？\n我只是棵树', { hold: 1.4 }))),
      until(() => hero.x > -90),
      meanwhile(say(door, '站住！\n……对，就是你', AT_ITS_FOOT)),
      until(() => hero.x > 170),
      on(door, jumpBy(0.4, 0, 0, 30)),
      say(door, '逗你玩的！\n后面的门才会跑~', AT_ITS_FOOT),
    ];
  }

  /** Nobody looks any more. */
  override atWin(level: mapBase) {
    const [tree, door] = [level.find('tree')!, level.find('CC_nodeDoorEnd')!];
    const [standing, running] = tree.children;
    return [
      vanish(standing),
      appear(running),
      on(tree, moveTo(0.8, door.x - 100, tree.y)),
      on(tree, forever(jumpBy(0.4, 0, 0, 18))),
    ];
  }
}
