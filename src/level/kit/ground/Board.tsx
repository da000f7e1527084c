import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { PlatformProps } from './Platform';

interface BoardProps extends PlatformProps {
  /** Width that holds him up: at the very end of a narrow board he would seem to stand on air. */
  bears?: number;
}

/** A wooden board to stand on. */
export const Board = ({
  name = 'board',
  width = 128,
  bears = width,
  children,
  ...at
}: BoardProps) => (
  <node name={name} {...at} width={width} height={28} anchorY={1} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider width={bears} friction={0.6} />
    <Sprite
      path="2d/game/ground/platformWood128"
      type="sliced"
      insets={{ left: 30, right: 30, top: 0, bottom: 0 }}
    />
    <AnswersTry />
    {children}
  </node>
);
