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
  /** He may touch the hero. */
  harmless?: boolean;
}

/** The furball with a body: he falls, and stays where he lands. */
export const Monster = ({ name = 'CC_nodeMonster', y = FLOOR, harmless, ...at }: MonsterProps) => (
  <Figure name={name} who="monster" y={y} {...at}>
    <RigidBody gravityScale={3} fixedRotation />
    <BulletWhenFast />
    <PolygonCollider points={WALKER_SHAPE} friction={1} />
    {!harmless && <GameBodyMsg msgId={GameMsgIds.dead} />}
  </Figure>
);
