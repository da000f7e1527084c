import { screen } from '@/shell/frame/screen';
import { mgrTip } from '@/shell/tips/mgrTip';

/** Height of a text on the ground, where it covers nobody and nothing that he carries. */
export const UNDERFOOT = -205;
/** Along the lower edge, on the ground, where no pads are: from there it rises so far. */
const LOWER_EDGE = { y: -252, rise: 8 };

/** A floating text in a level. It rises from the middle of the screen, or `y` above: the usual place is the title's. */
export function showLevelTip(text: string, y = 0): void {
  mgrTip.showMsgTip(text, { x: screen.width / 2, y: screen.height / 2 + y });
}

/** The same at the lower edge, for levels in which something may happen anywhere above the ground. */
export function showTipBelow(text: string): void {
  const { y, rise } = LOWER_EDGE;
  const start = { x: screen.width / 2, y: screen.height / 2 + y };
  mgrTip.showMsgTip(text, start, undefined, undefined, rise);
}
