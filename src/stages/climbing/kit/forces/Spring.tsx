import { BoxCollider, RigidBody } from '@/engine';
import { AnswersTry, Picture } from '@/level/kit';
import { Bounce } from './Bounce';

/** Throws whoever steps on it 420 px high. */
export const Spring = ({ name, x, y }: { name: string; x: number; y: number }) => (
  <node name={name} x={x} y={y} width={20} height={24} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider sensor />
    <Picture name="look" path="2d/game/common/spring" y={-2} anchorY={0} scaleY={0.7}>
      <AnswersTry />
    </Picture>
    <Bounce />
  </node>
);
