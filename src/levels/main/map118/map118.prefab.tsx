/*
 * Lays out the pond with its boat, drain, gold and furballs. The order of the nodes is the order
 * of drawing: deep water lies behind everything in the pond, clear water is laid over boat and
 * drain, and furballs and thrown net come on top. Both waters start at the surface height, as does
 * the boat, and the level lowers all three when the plug is pulled.
 */
import { ref, Sprite } from '@/engine';
import {
  AnswersTry,
  CardView,
  FAR,
  Figure,
  Flicker,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Prop,
  Title,
  Waves,
} from '@/level/kit';
import { HookButton, Line } from '@/sets/fishing';
import { CastingNet } from './CastingNet';
import { Diver } from './Diver';
import { Rowing } from './Rowing';

/** Heights of the full pond and of its bed. */
const SURFACE = 60;
const BED = -245;
/**
 * The net's target is a child 50 above this, at -249 + 50 = -199. The net's middle can be dragged
 * down to -200, so raising or lowering the drain needs a look at that bound too.
 */
const DRAIN = { x: 20, y: BED - 4 };
const GOLD = [-200, -110, 170, 290];
/**
 * The order gives the names CC_nodeMonster1 to 3, and with them each one's place in the full net.
 * The sides send the outer two towards the middle: the first darts from -270 to -170 when the hook
 * comes.
 */
const DIVERS = [
  { x: -270, y: -100, side: 1, taunt: '抓不到~' },
  { x: 110, y: -75, side: -1, taunt: '太慢啦~' },
  { x: 340, y: -125, side: -1, taunt: '有本事把水抽干呀！' },
];

/**
 * Anchored at its top, so that y is the water line and the 600 of height hang below it, past the
 * bed.
 */
const Water = ({ picture, y, direction }: { picture: string; y: number; direction: number }) => (
  <node y={y} width={2 * FAR} height={600} anchorY={1}>
    <Sprite path={`2d/game/ocean/${picture}`} type="tiled" />
    <Waves direction={direction} />
  </node>
);

const Fish = (at: { x: number; y: number; period: number }) => (
  <Picture path="2d/map118/fish" x={at.x} y={at.y}>
    <Lively bob={15} period={at.period} />
    <AnswersTry />
  </Picture>
);

/**
 * Hero, line and net are children, so rowing carries them along. The line hangs 102 to the right:
 * with the boat at -360 it is at -258, over the furball at -270.
 */
const Boat = () => (
  <node name="CC_nodeRoleTemp" x={-220} y={SURFACE}>
    <Rowing />
    <Hero x={-28} y={14} />
    <Picture path="2d/map118/rod" x={8} y={36} scale={0.72} anchorX={10 / 150} anchorY={0.07}>
      <AnswersTry />
    </Picture>
    <Picture name="CC_nodeBoat" path="2d/map118/boat" y={2}>
      <AnswersTry />
    </Picture>
    <Line x={102} y={96} />
    <node name="CC_nodeNet" x={46} y={14} width={96} height={96}>
      <Picture path="2d/map118/net">
        <Lively sway={5} />
      </Picture>
      <CastingNet spread={ref('CC_nodeNetState1')} full={ref('CC_nodeNetState2')} />
    </node>
  </node>
);

/**
 * In the full net the empty content node comes before the picture, so the furballs put into it are
 * drawn behind the mesh. Each furball bobs on an inner node, which leaves the outer one free for
 * dodging and for the way to the drain.
 */
export const map118 = (
  <Level name="map118" cat={false}>
    <node y={SURFACE + 122} width={2 * FAR} height={260} anchorY={1}>
      <Sprite path="2d/map118/bank" type="tiled" />
    </node>
    {[-470, 210, 460].map((x) => (
      <Prop picture="2d/game/fishing/reeds" x={x} y={SURFACE + 18} scale={0.75} />
    ))}
    <Title text="一网打尽" y={232} />
    <node name="CC_nodeWaterRoot" y={SURFACE}>
      <Water picture="deep" y={21} direction={-1} />
    </node>
    <Fish x={-430} y={-95} period={3} />
    <Fish x={-70} y={-130} period={4} />
    <Prop picture="2d/game/ocean/kelp" x={235} y={BED} scale={0.7} />
    <Ground y={BED} place="underwater" />
    <node name="CC_nodeAllGold">
      {GOLD.map((x, i) => (
        <Prop
          name="gold"
          picture="2d/game/fishing/gold"
          x={x}
          y={BED}
          scale={i % 2 ? 0.65 : 0.85}
        />
      ))}
    </node>
    <Picture name="CC_nodeDong" path="2d/map118/drain" {...DRAIN}>
      <node name="CC_nodeDongArea" y={50} width={24} height={10} />
      <Picture name="CC_nodeWhirl" path="2d/map118/whirl" anchorY={0} active={false}>
        <Flicker every={0.12} />
      </Picture>
    </Picture>
    <Picture name="CC_nodePaiPai1" path="2d/map118/plug" x={DRAIN.x} y={DRAIN.y + 30} />
    <Boat />
    <node name="CC_nodeWave" y={SURFACE}>
      <Water picture="clear" y={2} direction={1} />
    </node>
    <node name="CC_nodeAllItems">
      {DIVERS.map(({ x, y, ...diver }, i) => (
        <node name={`CC_nodeMonster${i + 1}`} x={x} y={y} width={70} height={80} anchorY={0}>
          <Diver {...diver} />
          <node>
            <Lively bob={6} sway={4} />
            <Figure who="monster" y={0} scale={0.9} animation="jump" facesLeft={x > 0}>
              <node name="snorkel" anchorX={42 / 74} anchorY={26 / 70}>
                <Sprite path="2d/map118/snorkel" />
              </node>
            </Figure>
          </node>
        </node>
      ))}
    </node>
    <node name="CC_nodeNetTempParent">
      <Picture name="CC_nodeNetState1" path="2d/map118/netSpread" opacity={0} />
      <node name="CC_nodeNetState2" active={false}>
        <node name="CC_nodeNetState2Content" x={20} y={-22} />
        <Picture path="2d/map118/netFull" x={20} y={30} />
      </node>
    </node>
    <HookButton text="下钩" />
    <LastWord
      line={'都怪你！\n喊什么抽干水'}
      by={ref('CC_nodeMonster2')}
      how={{ at: { x: 30, y: 36 }, toThe: 'right' }}
    />
    <CardView above={60} />
  </Level>
);
