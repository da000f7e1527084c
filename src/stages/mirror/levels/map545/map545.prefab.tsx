import { color, Label, Sprite } from '@/engine';
import { Cat, Hero, Lively, Picture, Plant, Prop, Title } from '@/level/kit';
import { Camp } from '@/sets/ice';
import { MirrorLevel } from '@/stages/mirror/kit';
import { PierPond } from '@/stages/mirror/kit/PierPond';
import { Creaks } from './map545.aside';

/** The first half of the title has come loose. */
const Careful = () => (
  <node name="CC_nodeXiaoXin" x={110} y={220} width={124} height={76}>
    <Picture path="2d/map545/plate" angle={7}>
      <Lively sway={3} period={2} />
      <node y={3} color={color('#2b2340')}>
        <Label text="小心" fontSize={46} />
      </node>
    </Picture>
  </node>
);

export const map545 = (
  <MirrorLevel name="map545" place="night" mirrored={false} entry={false} cat={false}>
    <Title text="地滑" x={232} y={220} />
    <Plant kind="fir" x={-570} />
    <Cat x={-208} />
    <PierPond />
    <node name="CC_nodeLieFeng" anchorY={1} active={false}>
      <Sprite path="2d/map545/crack" sizeMode="custom" />
    </node>
    <Prop name="warden" picture="2d/map545/penguin" x={458} y={55} retort={'冰很薄，\n要小心！'} />
    <Camp fire="还是搬不动" roast={'别学我……\n我就是不小心'} />
    <Creaks />
    <Hero x={-392} />
    <Picture name="CC_nodeCloud" path="2d/game/bg/cloudDark" y={120} scale={0} />
    <Picture name="CC_nodeRain" path="2d/game/common/drop" scale={0.7} active={false} />
    <node name="CC_nodeLayer" />
    <Careful />
  </MirrorLevel>
);
