import { color, ProgressBar, ref, Sprite } from '@/engine';
import {
  BumpBlock,
  ExitDoor,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Picture,
  Prop,
  Retort,
} from '@/level/kit';
import { Flame, HeatLines } from '@/level/kit/fire';
import { Stoker } from './map065.aside';

/** Pixels of the boards between sauna and cellar, and the height of the cellar's floor. */
const FLOOR = 116;
const CELLAR_Y = -560;
/** Stove, pipe, boiler and fire stand above each other. */
const PIPE_X = 90;

/** The view goes down as far as anybody pulls it. */
const DEEP = 6000;

const Wall = ({ of, ...at }: { of: string; height: number; anchorY: number }) => (
  <node {...at} y={GROUND_Y} width={2080} zIndex={-70}>
    <Sprite path={`2d/map065/${of}`} type="tiled" />
  </node>
);

const Thermometer = ({ x, y }: { x: number; y: number }) => (
  <Prop picture="2d/map065/thermometer" x={x} y={y}>
    <node name="CC_nodeMercury" y={44} width={10} height={108} anchorY={0} color={color('#f0524f')}>
      <Sprite path="2d/ui/common/singleColor" />
      <ProgressBar vertical />
    </node>
    <Retort line={'再往上就是\n全熟了'} />
  </Prop>
);

/** Only its ceiling is seen at first, and the pipe that goes down into it. */
const Cellar = () => (
  <>
    <Wall of="bricks" height={DEEP} anchorY={1} />
    <Ground name="cellarFloor" y={CELLAR_Y} depth={DEEP} place="volcano" />
    <Picture
      path="2d/game/fire/glow"
      name="CC_nodeGlow"
      x={PIPE_X}
      y={CELLAR_Y + 170}
      scale={6}
      zIndex={-60}
    />
    <Prop picture="2d/map065/boiler" x={PIPE_X} y={CELLAR_Y + 12} />
    <Prop picture="2d/game/fire/logs" x={PIPE_X} y={CELLAR_Y} />
    <Prop picture="log" x={PIPE_X + 210} scale={0.8} y={CELLAR_Y} />
    <Figure name="stoker" who="imp" animation="dance" x={PIPE_X - 190} y={CELLAR_Y}>
      <Retort line={'别碰我！\n……也别碰火！'} />
    </Figure>
    <Flame name="CC_nodeFire" x={PIPE_X} y={CELLAR_Y + 14} scale={1.7} />
  </>
);

export const map065 = (
  <Level name="map065" title="高温桑拿" place="indoor">
    <Wall of="planks" height={960} anchorY={0} />
    <Ground depth={FLOOR} />
    <Cellar />
    <Prop picture="2d/map065/vent" x={-110} y={GROUND_Y - 20} />
    <Prop picture="2d/map065/vent" x={270} y={GROUND_Y - 20} />
    <Prop picture="2d/map065/bench" x={-205} />
    <Prop picture="2d/map065/stove" x={PIPE_X}>
      <Retort line="这只是出气口……" by={ref('CC_nodeRole')} />
    </Prop>
    <Thermometer x={255} y={-60} />
    <BumpBlock x={-40} looks={3} />
    <ExitDoor x={425} />
    <node name="CC_nodeLineParent" zIndex={-1}>
      <HeatLines across={[-400, 400]} up={[100, 200]} every={[0.6, 1]} />
      <HeatLines across={[-400, 400]} up={[-50, 100]} every={[0.6, 1.2]} />
    </node>
    <node name="CC_nodeGroud" y={GROUND_Y} width={2080} height={DEEP} anchorY={1} />
    <node name="CC_nodeFireTouch" x={PIPE_X} y={CELLAR_Y} width={170} height={170} anchorY={0} />
    <Stoker />
    <LastWord
      line={'阿嚏！\n这叫高温桑拿？'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -72, y: 20 }, toThe: 'left' }}
    />
    <Hero x={-390} />
  </Level>
);
