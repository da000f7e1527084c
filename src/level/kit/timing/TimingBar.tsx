import { color, ref, Sprite } from '@/engine';
import { edges } from '@/shell/kit/pieces';
import { Timing } from './Timing';

const WIDTH = 30;
const HEIGHT = 180;

const Strip = (look: { name?: string; width: number; height: number; tint: string }) => (
  <node name={look.name} width={look.width} height={look.height} color={color(look.tint)}>
    <Sprite path="2d/ui/common/strip" type="sliced" insets={edges(12)} />
  </node>
);

interface TimingBarProps {
  x: number;
  y: number;
  /** Height of the green middle. The marker passes a quarter of the bar in 0.2 s. */
  zone?: number;
}

/** A marker to stop in the middle of a bar. Hidden until `showBar`: `nodeBar = bind(Timing)`. */
export const TimingBar = ({ zone = 64, ...at }: TimingBarProps) => (
  <node name="CC_nodeBar" {...at} width={WIDTH} height={HEIGHT} active={false}>
    <Timing marker={ref('CC_nodeBarMask')} zone={ref('CC_nodeBarCenter')} />
    <Strip width={WIDTH + 12} height={HEIGHT + 28} tint="#ffffff" />
    <Strip width={WIDTH} height={HEIGHT + 16} tint="#f2704f" />
    <Strip width={WIDTH} height={(HEIGHT + zone) / 2} tint="#ffd451" />
    <Strip name="CC_nodeBarCenter" width={WIDTH} height={zone} tint="#4cc26b" />
    {/* For who can't tell green from red. */}
    <node scale={0.5}>
      <Sprite path="2d/ui/common/star" />
    </node>
    <node name="CC_nodeBarMask">
      <Sprite path="2d/ui/common/barMarker" />
    </node>
  </node>
);
