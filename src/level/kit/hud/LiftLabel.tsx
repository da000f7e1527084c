import { BoxCollider, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { FromAbove } from '../ground/FromAbove';
import { Retort } from '../speech/Retort';
import { HudLabel } from './hud';
import { LabelLift } from './LabelLift';

const ROPES = [-48, 48];

/** The level's label runs up and down on two ropes, and carries the hero. Put it before the ground, which hides their ends. */
export const LiftLabel = ({ children }: { children?: PrefabChild }) => (
  <HudLabel>
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <FromAbove tolerance={0} />
    <LabelLift hero={ref('CC_nodeRole')} />
    <node name="ropes" width={130} height={1600} zIndex={-1}>
      {ROPES.map((x) => (
        <node x={x} width={8} height={1600}>
          <Sprite path="2d/game/common/rope" type="tiled" />
        </node>
      ))}
      <AnswersTry />
      <Retort line={'绳子结实得很，\n吊着什么呢？'} by={ref('CC_nodeRole')} />
    </node>
    {children}
  </HudLabel>
);
