import { BoxCollider, type PrefabChild, type PropertiesOf, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';
import { GROUND_Y } from '@/level/measures';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { HeroFate } from './HeroFate';
import { Ticklish } from './Ticklish';

/** His body is a little slimmer than his picture, so that he falls where the player sees him step off. */
const BODY = { width: 50, height: 84 };

interface Start {
  name?: string;
  x: number;
  /** Of his feet. */
  y?: number;
  /** Of his body: below 1 a force carries him farther. */
  density?: number;
}

/** A hero's node and body. Its child is the component that moves him. */
export const HeroBody = ({
  name = 'CC_nodeRole',
  x,
  y = GROUND_Y,
  density = 1,
  children,
}: Start & { children: PrefabChild }) => (
  <node name={name} x={x} y={y} width={66} height={88} anchorY={0} group={NodeGroup.actor}>
    <RigidBody gravityScale={3} fixedRotation bullet allowSleep={false} />
    <BoxCollider {...BODY} offsetY={BODY.height / 2} density={density} />
    {children}
    <HeroFate />
  </node>
);

/** The player's hero. Put him last, so that he walks in front of everything. */
export const Hero = ({ name, x, y, density, ...hero }: Start & PropertiesOf<GameHero>) => (
  <HeroBody name={name} x={x} y={y} density={density}>
    <GameHero {...hero} />
    <AnswersTry />
    <Ticklish />
  </HeroBody>
);
