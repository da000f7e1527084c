import {
  type Action,
  all,
  backOut,
  call,
  delay,
  easeInOut,
  fadeIn,
  fadeOut,
  forever,
  type Label,
  moveBy,
  type Node,
  put,
  rotateBy,
  scaleTo,
  seq,
  sineIn,
  sineOut,
} from '@/engine';
import { Timer } from '../timers/Timer';
import { EffectBlink } from './EffectBlink';

type MaybeNode = Node | null | undefined;

/** Targets of the wobble: scale across, scale upwards, how soft the way there is. */
const WOBBLE = [
  [1.15, 0.9, 1],
  [0.9, 1.15, 1],
  [1.1, 0.93, 1.2],
  [0.93, 1.1, 1.2],
  [1.05, 0.96, 1.2],
  [0.96, 1.05, 1.2],
  [1.03, 0.98, 1.2],
  [0.98, 1.03, 1.2],
] as const;

type Way = readonly (readonly [x: number, y: number])[];

const LONG_SHAKE: Way = [
  [5, 7],
  [-6, 7],
  [-13, 3],
  [3, -6],
  [-5, 5],
  [2, -8],
  [-8, -10],
  [3, 10],
  [0, 0],
];

const SHORT_SHAKE: Way = [
  [5, 7],
  [-6, 7],
  [3, -6],
  [-5, 5],
  [0, 0],
];

/**
 * Ready-made movements. All but `shake1` and `shake2` replace whatever the node is doing; without a node nothing
 * happens. Times are seconds, lengths pixels, angles degrees.
 */
export class CustomTween {
  /** Rises while it appears and goes again, as a score does. */
  static easeUpFlutter(node: MaybeNode, callback?: () => void, duration = 1, distance = 40) {
    if (node) node.opacity = 0;
    const show = seq(fadeIn(duration * 0.2), delay(duration * 0.5), fadeOut(duration * 0.3));
    const rise = moveBy(duration, 0, distance).ease(sineOut);
    return replace(
      node,
      all(
        rise,
        seq(
          show,
          call(() => callback?.()),
        ),
      ),
    );
  }

  /** Floats up and down for good; calls back at the top. */
  static easeUpDownFlutter(node: MaybeNode, callback?: () => void, period = 3, distance = 30) {
    const rise = moveBy(period / 2, 0, distance).ease(sineIn);
    const sink = moveBy(period / 2, 0, -distance).ease(sineOut);
    return replace(
      node,
      forever(
        seq(
          rise,
          call(() => callback?.()),
          sink,
        ),
      ),
    );
  }

  /** Shakes its head now and then. */
  static roke(node: MaybeNode, pause = 1, tag = 1) {
    const nod = seq(rotateBy(0.1, 5), rotateBy(0.2, -10), rotateBy(0.1, 5));
    return replace(node, forever(seq(nod, delay(pause), put({ angle: 0 }))).withTag(tag));
  }

  static scalePop(node: MaybeNode, duration = 0.25) {
    node?.setScale(0);
    return replace(node, scaleTo(duration, 1).ease(backOut));
  }

  static scaleElastic(node: MaybeNode, duration = 0.3, peak = 1.2) {
    return replace(node, seq(scaleTo(duration / 2, peak), scaleTo(duration / 2, 1)));
  }

  static rotateForever(node: MaybeNode, period = 6, angle = 360) {
    return replace(node, forever(rotateBy(period, angle)));
  }

  /** Pulses, so that the player sees it. */
  static scaleForever(node: MaybeNode, half = 0.5, amplitude = 0.05) {
    const pulse = seq(scaleTo(half, 1 + amplitude), scaleTo(half, 1 - amplitude));
    return replace(node, forever(pulse));
  }

  /** Drifts around its place, as clouds and fish do. */
  static floatNode(node: MaybeNode, radius = 4, step = 0.5) {
    const r = radius;
    return replace(
      node,
      forever(
        seq(
          moveBy(step, r, r),
          moveBy(2 * step, 0, -2 * r),
          moveBy(2 * step, -2 * r, 2 * r),
          moveBy(2 * step, 0, -2 * r),
          moveBy(step, r, r),
        ),
      ),
    );
  }

  /** Wobbles like jelly. */
  static shake(node: MaybeNode, step = 1.4) {
    const wobble = WOBBLE.map(([x, y, rate]) => scaleTo(step, x, y).ease(easeInOut(rate)));
    return replace(node, forever(seq(...wobble, scaleTo(step / 2, 1).ease(easeInOut(1.2)))));
  }

  /** Shakes a node, such as the camera, around its place, also while something else moves it. */
  static shake1(node: MaybeNode, step = 0.04) {
    return node?.runAction(along(LONG_SHAKE, step)) ?? null;
  }

  /** The same, shorter. */
  static shake2(node: MaybeNode, step = 0.04) {
    return node?.runAction(along(SHORT_SHAKE, step)) ?? null;
  }

  /** Writes a text letter by letter. */
  static wordForWordShow(label: Label, text: string, interval = 0.1): Timer {
    const letters = [...text];
    label.text = '';
    const write = (timer: Timer) => {
      if (timer.count > letters.length || !label.isValid) timer.stop();
      else label.text = letters.slice(0, timer.count).join('');
    };
    return Timer.callLoop(interval, write, true);
  }

  static newEffectBlink(): EffectBlink {
    return new EffectBlink();
  }
}

function replace<T extends Action>(node: MaybeNode, action: T): T | null {
  node?.stopAllActions();
  return node?.runAction(action) ?? null;
}

function along(way: Way, step: number): Action {
  const legs = way.map(([x, y], i) => {
    const [fromX, fromY] = way[i - 1] ?? [0, 0];
    return moveBy(step, x - fromX, y - fromY);
  });
  return seq(...legs);
}
