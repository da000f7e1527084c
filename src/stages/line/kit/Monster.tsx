import { PolygonCollider, RigidBody } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Figure } from '@/level/kit';
import { BulletWhenFast } from './BulletWhenFast';
import { FLOOR } from './LineStage';
import { WALKER_SHAPE } from './Walker';

interface MonsterProps {
  name?: string;
  x: number;
  y?: number;
  facesLeft?: boolean;
  /** What the level hears when he touches the hero. */
  msgId?: GameMsgIds;
}

/** The furball with a body: he falls, and stays where he lands. */
export const Monster = ({
  name = 'CC_nodeMonster',
  y = FLOOR,
  msgId = GameMsgIds.dead,
  ...at
}: MonsterProps) => (
  <Figure name={name} who="monster" y={y} {...at}>
    <RigidBody gravityScale={3} fixedRotation />
    <BulletWhenFast />
    <PolygonCollider points={WALKER_SHAPE} friction={1} />
    <GameBodyMsg msgId={msgId} />
  </Figure>
);
