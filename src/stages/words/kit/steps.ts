import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  hide,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  show,
  tweenTo,
  type Vec2,
} from '@/engine';
import { Tools } from '@/framework';
import { fling, type Side, sound } from '@/level/kit';

/* Steps for the cut scenes of the word games. */

const POP_SOUND = 120;
const FLIGHT = { x: 750, y: 300, seconds: 0.8, height: 150 };

/** A tile becomes a part of its place. */
export const snapIn = (tile: Node, place: Node): Action =>
  seq(
    call(() => tile.moveInto(place)),
    on(tile, tweenTo(0.1, { x: 0, y: 0, scaleX: 1, scaleY: 1, opacity: 255 })),
  );

/** Something hidden fades in. */
export const reveal = (seconds: number, node: Node): Action =>
  on(node, put({ opacity: 0 }), show(), fadeIn(seconds));

/** They fade together, and take no touches once they are gone. */
export const dissolve = (seconds: number, ...nodes: Node[]): Action =>
  all(...nodes.map((node) => on(node, fadeOut(seconds), hide())));

/** A hop to a point of its parent. */
export const pounce = (node: Node, to: Vec2, seconds = 0.3): Action =>
  later(() => on(node, jumpTo(seconds, to.x, to.y, 100)));

/** The pictures of a hidden group spring up, each in its own time. The list goes on when the first may start. */
export const popIn = (group: Node, fade = 0): Action =>
  later(() => {
    for (const picture of group.children) picture.scale = 0;
    const grow = (picture: Node) =>
      meanwhile(on(picture, delay(Tools.random(0, 8) / 10), sound(POP_SOUND), scaleTo(0.3, 1)));
    return [reveal(fade, group), ...group.children.map(grow)];
  });

/** He is thrown off the page, and the list waits until he is gone. */
export const flingOut = (who: Node, side: Side = 'left'): Action => {
  const { x, y, seconds, height } = FLIGHT;
  const to = { x: side === 'left' ? -x : x, y };
  return seq(fling(who, { to, seconds, height }), delay(seconds));
};
