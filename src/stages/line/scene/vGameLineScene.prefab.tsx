import { BlockTouches, Camera, Label, ref, Sprite } from '@/engine';
import { SpeechLayer } from '@/level/kit/speech/SpeechLayer';
import { FillsFrame } from '@/level/scene/FillsFrame';
import { Hud } from '@/level/scene/hudPieces';
import { Surface } from '../kit/Surface';

export const vGameLineScene = (
  <node name="vGameLineScene">
    <node name="CC_nodeBg">
      <Sprite path="2d/game/bg/meadow" />
      <FillsFrame />
    </node>
    <node name="world">
      <node name="CC_nodeGame" />
      <node name="CC_nodeLineParent">
        <Surface />
      </node>
      <node name="CC_nodeWords">
        <SpeechLayer />
      </node>
    </node>
    <node name="CC_nodeCamera">
      <Camera layer={ref('world')} />
    </node>
    <node name="CC_labelTime" y={146}>
      <Label text="5" fontSize={96} outlineWidth={7} />
    </node>
    <Hud />
    <node name="CC_nodeMask" width={2400} height={1600}>
      <BlockTouches />
    </node>
  </node>
);
