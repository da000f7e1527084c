import {
  type Action,
  backOut,
  Component,
  call,
  delay,
  ifStopped,
  instantiate,
  later,
  type Node,
  on,
  scaleTo,
} from '@/engine';
import { Lively } from '@/level/motion/Lively';
import { Picture } from '../things/Picture';
import { headOf } from './actor';

/** Pixels between a head and the mark above it. */
const GAP = 6;

class Mark extends Component {}

/** A mark at a place of its own, such as the edge where danger will come in. It is unseen until `warn`. */
export const WarningMark = ({ name = 'CC_nodeWarning', x = 0, y = 0 }) => (
  <node name={name} x={x} y={y} scale={0}>
    <Mark />
    <Picture path="2d/game/effect/warning" anchorY={0}>
      <Lively sway={7} period={0.25} />
    </Picture>
  </node>
);

/** The mark pops up, stays and shrinks away: a `WarningMark` where it stands, for anybody else above his head. */
export const warn = (
  who: Node,
  { hold = 0.5, scale = who.getComponent(Mark) ? 1 : 0.5, shrink = scaleTo(0.2, 0) } = {},
): Action =>
  later(() => {
    const mark = who.getComponent(Mark)
      ? who
      : who.addChild(instantiate(<WarningMark name="nodeWarning" y={headOf(who) + GAP} />));
    const clear = () => (mark === who ? mark.setScale(0) : mark.destroy());
    const shown = on(mark, scaleTo(0.3, scale).ease(backOut), delay(hold), shrink);
    return [ifStopped(shown, clear), call(clear)];
  });
