import { type Action, fadeIn, type Node, on, put, seq } from '@/engine';
import { GROUND_Y } from '@/level/measures';
import { appear, sound } from '../cutscene/steps';
import { Picture } from '../things/Picture';
import { Light } from './Light';

/** Pixels from the lamp, which no frame shows, to the floor; and the degrees that the picture of the beam opens. */
const REACH = 640;
const SPREAD = 18;
const SWITCH_SOUND = 149;

/** A beam from above that cuts through the `Darkness`, 200 px wide on the floor. It is off until `lightUp`. */
export const Spotlight = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x} y={GROUND_Y + REACH - 14} zIndex={41} active={false}>
    <Picture path="2d/game/effect/beam" anchorY={1} />
    <node angle={-90}>
      <Light reach={REACH} spread={SPREAD} />
    </node>
  </node>
);

export const lightUp = (spot: Node): Action =>
  seq(sound(SWITCH_SOUND), appear(spot), on(spot, put({ opacity: 0 }), fadeIn(0.1)));
