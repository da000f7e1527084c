/*
 * Lays out the street as a tree of elements: three stalls with two spots each, the girl on her
 * sofa, the mood meter and the button to buy with. It holds no behaviour of its own. `map107` and
 * `Mood` reach into it by node name, so a renamed node breaks them. Nodes that start inactive wait
 * for their scene.
 */
import { color, Label, ProgressBar, ref, ScreenFixed, Skeleton, Sprite } from '@/engine';
import {
  ActionButton,
  AnswersTry,
  CameraFollow,
  CardView,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  Picture,
  Prop,
  Title,
  Walls,
} from '@/level/kit';
import { Girlfriend } from '@/sets/girlfriend';
import { Spot, Stall } from '@/sets/shop';
import { edges, WHITE } from '@/shell/kit/pieces';

/**
 * Camera and walls stop here, but the ground runs on to 1480, so the sofa still has ground under
 * it when it rolls to 1380.
 */
const END = 1280;
/** The last one, which has the wheels, stands between the others: so they lie in plain sight, and she isn't far. */
const STALLS = [
  { x: 110, text: '饰品', tint: '#f0426b' },
  { x: 606, text: '时装', tint: '#8466cf' },
  { x: 358, text: '杂货', tint: '#4aa8e8' },
];

/**
 * `Mood` takes the `ProgressBar` it finds below this node and looks up `face` and `labelValue` by
 * name, without checking that they exist.
 */
const MoodMeter = () => (
  <node name="CC_nodeMood" x={20} y={240} zIndex={10}>
    <ScreenFixed />
    <node width={300} height={34}>
      <Sprite path="2d/ui/common/barBack" type="sliced" insets={edges(13)} />
    </node>
    <node width={276} height={18} color={color('#ff6f91')}>
      <Sprite path="2d/ui/common/singleColor" type="filled" sizeMode="custom" />
      <ProgressBar />
    </node>
    <Picture name="face" path="2d/map107/faceBad" x={-172} y={3}>
      <AnswersTry />
    </Picture>
    <node name="labelValue" x={200} y={-24} color={color('#f0426b')} active={false}>
      <Label fontSize={38} outlineWidth={4} outlineColor={WHITE} />
    </node>
  </node>
);

/**
 * The inner node starts empty and receives the fitted wheels, at x -20 and 60. `_push` spins the
 * `wheel` child of everything in it, so nothing without such a child may be put there.
 */
const Axles = () => (
  <Picture path="2d/map107/axles" y={9}>
    <node name="CC_nodeWheelParent" x={-20} y={-29} />
  </Picture>
);

/** Dust and bags fly where she shops. The dust settles before the picture of the win is taken. */
const Spree = () => (
  <node name="CC_nodeYan" x={STALLS[0].x} y={GROUND_Y} active={false}>
    <node name="CC_nodeDust">
      {[-1, 1].map((side) => (
        <node x={side * 70} scale={1.2}>
          <Skeleton path="skeleton/smoke" animation="mov_1" />
        </node>
      ))}
    </node>
    {[-1, 1].map((side) => (
      <Picture path="2d/map107/bags" x={side * 70} y={56}>
        <Lively bob={24} sway={20} period={0.3 + side * 0.04} />
      </Picture>
    ))}
  </node>
);

/**
 * A stall's place in `STALLS` gives its number: the third entry, at x 358, becomes `CC_nodeShop3`
 * with the spots 31 and 32. `map107` picks the row of `GOODS` by the same number, so both lists
 * must keep the same order.
 */
export const map107 = (
  <Level name="map107" place="city" open>
    <Title text="让女朋友开心的最佳方法" y={168} fontSize={46} />
    <CameraFollow end={END} />
    <Walls end={END} />
    <Ground to={END + 200} />
    {STALLS.map((stall, i) => (
      <Stall name={`CC_nodeShop${i + 1}`} {...stall}>
        <Spot name={`CC_nodeShopPos${i + 1}1`} x={-50} />
        <Spot name={`CC_nodeShopPos${i + 1}2`} x={50} />
      </Stall>
    ))}
    <Prop picture="2d/map107/streetLamp" x={880} />
    <Prop picture="bushBerries" x={1030} />
    <Prop picture="2d/map107/streetLamp" x={1180} />
    <node name="CC_nodeStreet" />
    {/* So low that he can jump over her, also when she is on wheels. */}
    <Girlfriend x={-170} reach={{ width: 40, height: 36 }} onSofa={<Axles />} />
    <Spree />
    <LastWord
      line={'等等……\n她刷谁的卡？'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -8, y: 84 }, toThe: 'left' }}
    />
    <Hero x={-380} />
    <MoodMeter />
    <ActionButton name="CC_buttonBuy" text="购买" />
    <CardView at={ref('CC_nodeRoleGirl')} above={90} width={800} />
  </Level>
);
