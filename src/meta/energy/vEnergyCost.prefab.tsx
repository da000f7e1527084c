/*
 * Lays out an energy icon with an outlined number to its right, which reads -1 until another text
 * is set.
 */
import { Label, Sprite } from '@/engine';
import { INK } from '@/shell/kit/pieces';

export const vEnergyCost = (
  <node name="vEnergyCost">
    <node x={-24}>
      <Sprite path="2d/ui/common/icon_energy" />
    </node>
    <node name="CC_labelContent" x={22}>
      <Label text="-1" fontSize={40} outlineWidth={5} outlineColor={INK} />
    </node>
  </node>
);
