/*
 * Lays out a path with two spiked holes, a stone hanging above each, and two thorns chained to one
 * pivot in the middle. The level holds stones and thorns still and releases them together at the
 * first stroke, finding them by their CC_ names. The sizes of holes and stones depend on each
 * other, because a stone that has dropped must fill its hole and become part of the path.
 */
import { BoxCollider, CircleCollider, DistanceJoint, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { AnswersTry, CardView, ExitDoor, Ground, Pit, Platform, Retort, Spikes } from '@/level/kit';
import { Hint, LineStage, Walker } from '@/stages/line/kit';
import { Chain } from './Chain';
import { Bedtime } from './map3014.aside';

const PATH = -190;
const LEDGE = -44;
const PIVOT = { x: 0, y: 186 };
const STONE = { width: 100, height: 64 };
/**
 * The floor of a hole is one stone height below the path, -190 - 64 = -254, so a stone lying in it
 * ends flush with PATH. The hole is 108 wide and the stone 100, which leaves 4 on either side.
 */
const HOLE = { x: 110, half: 54, y: PATH - STONE.height };

/**
 * The spikes stand on a floor of their own at HOLE.y, and that floor is also what the stone comes
 * to rest on.
 */
const Hole = ({ x }: { x: number }) => (
  <>
    <Pit from={x - HOLE.half} to={x + HOLE.half} y={PATH} />
    <Spikes x={x} y={HOLE.y} width={2 * HOLE.half}>
      <Retort line="掉下来？我扎着呢~" />
    </Spikes>
    <Ground from={x - HOLE.half} to={x + HOLE.half} y={HOLE.y} flush bare />
  </>
);

/**
 * The rotation is fixed because a tilted stone would jam in the narrow hole or stick out of the
 * path.
 */
const Wall = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={60} {...STONE}>
    <RigidBody gravityScale={3} fixedRotation />
    <BoxCollider density={4} friction={0.6} />
    <Sprite path="2d/map3014/stone" />
    <AnswersTry />
    <Retort line="别戳，让我躺下" />
  </node>
);

/**
 * Chain and thorn must stay siblings, since Chain measures from its own x and y to those of the
 * thorn. The height of 48 is only a start value that Chain overwrites in each lateUpdate. Touching
 * the thorn reports the dead message.
 */
const Thorn = ({ name, x }: { name: string; x: number }) => (
  <>
    <node {...PIVOT} width={14} height={48} anchorY={1}>
      <Sprite path="2d/game/common/chain" type="tiled" />
      <Chain end={ref(name)} />
      <AnswersTry />
      <Retort line={['别拽，两头都沉着呢！', '再拽就成秋千了！']} by={ref('pivot')} />
    </node>
    <node name={name} x={x} y={132}>
      <RigidBody />
      <CircleCollider radius={32} />
      <DistanceJoint connectedBody={ref('pivot', RigidBody)} />
      <Sprite path="2d/map3014/thorn" />
      <AnswersTry />
      <Retort line={['嘶——扎手吧？', '别松手，我会荡过去！']} />
      <GameBodyMsg msgId={GameMsgIds.dead} />
    </node>
  </>
);

/**
 * The hint arches over the stones at 118, while their tops are at 60 + 32 = 92, so they can fall
 * freely beneath it. Its ends at -20 come down over the two ledges at -44.
 */
export const map3014 = (
  <LineStage name="map3014" title="进门就过关了！" place="forest" pits={false} cat={[-490, PATH]}>
    <Hole x={-HOLE.x} />
    <Hole x={HOLE.x} />
    <Ground name="CC_nodeGroud" to={-HOLE.x - HOLE.half} y={PATH} />
    <Ground from={HOLE.half - HOLE.x} to={HOLE.x - HOLE.half} y={PATH} />
    <Ground from={HOLE.x + HOLE.half} y={PATH} />
    <Platform x={-330} y={LEDGE} width={110} />
    <Platform x={330} y={LEDGE} width={110} />
    <Thorn name="CC_nodeThorn1" x={-300} />
    <Thorn name="CC_nodeThorn2" x={300} />
    <node name="pivot" {...PIVOT}>
      <RigidBody type="static" />
      <Sprite path="2d/map3014/pivot" />
      <AnswersTry />
      <Retort line={['别拧！我一松全掉下来', '两个都归我吊，累啊……']} />
    </node>
    <Wall name="CC_nodeWall1" x={-HOLE.x} />
    <Wall name="CC_nodeWall2" x={HOLE.x} />
    <ExitDoor x={446} y={PATH}>
      <Retort line={['没锁！路不好走而已', '坑是石头砸的，\n不赖我~']} />
    </ExitDoor>
    {/* The door, and the stones in their beds. */}
    <CardView at={ref('CC_nodeWall2')} above={122} width={840} />
    <Bedtime y={PATH} beds={[-HOLE.x, HOLE.x]} door={446} />
    <Walker x={-420} y={PATH} />
    <Hint
      first={[
        [-336, -20],
        [-220, 118],
        [220, 118],
        [336, -20],
      ]}
    />
  </LineStage>
);
