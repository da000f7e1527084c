import { color, Label, Mask, ref, Sprite } from '@/engine';
import {
  AnswersTry,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Prop,
  Retort,
  ScriptDoor,
  SpeechBubble,
  Title,
} from '@/level/kit';
import { Customer, Till } from '@/sets/queue';
import { TooLate } from './map090.aside';
import { PLACES } from './Queue';
import { Shutter, TOP } from './Shutter';

const SHOP_X = 356;
const SILL = -40;
const WINDOW = { width: 244, height: 156 };

/** Rolled up, its lower edge and its handle still show. */
const RollerShutter = () => (
  <node name="CC_nodeDoorMask" x={SHOP_X} y={SILL} {...WINDOW} anchorY={0}>
    <Mask />
    <Shutter nodeDoor1={ref('CC_nodeDoor1')} />
    <Picture name="CC_nodeDoor1" path="2d/map090/shutter" y={TOP} anchorY={0}>
      <node y={79} angle={4} color={color('#d9483b')}>
        <Label text="打烊啦" fontSize={32} />
      </node>
    </Picture>
  </node>
);

const Shop = () => (
  <>
    <Picture path="2d/map090/shop" x={SHOP_X} y={GROUND_Y} anchorY={0}>
      <AnswersTry />
    </Picture>
    <Figure name="CC_nodeGirlSpine" who="girl" x={SHOP_X + 62} y={SILL - 16} facesLeft>
      <Retort line="不打烊就忙不完……" />
    </Figure>
    <node name="cups" x={SHOP_X - 20} y={SILL + 14}>
      {[1, 2].map((kind) => (
        <node name={`CC_nodeTea${kind}`} x={kind * 40 - 60} anchorY={0.25}>
          <Sprite path={`2d/map090/tea${kind}`} />
        </node>
      ))}
    </node>
    <RollerShutter />
    <Picture path="2d/map090/front" x={SHOP_X} y={GROUND_Y - 2} anchorY={0}>
      <node x={18} y={291} width={230} height={50} color={color('#fff6df')}>
        <Label text="小花奶茶" fontSize={34} />
        <AnswersTry />
      </node>
    </Picture>
  </>
);

export const map090 = (
  <Level name="map090" place="city" entry={false} cat={false}>
    <Title text="我就是要喝奶茶！" x={-100} y={170} />
    <Ground name="CC_nodeGroud" />
    <Prop picture="2d/map090/house" x={-520} />
    <ScriptDoor name="CC_nodeDoorFalse" x={-462} />
    <Shop />
    <Till x={PLACES.first + 30} />
    <SpeechBubble x={PLACES.first - 10} y={-14} side="right" cornered />
    <node name="CC_nodeMonsterParent">
      <Customer name="CC_nodeMonster" who="customer" scale={0.85} active={false} />
    </node>
    <TooLate />
    <Hero x={-432} />
  </Level>
);
