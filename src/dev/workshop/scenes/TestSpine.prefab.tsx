/*
 * Lays out the spine test: a list on either side of a figure standing on a thin ground line,
 * captions for its title and times, sliders for moment and speed, and a record button.
 */
import { color, Sprite } from '@/engine';
import { ScleableButton } from '@/framework';
import { Backdrop, Caption, PlainSlider, SideList } from '@/shell/debug/Frame';

/**
 * The ground's x of -30 and y of -121 go with the position -30, -120 that the scene gives the
 * figure, so move both together.
 */
export const TestSpine = (
  <node name="TestSpine">
    <Backdrop />
    <node name="ground" x={-30} y={-121} width={420} height={2} color={color('#2b2340')}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <SideList />
    <SideList name="CC_LR_layoutMovs" x={358} />
    <Caption name="CC_labelTitle" y={255} size={26} />
    <Caption name="CC_labelTime" y={222} />
    <Caption name="CC_labelArrRecordTime" x={150} y={60} />
    <Caption name="CC_labelProgressPlay" x={-100} y={-175} />
    <PlainSlider name="CC_sliderPlay" x={-100} y={-205} width={200} />
    <Caption name="CC_labelProgressTimeScale" x={-100} y={-235} />
    <PlainSlider name="CC_sliderTimeScale" x={-100} y={-262} width={200} />
    <node name="CC_buttonRecord" x={110} y={-220} width={150} height={60}>
      <ScleableButton />
      <Sprite path="2d/ui/common/buttonBlue" type="sliced" />
      <Caption text="记下时刻" size={24} />
    </node>
  </node>
);
