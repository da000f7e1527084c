import { BoxCollider, type PrefabChild, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry } from '@/level/kit';
import type { Point } from './points';

const THICKNESS = 24;

/** The picture of a beam, at the size of its node. */
export const Wood = () => (
  <Sprite
    path="2d/game/ground/platformWood128"
    type="sliced"
    insets={{ left: 30, right: 30, top: 0, bottom: 0 }}
  />
);

interface BeamProps {
  name?: string;
  /** The ends of its upper side, the left one first. */
  from: Point;
  to: Point;
  children?: PrefabChild;
}

/** A wooden beam at any slant. */
export const Beam = ({ name = 'beam', from, to, children }: BeamProps) => {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  return (
    <node
      name={name}
      x={from[0] + dx / 2}
      y={from[1] + dy / 2}
      angle={(Math.atan2(dy, dx) * 180) / Math.PI}
      width={Math.hypot(dx, dy)}
      height={THICKNESS}
      anchorY={1}
      group={NodeGroup.platform}
    >
      <RigidBody type="static" />
      <BoxCollider friction={0.6} />
      <Wood />
      <AnswersTry />
      {children}
    </node>
  );
};

/** A pole far enough back to stop nobody, which shows what holds a beam up. */
export const Post = ({ x, from, to }: { x: number; from: number; to: number }) => (
  <node name="post" x={x} y={from - 6} width={18} height={to - from} anchorY={0}>
    <Sprite
      path="2d/game/line/post"
      type="sliced"
      insets={{ left: 0, right: 0, top: 12, bottom: 12 }}
    />
  </node>
);
