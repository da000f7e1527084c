import { ScreenFixed, Skeleton, Sprite } from '@/engine';
import {
  AnswersTry,
  CameraFollow,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Landscape,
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
import { Payback, Wayfarers } from './map075.aside';

const DOOR = 2546;
/** Where the hero is when the cloud has come into his picture, and starts. */
const WAKES = 470;

const WAYSIDE = [
  ['tree', -190, '别躲我这儿，\n我也挨过砸'],
  ['bush', 110, '嘘——\n当心头顶'],
  ['treeBig', 640, '我一摇掉叶子，\n云一摇掉啥？'],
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
    <Walls start={-512} end={DOOR + 100} />
    <CameraFollow end={DOOR + 100} />
    <node name="blueSky" opacity={0} zIndex={-99}>
      <Landscape place="meadow" length={3} />
    </node>
    <node name="rainbow" y={GROUND_Y} anchorY={0} scale={1.7} opacity={0} zIndex={-95}>
      <ScreenFixed />
      <Sprite path="2d/game/bg/rainbow" />
    </node>
    <Prop picture="2d/map075/shelter" x={960} />
    <Prop picture="2d/map075/haystack" x={1800}>
      <Retort line={'救命稻草？\n我这儿多的是~'} />
    </Prop>
    <Prop picture="2d/map075/home" x={DOOR + 70} />
    {WAYSIDE.map(([kind, x, retort]) => (
      <Plant kind={kind} x={x} retort={retort} />
    ))}
    {[1170, 1298].map((x) => (
      <Prop picture="fence" x={x} />
    ))}
    <Sign x={0} look="signRight" />
    <node name="CC_nodeStartPos" x={WAKES} />
    <Ground to={DOOR + 700} />
    {[-90, 500, 1390, 2030].map((x) => (
      <Picture path="2d/map075/puddle" x={x} y={GROUND_Y - 6} />
    ))}
    <Audience
      name="victims"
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
          <Retort line={'天降正义……\n原来降的是我？'} />
        </Figure>
        <node name="CC_nodeCloudSpine" scaleX={-1.5} scaleY={1.5}>
          <Skeleton path="skeleton/cloud" animation="idle" />
        </node>
        <AnswersTry />
        <Retort line={'账我都记着，\n待会儿还他几个~'} />
        <StaysInSight />
      </node>
    </node>
    <Picture name="payback" path="2d/map075/ball" active={false} />
    <Wayfarers />
    <Payback />
    <Hero x={-340} />
  </Level>
);
