import {
  type Action,
  easeIn,
  later,
  meanwhile,
  type Node,
  on,
  screenToWorld,
  TimedAction,
  type Vec2,
} from '@/engine';
import { screen } from '@/shell/frame/screen';
import { sound } from '../cutscene/steps';
import { figureOf, heroOf, type Side, setBodily, stageOf, strikePose } from './actor';
import { carriedBy } from './carry';
import { wornBy } from './wear';

const FLING_SOUND = 129;
/** Where he leaves the picture, from its middle; on wider screens so far beyond the edge. */
const OUT = { x: 700, y: 200, beyond: 90 };
/** Degrees a second. */
const SPIN = 360 / 0.3;
/** Where what he had with him flies, on his side of the picture. */
const BELONGINGS = { x: 300, y: 500, height: 300 };

interface Fling {
  /** Out of the picture on that side, or to a place of the level. */
  to?: Side | Vec2;
  /** Instead: by so many pixels, on a straight line and at an even pace. */
  by?: Vec2;
  seconds?: number;
  /** Of the arc. */
  height?: number;
  /** Degrees in all, counter-clockwise. Without them he rolls the way he flies. */
  spin?: number;
  sound?: number | null;
  /** Null for a figure that keeps what it does. */
  pose?: string | null;
}

/** Turns him around the middle of his body, not around his feet. */
class Flight extends TimedAction {
  private _from: Vec2 = { x: 0, y: 0 };
  private _angle = 0;

  constructor(
    seconds: number,
    private readonly _by: Vec2,
    private readonly _height: number,
    private readonly _spin: number,
  ) {
    super(seconds);
  }

  override begin(node: Node): void {
    super.begin(node);
    this._from = node.position;
    this._angle = node.angle;
  }

  update(way: number): void {
    const { node, _from: from, _by: by } = this;
    const middle = (0.5 - node.anchorY) * node.height * node.scaleY;
    node.angle = this._angle + this._spin * way;
    const [before, now] = [this._angle, node.angle].map((angle) => (angle * Math.PI) / 180);
    const lift = 4 * this._height * way * (1 - way);
    node.setPosition(
      from.x + by.x * way + middle * (Math.sin(now) - Math.sin(before)),
      from.y + by.y * way + middle * (Math.cos(before) - Math.cos(now)) + lift,
    );
  }
}

/**
 * Somebody is hurled away, spinning, and what he wore and carried flies after him. He touches nothing on his way. The
 * list goes on at once: `fling(hero), lose(0.8)`.
 */
export const fling = (who: Node, how: Fling = {}): Action =>
  later(() => {
    const { to = 'left', seconds = 1, height = how.by ? 0 : 100 } = how;
    const stage = stageOf(who);
    takeFromTheGround(who, stage, how.pose);
    const goal = typeof to === 'string' ? outOfSight(stage, to) : to;
    const by = how.by ?? { x: goal.x - who.x, y: goal.y - who.y };
    const side = by.x > 0 ? 1 : -1;
    const flight = new Flight(seconds, by, height, how.spin ?? -side * SPIN * seconds);
    if (!how.by) flight.ease(easeIn(1.5));
    const after = { x: middleOfPicture(stage).x + side * BELONGINGS.x, y: BELONGINGS.y };
    const belongings = [wornBy(who), carriedBy(who)].flatMap((thing) =>
      thing ? fling(thing, { to: after, height: BELONGINGS.height, sound: null }) : [],
    );
    const noise = sound(how.sound === undefined ? FLING_SOUND : how.sound);
    return [noise, meanwhile(on(who, flight)), ...belongings];
  });

function takeFromTheGround(who: Node, stage: Node, pose: string | null = 'flung'): void {
  const hero = heroOf(who);
  const figure = figureOf(who);
  if (hero) hero.bHelpless = true;
  who.stopAllActions();
  setBodily(who, false);
  who.moveInto(stage);
  if (pose && figure?.hasAnimation(pose)) strikePose(who, pose);
}

const middleOfPicture = (stage: Node): Vec2 =>
  stage.convertToNodeSpaceAR(screenToWorld(stage, { x: screen.width / 2, y: screen.height / 2 }));

function outOfSight(stage: Node, side: Side): Vec2 {
  const { x, y } = middleOfPicture(stage);
  const way = Math.max(OUT.x, screen.fullWidth / 2 + OUT.beyond);
  return { x: side === 'left' ? x - way : x + way, y: y + OUT.y };
}
