import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { LetHeroPass } from '@/level/hero/LetHeroPass';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { Line } from '../speech/Line';
import { Retort } from '../speech/Retort';

interface HedgeProps {
  x?: number;
  y?: number;
  /** For whoever pokes it. */
  retort?: Line | readonly Line[];
}

/**
 * A bush that holds crates back while the hero walks through: put it before a wall, so that he always gets behind
 * what he has pushed there.
 */
export const Hedge = ({ x = -440, y = GROUND_Y, retort }: HedgeProps) => (
  <node name="hedge" x={x} y={y} width={70} height={12} anchorY={0} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider />
    <LetHeroPass />
    <node y={-3} anchorY={0}>
      <Sprite path="2d/game/common/bush" />
      <Lively sway={1} breathe={0.008} period={3.2} />
      <AnswersTry />
      {!!retort && <Retort line={retort} />}
    </node>
  </node>
);
