import { BoxCollider, type PrefabChild, RevoluteJoint, RigidBody, ref, Sprite } from '@/engine';
import { AnswersTry } from '@/level/kit';
import { Wood } from './Beam';

const THICKNESS = 24;

interface SeesawProps {
  name: string;
  /** Of its hinge. */
  x: number;
  y: number;
  /** Pixels that it reaches to each side of the hinge. */
  left: number;
  right: number;
  angle?: number;
  /** Degrees that it may turn from there, clockwise (below 0) and the other way. */
  turns: [number, number];
  /** Newton metres that it takes to move it. */
  stiffness?: number;
  damping?: number;
  children?: PrefabChild;
}

/** A beam on a hinge. */
export const Seesaw = ({
  name,
  x,
  y,
  left,
  right,
  angle = 0,
  turns,
  stiffness = 0,
  damping = 0,
  children,
}: SeesawProps) => (
  <>
    <node
      name={name}
      x={x}
      y={y}
      angle={angle}
      width={left + right}
      height={THICKNESS}
      anchorX={left / (left + right)}
    >
      <RigidBody angularDamping={damping} />
      <BoxCollider density={3} friction={0.6} />
      <RevoluteJoint
        connectedBody={ref(`${name}Hinge`, RigidBody)}
        enableLimit
        lowerAngle={turns[0]}
        upperAngle={turns[1]}
        friction={stiffness}
      />
      <Wood />
      <AnswersTry />
      {children}
    </node>
    <node name={`${name}Hinge`} x={x} y={y}>
      <RigidBody type="static" />
      <Sprite path="2d/game/line/hinge" />
    </node>
  </>
);
