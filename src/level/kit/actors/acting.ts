import { type Action, call, ifStopped, later, type Node, on, tweenBy, until } from '@/engine';
import { animate, dropPose, figureOf, heroOf, type Side, strikePose, turnTo } from './actor';

/** px/s, the hero's own pace. */
const WALKING = 200;

interface Walk {
  /** px/s; or give the `seconds` that the way takes. */
  speed?: number;
  seconds?: number;
  /** Such as `run` or `toutou_walk`. */
  gait?: string;
  /** Pixels by which he stops short. */
  short?: number;
}

/** He turns, walks to an x of his parent or to a thing, and stands there. */
export const walkTo = (who: Node, goal: number | Node, how: Walk = {}): Action =>
  later(() => {
    const { speed = WALKING, gait = 'walk', short = 0 } = how;
    const x =
      typeof goal === 'number' ? goal : who.parent!.convertToNodeSpaceAR(goal.worldPosition).x;
    const ahead = x < who.x ? -1 : 1;
    const way = Math.max(0, Math.abs(x - who.x) - short);
    const hero = heroOf(who);
    const bWasHelpless = hero?.bHelpless ?? false;
    const stand = () => {
      if (hero) hero.bHelpless = bWasHelpless;
      dropPose(who);
    };
    if (hero) hero.bHelpless = true;
    if (x !== who.x) turnTo(who, ahead * who.parent!.worldTransform.a < 0 ? -1 : 1);
    strikePose(who, hero?.posed(gait) ?? gait);
    const steps = tweenBy(how.seconds ?? way / speed, { x: ahead * way });
    return [ifStopped(on(who, steps), stand), call(stand)];
  });

/** He turns to a side, or to somebody. */
export const face = (who: Node, to: Side | Node): Action =>
  call(() => {
    const bLeft = typeof to === 'string' ? to === 'left' : to.worldPosition.x < who.worldPosition.x;
    turnTo(who, bLeft ? -1 : 1);
  });

/** Starts movements one after another, of which the last repeats, and goes on at once. */
export const play = (who: Node, ...names: string[]): Action => call(() => animate(who, ...names));

/** Plays a movement once and waits for its end, in which he stays. */
export const playOnce = (who: Node, name: string): Action =>
  later(() => {
    const figure = figureOf(who)!;
    figure.setAnimation(name, false);
    const isOver = () => figure.currentAnimation !== name || figure.getTime() >= figure.duration;
    return until(() => !figure.node.activeInScene || (figure.loaded && isOver()));
  });

/** Like `play`, but the hero keeps it up through steps and landings, until `relax`. */
export const pose = (who: Node, ...names: string[]): Action =>
  call(() => strikePose(who, ...names));

export const relax = (who: Node): Action => call(() => dropPose(who));
