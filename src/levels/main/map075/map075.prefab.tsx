import { ref, ScreenFixed, Skeleton, Sprite } from '@/engine';
import {
  AnswersTry,
  Backdrop,
  CameraFollow,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Plant,
  Prop,
  Retort,
  Sign,
  StaysInSight,
  Title,
  Walls,
} from '@/level/kit';
import { Audience } from '@/sets/audience';
import { ShakenCloud } from './ShakenCloud';

const DOOR = 2546;
/** Where the hero is when the cloud has come into his picture, and starts. */
const WAKES = 470;

/** What those by the way say who have seen it come down. */
const WITNESSES = {
  tree: ['别躲我这儿，\n我也挨过砸', '雨？\n那可不是雨……'],
  bush: ['嘘——\n当心头顶', '我蹲着，\n他就砸不准'],
};

/** To who comes to gloat: the rascal on the ground, and the cloud that had to carry him. */
const FALLEN = ['哎哟喂……\n别戳，疼！', '天降正义……\n原来降的是我？', '云！快回来！\n……它不理我'];
const RELIEVED = ['总算轻松了！\n他可沉了……', '账我都记着，\n待会儿还他几个~'];

const WAYSIDE = [
  ['tree', -190, WITNESSES.tree],
  ['bush', 110, WITNESSES.bush],
  ['treeBig', 640, ['别摇我，\n叶子不多了', '我一摇掉叶子，\n云一摇掉啥？']],
  ['little05', 820],
  ['tree', 1480],
  ['little02', 1600],
  ['treeBig', 2180],
  ['sunflower', 2330],
] as const;

export const map075 = (
  <Level name="map075" place="rain" scrolls={3} open>
    <Title text="天降正义">
      <ScreenFixed />
    </Title>
    <node name="CC_nodeClouds" y={190} width={1300} height={200} zIndex={-98}>
      <ScreenFixed />
      <AnswersTry />
      <Retort line={['云里好像\n有人在笑……', '要下点什么了']} by={ref('CC_nodeRole')} />
    </node>
    <Walls start={-512} end={DOOR + 100} />
    <CameraFollow end={DOOR + 100} />
    <node name="CC_nodeBlueSky" opacity={0} zIndex={-99}>
      <Backdrop place="meadow" scrolls={3} />
    </node>
    <node name="CC_nodeRainbow" y={GROUND_Y} anchorY={0} scale={1.7} opacity={0} zIndex={-95}>
      <ScreenFixed />
      <Sprite path="2d/game/bg/rainbow" />
    </node>
    <Prop picture="2d/map075/shelter" x={960}>
      <Retort
        line={['屋顶都砸穿了，\n躲不了……', '光躲没用，\n得治治上头那位']}
        by={ref('CC_nodeRole')}
      />
    </Prop>
    <Prop picture="2d/map075/haystack" x={1800}>
      <Retort line={['人家是大海捞针，\n我这儿全是针', '扎得我\n都不敢动']} />
    </Prop>
    <Prop picture="2d/map075/home" x={DOOR + 70}>
      <Retort line={'欢迎回家！\n先擦擦脚~'} />
    </Prop>
    {WAYSIDE.map(([kind, x, retort]) => (
      <Plant kind={kind} x={x} retort={retort} />
    ))}
    {[1170, 1298].map((x) => (
      <Prop picture="fence" x={x} />
    ))}
    <Sign x={0} look="signRight">
      <Retort line={['往右走，\n别问天上掉啥', '我只管左右，\n不管上下']} />
    </Sign>
    <node name="CC_nodeStartPos" x={WAKES} />
    <Ground to={DOOR + 700} />
    {[-90, 500, 1390, 2030].map((x) => (
      <Picture path="2d/map075/puddle" x={x} y={GROUND_Y - 6} />
    ))}
    <Audience
      name="CC_nodeVictims"
      at={[290, 1130, 1560, 1930]}
      scale={0.9}
      watches={0}
      animation="daodi2"
    />
    <ExitDoor x={DOOR} />
    <node name="CC_nodeItems" />
    <node name="CC_nodeCloud" x={WAKES + 380} y={40}>
      <node name="CC_spriteCloud" width={210} height={180} anchorY={0.3}>
        <Figure name="CC_nodeRoleTempSpine1" who="imp" y={28} facesLeft>
          <Retort line={FALLEN} />
        </Figure>
        <node name="CC_nodeCloudSpine" scaleX={-1.5} scaleY={1.5}>
          <Skeleton path="skeleton/cloud" animation="idle" />
        </node>
        <ShakenCloud />
        <AnswersTry />
        <Retort line={RELIEVED} />
        <StaysInSight />
      </node>
    </node>
    <Picture name="CC_nodePayback" path="2d/map075/ball" active={false} />
    <Hero x={-340} />
  </Level>
);
