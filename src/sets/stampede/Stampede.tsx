import { CircleCollider, RigidBody, ref } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Picture } from '@/level/kit/things/Picture';
import { GROUND_Y } from '@/level/measures';
import { Rolling } from './Rolling';

const RADIUS = 38;
/** They are nearly all fur, so that a heavy thing holds up all six. */
const DENSITY = 0.05;
/** Pixels by which each is behind the first. */
const PACK = [0, 85, 190, 272, 370, 455];

interface StampedeProps {
  /** Of the first; the others wait to his left. */
  x: number;
  /** Of the ground. */
  y?: number;
  /** They have weight, and things can hold them up. Otherwise they go through everything. */
  solid?: boolean;
}

/** Six furballs, `CC_nodeMonster1` to `6`, who roll when they are moved and send `map1` when they touch the hero. */
export const Stampede = ({ x, y = GROUND_Y, solid }: StampedeProps) => (
  <>
    {PACK.map((behind, i) => (
      <node
        name={`CC_nodeMonster${i + 1}`}
        x={x - behind}
        y={y + RADIUS}
        width={2 * RADIUS}
        height={2 * RADIUS}
      >
        <RigidBody type={solid ? 'dynamic' : 'static'} gravityScale={3} fixedRotation />
        <CircleCollider radius={RADIUS} density={DENSITY} friction={0} sensor={!solid} />
        <Picture name={`CC_nodeMonsterSprite${i + 1}`} path="2d/game/stampede/furball" />
        <Rolling picture={ref(`CC_nodeMonsterSprite${i + 1}`)} radius={RADIUS} />
        <GameBodyMsg msgId={GameMsgIds.map1} />
      </node>
    ))}
  </>
);
