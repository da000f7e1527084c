import { PolygonCollider, RigidBody } from '@/engine';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { LetPenPass } from '@/level/components/LetPenPass';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Figure, Ground, Key, LetHeroPass, LockedExit, Plant, Prop, Sea } from '@/level/kit';
import { Crag, FLOOR, Hint, LineStage, WALKER_SHAPE, Walker } from '@/stages/line/kit';
import { Thief } from './map3027.aside';

const RIVER = { from: 120, to: 310 };
/** He is so short that the key on his head is within the hero's reach. */
const THIEF = 0.8;

export const map3027 = (
  <LineStage name="map3027" title="有小偷！！！" place="morning" pits={false} cat={[-480, FLOOR]}>
    <Sea y={-245} sharks={[215]} still />
    <Crag
      name="kerb"
      points={[
        [500, FLOOR - 8],
        [500, FLOOR + 16],
        [540, FLOOR + 18],
        [556, FLOOR - 8],
      ]}
    />
    <Ground name="CC_nodeGround" to={RIVER.from} y={FLOOR} />
    <Ground from={RIVER.to} y={FLOOR} />
    <Prop picture="2d/map3027/wanted" x={-310} y={FLOOR} />
    <LockedExit x={436} y={FLOOR} />
    <node
      name="CC_nodeRoleMonster"
      x={-200}
      y={FLOOR}
      width={56}
      height={68}
      anchorY={0}
      opacity={0}
    >
      <RigidBody type="static" gravityScale={3} fixedRotation bullet allowSleep={false} />
      <PolygonCollider
        points={WALKER_SHAPE.map(({ x, y }) => ({ x, y: y * THIEF }))}
        friction={0}
        density={0.05}
      />
      <LetHeroPass />
      <LetPenPass />
      <Figure name="CC_nodeRoleMonsterSpine" who="thief" y={0} scale={THIEF} />
    </node>
    <Plant name="CC_nodeBush" kind="bushBerries" x={-200} y={FLOOR} scale={1.1} />
    <Key x={10} y={FLOOR + 50}>
      <GameBodyMsg3 msgId={GameMsgIds.map1} />
      <LetPenPass />
    </Key>
    <Walker x={-410} />
    <Thief />
    <Hint
      first={[
        [70, FLOOR + 24],
        [472, FLOOR + 24],
        [472, FLOOR + 200],
      ]}
    />
  </LineStage>
);
