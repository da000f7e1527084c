import { BoxCollider, CircleCollider, RigidBody, ref, Sprite } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  Balloon,
  ExitDoor,
  FalseDoor,
  GROUND_Y,
  Ground,
  Hero,
  LetHeroPass,
  Level,
  Pit,
  Plant,
  Spikes,
  Title,
} from '@/level/kit';

const PIT = { from: -70, to: 100, floor: GROUND_Y - 95 };
const PIT_X = (PIT.from + PIT.to) / 2;
const DOOR_X = 385;
const POT_X = -240;

/** Held by its rim. */
const Pot = () => (
  <node name="pot" x={POT_X} y={GROUND_Y + 60} width={72} height={60} anchorY={1}>
    <RigidBody gravityScale={3} fixedRotation />
    <BoxCollider density={1} friction={1} />
    <LetHeroPass />
    <Sprite path="2d/ui/map/b05" />
  </node>
);

const LooseKey = () => (
  <node name="CC_nodeKey" x={PIT_X} y={165} width={72} height={38}>
    <RigidBody fixedRotation linearDamping={0.5} />
    <CircleCollider radius={26} density={0.08} friction={1} />
    <LetHeroPass />
    <Sprite path="2d/ui/map/b02" />
    <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
  </node>
);

export const map036 = (
  <Level name="map036" place="forest">
    <Title text="富贵险中求" x={-250} y={165} />
    <Pit from={PIT.from} to={PIT.to} />
    <Spikes x={PIT_X} y={PIT.floor} width={192} />
    <Ground name="groudPit" from={PIT.from - 20} to={PIT.to + 20} y={PIT.floor} flush bare />
    <Ground to={PIT.from} />
    <Ground name="groud1" from={PIT.to} />
    <Plant kind="mushroom" x={-130} />
    <Plant kind="tree" x={230} />
    <ExitDoor x={DOOR_X} />
    <FalseDoor name="nodeDoorFalse" look="doorLocked" x={DOOR_X}>
      <node name="posEnd" x={26} y={50} />
    </FalseDoor>
    <Pot />
    <LooseKey />
    <node name="CC_nodeKey1" width={72} height={38} active={false}>
      <Sprite path="2d/ui/map/b02" />
      <GameKey nodePosEnd={ref('posEnd')} nodeDoorFalse={ref('nodeDoorFalse')} />
    </node>
    <Balloon name="balloon1" x={PIT_X} y={245} carries="CC_nodeKey" rope={40} height={275} />
    <Balloon
      name="balloon2"
      x={POT_X}
      y={40}
      color="Yellow"
      carries="pot"
      catches={['CC_nodeKey']}
      height={215}
    />
    <Hero x={-370} />
  </Level>
);
