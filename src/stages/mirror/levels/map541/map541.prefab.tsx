import { ref } from '@/engine';
import {
  GROUND_Y,
  Ground,
  Hero,
  Key,
  Lively,
  LockedExit,
  Picture,
  Prop,
  Retort,
  Sign,
  SmashCrate,
  Title,
} from '@/level/kit';
import { SteelBox } from '@/sets/site';
import { MirrorLevel } from '@/stages/mirror/kit';
import { Answer } from './map541.aside';
import { Safe } from './Safe';

/** Its point glints. */
const Roadblock = () => (
  <node name="CC_luZhang" y={GROUND_Y} width={70} height={72} anchorY={0} active={false}>
    <Picture path="2d/ui/map/b10" y={-2} scale={1.3} anchorY={0} />
    <Picture path="2d/game/effect/spark" x={4} y={70}>
      <Lively breathe={0.35} sway={25} period={0.8} />
    </Picture>
    {/* What is let go in here comes down on the point. */}
    <node name="CC_nodeAbove" width={70} height={400} anchorY={0} />
  </node>
);

export const map541 = (
  <MirrorLevel name="map541" place="city" entry={60}>
    <Title text="比铁还硬，比钢还强的是？" y={170} fontSize={44} />
    <Ground name="CC_nodeGroud" />
    <SteelBox x={-300} />
    <Sign x={-395} text="小心碰头">
      <Retort line={'碰头？\n……好主意！'} by={ref('CC_nodeRole')} />
    </Sign>
    <Prop picture="2d/game/site/barrier" x={315} scale={0.8} />
    <Prop picture="2d/game/site/girders" x={-40} scale={0.7} />
    <LockedExit x={420} />
    <SmashCrate x={215}>
      <node name="tip" y={69} width={72} height={48} anchorY={0}>
        <Picture path="2d/map541/tip" anchorY={0} />
      </node>
    </SmashCrate>
    <Roadblock />
    <Answer />
    <Safe />
    <Key active={false} />
    <Hero x={130} />
  </MirrorLevel>
);
