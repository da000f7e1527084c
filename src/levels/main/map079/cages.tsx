import { BoxCollider, Label, RigidBody, ref, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { AnswersTry, Figure, GROUND_Y, OnBone, Picture, Retort } from '@/level/kit';
import { INK } from '@/shell/kit/pieces';

/** Pixels from the middle of the hero's cage to its doors, and its height. */
export const HALF = 82;
const HEIGHT = 170;
/** Higher than anybody jumps. */
const SKY = 600;

const Solid = ({ name = 'solid', x = 0, y = 0, width = 10, height = SKY, active = true }) => (
  <node name={name} x={x} y={y} width={width} height={height} anchorY={0} active={active}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
  </node>
);

const Chain = ({ y }: { y: number }) => (
  <node y={y} width={14} height={480} anchorY={0} opacity={170}>
    <Sprite path="2d/game/common/chain" type="tiled" />
  </node>
);

const Door = ({ name = '', x = 0, angle = 0 }) => (
  // Mirrored, so that the left door opens outwards by a turn to the left.
  <node x={x} y={HEIGHT} scaleX={-1}>
    <Picture name={name} path="2d/map079/cageDoor" anchorY={0.96} angle={angle}>
      <AnswersTry />
    </Picture>
  </node>
);

const Flap = ({ name = '', side = 1 }) => (
  <node name={name} x={side * HALF}>
    <Picture path="2d/map079/flap" anchorX={0} anchorY={1} scaleX={-side} />
  </node>
);

/** The only way on leads through it. */
export const HeroCage = ({ x }: { x: number }) => (
  <node name="CC_nodeCage1" x={x} y={GROUND_Y} width={2 * HALF} height={HEIGHT} anchorY={0}>
    <Chain y={HEIGHT + 8} />
    <Picture path="2d/map079/cageBars" anchorY={0} />
    <Door name="CC_nodeCageLeft1" x={-HALF} angle={120} />
    <Door name="CC_nodeCageRight1" x={HALF} />
    <Flap name="CC_nodeCageLeftBottom1" side={-1} />
    <Flap name="CC_nodeCageRightBottom1" side={1} />
    <Solid y={HEIGHT} width={2 * HALF} />
    <Solid name="CC_nodeWallLeft" x={-HALF} active={false} />
    <Solid name="CC_nodeWallRight" x={HALF} />
    <Solid name="CC_nodeFloor" y={-16} width={2 * HALF} height={16} />
    <AnswersTry />
  </node>
);

/** It looks like an icon on a phone, and goes the way of one. */
export const ChampionCage = ({ x, y }: { x: number; y: number }) => (
  <node x={x} y={y}>
    <Chain y={78} />
    <node name="CC_nodeCage2Anchor">
      <node name="CC_nodeCage2" width={170} height={170}>
        <Picture path="2d/map079/iconBack" />
        <Figure name="CC_nodeRoleMonster1" who="imp" y={-70} facesLeft>
          <Retort line="急什么，比赛还没开始" />
          <Picture path="2d/map079/crown" y={14}>
            <OnBone bone="maozi" />
          </Picture>
        </Figure>
        <Picture path="2d/map079/iconBars" />
        <node y={-99}>
          <Label text="冠军" fontSize={26} outlineWidth={2} outlineColor={INK} />
        </node>
        <node name="CC_buttonCageHide2" x={-72} y={72} width={84} height={84} active={false}>
          <ScleableButton />
          <Picture path="2d/map079/delete" />
        </node>
        <AnswersTry />
        <Retort line="急什么，比赛还没开始" by={ref('CC_nodeRoleMonster1')} />
      </node>
    </node>
  </node>
);
