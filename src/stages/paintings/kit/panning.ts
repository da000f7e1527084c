import { type Action, moveTo, type Node, on, sineInOut, tweenTo, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels of wall that can be pulled into view, so that the painting's edges come clear of panel and buttons. */
const MARGIN = 110;
/** The middle of what the panel leaves free. */
const FOCUS_Y = 50;
const GLIDE_TIME = 0.6;
/** The whole painting is seen at this scale and height, after so many seconds. */
const WHOLE = { scale: 0.57, y: -11, seconds: 0.8 };
const NEAR_TIME = 0.4;

/** The nearest place to which the painting may go. */
function withinReach(picture: Node, { x, y }: Vec2): Vec2 {
  const across = (picture.width - mgrDirector.width) / 2 + MARGIN;
  const up = (picture.height - mgrDirector.height) / 2 + MARGIN;
  return { x: Tools.clamp(x, -across, across), y: Tools.clamp(y, -up, up) };
}

export function panBy(picture: Node, { x, y }: Vec2): void {
  picture.stopAllActions();
  picture.position = withinReach(picture, { x: picture.x + x, y: picture.y + y });
}

/** Where the painting stands when one of its children is seen best. */
export const placeShowing = (picture: Node, child: Node): Vec2 =>
  withinReach(picture, { x: -child.x, y: FOCUS_Y - child.y });

export function bringIntoView(picture: Node, child: Node): void {
  const { x, y } = placeShowing(picture, child);
  picture.stopAllActions();
  picture.runAction(moveTo(GLIDE_TIME, x, y).ease(sineInOut));
}

/** One steps back, and sees all of the painting. */
export const stepBack = (picture: Node): Action =>
  on(picture, tweenTo(WHOLE.seconds, { x: 0, y: WHOLE.y, scale: WHOLE.scale }).ease(sineInOut));

/** One comes near to one of the painting's children, who then is so many pixels below the middle. */
export const comeNear = (picture: Node, { x, y }: Node, below = 60): Action =>
  on(picture, tweenTo(NEAR_TIME, { x: -x, y: -y - below, scale: 1 }).ease(sineInOut));
