import { color, Label, Skeleton } from '@/engine';
import {
  AnswersTry,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Plant,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { Customer, Till } from '@/sets/queue';
import { Bottle } from './Bottle';
import { BackForMore } from './map110.aside';

const KIOSK_X = 322;
const COUNTER_Y = -42;
/** Of the first in the queue. */
const HEAD = 100;

const Soda = ({ number }: { number: number }) => (
  <node
    name={`CC_nodeTea${number}`}
    x={122 + 64 * number}
    y={COUNTER_Y}
    width={62}
    height={92}
    anchorY={0}
  >
    <Bottle />
    <node name="nodeSpine">
      <Skeleton path="skeleton/soda" animation="idle" />
    </node>
  </node>
);

const Kiosk = () => (
  <>
    <Picture path="2d/map110/kiosk" x={KIOSK_X} y={GROUND_Y} anchorY={0} />
    <Figure name="CC_nodeGirlSpine" who="girl" x={446} y={COUNTER_Y - 14} facesLeft />
    <Picture path="2d/map110/counter" x={KIOSK_X} y={GROUND_Y - 2} anchorY={0} />
    <Picture name="notice" path="2d/map110/notice" x={KIOSK_X + 20} y={GROUND_Y + 36} angle={2}>
      <node x={24} color={color('#d9483b')}>
        <Label text="请勿摇晃" fontSize={28} />
      </node>
      <AnswersTry />
    </Picture>
  </>
);

export const map110 = (
  <Level name="map110" place="sea">
    <Title text="想要一瓶快乐水" x={-120} y={170} />
    <Ground name="CC_nodeGroud" />
    <Plant kind="palm" x={-235} />
    <Kiosk />
    {[1, 2, 3, 4].map((number) => (
      <Soda number={number} />
    ))}
    <Till x={HEAD + 35} />
    <SpeechBubble x={HEAD - 10} y={4} side="right" />
    <Customer name="CC_nodeMonster1" who="monster" x={HEAD} />
    <Customer name="CC_nodeMonster2" who="monster" x={HEAD - 90} />
    <Customer name="CC_nodeMonster3" who="monster" x={HEAD - 195} scale={1.3} />
    <BackForMore />
    <Hero x={-350} />
    <CardView above={90} width={660} />
  </Level>
);
