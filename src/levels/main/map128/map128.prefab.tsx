import { BoxCollider, color, Label, RigidBody } from '@/engine';
import {
  AnswersTry,
  CameraFollow,
  CardView,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Plant,
  Prop,
  Retort,
  Sea,
  StaysInSight,
  Title,
  Trigger,
  Walls,
} from '@/level/kit';
import { Dragon, Tail } from './Dragon';
import { Arch, Finish } from './Finish';
import { DECK, DRUM_X, DUCK_X, FAR_BANK, RIVER } from './layout';
import { Race } from './map128.aside';

const MIDDLE = (RIVER.from + RIVER.to) / 2;
/** The camera has no bounds, so the land goes on for more than a screen. */
const LAND = 1500;

const Boat = () => (
  <node name="CC_nodeBoad" x={RIVER.from + DECK.length / 2 + 10} y={DECK.y}>
    <RigidBody type="kinematic" />
    {/* Short of the prow by his front foot, which would stand on air beside the figurehead. */}
    <BoxCollider width={DECK.length - 40} height={30} offsetX={-20} offsetY={-15} friction={0.6} />
    <Picture name="CC_nodeStern" path="2d/map128/stern" x={-175} y={34} />
    <Picture name="CC_nodeFigurehead" path="2d/map128/figurehead" x={167} y={28}>
      <AnswersTry />
      <Retort line={'拽我干嘛？\n我不是刹车！'} />
    </Picture>
    <Picture name="CC_nodeAnchor" path="2d/game/ocean/anchor" x={-95} y={-6} anchorY={0} />
    <Picture path="2d/map128/boat" anchorY={68 / 74}>
      <Lively sway={0.6} />
      <AnswersTry />
    </Picture>
  </node>
);

const Noise = ({ text, ...at }: { name: string; text: string; x: number }) => (
  <node {...at} y={-20} color={color('#c8333a')} active={false}>
    <Label text={text} fontSize={64} />
    <StaysInSight />
  </node>
);

/** The boat rams the one and the other, but only one of them is a drum. */
const Buoys = () => (
  <>
    <Prop name="duck" picture="2d/game/ocean/duck" x={DUCK_X} y={RIVER.y - 14} />
    <Noise name="quack" text="嘎！" x={DUCK_X + 50} />
    <Prop name="drum" picture="2d/map128/drum" x={DRUM_X} y={RIVER.y - 18} />
    <Noise name="boom" text="咚！" x={DRUM_X + 50} />
  </>
);

export const map128 = (
  <Level name="map128" place="morning" open>
    <Title text="这船没有刹车！" x={-75} y={175} />
    <Walls start={-505} end={RIVER.to + 900} />
    <node name="CC_nodeFollow" active={false}>
      <CameraFollow from={-Infinity} min={-Infinity} />
    </node>
    <Sea x={MIDDLE} y={RIVER.y} width={RIVER.to - RIVER.from + 100}>
      <node x={-MIDDLE} y={-RIVER.y}>
        {[800, 1200, 1600].map((x) => [
          <Prop picture="2d/map128/pennant" x={x} y={RIVER.y - 30} />,
          <Prop picture="2d/game/fishing/reeds" x={x + 190} y={RIVER.y - 20} />,
        ])}
        <Buoys />
        <Dragon x={400} />
        <Boat />
      </node>
    </Sea>
    <Trigger x={RIVER.from + 175} y={DECK.y} width={300} height={10} count={1} />
    <Tail x={RIVER.from - 135} />
    <Ground name="CC_nodeGroudStart" from={-LAND} to={RIVER.from} />
    <Ground name="CC_nodeGroudEnd" from={RIVER.to} to={RIVER.to + 2 * LAND} y={FAR_BANK} />
    <Arch text="鼓响，人飞！" x={-285} y={GROUND_Y} scale={0.8} />
    <Finish />
    <Plant kind="treeBlossom" x={RIVER.to + 790} y={FAR_BANK} />
    <ExitDoor x={RIVER.to + 620} y={FAR_BANK} />
    <Hero x={-375} />
    <Race />
    <CardView above={135} width={760} />
  </Level>
);
