import { Label, ref, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Prop,
  ScriptDoor,
  Trigger,
} from '@/level/kit';
import { Furniture, Room } from '@/level/kit/rooms';
import { edges } from '@/shell/kit/pieces';
import { ElevatorShaft } from './Elevator';
import { RushHour } from './map094.aside';

/** Pixels from one floor down to the next. */
const STOREY = 576;
const LOWER_Y = GROUND_Y - STOREY;
const SHAFT_X = 150;
const STAIRS_X = 400;

const Stairway = ({ name, y }: { name: string; y: number }) => (
  <>
    <Picture path="2d/map094/stairs" x={STAIRS_X} y={y + 172}>
      <node x={22}>
        <Label text="楼梯" fontSize={27} />
      </node>
      <AnswersTry />
    </Picture>
    <ScriptDoor dim name={name} x={STAIRS_X} y={y} />
  </>
);

/** It tells where all these people are going. */
const Notice = ({ name, text, y }: { name?: string; text: string; y: number }) => (
  <node name={name} x={-42} y={y + 186} width={160} height={78}>
    <Sprite path="2d/ui/common/panelDark" type="sliced" insets={edges(24)} />
    <node>
      <Label text={text} fontSize={24} lineHeight={30} />
    </node>
    <AnswersTry />
  </node>
);

export const map094 = (
  <Level name="map094" title="早高峰现状" place="office">
    <Room picture="2d/map094/lobby" />
    <Room picture="2d/map094/lobby" y={-STOREY} />
    <Ground depth={264} roof />
    <Ground y={LOWER_Y} place="shop" />

    <Notice text={'楼下食堂\n早餐供应中'} y={GROUND_Y} />
    <Figure name="CC_nodeGreeter" who="guard" x={-235} y={GROUND_Y + 22} facesLeft />
    <Prop picture="2d/map094/reception" x={-235} />
    <Trigger x={-250} msgId={GameMsgIds.map2} />
    <ElevatorShaft name="CC_nodeDt1" x={SHAFT_X} y={GROUND_Y} floor="2F">
      <Picture name="CC_nodeLightRed" path="2d/map094/overload" y={214} active={false}>
        <node>
          <Label text="超载" fontSize={26} />
        </node>
      </Picture>
    </ElevatorShaft>
    <Stairway name="CC_nodeDoor1" y={GROUND_Y} />

    <Notice name="notice" text={'员工食堂\n早餐供应中'} y={LOWER_Y} />
    <Figure name="cook" who="merchant" x={-420} y={LOWER_Y} />
    <Prop name="counter" picture="2d/map094/canteen" x={-260} y={LOWER_Y} />
    <Furniture kind="housePlant" x={-80} y={LOWER_Y} />
    <ElevatorShaft name="CC_nodeDt2" x={SHAFT_X} y={LOWER_Y} floor="1F" />
    <Stairway name="CC_nodeDoor2" y={LOWER_Y} />

    <node name="CC_nodeBtnPos" x={SHAFT_X} />
    <node name="CC_nodeRoleParent" />
    <Hero x={-385} bottomLimit={-STOREY} />
    <ActionButton name="CC_buttonDT" icon="2d/map094/up" text="电梯" />
    <RushHour />
    <CardView at={ref('CC_nodeDt2')} above={110} width={500} />
  </Level>
);
