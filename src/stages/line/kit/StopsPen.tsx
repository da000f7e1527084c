import { BoxCollider, RigidBody } from '@/engine';

interface StopsPenProps {
  x: number;
  /** Of its foot. */
  y: number;
  width?: number;
  height: number;
}

/** Over a picture that looks solid: no line is drawn on behind it. Whatever moves passes in front. */
export const StopsPen = ({ width = 20, ...place }: StopsPenProps) => (
  <node name="stopsPen" {...place} width={width} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider sensor />
  </node>
);
