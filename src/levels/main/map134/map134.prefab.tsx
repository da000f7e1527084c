import { Label, ref, Sprite } from '@/engine';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  Area,
  BubblePanel,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  OnBone,
  Picture,
  Prop,
  Retort,
  ScriptDoor,
  Sign,
  Title,
  Trigger,
  Walls,
} from '@/level/kit';
import { Darkness } from '@/level/kit/dark';
import { Furniture, Heavy, Room } from '@/level/kit/rooms';
import { DEEP_BLUE, edges } from '@/shell/kit/pieces';
import { Colleague, Lender } from './map134.aside';
import { Rain } from './Rain';
import { UmbrellaProp } from './Umbrella';
import { VIEW } from './views';

const { rightOffice, storeroom, street } = VIEW;
const BOSS_X = 840;
const BIN_X = 1220;
const STREET_DOOR_X = street - 390;
const SUBWAY_X = street + 360;

const Plate = ({ text, x = 0, y }: { text: string; x?: number; y: number }) => (
  <node x={x} y={y} width={28 * text.length + 24} height={44}>
    <Sprite path="2d/ui/common/plate" type="sliced" insets={edges(22)} />
    <node color={DEEP_BLUE}>
      <Label text={text} fontSize={25} />
    </node>
    <AnswersTry />
  </node>
);

const Door = ({ name, x, plate }: { name: string; x: number; plate: string }) => (
  <ScriptDoor dim name={name} x={x}>
    <Plate text={plate} y={168} />
    <Trigger y={150} width={30} height={300} msgId={GameMsgIds.map3} />
  </ScriptDoor>
);

const Offer = () => (
  <BubblePanel
    name="CC_nodeBubbleDialog"
    x={BOSS_X}
    y={GROUND_Y + 180}
    width={240}
    height={124}
    active={false}
  >
    <UmbrellaProp
      name="CC_nodeProp1"
      looks={['parasolShut', 'parasolOpen', 'parasolTorn']}
      x={-72}
      y={-34}
    />
    <node name="CC_nodeProp2" x={42} width={120} height={80}>
      <Picture path="2d/map134/hat" />
    </node>
  </BubblePanel>
);

const Office = () => (
  <>
    <Room picture="2d/map134/office" />
    <Room picture="2d/map134/office" x={rightOffice} />
    <Walls start={-512} end={rightOffice + 512} />
    <Ground name="nodeGroud1" to={1950} />
    <Door name="CC_nodeDoorWai" x={-410} plate="杂物间" />
    <Furniture kind="cabinet" x={-270} />
    <Picture path="2d/map134/notices" x={-12} y={92}>
      <AnswersTry />
      <Retort line={'优秀员工：\n暂无'} />
    </Picture>
    <Furniture kind="cooler" x={-60} />
    <Figure name="colleague" who="customer" skin="normal1" x={-150} />
    <Furniture kind="officeChair" x={90} />
    <Furniture kind="housePlant" x={410} />
    <Heavy name="CC_nodeFurniture" x={210} width={170} height={122}>
      <Picture path="2d/game/room/deskLoose" y={-3} anchorY={0} />
    </Heavy>

    <Title text="下班回家别淋雨" x={rightOffice} y={185} />
    <Plate text="←杂物间" x={715} y={GROUND_Y + 300} />
    <Furniture kind="cabinet" x={690} />
    <Picture name="forecast" path="2d/map134/forecast" x={1018} y={66}>
      <node y={-33}>
        <Label text="大风预警" fontSize={26} />
      </node>
      <AnswersTry />
      <Retort
        line={['今晚大风，\n已吹走八把雨伞', '……还有八位\n撑伞的市民']}
        how={{ at: { x: 90, y: -24 }, toThe: 'right' }}
      />
    </Picture>
    <Figure name="CC_nodeShop" who="neighbour" x={BOSS_X} />
    <Door name="CC_nodeChuKou" x={1440} plate="出口" />
    <Area name="CC_nodeYuSanArea" x={BIN_X} active={false} />
    <Area name="CC_nodeLaJiTong" x={BIN_X} width={80} />
    <UmbrellaProp
      name="CC_nodeYuSan"
      looks={['umbrellaShut', 'umbrellaOpen']}
      x={BIN_X + 8}
      y={GROUND_Y + 112}
      angle={172}
    />
    <Picture name="CC_nodeBin" path="2d/map134/bin" x={BIN_X} y={GROUND_Y + 36}>
      <AnswersTry />
      <Retort line={'别嫌弃，\n我很干净'} />
    </Picture>
    <Offer />
  </>
);

const Storeroom = () => (
  <>
    <Room picture="2d/map134/storeroom" x={storeroom} />
    <Walls start={storeroom - 512} end={storeroom + 512} />
    <Ground place="indoor" from={storeroom - 1000} to={storeroom + 1000} />
    {/* Who walks in to the left goes on to the left. */}
    <Door name="CC_nodeDoorNei" x={storeroom + 390} plate="办公室" />
    <Sign x={storeroom - 262} text="报废" />
    <Area name="CC_nodeFeiZhuozi" x={storeroom - 100} width={160}>
      <Prop picture="2d/map134/scrap" y={0} />
      <Picture name="CC_nodeZuoBan" path="2d/map134/board" y={74} angle={3}>
        <AnswersTry />
        <Retort line={'腿断了，\n板还硬着呢'} />
      </Picture>
    </Area>
  </>
);

const Street = () => (
  <>
    <Room picture="2d/map134/street" x={street} />
    <Ground place="city" from={street - 1000} to={street + 1000} />
    <ScriptDoor dim name="CC_nodeDoorWorld" x={STREET_DOOR_X}>
      <GameDoorEnd />
    </ScriptDoor>
    <Figure name="CC_nodeBoss" who="neighbour" x={STREET_DOOR_X} active={false} />
    <Picture path="2d/map134/subway" x={SUBWAY_X} y={GROUND_Y} anchorY={0} zIndex={-10}>
      <node x={24} y={204}>
        <Label text="地铁站" fontSize={28} />
      </node>
    </Picture>
    <node name="CC_nodeDiTieKou" x={SUBWAY_X - 80} />
    <Picture path="2d/map134/parapet" x={SUBWAY_X + 35} y={GROUND_Y} anchorY={0} />
    <Figure name="flyer" who="customer" skin="normal1" x={street + 620} y={10} active={false}>
      <node name="flyerUmbrella" angle={-72}>
        <OnBone bone="chegngan2" />
        <Picture path="2d/map134/umbrellaOpen" anchorY={0.12} />
      </node>
    </Figure>
    <node name="CC_nodeRain" x={street} width={1400} zIndex={10} active={false}>
      <Rain />
    </node>
    <node name="CC_nodeFeng" x={street + 850} y={-20} zIndex={10} active={false}>
      <Picture path="2d/map134/gust">
        <Lively bob={12} period={0.4} />
      </Picture>
    </node>
  </>
);

export const map134 = (
  <Level name="map134" place="office" open entry={false} pits={false} cat={false}>
    <Office />
    <Storeroom />
    <Street />
    <Hero x={1060} />
    <node name="CC_nodeSanLayer" />
    <Darkness name="CC_nodeBg" depth={255} />
    <ActionButton text="拿起" />
    <Lender />
    <Colleague />
    <CardView at={ref('CC_nodeDiTieKou')} above={-30} width={480} />
  </Level>
);
