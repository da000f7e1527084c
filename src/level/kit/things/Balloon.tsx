import {
  BoxCollider,
  CircleCollider,
  type PrefabChild,
  RigidBody,
  RopeJoint,
  ref,
  Sprite,
  type Vec2,
} from '@/engine';
import { GameClickBalloon } from '@/level/components/GameClickBalloon';
import { GameClickBalloon1 } from '@/level/components/GameClickBalloon1';
import { GameRope } from '@/level/components/GameRope';
import { GameRope1 } from '@/level/components/GameRope1';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Buoyant } from './Buoyant';

interface BalloonProps {
  name?: string;
  x: number;
  y: number;
  color?: 'Blue' | 'Green' | 'Red' | 'Yellow';
  /** Name of the node that hangs on it. */
  carries: string;
  /**
   * Names of the bodies to which the player can tie it, first that of a key, which sets it free when it is taken. Such
   * a balloon is torn off and carried about, not burst.
   */
  catches?: string[];
  /** Where its rope is tied to that node, in that node's space. */
  at?: Vec2;
  /** Pixels of rope. */
  rope?: number;
  /** Height at which it floats; without one it rises for ever. */
  height?: number;
  /** Its greatest lift, as a share of gravity. */
  lift?: number;
  /** In place of its picture. */
  look?: PrefabChild;
  children?: PrefabChild;
}

const KNOT = { x: 0, y: -36 };

/** The loose end ties itself to what it touches. */
const Hook = ({ balloon, rope, catches }: { balloon: string; rope: number; catches: string[] }) => (
  <>
    <RigidBody type="static" />
    <BoxCollider width={28} height={rope} offsetY={-rope / 2} sensor />
    <GameRope1 targetNames={catches} balloonNode={ref(balloon)} bRefreshPhysicCollider />
  </>
);

/** A balloon that carries something, until the player bursts it or ties it to something else. */
export const Balloon = ({
  name = 'balloon',
  x,
  y,
  color = 'Red',
  carries,
  catches,
  at = { x: 0, y: 0 },
  rope = 90,
  height,
  lift = 3,
  look,
  children,
}: BalloonProps) => (
  <node name={name} x={x} y={y} width={56} height={76}>
    <RigidBody gravityScale={-lift} fixedRotation linearDamping={1.6} />
    <CircleCollider radius={26} offsetY={8} density={0.15} friction={0} />
    <LetHeroPass />
    <RopeJoint
      connectedBody={ref(carries, RigidBody)}
      anchor={KNOT}
      connectedAnchor={at}
      maxLength={rope}
    />
    <node name={`${name}Rope`} {...KNOT} width={4} height={rope} anchorY={1} zIndex={-1}>
      <Sprite path="2d/game/common/string" />
      {!!catches && <Hook balloon={name} rope={rope} catches={catches} />}
    </node>
    {look ?? (
      <node>
        <Sprite path={`2d/game/common/balloon${color}`} />
        <AnswersTry />
        <Lively breathe={0.02} sway={3} />
      </node>
    )}
    <GameRope ropeNode={ref(`${name}Rope`)} />
    {catches ? (
      <GameClickBalloon1 jointRef={ref(name, RopeJoint)} ropeRef={ref(`${name}Rope`, GameRope1)} />
    ) : (
      <GameClickBalloon />
    )}
    {height !== undefined && <Buoyant height={height} lift={lift} />}
    {children}
  </node>
);
