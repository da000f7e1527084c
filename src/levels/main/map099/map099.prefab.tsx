import { color, Label, ProgressBar, ref, Sprite } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  Cat,
  FAR,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Retort,
  Title,
  Trigger,
} from '@/level/kit';
import { Darkness, Light } from '@/level/kit/dark';
import { INK } from '@/shell/kit/pieces';
import { Belt } from './Belt';
import { Machine } from './Machine';
import { Gluttons } from './map099.aside';
import { Plate } from './Plate';
import { Seat } from './Seat';

/** The hero's, and those of the diners, who all get a plate before him. */
const SEATS = [-270, -110, 30, 170];
const BELT_Y = -6;
const MACHINE_X = 350;
const LANTERN_Y = 138;
/** A cushion's height. */
const SEAT_Y = GROUND_Y + 4;

const Strip = ({ picture, y, height }: { picture: string; y: number; height: number }) => (
  <node y={y} width={2 * FAR + 480} height={height} anchorY={0}>
    <Sprite path={`2d/map099/${picture}`} type="tiled" />
  </node>
);

const Counter = () => (
  <node
    name="CC_nodeLoopParent"
    y={GROUND_Y}
    width={2 * FAR}
    height={BELT_Y - GROUND_Y + 16}
    anchorY={0}
  >
    <Belt nodeLoop={ref('CC_nodeLoop')} />
    <Strip picture="counter" y={0} height={80} />
    <node>
      <node name="CC_nodeLoop">
        <Strip picture="belt" y={BELT_Y - GROUND_Y - 36} height={36} />
      </node>
    </node>
  </node>
);

const FoodMachine = () => (
  <node name="CC_nodeFoodMachine" x={MACHINE_X} y={BELT_Y} width={150} height={168} anchorY={0}>
    <Machine />
    <Picture path="2d/map099/machine" anchorY={0} />
    <Picture name="nodeFoodMachineDoor" path="2d/map099/machineDoor" y={96} />
    <Picture name="nodeFoodMachineGreen" path="2d/map099/ready" y={33}>
      <Lively breathe={0.04} period={0.8} />
      <node y={1}>
        <Label text="出餐" fontSize={26} />
      </node>
    </Picture>
    <node name="progressBarMachine" y={33} active={false}>
      <node x={-44} width={88} height={22} anchorX={0} color={color('#ffa53d')}>
        <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
      </node>
      <ProgressBar />
    </node>
  </node>
);

const Switch = ({ name, x, text }: { name: string; x: number; text: string }) => (
  <node x={x} y={96}>
    <node name={name} width={64} height={76}>
      <Picture path="2d/map099/switch" />
    </node>
    <node y={-46} color={INK}>
      <Label text={text} fontSize={20} />
    </node>
  </node>
);

const Lantern = ({ x }: { x: number }) => (
  <Picture name="lantern" path="2d/map099/lantern" x={x} y={LANTERN_Y}>
    <AnswersTry />
    <Retort line={'我只管亮，\n不管上菜'} />
    <node y={24} angle={-90}>
      <Light reach={300} spread={28} />
    </node>
  </Picture>
);

export const map099 = (
  <Level name="map099" place="indoor" entry={false} cat={false}>
    {/* The awning goes on above the wall's picture. */}
    <node y={380} width={2 * FAR} height={200} anchorY={0} color={color('#4a6f9c')}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <Strip picture="wall" y={GROUND_Y} height={560} />
    {/* It can be read in the dark, too. */}
    <node zIndex={41}>
      <Title text="Quibby想吃寿司" x={-30} y={222} />
    </node>
    {SEATS.map((x) => (
      <Lantern x={x} />
    ))}
    <Switch name="CC_nodeSwitchSprite" x={-420} text="灯" />
    <Switch name="CC_nodeSwitchSpriteMachine" x={468} text="寿司机" />
    <Ground name="CC_nodeGroud" />
    <Counter />
    <FoodMachine />
    <Cat x={MACHINE_X - 30} y={BELT_Y + 168} />
    <node y={BELT_Y}>
      <node
        name="CC_nodePlate"
        x={MACHINE_X}
        y={100}
        width={72}
        height={70}
        anchorY={0}
        active={false}
      >
        <Plate />
        <AnswersTry />
        <Retort line="不许用手抓！" by={ref('CC_nodeRole')} />
        <Picture path="2d/map099/plate" anchorY={0} />
        <node name="food" y={22} />
      </node>
      <node name="CC_nodePlateParent" />
    </node>
    {SEATS.map((x) => (
      <Picture path="2d/map099/cushion" x={x} y={GROUND_Y + 2} />
    ))}
    <node name="seats">
      {SEATS.slice(1).map((x, i) => (
        <node name={`CC_nodeSeat${i + 1}`} x={x} y={SEAT_Y}>
          <Seat />
        </node>
      ))}
    </node>
    <node name="CC_nodeSeat0" x={SEATS[0]} y={SEAT_Y} width={140} />
    <Trigger
      x={SEATS[2]}
      y={GROUND_Y + 40}
      width={SEATS[3] - SEATS[1] + 50}
      height={80}
      msgId={GameMsgIds.map2}
    />
    <Hero x={-430} />
    <Darkness name="CC_nodeNight" depth={170} />
    <node name="CC_nodeLights" zIndex={41} opacity={0}>
      {SEATS.map((x) => (
        <Picture path="2d/map099/light" x={x} y={LANTERN_Y + 40} anchorY={1} />
      ))}
    </node>
    <ActionButton name="CC_buttonSeat" icon="2d/map099/iconSit" text="坐下" />
    <Gluttons />
  </Level>
);
