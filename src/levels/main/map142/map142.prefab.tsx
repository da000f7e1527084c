import { ref } from '@/engine';
import {
  ActionButton,
  AnswersTry,
  BubblePanel,
  CardView,
  Figure,
  Flicker,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  OnBone,
  Picture,
  Plant,
  Prop,
  Title,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { HeatLines } from '@/level/kit/fire';
import { Fridge } from './Fridge';
import { IceCream, ORDERS, partOf, STEPS } from './IceCream';
import { CatchesCold } from './map142.aside';
import { Sun } from './Sun';

const FRIDGE_X = -340;
const COUNTER = { x: -90, top: GROUND_Y + 66 };
const ORDER_X = 75;
/** Beyond the edge of the widest screen. */
const OFFSTAGE = 700;
const CUSTOMERS = [
  { who: 'customer', skin: 'normal1' },
  { who: 'customer', skin: 'normal2' },
  { who: 'girl', skin: 'normal' },
];

const Cooler = () => (
  <node name="CC_nodeBingXiang" x={FRIDGE_X} y={GROUND_Y - 2} width={130} height={200} anchorY={0}>
    <Fridge nodeBingQiLin={ref('CC_nodeBingQiLin')} />
    <AnswersTry />
    <Picture name="close" path="2d/map142/fridgeShut" anchorY={0} />
    <Picture name="open" path="2d/map142/fridgeOpen" anchorY={0} active={false}>
      <node name="CC_nodeSunInPos" y={146} />
      {[-35, 45].map((x) => (
        <Picture path="2d/map142/mist" x={x} y={218}>
          <Flicker every={0.1} />
        </Picture>
      ))}
    </Picture>
  </node>
);

const Stand = () => (
  <>
    <Prop picture="2d/map142/counter" x={COUNTER.x} />
    <Picture
      name="CC_nodeDingDing"
      path="2d/map142/bellPost"
      x={COUNTER.x + 85}
      y={COUNTER.top}
      anchorY={0}
    >
      <AnswersTry />
      <Picture name="dangdang" path="2d/map142/bell" x={9} y={68} anchorY={1} />
    </Picture>
    <IceCream name="CC_nodeBingQiLin" x={COUNTER.x - 20} y={COUNTER.top} scale={0.9} />
  </>
);

const Parasol = () => (
  <node name="CC_nodeSanRoot" x={320} y={GROUND_Y - 4} width={170} height={222} anchorY={0}>
    <Picture name="open" path="2d/map142/parasolOpen" anchorY={0} active={false} />
    <Picture name="close" path="2d/map142/parasolShut" anchorY={0} />
  </node>
);

const Customers = () => (
  <node name="CC_nodeNpcs">
    {CUSTOMERS.map((look, i) => (
      <Figure name={`npc${i + 1}`} {...look} x={OFFSTAGE} facesLeft active={false}>
        <Picture name="bat" path="2d/map142/bat" anchorX={0.1} active={false}>
          <OnBone bone="chegngan2" />
        </Picture>
      </Figure>
    ))}
  </node>
);

const Orders = () => (
  <BubblePanel
    name="CC_nodeBubble"
    x={ORDER_X + 55}
    y={72}
    width={130}
    height={160}
    tail={-35}
    active={false}
  >
    <node name="props" y={-60}>
      {ORDERS.map((order) => (
        <IceCream order={order} />
      ))}
    </node>
  </BubblePanel>
);

export const map142 = (
  <Level name="map142" place="coast" mirrored entry={false} cat={false}>
    <Ground name="CC_nodeGroud" />
    <Plant kind="palm" x={-490} />
    <Plant kind="palm" x={560} />
    <Cooler />
    <Stand />
    <Parasol />
    <node name="CC_nodeNpcTaskPoint" x={ORDER_X} />
    <Customers />
    <Hero x={-180} />
    <node name="CC_nodeLineParent" opacity={0}>
      <HeatLines across={[-400, 400]} up={[100, 200]} />
    </node>
    <Title text="别让顾客中暑！" x={-110} y={195} />
    <Orders />
    <node name="CC_nodeSun" x={OFFSTAGE} y={330} width={110} height={110} active={false}>
      <Sun
        nodeBingXiang={ref('CC_nodeBingXiang')}
        nodeSunInPos={ref('CC_nodeSunInPos')}
        nodeLineParent={ref('CC_nodeLineParent')}
      />
      <Picture path="2d/map142/sun">
        <Lively sway={8} breathe={0.03} period={1.2} />
      </Picture>
      <Picture path="2d/map142/sunCold" active={false}>
        <Lively sway={3} period={0.15} />
      </Picture>
    </node>
    <ActionButton text="制作" hidesOnTap />
    <ChoiceRow>
      {[1, 2, 3].map((num) => (
        <Choice name={`CC_buttonProp${num}`} x={150 * (num - 2)}>
          {STEPS.map((step) => (
            <Picture path={partOf(step, num)} y={3} scale={1.25} />
          ))}
        </Choice>
      ))}
    </ChoiceRow>
    <CatchesCold />
    {/* Who shivers in the fridge belongs in the picture. */}
    <CardView at={ref('CC_nodeBingXiang')} above={125} width={560} />
  </Level>
);
