import { BoxCollider, type PrefabChild, RigidBody, ref, Sprite } from '@/engine';
import { Pad } from '@/level/kit/pads/Pad';
import { Afloat } from '@/level/kit/sea/Afloat';
import { Waves } from '@/level/kit/sea/Waves';
import type { Line } from '@/level/kit/speech/Line';
import { Retort } from '@/level/kit/speech/Retort';
import { FAR } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { Diving } from './Diving';

/** Pixels from the surface down to the feet of a swimmer and up to his head, and to the crests of the picture. */
const DRAUGHT = 34;
const HEADROOM = 60;
const CREST = 12;

const Water = ({ name, picture, y, direction, zIndex }: WaterProps) => (
  <node name={name} y={y} width={2 * FAR} height={600} anchorY={1} zIndex={zIndex}>
    <Sprite path={`2d/game/ocean/${picture}`} type="tiled" />
    <Waves direction={direction} />
  </node>
);

interface WaterProps {
  name: string;
  picture: string;
  y: number;
  direction: 1 | -1;
  zIndex: number;
}

const Barrier = (node: { name: string; y: number; anchorY: number; active?: boolean }) => (
  <node {...node} width={2 * FAR} height={100}>
    <RigidBody type="static" />
    <BoxCollider friction={0} />
  </node>
);

/** Deep, clear water with its surface at `y`, and the four pads of a swimmer. Its children float on it. */
export const Ocean = ({ y, children }: { y: number; children?: PrefabChild }) => (
  <>
    <Water name="CC_nodeFarWave" picture="deep" y={y + CREST + 9} direction={-1} zIndex={-70} />
    <Water name="CC_nodeWave" picture="clear" y={y + CREST} direction={1} zIndex={10} />
    <node name="CC_nodeFloats" y={y}>
      {children}
    </node>
    <Barrier name="CC_nodeGroudWater" y={y - DRAUGHT} anchorY={1} />
    <Barrier name="CC_nodeGropUp" y={y + HEADROOM} anchorY={0} active={false} />
    <Pad move="left" />
    <Pad move="right" />
    <Pad move="down" />
    <Pad move="jump" />
    <node name="CC_nodeDiving">
      <Diving
        nodeTouchJump={ref('CC_nodeTouchJump')}
        nodeTouchDown={ref('CC_nodeTouchDown')}
        nodeGroudWater={ref('CC_nodeGroudWater')}
        nodeGropUp={ref('CC_nodeGropUp')}
      />
    </node>
  </>
);

interface FloatProps {
  kind: 'buoy' | 'duck' | 'lifebelt';
  x: number;
  /** What it says to pokes. */
  retort?: Line | readonly Line[];
  children?: PrefabChild;
}

/** Bobs on the waves, and so do its children. */
export const Float = ({ kind, x, retort, children }: FloatProps) => (
  <node name={kind} x={x}>
    <Afloat />
    {children}
    <node anchorY={0.25}>
      <Sprite path={`2d/game/ocean/${kind}`} />
      <Lively sway={5} />
      <AnswersTry />
      {!!retort && <Retort line={retort} />}
    </node>
  </node>
);
