import { BoxCollider, type PropertiesOf, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';
import { HeroFate } from '@/level/hero/HeroFate';
import { GROUND_Y } from '../ground/Ground';

/** His body is a little slimmer than his picture, so that he falls where the player sees him step off. */
const BODY = { width: 50, height: 84 };

interface HeroProps extends PropertiesOf<GameHero> {
  name?: string;
  x: number;
  /** Of his feet. */
  y?: number;
}

/** The player's hero. Put him last, so that he walks in front of everything. */
export const Hero = ({ name = 'CC_nodeRole', x, y = GROUND_Y, ...hero }: HeroProps) => (
  <node name={name} x={x} y={y} width={66} height={88} anchorY={0} group={NodeGroup.actor}>
    <RigidBody gravityScale={3} fixedRotation bullet allowSleep={false} />
    <BoxCollider {...BODY} offsetY={BODY.height / 2} />
    <GameHero {...hero} />
    <HeroFate />
  </node>
);
