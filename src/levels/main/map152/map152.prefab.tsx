import { color, Label, ref, ScreenFixed } from '@/engine';
import {
  ActionButton,
  CardView,
  Figure,
  GROUND_Y,
  Hero,
  LastWord,
  Level,
  Prop,
  TITLE_EDGE,
  Title,
} from '@/level/kit';
import { Tally } from '@/level/kit/counter';
import { Furniture } from '@/level/kit/rooms';
import { EndlessGround } from '@/sets/endless';
import { Barrier } from './Barrier';
import { House } from './House';
import { Ledge } from './Ledge';
import { Residents } from './map152.aside';
import { Loose } from './things';

const TABLE_X = -405;
const STACK = { x: -110, height: 104 };

export const map152 = (
  <Level name="map152" place="sunset" open entry={false} cat={false}>
    <EndlessGround place="sunset">
      <Prop picture="fence" x={-30} />
    </EndlessGround>
    <Title text="收集100颗节日糖果" x={-230} y={150} fontSize={46} />
    <Furniture kind="table" x={TABLE_X} />
    <Prop picture="crateBig" x={STACK.x}>
      <Ledge y={STACK.height} width={100} />
    </Prop>
    <House />
    <Barrier x={830} />
    <node name="CC_nodeLayer" />
    <Loose
      name="CC_nodeZhuoBu"
      path="2d/map152/cloth"
      x={TABLE_X}
      y={GROUND_Y + 36}
      rests={28}
      hangs
    />
    <Loose
      name="CC_nodeHammer"
      path="2d/map152/hammer"
      x={STACK.x}
      y={GROUND_Y + STACK.height + 36}
      rests={37}
    />
    <Figure name="CC_nodeBaoAn" who="guard" active={false} />
    <Hero x={-255} />
    <node name="CC_nodeAddTG" zIndex={5} color={color('#ffe08a')} active={false}>
      <Label fontSize={40} outlineWidth={4} outlineColor={TITLE_EDGE} />
    </node>
    <Tally label="CC_labelTask" icon="2d/map152/candy" unit="颗" x={-150} y={243} zIndex={6}>
      <ScreenFixed />
    </Tally>
    <ActionButton name="CC_buttonHuDong" text="要糖" />
    <ActionButton name="CC_buttonHuDong1" icon="2d/map152/iconHammer" text="砸锁" />
    <LastWord line={'从屋顶进来……\n我过错节了？'} by={ref('CC_nodeRole')} />
    <Residents />
    <CardView above={100} />
  </Level>
);
