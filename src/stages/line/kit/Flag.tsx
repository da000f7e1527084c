import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { AnswersTry } from '@/level/kit';
import { MeetsStrokes } from './MeetsStrokes';

/** Of its picture. */
const POLE = { x: 20 / 96, foot: 8, height: 220 };

interface FlagProps {
  x: number;
  /** Of its foot. */
  y: number;
  height: number;
}

/** No line gets past its pole. Everybody else does. */
export const Flag = ({ x, y, height }: FlagProps) => {
  const scale = height / (POLE.height - POLE.foot);
  return (
    <node name="flag" x={x} y={y - POLE.foot * scale} scale={scale} anchorX={POLE.x} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider width={8} height={POLE.height} offsetY={POLE.height / 2} />
      <MeetsStrokes />
      <Sprite path="2d/game/common/flagpole" />
      <AnswersTry />
    </node>
  );
};
