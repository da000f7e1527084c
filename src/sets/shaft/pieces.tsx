import { color, Label, ref, Sprite } from '@/engine';
import { Retort } from '@/level/kit/speech/Retort';
import { Sign } from '@/level/kit/speech/words';
import { Prop } from '@/level/kit/things/Prop';

/** Between which x the ground is open. */
export const PIT = { from: 10, to: 200 };
export const PIT_X = (PIT.from + PIT.to) / 2;

/** What stands around the pit: a warning before it, and no way on behind it. */
export const DeadEnd = () => (
  <>
    <Prop picture="rockBig" x={430} retort={'我就是那个\n“不通”'} />
    <Prop picture="rock" x={500} />
    <Sign x={-60} look="signDanger">
      <Retort line={'危险……\n有多危险？'} by={ref('CC_nodeRole')} />
    </Sign>
    <Sign x={300} text="此路不通">
      <Retort line="此路不通……" by={ref('CC_nodeRole')} />
    </Sign>
  </>
);

/** The far wall of the pit. */
export const Shaft = ({ top, bottom }: { top: number; bottom: number }) => (
  <node
    name="shaft"
    x={PIT_X}
    y={top}
    width={PIT.to - PIT.from + 24}
    height={top - bottom}
    anchorY={1}
  >
    <Sprite path="2d/game/ground/shaft" type="tiled" />
  </node>
);

/** The backdrop of a cave under the level, from `top` down. */
export const CaveWall = ({ top, zIndex }: { top: number; zIndex: number }) => (
  <node y={top} width={3 * 1280} height={768} anchorY={1} zIndex={zIndex}>
    <Sprite path="2d/game/bg/cave" type="tiled" />
  </node>
);

/** Words on the rock, for whoever flies by. */
export const Painted = ({ text, x, y }: { text: string; x: number; y: number }) => (
  <node x={x} y={y} color={color('#e9c9a4')}>
    <Label text={text} fontSize={40} />
  </node>
);
