import { Label, ref } from '@/engine';
import { GameBodyMsg2 } from '@/level/components/GameBodyMsg2';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  Area,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Retort,
  ScriptDoor,
  Trigger,
  Walls,
  WarningMark,
} from '@/level/kit';
import { Darkness } from '@/level/kit/dark';
import { Furniture, Heavy, Room } from '@/level/kit/rooms';
import { Bat } from './Bat';
import { Looks } from './Breakable';
import { ProgressPanel } from './Progress';

const WASHROOM_X = 2400;
const DESK_X = -230;
const TOILET_X = WASHROOM_X + 270;

interface DoorwayProps {
  side: 'War' | 'Nei';
  x: number;
  width: number;
  plate: string;
}

/** One side of the door. Its trigger is for walking through, once there is only a hole. */
const Doorway = ({ side, plate, ...at }: DoorwayProps) => (
  <Area name={`CC_nodeDoor${side}`} {...at}>
    <ScriptDoor dim name="door" y={0} />
    <Picture name="plate" path="2d/map132/wc" y={164}>
      <node>
        <Label text={plate} fontSize={24} />
      </node>
      <AnswersTry />
    </Picture>
    <Picture name="hole" path="2d/map132/hole" y={-4} anchorY={0} active={false} />
    {/* As far as the wall: nobody gets past the hole. */}
    <Trigger
      x={side === 'War' ? 50 : -50}
      y={150}
      width={170}
      height={300}
      msgId={GameMsgIds.map3}
    />
  </Area>
);

const Office = () => (
  <>
    <Room picture="2d/map132/office" />
    <node x={203} y={56} width={110} height={84}>
      <AnswersTry />
      <Retort line={'我的心情，\n也是这条线'} by={ref('CC_nodeRole')} />
    </node>
    <Walls start={-512} end={512} />
    <Ground name="nodeGroud1" />
    <Area name="CC_nodeHua" x={-440}>
      <Looks whole="2d/map132/flower" broken="2d/map132/flowerBroken" />
    </Area>
    <Area name="CC_nodeShaDai" x={20} width={80}>
      <Picture path="2d/map132/stand" x={70} y={-3} anchorY={0}>
        <AnswersTry />
      </Picture>
      <Picture name="CC_nodeBag" path="2d/map132/sandbag" x={38} y={176} anchorY={1}>
        <AnswersTry />
        <Retort line="用脚踢才解气" by={ref('CC_nodeRole')} />
      </Picture>
    </Area>
    <Area name="CC_nodeQB" x={220}>
      <Picture name="CC_nodeBat" path="2d/map132/bat" x={-36} y={9} anchorX={0.14}>
        <Bat />
        <AnswersTry />
        <Retort line={'好球棒！\n砸点什么好呢？'} by={ref('CC_nodeRole')} />
      </Picture>
    </Area>
    <Doorway side="War" x={392} width={90} plate="厕所" />
  </>
);

const Washroom = () => (
  <>
    <Room picture="2d/map132/washroom" x={WASHROOM_X} />
    <Walls start={WASHROOM_X - 512} end={WASHROOM_X + 512} />
    <Ground name="CC_nodeGroud2" place="shop" from={WASHROOM_X - 1040} to={WASHROOM_X + 1040} />
    {/* As far as the wall, so that nobody misses the way out. */}
    <Doorway side="Nei" x={WASHROOM_X - 380} width={230} plate="出口" />
    <Furniture kind="housePlant" x={WASHROOM_X + 450} />
    <Area name="CC_nodeMaTong" x={TOILET_X} width={110}>
      <Looks whole="2d/map132/toilet" broken="2d/map132/toiletBroken" />
    </Area>
    <node name="CC_nodeSeat" x={TOILET_X - 16} y={GROUND_Y + 47} />
  </>
);

export const map132 = (
  <Level
    name="map132"
    title="工作放松两不误"
    place="office"
    open
    entry={false}
    pits={false}
    cat={false}
  >
    <Office />
    <Washroom />
    <node name="CC_nodeLayer" />
    <Heavy name="CC_nodeFurniture1" x={DESK_X} width={170} height={122}>
      <Looks whole="2d/game/room/deskLoose" broken="2d/map132/deskBroken" />
      <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
    </Heavy>
    <Prop picture="2d/map132/stool" x={DESK_X - 40} />
    <node name="CC_nodeRolePos1" x={DESK_X - 40} y={GROUND_Y + 30} />
    <Hero x={-85} />
    <WarningMark name="CC_nodeRightEffect" x={420} y={GROUND_Y + 40} />
    <ProgressPanel />
    <Darkness name="CC_nodeBg" depth={255} />
    <ActionButton text="互动" />
    <ActionButton name="CC_buttonJiDa" icon="2d/game/common/iconBat" text="击打" />
    <LastWord
      line={'你来办公，\n我算加班吗？'}
      by={ref('CC_nodeMaTong')}
      how={{ at: { x: 50, y: 40 }, toThe: 'right' }}
    />
  </Level>
);
