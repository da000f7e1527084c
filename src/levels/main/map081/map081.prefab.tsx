import { ref, Sprite } from '@/engine';
import {
  AnswersTry,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  OnBone,
  Picture,
  Prop,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { Darkness, Light } from '@/level/kit/dark';
import { Gun } from '@/sets/guns';
import { MakesLight } from './map081.aside';

/** Pixels from the middle of the street to either mark. */
const PACES = 210;
const WIRE_Y = 200;

/** A lamp that runs along the wire. All of its beam can be gripped. */
const Spotlight = () => (
  <node
    name="CC_nodeLight"
    y={WIRE_Y}
    width={130}
    height={WIRE_Y - GROUND_Y}
    anchorY={1}
    active={false}
  >
    <Picture path="2d/map081/beam" y={-30} anchorY={1} />
    <node y={-8} angle={-90}>
      <Light reach={326} spread={34} />
    </node>
    <Picture path="2d/map081/lamp" y={-26}>
      <Light reach={44} />
    </Picture>
    <AnswersTry />
  </node>
);

/** She stands above the night, so that her sunglasses are seen in it. */
const Challenger = () => (
  <node name="CC_nodeRoleMonster" y={GROUND_Y} width={80} height={116} anchorY={0} zIndex={41}>
    <LastWord line={'决斗就决斗，\n谁开远光灯？'} how={{ at: { x: 0, y: 50 } }} />
    <Figure name="CC_nodeRoleMonsterSpine" who="girl" y={0} facesLeft>
      <Picture name="CC_nodeHerHat" path="2d/map081/hat" y={14}>
        <OnBone />
      </Picture>
      <node name="CC_nodeMoJing" width={100} height={120}>
        <Picture path="2d/part/30002" y={15} />
        <OnBone bone="mojing" />
      </node>
      <Gun name="CC_nodeGun" active={false}>
        <OnBone bone="chegngan2" />
      </Gun>
    </Figure>
  </node>
);

export const map081 = (
  <Level name="map081" title="西部牛仔的对决" place="desert">
    <Picture path="2d/map081/mesa" x={-130} y={GROUND_Y - 10} anchorY={0} zIndex={-60} />
    <node y={WIRE_Y + 2} width={2200} height={22} anchorY={1} zIndex={-50}>
      <Sprite path="2d/map081/wire" type="tiled" />
    </node>
    <Prop picture="2d/map081/saloon" x={0} retort={'要决斗\n出门右转'} />
    <Prop picture="cactus" x={-310} retort={'我浑身是刺，\n她浑身是戏'} />
    <Prop picture="barrel" x={330} retort={'别躲我后面，\n我也怕她！'} />
    <Ground />
    <Picture name="CC_nodeRolePos" path="2d/map081/mark" x={-PACES} y={GROUND_Y - 10} />
    <Picture name="CC_nodeRoleGirlPos" path="2d/map081/mark" x={PACES} y={GROUND_Y - 10} />
    <ExitDoor x={430} />
    <Picture name="CC_nodeGrass" path="2d/map081/tumbleweed" x={300} y={GROUND_Y + 26} />
    <Spotlight />
    <Darkness name="CC_nodeNight" depth={200} />
    <Challenger />
    <node name="CC_nodeBulletParent" zIndex={42} />
    <ChoiceRow y={-150} pads="stay">
      <Choice name="CC_buttonNo" x={-76} text="拒绝" width={136} height={76} />
      <Choice name="CC_buttonOk" x={76} text="接受" width={136} height={76} />
    </ChoiceRow>
    <Picture name="CC_nodeMaoZi" path="2d/part/10005">
      <OnBone of={ref('CC_nodeRole')} />
    </Picture>
    <MakesLight />
    <Hero x={-390} />
  </Level>
);
