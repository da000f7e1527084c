import { BoxCollider, RigidBody } from '@/engine';
import { NodeGroup } from '@/framework';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry } from '@/level/touch/AnswersTry';
import type { BlockProps } from './BlockProps';
import { BumpHop } from './BumpHop';
import { Look, SIZE } from './Look';

/** Full, struck, and struck again; then it is empty. */
const BUMP_LOOKS = ['bumpBlock', 'bumpBlockStruck', 'bumpBlockStruckTwice'];

/**
 * A block to bump from below: the level hears `msgId` so many times. Its looks are the children "spr1" (full),
 * "spr2" and so on, of which the last is empty. What jumps out of it is made by `popOut`.
 */
export const BumpBlock = ({
  name = 'box',
  y = 40,
  msgId = GameMsgIds.map1,
  count = -1,
  looks = 2,
  children,
  ...at
}: BlockProps & { msgId?: GameMsgIds; count?: number; looks?: 2 | 3 | 4 }) => (
  <node name={name} y={y} {...at} width={SIZE} height={SIZE} group={NodeGroup.platform}>
    <RigidBody type="static" />
    <BoxCollider />
    {[...BUMP_LOOKS.slice(0, looks - 1), 'bumpBlockEmpty'].map((picture, i) => (
      <Look name={`spr${i + 1}`} picture={picture} shown={i === 0} />
    ))}
    <BumpHop />
    <GameBodyMsgBottom msgId={msgId} count={count} />
    <AnswersTry />
    {children}
  </node>
);
