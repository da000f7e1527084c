import { Camera, ref } from '@/engine';
import { Backdrop } from '@/level/kit';

export const LevelStand = (
  <node name="LevelStand">
    <Backdrop place="meadow" />
    <node name="CC_nodeLayer" />
    <node name="CC_nodeCamera">
      <Camera layer={ref('CC_nodeLayer')} />
    </node>
  </node>
);
