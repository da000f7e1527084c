import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { PlatformProps } from './Platform';

/** A wooden board to stand on. */
export const Board = ({ name = 'board', width = 128, children, ...at }: PlatformProps) => (
  <node name={name} {...at} width={width} height={28} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider friction={0.6} />
    <Sprite
      path="2d/game/ground/platformWood128"
      type="sliced"
      insets={{ left: 30, right: 30, top: 0, bottom: 0 }}
    />
    <AnswersTry />
    {children}
  </node>
);
