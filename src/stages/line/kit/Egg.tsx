import { CircleCollider, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';
import { AnswersTry, Retort } from '@/level/kit';
import { HeroFate } from '@/level/kit/actors/HeroFate';

export const EGG_RADIUS = 30;
export const EGG_SIZE = { width: 2 * EGG_RADIUS, height: 2 * EGG_RADIUS };

/** The hero's, until he has put on the ball that the player has chosen. */
export const PLAIN_EGG = '2d/part/40001';

export interface EggProps {
  friction?: number;
  restitution?: number;
}

/** The body of somebody round, with its origin in the middle. It waits for a `Ufo` to drop it. */
export const Ball = ({
  name,
  children,
  ...surface
}: EggProps & { name: string; children: PrefabChild }) => (
  <node name={name} {...EGG_SIZE} group={NodeGroup.actor}>
    <RigidBody gravityScale={3} bullet allowSleep={false} />
    <CircleCollider radius={EGG_RADIUS} {...surface} />
    {children}
  </node>
);

/** The hero as a ball. His `Ufo` must be in the level, too. */
export const Egg = (surface: EggProps) => (
  <>
    <node name="egg" {...EGG_SIZE}>
      <Sprite path={PLAIN_EGG} sizeMode="custom" />
    </node>
    <Ball name="CC_nodeRole" {...surface}>
      <GameHero
        bStageLine
        nodeRoleCircle={ref('egg')}
        spriteCircle={ref('egg', Sprite)}
        spriteCircle1={ref('CC_nodeRoleCircle', Sprite)}
      />
      <HeroFate />
      <AnswersTry />
      <Retort line={['别戳，会散黄的！', '我没手没脚，\n上哪儿都靠滚~']} />
    </Ball>
  </>
);
