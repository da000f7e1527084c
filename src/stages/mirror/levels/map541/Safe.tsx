import { type Action, BoxCollider, Component, call, moveBy, on, RigidBody, seq } from '@/engine';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  appear,
  Flicker,
  FlipBook,
  LetHeroPass,
  Picture,
  sound,
  vanish,
  withLoop,
} from '@/level/kit';

/** Seconds of the drilling, and pixels that the cone goes in meanwhile. */
const DRILL = { seconds: 2, depth: 20 };
const SOUND = { spin: 115, split: 121 };

/** The looks of the safe. */
export class Drilling extends Component {
  /** It gives way to a finger, from 0 to 1 or -1. */
  turn(part: number): void {
    this.node.children[0].scaleX = 1 - Math.abs(part) * 0.3;
  }

  /** It spins to the right (1) or to the left (-1) on what is under it, until it splits. */
  drill(way: 1 | -1): Action {
    const { node } = this;
    const [whole, spinning, split] = node.children;
    return seq(
      call(() => void (spinning.scaleX = way)),
      vanish(whole),
      appear(spinning),
      withLoop(SOUND.spin, on(node, moveBy(DRILL.seconds, 0, -DRILL.depth))),
      vanish(spinning),
      appear(split),
      sound(SOUND.split),
    );
  }
}

const Spinning = () => (
  <node active={false}>
    <node name="CC_nodeAni">
      <FlipBook />
      <Picture path="2d/game/site/safe" />
      <Picture path="2d/map541/safeTurned" scaleX={-1} />
      <Picture path="2d/map541/safeBack" />
      <Picture path="2d/map541/safeTurned" />
    </node>
    <node name="CC_nodeAni2">
      <Flicker every={0.1} />
      <Picture path="2d/game/effect/speed" x={-92} y={16} />
      <Picture path="2d/game/effect/speed" x={92} y={-16} scaleX={-1} />
    </node>
    <node name="CC_nodeHuoHua" y={-48}>
      <FlipBook />
      {[1, -1].map((side) => (
        <node scaleX={side}>
          <Picture path="2d/game/effect/spark" x={22} y={-4} scale={1.2} />
          <Picture path="2d/game/effect/spark" x={-44} y={-14} scale={0.9} />
          <Picture path="2d/game/effect/spark" x={68} y={-26} scale={0.6} />
        </node>
      ))}
    </node>
  </node>
);

export const Safe = () => (
  <node name="CC_nodeBaoXianXiang" width={100} height={96} active={false}>
    <Picture path="2d/game/site/safe" />
    <Spinning />
    {/* What is let go in here comes down on its lid. */}
    <node name="overSafe" width={100} height={400} anchorY={0} />
    <Picture name="CC_nodeLieKai" path="2d/map541/safeSplit" active={false} />
    <RigidBody type="static" gravityScale={3} fixedRotation enabled={false} />
    <BoxCollider width={90} height={94} friction={1} />
    <LetHeroPass />
    <GameBodyMsgBottom msgId={GameMsgIds.map1} />
    <Drilling />
  </node>
);
