import { BoxCollider, type PrefabChild, RigidBody, ref } from '@/engine';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameKey } from '@/level/components/GameKey';
import {
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  LockedExit,
  Picture,
  Plant,
  Retort,
  SmashCrate,
  Title,
} from '@/level/kit';
import { WaterColumn } from '@/sets/geyser';
import { Offer, River, RiverGod, Shrine } from '@/sets/riverGod';
import { LightThing } from './LightThing';
import { LostProperty } from './map063.aside';

/** Narrow enough for a jump. */
const RIVER = { from: 100, to: 280 };
const GOD = { x: 190, y: -560 };
const CRATES = [{ x: -270 }, { x: -180 }, { x: -90 }, { x: -135, y: GROUND_Y + 73 }];
const SILVER = '2d/game/common/keySilver';
const GOLD = '2d/game/common/key';

/** Out of the level until it is found; then a finger can carry it. */
const Find = (props: { name: string; picture: string; children?: PrefabChild }) => (
  <node name={props.name} width={76} height={68} anchorY={0} active={false}>
    <RigidBody gravityScale={3} fixedRotation />
    <BoxCollider width={52} height={36} offsetY={18} friction={0.8} />
    <Picture path={props.picture} y={-2} anchorY={0} />
    <LightThing />
    <GameDragBody />
    {props.children}
  </node>
);

export const map063 = (
  <Level name="map063" place="forest" entry={false} pits={false}>
    <Title text="金钥匙，银钥匙" x={-150} y={175} />
    <node name="CC_nodeRiverGod" {...GOD}>
      <WaterColumn name="column" y={-20} height={130} />
      <RiverGod y={120} scale={1.5} />
    </node>
    <River />
    {/* Where the god is heard from while he is under water. */}
    <node name="voice" x={GOD.x} y={-205} />
    <Ground name="CC_nodeGroud" to={RIVER.from} />
    <Ground from={RIVER.to} />
    <Shrine x={-456} />
    <Plant kind="bush" x={30} scale={0.7} />
    <Plant kind="little02" x={310} />
    <LockedExit x={445}>
      <Retort line={'金的还是银的？\n我只认硬的'} />
    </LockedExit>
    {CRATES.map((place) => (
      <SmashCrate {...place} floor={GOD.y} />
    ))}
    <Find name="CC_nodeBody1" picture="2d/map063/boot" />
    <Find name="CC_nodeBody2" picture="2d/map063/can" />
    <Find name="CC_nodeKeyBroken" picture="2d/map063/keyBroken" />
    <Find name="CC_nodeKey" picture={SILVER}>
      <GameKey nodePosEnd={ref('posEnd')} />
    </Find>
    <Find name="CC_nodeKeyGold" picture={GOLD}>
      <GameKey
        nodePosEnd={ref('posEnd')}
        nodeDoorFalse={ref('nodeDoorFalse')}
        nodeDoorEnd={ref('CC_nodeDoorEnd')}
      />
    </Find>
    <LastWord line={'嘿嘿，那把\n其实是镀金的~'} by={ref('voice')} how={{ at: { x: 0, y: 70 } }} />
    <LostProperty />
    <Hero x={-365} />
    <node name="CC_nodeMonster" active={false}>
      <Figure who="monster" y={-90} scale={2.2} />
    </node>
    <node name="CC_nodeTouchMask" width={2400} height={1200} active={false} />
    <Offer name="CC_nodeTouchKey" x={GOD.x - 108} y={10} picture={SILVER} />
    <Offer name="CC_nodeTouchGoldKey" x={GOD.x + 108} y={10} picture={GOLD} />
  </Level>
);
