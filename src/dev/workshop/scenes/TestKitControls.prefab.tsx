import {
  ActionButton,
  Area,
  Board,
  CameraFollow,
  Ground,
  Hero,
  Item,
  Level,
  Plant,
  Prop,
  RideWithCamera,
  ScreenFlip,
  Sign,
  Walls,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { Darkness, Light } from '@/level/kit/dark';
import { Pad } from '@/level/kit/pads';
import { Furniture } from '@/level/kit/rooms';
import { TimingBar } from '@/level/kit/timing';
import { Caption } from '@/shell/debug/Frame';

const END = 2000;
const NOTES = {
  '-170': 'dragAndDrop',
  80: 'onRub',
  280: 'Area  lockHero',
  520: 'ChoiceRow',
  780: 'TimingBar',
  1150: 'Darkness  Light',
  1650: 'ScreenFlip',
};

const Station = ({ name, x, text }: { name: string; x: number; text: string }) => (
  <Area name={name} x={x}>
    <Sign x={0} y={0} text={text} />
  </Area>
);

export const TestKitControls = (
  <Level name="TestKitControls" title="手指、按钮和镜头" open>
    <CameraFollow end={END} />
    <ScreenFlip axis="y" to={450} out={230} back={140} />
    <Walls end={END} />
    <Ground to={END + 600} />
    {Object.entries(NOTES).map(([x, text]) => (
      <Caption text={text} x={Number(x)} y={-150} size={18} />
    ))}
    <Furniture name="table" kind="table" x={-80} />
    <Prop name="home" picture="wateringCan" x={-290} />
    <Prop name="fall" picture="wateringCan" x={-200} />
    <Prop name="rock" picture="rock" x={80} />
    <Station name="lock" x={280} text="发呆" />
    <Station name="choose" x={520} text="选择" />
    <TimingBar x={780} y={110} />
    <Area name="night" x={1150} width={360}>
      <Plant kind="tree" x={40} y={0} />
      <node x={-100} y={60} angle={10}>
        <Light reach={300} spread={35} />
      </node>
    </Area>
    {[0, 1, 2].map((i) => (
      <Board x={1550 + 130 * i} y={120 * i} />
    ))}
    <Item picture="wateringCan" x={-420} y={120}>
      <RideWithCamera />
    </Item>
    <Hero x={-380} />
    <Darkness />
    <Pad move="jump" />
    <ActionButton text="试试" />
    <ActionButton name="CC_buttonShoot" icon="kick" replacesJump />
    <ChoiceRow>
      <Choice x={-150} picture="2d/ui/common/heart" text="爱心" />
      <Choice x={0} picture="2d/ui/common/star" />
      <Choice x={150} text="算了" />
    </ChoiceRow>
  </Level>
);
