import { type NodeProps, ref, Sprite } from '@/engine';
import { Retort } from '@/level/kit/speech/Retort';
import { Picture } from '@/level/kit/things/Picture';
import { FlipBook } from '@/level/motion/FlipBook';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { SpreadsWings } from './SpreadsWings';

export const SLAB_HEIGHT = 34;

/** The picture of a stone that floats; it hangs below its parent's origin. */
export const Slab = (look: NodeProps & { width: number }) => (
  <node y={-SLAB_HEIGHT / 2} height={SLAB_HEIGHT} {...look}>
    <Sprite
      path="2d/game/mirage/stone"
      type="sliced"
      insets={{ left: 16, right: 16, top: 0, bottom: 0 }}
    />
  </node>
);

/** It sits on what nobody sees, and flaps its wings where there is nothing to sit on. */
export const Bird = ({ x, y }: { x: number; y: number }) => (
  <node name="CC_nodeBird" x={x} y={y - 2}>
    <Picture name="sitting" path="2d/game/mirage/bird" anchorY={0}>
      <Lively breathe={0.05} period={1.2} />
      <AnswersTry />
      <Retort line="叽？我没在飞呀~" />
    </Picture>
    <node name="flying" active={false}>
      <Picture path="2d/game/mirage/birdWingsUp" anchorY={0} />
      <Picture path="2d/game/mirage/birdWingsDown" anchorY={0} />
      <FlipBook every={0.09} />
    </node>
    <SpreadsWings sitting={ref('sitting')} flying={ref('flying')} />
  </node>
);
