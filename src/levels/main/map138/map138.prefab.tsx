/*
 * Lays out level 138 from left to right: the onlookers around the merchant's booth, the melon on
 * its crate, three stalls with two goods each, and the melon's owner, who is hidden at first.
 * Tables at the top hold what repeats, and their order gives the nodes their numbers. The level
 * class finds spots and onlookers by these numbers, so moving an entry changes who speaks or what
 * is sold where.
 */
import { color, Label, ref, ScreenFixed, Skeleton } from '@/engine';
import {
  ActionButton,
  CameraFollow,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Retort,
  Title,
  Trigger,
  Walls,
} from '@/level/kit';
import { Furniture } from '@/level/kit/rooms';
import { Spot, Stall } from '@/sets/shop';
import { itemOf, type Kind } from './wares';

/**
 * Camera and walls stop here, while the ground runs on for another 200 px.
 */
const END = 1280;
/**
 * Shared by booth, title and the trigger in front of the block, so that he is noticed where the
 * block is seen.
 */
const BOOTH_X = -60;
/** Heights above the floor. */
const PLATFORM = 33;
/**
 * Added to the ground's height for onlookers on a bench, as y = 0 means standing on the floor.
 */
const BENCH = 74;

/**
 * Stall and place make the name of a spot: garlic, the first kind of the third stall, is sold at
 * `CC_nodeShopPos31`. A stall has places at -50 and 50 only, so a third kind would land on top of
 * the second.
 */
const STALLS: { text: string; tint: string; kinds: Kind[] }[] = [
  { text: '硬壳', tint: '#ff9d3c', kinds: ['durian', 'pumpkin'] },
  { text: '五金', tint: '#4aa8e8', kinds: ['pan', 'ingot'] },
  { text: '杂货', tint: '#8466cf', kinds: ['garlic', 'diamond'] },
];

/** From the left; those on a bench speak over the heads of the others. */
const ONLOOKERS = [
  { x: -375, y: BENCH },
  { x: -325, y: 0 },
  { x: -285, y: BENCH },
  { x: -230, y: 0 },
  { x: 130, y: BENCH },
  { x: 210, y: BENCH },
  { x: 250, y: 0 },
];
/** What they answer to a finger, in turn from the left. */
const GOSSIP = ['嘘，好戏开始了', '他的刀，从来不敢拍'];
/**
 * Handed out in turn: the fifth onlooker has i = 4, and 4 % 4 = 0 gives him the first skin again.
 */
const SKINS = ['normal', 'normal1', 'normal2', 'normal3'];

/**
 * Names count from 1, because `LINES` lists its speakers by these numbers and `showBubble` looks
 * them up as `onlooker1` to `onlooker7`.
 */
const Crowd = () => (
  <node>
    <Prop picture="2d/map138/bench" x={-330} />
    <Prop picture="2d/map138/bench" x={170} />
    {ONLOOKERS.map(({ x, y }, i) => (
      <Figure
        name={`onlooker${i + 1}`}
        who="customer"
        skin={SKINS[i % SKINS.length]}
        x={x}
        y={GROUND_Y + y}
        scale={0.85}
        facesLeft={x > 0}
      >
        <Retort line={GOSSIP[i % GOSSIP.length]} />
      </Figure>
    ))}
  </node>
);

/**
 * The knife has no place of its own here, since `Merchant` hangs it into his hand as soon as the
 * level has loaded. The blade exists twice: `CC_nodeDao` is the one that flies, and `CC_nodeDaoZi`
 * is the one already stuck at an angle of 50, shown when the flight ends. `CC_nodeDesk` marks the
 * top of the block, where things are handed over.
 */
const Booth = () => (
  <Prop picture="2d/map138/stage" x={BOOTH_X}>
    <node y={250} color={color('#b83a45')}>
      <Label text="小黑菜刀 削铁如泥" fontSize={26} />
    </node>
    <node y={218} color={color('#7a4b2f')}>
      <Label text="（只许切，不许拍）" fontSize={20} />
    </node>
    <Picture name="CC_nodeDaoZi" path="2d/map138/blade" x={96} y={196} angle={50} active={false} />
    <Prop picture="crateSmall" x={48} y={PLATFORM + 3} />
    <Prop picture="2d/map138/block" x={-58} y={PLATFORM + 6}>
      <node name="CC_nodeDesk" y={49} />
    </Prop>
    <node name="CC_nodeRoleMerchant" x={48} y={PLATFORM + 52} height={88} anchorY={0}>
      <Figure who="blackFigure" y={0} facesLeft>
        <Retort line="说了，只许切！" by={ref('CC_nodeRoleMerchant')} />
      </Figure>
    </node>
    <Picture name="CC_nodeCaiDao" path="2d/map138/knife" anchorX={0.14} anchorY={0.75} />
    <Picture name="CC_nodeDao" path="2d/map138/blade" active={false} />
  </Prop>
);

/** There is somebody inside the melon. */
const Boss = () => (
  <node name="CC_nodeLaoBan" x={720} y={GROUND_Y} height={110} anchorY={0} active={false}>
    <Figure name="shell" who="melonboss" y={0} scale={1.3} facesLeft />
    <Figure name="core" who="merchant" y={0} animation="jingxia" facesLeft active={false} />
    <node name="CC_nodeBaoZha" y={50} scale={1.4} active={false}>
      <Skeleton path="skeleton/explosion" animation="mov_1" />
    </node>
  </node>
);

/**
 * The melon has to be the first child of `CC_nodeXiGua`, as `onTouchItem` takes it from there.
 * `CC_nodeLayer` starts empty and receives the halves of whatever is chopped. The stalls stand 260
 * px apart, at 540, 800 and 1060.
 */
export const map138 = (
  <Level name="map138" place="shop" open entry={false} cat={false}>
    <Title text="弄坏小黑的菜刀" x={BOOTH_X} y={208}>
      <ScreenFixed />
    </Title>
    <CameraFollow end={END} />
    <Walls end={END} />
    <Ground to={END + 200} />
    <Booth />
    <Trigger name="CC_nodeDeskFront" x={BOOTH_X} y={GROUND_Y + 100} width={160} />
    <Crowd />
    <Prop picture="crate" x={350} />
    <node name="CC_nodeXiGua" x={350} y={GROUND_Y + 68} width={90} height={80} anchorY={0}>
      {itemOf('melon')}
    </node>
    {STALLS.map(({ text, tint, kinds }, i) => (
      <Stall x={540 + 260 * i} text={text} tint={tint}>
        {kinds.map((kind, j) => (
          <Spot name={`CC_nodeShopPos${i + 1}${j + 1}`} x={j ? 50 : -50}>
            {itemOf(kind)}
          </Spot>
        ))}
      </Stall>
    ))}
    <Furniture kind="housePlant" x={1230} />
    <node name="CC_nodeLayer" />
    <Boss />
    <Hero x={-450} />
    <ActionButton name="CC_buttonBuy" text="购买" />
    <LastWord
      line={'好吧……\n蒜你狠！'}
      by={ref('CC_nodeRoleMerchant')}
      how={{ at: { x: 52, y: 58 }, toThe: 'right' }}
    />
    <CardView at={ref('CC_nodeRoleMerchant')} above={45} width={800} />
  </Level>
);
