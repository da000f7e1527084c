import { Mask, type PrefabChild } from '@/engine';
import { Picture } from '@/level/kit/things/Picture';
import { Lively } from '@/level/motion';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Dream } from './Dream';

/** Where the bed stands under a `DreamCloud`. */
export const DREAMER_X = -394;
/** The window of the cloud, and the height of the ground in it. Its middle is (0, 0) of all that is dreamt. */
export const DREAM = { width: 600, height: 230, ground: -75 };

const Puff = ({ name, ...at }: { name: string; x: number; y: number; scale: number }) => (
  <node name={name} x={at.x} y={at.y} scale={0}>
    <Picture path="2d/game/bed/puff" scale={at.scale}>
      <Lively bob={3} />
    </Picture>
  </node>
);

/**
 * What he dreams, above the night: `nodeCloud = bind(Dream)`. Its children are seen, and can be touched, only inside
 * it. It leaves room for a title at y 240.
 */
export const DreamCloud = ({ children }: { children: PrefabChild }) => (
  <node name="CC_nodeCloud" zIndex={42} active={false}>
    <Dream />
    <Puff name="CC_nodeCloudSmall" x={DREAMER_X - 20} y={40} scale={0.55} />
    <Puff name="CC_nodeCloudMiddle" x={DREAMER_X + 42} y={84} scale={1} />
    <node name="CC_nodeCloudBig" x={30} y={56} width={670} height={300} scale={0}>
      <AnswersTry />
      <node width={DREAM.width} height={DREAM.height}>
        <Mask type="rect" />
        {children}
      </node>
      <Picture path="2d/game/bed/cloud" />
    </node>
  </node>
);
