import { color, Label, type NodeProps, ref, Slider, Sprite } from '@/engine';

/** A dark strip at the left edge, with room for a list. */
export const SideList = ({ name = 'CC_LL_layoutList', x = -358 }) => (
  <node name={name} x={x} width={300} height={560} />
);

export const Backdrop = ({ tint = '#4a6482' }) => (
  <node name="CC_layoutBg" width={2600} height={1600} color={color(tint)}>
    <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
  </node>
);

interface SliderProps {
  name: string;
  x?: number;
  y?: number;
  width?: number;
}

export const PlainSlider = ({ name, x = 0, y = 0, width = 300 }: SliderProps) => (
  <node name={name} x={x} y={y} width={width} height={40}>
    <node name="groove" width={width} height={8} color={color('#2b2340')}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <node name={`${name}Knob`} width={34} height={34}>
      <Sprite path="2d/ui/common/sliderKnob" sizeMode="custom" />
    </node>
    <Slider handle={ref(`${name}Knob`)} />
  </node>
);

interface CaptionProps {
  name?: string;
  text?: string;
  x?: number;
  y?: number;
  size?: number;
  anchorX?: number;
}

export const Caption = ({ text = '', size = 20, ...place }: CaptionProps) => (
  <node {...place}>
    <Label text={text} fontSize={size} />
  </node>
);

/** A dark sheet for texts and controls to lie on. */
export const Sheet = ({ children, ...place }: NodeProps) => (
  <node {...place}>
    <node width={place.width} height={place.height} color={color('#2b2340')} opacity={215}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    {children}
  </node>
);
