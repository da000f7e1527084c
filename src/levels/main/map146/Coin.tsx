import { BoxCollider, type NodeProps, RigidBody } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, GROUND_Y, Picture } from '@/level/kit';

/** The y of a coin that lies on the ground. */
export const LYING = GROUND_Y + 23;

/** Money, with room for a thumb around it. While it has its body, it sends `map3` when the hero walks into it. */
export const Coin = ({
  picture = '2d/game/common/coin',
  ...at
}: NodeProps & { picture?: string }) => (
  <node zIndex={2} {...at} width={68} height={68}>
    <RigidBody type="kinematic" enabled={false} />
    <BoxCollider width={36} height={40} sensor tag={100} />
    <GameBodyMsg msgId={GameMsgIds.map3} />
    <Picture path={picture} />
    <AnswersTry />
  </node>
);

/** What the money tree drops. */
export const nodeQianPre = <Coin name="nodeQianPre" />;
