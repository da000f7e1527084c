import { BoxCollider, color, RigidBody, Sprite, type Vec2 } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, Area, GROUND_Y, Lively, Picture } from '@/level/kit';

/** Where the pulley sets off, and where it stops. */
export const RIDE = { start: { x: 1010, y: 140 }, end: { x: 2420, y: 100 } };
/** Pixels from the pulley's axle down to its handle. */
export const HANDLE = 72;

export const Float = ({ x }: { x: number }) => (
  <node
    name="float"
    x={x}
    y={GROUND_Y}
    width={150}
    height={38}
    anchorY={1}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Picture path="2d/map140/float" anchorY={1} />
  </node>
);

export const Weapon = ({ number, x }: { number: number; x: number }) => (
  <Area name={`CC_nodeWeapon${number}`} x={x} width={80}>
    <Picture path={`2d/map140/weapon${number}`} x={-18} y={6} angle={55} anchorX={0.12}>
      <AnswersTry />
    </Picture>
  </Area>
);

/** It shrinks whoever it touches. */
export const Mushroom = ({ x }: { x: number }) => (
  <node name="prop" x={x} y={GROUND_Y} width={72} height={66} anchorY={0}>
    <RigidBody gravityScale={3} fixedRotation />
    <BoxCollider width={34} height={40} offsetY={20} friction={1} />
    <GameBodyMsg msgId={GameMsgIds.map4} />
    <Picture path="2d/map140/mushroom" anchorY={0}>
      <Lively breathe={0.06} period={1} />
    </Picture>
  </node>
);

const Mast = ({ x, y }: Vec2) => (
  <Picture
    path="2d/map140/mast"
    x={x}
    y={GROUND_Y - 4}
    anchorY={0}
    scaleY={(y - GROUND_Y + 18) / 290}
  />
);

export function ZipLine() {
  const { start, end } = RIDE;
  const slope = (end.y - start.y) / (end.x - start.x);
  const [left, right] = [start.x - 80, end.x + 60].map((x) => ({
    x,
    y: start.y + (x - start.x) * slope,
  }));
  return (
    <>
      <node
        name="CC_nodeSuoDao"
        {...left}
        width={right.x - left.x}
        height={5}
        anchorX={0}
        angle={(Math.atan(slope) * 180) / Math.PI}
        color={color('#3d5a80')}
      >
        <Sprite path="2d/ui/common/singleColor" />
      </node>
      <Mast {...left} />
      <Mast {...right} />
      <Picture name="CC_nodeChair" path="2d/map140/chair" {...start} anchorY={76 / 90}>
        <RigidBody type="static" />
        <BoxCollider width={100} height={90} offsetY={-45} sensor />
        <GameBodyMsg msgId={GameMsgIds.map3} count={1} />
        <AnswersTry />
      </Picture>
    </>
  );
}
