import { moveTo, type Node, sineInOut, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels of wall that can be pulled into view, so that the painting's edges come clear of panel and buttons. */
const MARGIN = 110;
/** The middle of what the panel leaves free. */
const FOCUS_Y = 50;
const GLIDE_TIME = 0.6;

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
