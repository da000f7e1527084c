import { Label, type PrefabChild, Skeleton, Sprite } from '@/engine';
import { AnswersTry, GROUND_Y, Lively, Picture } from '@/level/kit';

/** Height at which ghost and box wait. */
const WAITING = 125;

/** Its first child is the thread that it hangs by, with what ties it there. */
const Hanging = ({
  rope,
  name,
  x,
  top,
  tie,
  children,
}: {
  rope: string;
  name: string;
  x: number;
  top: number;
  tie?: PrefabChild;
  children: PrefabChild;
}) => (
  <node name={rope} x={x} y={WAITING}>
    <node name={name} width={84} height={90} anchorY={0}>
      <node y={top} width={6} height={640} anchorY={0}>
        <Sprite path="2d/game/common/rope" type="tiled" />
        {tie}
      </node>
      {children}
    </node>
  </node>
);

/** A puppet, as its crossbar shows. */
export const Ghost = ({ x }: { x: number }) => (
  <Hanging
    rope="CC_nodeShenZi"
    name="CC_nodeGhost"
    x={x}
    top={112}
    tie={<Picture path="2d/map151/crossbar" y={-20} />}
  >
    <node y={10}>
      <Skeleton path="skeleton/ghost" animation="idle" />
    </node>
  </Hanging>
);

export const JokerBox = ({ x }: { x: number }) => (
  <Hanging rope="CC_nodeShenZi2" name="CC_nodeGhostBox" x={x} top={66}>
    <node name="CC_nodeJoker" y={62} scale={0}>
      <Picture path="2d/map151/joker" anchorY={0}>
        <Lively sway={14} breathe={0.06} period={0.7} />
      </Picture>
    </node>
    <Picture path="2d/map151/box" anchorY={0} />
  </Hanging>
);

/** It waits beyond the widest screen. Its mouth is the only way out of the house. */
export const Monster = () => (
  <node name="CC_nodeMonster" x={1200} y={GROUND_Y - 4}>
    <Picture name="CC_nodeClaw" path="2d/map151/claw" x={-40} y={80} />
    <Picture path="2d/map151/monster" anchorY={0}>
      <Lively breathe={0.012} period={1.2} />
      <AnswersTry />
      <Picture name="CC_nodeXW" path="2d/map151/whirl" y={98} />
      <Picture path="2d/map151/teeth" y={98} />
      <Picture name="smitten" path="2d/map151/smitten" anchorY={0} active={false} />
      <node y={242}>
        <Label text="出口" fontSize={25} />
      </node>
    </Picture>
    <Picture name="CC_nodeZhaoyin" path="2d/map151/roar" x={-200} y={150} active={false} />
  </node>
);
