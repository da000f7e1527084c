import { Label, ref } from '@/engine';
import {
  ActionButton,
  Area,
  ExitDoor,
  Figure,
  Flicker,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  OnBone,
  Picture,
  Prop,
  Retort,
  ScriptDoor,
  Title,
  Trigger,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { Furniture } from '@/level/kit/rooms';
import { INK } from '@/shell/kit/pieces';
import { Lamp } from './Hood';

const DOOR_X = -450;
const WALL_X = 310;

const Haircuts = () => (
  <ChoiceRow>
    {['鸡冠头', '飞机头', '西瓜头'].map((text, i) => (
      <Choice
        name={`CC_buttonPlayer${i + 1}`}
        x={160 * (i - 1)}
        picture={`2d/map125/sample${i + 1}`}
        text={text}
      />
    ))}
  </ChoiceRow>
);

/** The cloud in which the scissors are at work. */
const Snipping = () => (
  <node name="CC_nodeYanTF" opacity={0}>
    <Picture name="CC_nodeYan1" path="2d/game/effect/smoke1" x={-18} scale={1.1}>
      <Flicker every={0.1} />
    </Picture>
    <Picture name="CC_nodeYan2" path="2d/game/effect/smoke2" x={20} y={6} scale={1.1}>
      <Flicker every={0.1} />
    </Picture>
  </node>
);

export const map125 = (
  <Level name="map125" place="salon" entry={false} cat={false}>
    <Picture path="2d/map125/fittings" y={109} />
    <node x={440} y={43}>
      <Label text="出口" fontSize={24} />
    </node>
    <node x={-433} y={60} angle={3} color={INK}>
      <Label text="离子烫" fontSize={24} />
    </node>
    <Ground />
    <ScriptDoor name="CC_nodeMenSpine" x={DOOR_X} />
    <Furniture name="CC_nodeSofa" kind="sofa" x={-285} scale={0.8} />
    <Area name="CC_nodeChair" x={80} width={70}>
      <Prop picture="2d/map125/chair" y={0} />
    </Area>
    <Prop picture="2d/map125/pole" x={WALL_X + 10} />
    <Trigger name="CC_nodeWall" x={WALL_X} y={100} width={20} height={700} />
    <ExitDoor x={440} />
    <Figure name="CC_nodeNpc" who="barber" x={170} facesLeft>
      <Retort line="我最拿手的其实是烫头" />
    </Figure>
    <node name="CC_nodeGirl" x={DOOR_X} y={GROUND_Y} width={70} height={88} anchorY={0} opacity={0}>
      <Figure name="CC_nodeGirlsSpine" who="girl" y={0}>
        <Picture name="CC_nodeCurls" path="2d/map125/hair0" y={5} opacity={0}>
          <OnBone bone="maozi" />
        </Picture>
      </Figure>
    </node>
    <Hero x={-90} />
    <Picture name="CC_nodeHair" path="2d/map125/hairMessy" y={5}>
      <OnBone bone="maozi" of={ref('CC_nodeRole')} />
    </Picture>
    <Snipping />
    <Lamp x={-110} />
    <node name="CC_nodeLine">
      <Picture name="CC_nodeLine1" path="2d/map125/steam" x={-68} opacity={0} />
      <Picture name="CC_nodeLine2" path="2d/map125/steam" x={68} opacity={0} />
    </node>
    <Title text="不想剪头发" x={260} y={155} />
    <Haircuts />
    <ActionButton name="CC_buttonOpen" icon="2d/map125/scissors" text="理发" />
    <LastWord line={'说好离子烫，\n她头发卷了！'} by={ref('CC_nodeRole')} how={{ toThe: 'left' }} />
  </Level>
);
