import { forever, moveTo, type Node, seq, sineInOut, tweenTo, type Vec2 } from '@/engine';
import { Tools } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** Pixels of wall that can be pulled into view, so that the painting's edges come clear of panel and buttons. */
const MARGIN = 110;
/** The middle of what the panel leaves free. */
const FOCUS_Y = 50;
const GLIDE_TIME = 0.6;
/** The whole width of the painting is seen at this scale, after so many seconds. */
const WHOLE = { scale: 0.57, seconds: 0.8 };
/** Heights of it then at which its upper and its lower edge show between banner and buttons; seconds between. */
const TOUR = { top: -148, bottom: 126, seconds: 4 };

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

/** One steps back, and the eye wanders up and down the painting. */
export function stepBack(picture: Node): void {
  const { top, bottom, seconds } = TOUR;
  const glideTo = (y: number) => tweenTo(seconds, { y }).ease(sineInOut);
  const back = tweenTo(WHOLE.seconds, { x: 0, y: top, scale: WHOLE.scale }).ease(sineInOut);
  picture.stopAllActions();
  picture.runAction(seq(back, forever(seq(glideTo(bottom), glideTo(top)))));
}
