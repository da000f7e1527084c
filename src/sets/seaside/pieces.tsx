import { Ground } from '@/level/kit/ground/Ground';
import { Afloat } from '@/level/kit/sea/Afloat';
import { Retort } from '@/level/kit/speech/Retort';
import { Picture } from '@/level/kit/things/Picture';
import { Prop } from '@/level/kit/things/Prop';
import { GROUND_Y } from '@/level/measures';
import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';

/** Where the `SwingShore` ends. */
export const SHORE_X = -165;

/** A shore with an old tree, whose branch reaches out over the water at y 240, and a flower pot. Goes after the `Sea`. */
export const SwingShore = ({ pot = true }: { pot?: boolean }) => (
  <>
    <Picture
      name="tree"
      path="2d/game/seaside/swingTree"
      x={-480}
      y={GROUND_Y - 6}
      anchorX={0}
      anchorY={0}
      zIndex={-10}
    />
    <Ground to={SHORE_X} />
    {pot && <Prop picture="2d/ui/map/b21" x={-225} />}
  </>
);

/** A rubber duck, to swim in a `Sea`. */
export const Duck = ({ x }: { x: number }) => (
  <Picture name="duck" path="2d/game/seaside/duck" x={x} y={16}>
    <Lively sway={6} />
    <AnswersTry />
    <Retort line="嘎！" />
    <Afloat />
  </Picture>
);
