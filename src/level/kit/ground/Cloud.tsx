import { BoxCollider, RigidBody, Sprite } from '@/engine';
import { NodeGroup } from '@/framework';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { FromAbove } from './FromAbove';
import type { PlatformProps } from './Platform';

/** A cloud to stand on; whoever comes from below jumps through it. */
export const Cloud = ({ name = 'cloud', width = 160, children, ...at }: PlatformProps) => (
  <node
    name={name}
    {...at}
    width={width}
    height={(width * 64) / 160}
    anchorY={0.8}
    group={NodeGroup.platform}
  >
    <RigidBody type="static" />
    <BoxCollider width={width * 0.55} height={22} offsetY={-11} friction={0.6} />
    <FromAbove />
    <node width={width} height={(width * 64) / 160} y={-width * 0.1}>
      <Sprite path="2d/game/common/cloudPlatform" />
      <Lively breathe={0.025} period={3} />
    </node>
    <AnswersTry />
    {children}
  </node>
);
