/*
 * Sets a title, a field and a pair of arrows side by side. Each is pinned to the right edge, and
 * the title to the left one too, so a wider box gives its extra room to the title.
 */
import { Label, Sprite, Widget } from '@/engine';
import { Field } from '../kit/pieces';

/**
 * Only a picture: its parent hears the touches and tells up from down by their height.
 */
const Arrow = ({ y, picture }: { y: number; picture: string }) => (
  <node y={y} scale={0.6}>
    <Sprite path={`2d/ui/common/${picture}`} />
  </node>
);

export const vEditorInputBox = (
  <node name="vEditorInputBox" width={150} height={40}>
    <node name="CC_label" width={52} height={40}>
      <Widget left={0} right={98} />
      <Label text="x:" fontSize={20} overflow="shrink" horizontalAlign="right" />
    </node>
    <node width={68} height={36}>
      <Widget right={26} />
      <Field name="CC_editbox" text="0" maxLength={7} width={68} />
    </node>
    <node name="CC_spriteArrow" width={26} height={40}>
      <Widget right={0} />
      <Arrow y={9} picture="iconUp" />
      <Arrow y={-9} picture="iconDown" />
    </node>
  </node>
);
