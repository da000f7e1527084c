import { CircleCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';
import { HeroFate } from '@/level/kit/actors/HeroFate';
import { GLIDER_RADIUS, Leaning } from './Leaning';

interface GlidingHeroProps {
  x: number;
  y: number;
  gravityScale?: number;
}

/** The hero on skis or wheels: round and without friction. He hangs still until the level lets him go. */
export const GlidingHero = ({ x, y, gravityScale = 3 }: GlidingHeroProps) => (
  <node name="CC_nodeRole" x={x} y={y} width={66} height={88} anchorY={0} group={NodeGroup.actor}>
    <RigidBody type="static" gravityScale={gravityScale} fixedRotation bullet allowSleep={false} />
    <CircleCollider radius={GLIDER_RADIUS} offsetY={GLIDER_RADIUS} friction={0} />
    <GameHero />
    <HeroFate />
    <Leaning />
  </node>
);
