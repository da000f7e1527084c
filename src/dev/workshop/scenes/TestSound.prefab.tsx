/*
 * Lays out a side list and two captioned sliders, whose names without `CC_` are fields of the
 * scene TestSound.
 */
import { Backdrop, Caption, PlainSlider, SideList } from '@/shell/debug/Frame';

export const TestSound = (
  <node name="TestSound">
    <Backdrop />
    <SideList />
    <Caption text="音乐" x={-60} y={40} />
    <PlainSlider name="CC_sliderMusic" x={130} y={40} />
    <Caption text="音效" x={-60} y={-30} />
    <PlainSlider name="CC_sliderEffect" x={130} y={-30} />
  </node>
);
