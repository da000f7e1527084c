import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GamePassword1 } from '@/level/components/GamePassword1';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { BlockProps } from './BlockProps';
import { BumpHop } from './BumpHop';
import { Look, SIZE } from './Look';

/** A block that tells a digit by its coins. The lock's `GamePasswordGroup` lists these. */
export const CodeBlock = ({
  name = 'password',
  y = 40,
  digit,
  children,
  ...at
}: BlockProps & { digit: number }) => (
  <node name={name} y={y} {...at} width={SIZE} height={SIZE} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider />
    <Look name="spr1" picture="bumpBlock" shown />
    <Look name="spr2" picture="bumpBlockEmpty" shown={false} />
    <BumpHop />
    <GamePassword1 targetNum={digit} />
    <AnswersTry />
    {children}
  </node>
);
