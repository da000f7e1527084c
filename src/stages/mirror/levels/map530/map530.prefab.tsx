/*
 * Lays out a level in which the exit stands on a ledge that can only be reached by way of a step
 * behind the hero and a long walkway. The three pads carry their chains as children, and a single
 * open lock waits, inactive, to be moved to whichever pad is unlocked. The key exists twice: as a
 * picture in the door's window, and as the inactive `CC_nodeKey` that can be dragged once it has
 * come out.
 */
import { Skeleton } from '@/engine';
import {
  Board,
  CardView,
  ExitDoor,
  FromAbove,
  GROUND_Y,
  Ground,
  Hero,
  Lively,
  Picture,
  Pit,
  Plant,
  Prop,
  Retort,
  Title,
} from '@/level/kit';
import { Pad } from '@/level/kit/pads';
import { MirrorLevel } from '@/stages/mirror/kit';
import { InchByInch } from './map530.aside';

/** Higher than he jumps. It overhangs, so that the key finds the ground everywhere. */
const LEDGE = { from: 190, y: GROUND_Y + 200 };
/** Behind him: the only way up begins with a step back. */
const STEP = { x: -250, y: GROUND_Y + 100 };
/**
 * The same x as the left edge of the step (-250 - 85), so the walkway covers the whole step and he
 * can jump straight up from one to the other.
 */
const WALKWAY_FROM = -335;
/** Above the pads. */
const IN_HAND = 950;

/**
 * The name is optional because only the open lock's skeleton is looked up by the level class;
 * those in the chains are never animated one by one.
 */
const Padlock = ({ name }: { name?: string }) => (
  <node name={name} y={-22} scale={0.9}>
    <Skeleton path="skeleton/lock" animation="idle" />
  </node>
);

/**
 * `lock` names the chains, not the pad. Hiding that node takes the padlock with it and leaves the
 * pad, which is also the parent that the open lock moves to.
 */
const ChainedPad = ({ move, lock }: { move: 'left' | 'right' | 'jump'; lock: string }) => (
  <Pad move={move}>
    <Picture name={lock} path="2d/map530/chains">
      <Padlock />
    </Picture>
  </Pad>
);

/**
 * Takes both ends instead of a middle and a width: the step from -335 to -165 becomes a board at
 * -250, 170 px wide.
 */
const Planks = ({ from, to, y }: { from: number; to: number; y: number }) => (
  <Board x={(from + to) / 2} y={y} width={to - from}>
    <FromAbove />
  </Board>
);

export const map530 = (
  <MirrorLevel name="map530" place="morning" entry={-420}>
    <Title text="寸步难行" x={-40} y={215} />
    <Pit from={LEDGE.from + 50} to={1040} y={LEDGE.y} />
    <Ground />
    <Picture path="2d/map530/scaffold" x={STEP.x} y={GROUND_Y - 2} anchorY={0} />
    <Planks from={STEP.x - 85} to={STEP.x + 85} y={STEP.y} />
    <Planks from={WALKWAY_FROM} to={LEDGE.from + 10} y={LEDGE.y} />
    <Ground name="ledge" {...LEDGE} depth={70} />
    <Prop name="pot" picture="2d/ui/map/b21" x={110} retort={'我也寸步难行，\n我抱怨了吗？'} />
    <Plant kind="little05" x={420} y={LEDGE.y} />
    <ExitDoor x={262} y={LEDGE.y}>
      <Picture name="CC_nodeKeyInWindow" path="2d/game/common/key" y={100} scale={0.5}>
        <Lively sway={14} period={1.2} />
      </Picture>
      <Retort line={'钥匙就一把，\n已经给你啦~'} />
    </ExitDoor>
    <Hero x={-40} />
    <InchByInch />
    <CardView />
    <ChainedPad move="left" lock="CC_nodeLeftLock" />
    <ChainedPad move="right" lock="CC_nodeRightLock" />
    <ChainedPad move="jump" lock="CC_nodeJumpLock" />
    <node name="CC_nodeOpenLock" active={false}>
      <Padlock name="CC_nodeLockSpine" />
      <Picture path="2d/game/common/key" x={24} y={-16} scaleX={-0.7} scaleY={0.7} />
      <node name="CC_nodeLockTouchArea" width={96} height={72} y={4} />
    </node>
    <node name="hand" zIndex={IN_HAND}>
      <node name="CC_nodeKey" width={84} height={64} anchorY={0} active={false}>
        <Picture path="2d/game/common/key" y={22} />
      </node>
    </node>
  </MirrorLevel>
);
