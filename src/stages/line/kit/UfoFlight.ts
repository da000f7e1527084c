import {
  type Action,
  all,
  backIn,
  backOut,
  Component,
  call,
  delay,
  hide,
  later,
  type Node,
  on,
  Skeleton,
  seq,
  tweenTo,
  type Vec2,
} from '@/engine';
import { play, sound } from '@/level/kit';
import { screen } from '@/shell/frame/screen';
import { bodyOf } from './bodies';

const SOUND = { arrives: 120, leaves: 121 };
/** Seconds of a flight, and after which it wobbles to a halt or is heard leaving. */
const FLIGHT = { whole: 1, wobble: 0.8, heard: 0.5 };
/** Pixels beyond the edge of the screen at which nothing of it is seen. */
const GONE = 100;
/** Where a bubble leaves the egg in sight. */
export const BESIDE_UFO = { at: { x: -64, y: 0 }, toThe: 'left' } as const;

/** What a `Ufo` does, as steps of a cut scene. */
export class UfoFlight extends Component {
  /** The picture in the glass ball. */
  circle: Node = null!;
  /** Who takes its place at the drop. */
  passenger: Node = null!;
  bSilent = false;

  /** The passenger is nowhere but in the ball until he is dropped. */
  arrive(): Action {
    const { node, circle, passenger } = this;
    circle.parent = node.getComponent(Skeleton)!.getAttachedNode('boliqiu');
    bodyOf(passenger).type = 'static';
    passenger.active = false;
    const wobble = seq(delay(FLIGHT.wobble), play(node, 'yao', 'idle'));
    const flight = on(node, tweenTo(FLIGHT.whole, { x: 0 }).ease(backOut));
    const hum = sound(this.bSilent ? null : SOUND.arrives);
    return seq(play(node, 'move'), hum, all(flight, wobble));
  }

  /** @param velocity px/s */
  drop(velocity?: Vec2): Action {
    const { node, circle, passenger } = this;
    const letGo = () => {
      passenger.worldPosition = circle.worldPosition;
      circle.active = false;
      passenger.active = true;
      bodyOf(passenger).type = 'dynamic';
      if (velocity) bodyOf(passenger).linearVelocity = velocity;
    };
    return seq(play(node, 'open', 'idle'), call(letGo));
  }

  /** To so many pixels from where it hangs, or as much farther as it takes to be out of sight. */
  leave(x: number, bSilent = this.bSilent): Action {
    return later(() => {
      const side = Math.sign(x);
      const toEdge = screen.fullWidth / 2 + GONE - side * this.node.parent!.x;
      const flight = tweenTo(FLIGHT.whole, { x: side * Math.max(side * x, toEdge) }).ease(backIn);
      return all(
        on(this.node, flight, hide()),
        seq(delay(FLIGHT.heard), sound(bSilent ? null : SOUND.leaves)),
      );
    });
  }
}
