import { type Node, PolygonCollider, type PrefabChild, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';
import { AnswersTry, figureOf } from '@/level/kit';
import { HeroFate } from '@/level/kit/actors/HeroFate';
import { Ticklish } from '@/level/kit/actors/Ticklish';
import { BulletWhenFast } from './BulletWhenFast';
import { FLOOR } from './LineStage';
import { type Point, toVec } from './points';

/** He can't jump here. Narrow below, his body climbs whatever is under 24 px high, such as a stroke on the ground. */
const HALF: Point[] = [
  [5, 0],
  [28, 24],
  [28, 68],
  [14, 84],
];
export const WALKER_SHAPE = [...HALF, ...HALF.map(([x, y]): Point => [-x, y]).reverse()].map(toVec);

interface WalkerProps {
  x: number;
  /** Of his feet. */
  y?: number;
  gravityScale?: number;
  friction?: number;
  /** Parts of his, such as what he says to a finger; without them he giggles. */
  children?: PrefabChild;
}

/** The hero on his legs, in the player's outfit. Only the level makes him walk. */
export const Walker = ({ x, y = FLOOR, gravityScale = 3, friction, children }: WalkerProps) => (
  <node name="CC_nodeRole" x={x} y={y} width={66} height={88} anchorY={0} group={NodeGroup.actor}>
    <RigidBody gravityScale={gravityScale} fixedRotation allowSleep={false} />
    <BulletWhenFast />
    <PolygonCollider points={WALKER_SHAPE} friction={friction} />
    <GameHero bStageLine />
    <HeroFate />
    {children ?? [<AnswersTry />, <Ticklish />]}
  </node>
);

/** Who hangs in the air has no shadow under his feet. */
export const showShadow = (who: Node, bShown: boolean): void =>
  figureOf(who)!.setAttachment('shadow', bShown ? 'shadow' : null);
