import { Lively } from '@/level/motion/Lively';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { PopIn } from '@/shell/kit/PopIn';
import { Picture } from '../things/Picture';

/** Hangs over what the pause button has stopped, as soon as the level makes it active. */
export const PauseMark = ({ name = 'CC_nodeHeld', x = 0, y = 176 }) => (
  <node name={name} x={x} y={y} active={false}>
    <PopIn after={0} />
    <Picture path="2d/ui/common/btnPause">
      <AnswersTry />
      <Lively bob={4} />
    </Picture>
  </node>
);
