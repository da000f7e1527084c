import { BoxCollider, RigidBody } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  Costume,
  ExitDoor,
  FalseDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Prop,
  Title,
  Wardrobe,
} from '@/level/kit';
import { Generosity } from './map056.aside';

const DOOR_X = 410;
const PACKETS = 6;

/** He waits beyond the edge of the widest screen, and is just small enough for the door to show behind him. */
const Monster = () => (
  <node name="CC_nodeMonster" x={780} y={GROUND_Y} width={110} height={115} anchorY={0}>
    <RigidBody type="static" />
    <BoxCollider width={90} height={135} offsetY={68} sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} count={1} />
    <Figure name="CC_nodeMonsterSpine" who="monster" y={0} scale={1.3} facesLeft />
  </node>
);

const RedPacket = () => (
  <node name="redPacket" width={76} height={84} anchorY={0} active={false}>
    <Picture path="2d/game/newYear/redPacket" anchorY={0} />
  </node>
);

export const map056 = (
  <Level name="map056" place="livingRoom" mirrored>
    <Title text="送个红包" y={215} />
    {/* Between the window and the picture. */}
    {[-130, 130].map((x) => (
      <Picture path="2d/game/newYear/lanterns" x={x} y={165} anchorY={1}>
        <AnswersTry />
      </Picture>
    ))}
    <Ground name="CC_nodeGroud" />
    <FalseDoor name="CC_nodeDoorFalse" look="doorWood" x={DOOR_X} />
    <ExitDoor x={DOOR_X} active={false} />
    <Monster />
    <node name="CC_nodeHangMapRoot">
      <Wardrobe right={DOOR_X - 140} />
      <Costume name="CC_nodeHang1" x={-260}>
        <Prop picture="2d/map056/lantern" y={0} />
      </Costume>
      <Costume name="CC_nodeHang2" x={-130}>
        <Prop picture="2d/map056/tangerine" y={0} />
      </Costume>
      <Costume name="CC_nodeHang3" x={0}>
        <Prop name="CC_nodePotFull" picture="2d/map056/potFull" y={0} />
        <Prop name="CC_nodePotEmpty" picture="2d/map056/potEmpty" y={0} active={false} />
      </Costume>
      <Costume name="CC_nodeHang4" x={130}>
        <Prop picture="2d/map056/drum" y={0} />
      </Costume>
    </node>
    <Hero x={-390} />
    <Generosity />
    <node name="CC_nodeRedPackets">{Array.from({ length: PACKETS }, RedPacket)}</node>
  </Level>
);
