import { screen } from '@/shell/frame/screen';
import { mgrTip } from '@/shell/tips/mgrTip';

/** Height of a text on the ground, where it covers nobody and nothing that he carries. */
export const UNDERFOOT = -205;
/** Where there are no pads, above most of what happens. */
export const OVERHEAD = 70;

/** A floating text in a level. It rises from the middle of the screen, or `y` above: the usual place is the title's. */
export function showLevelTip(text: string, y = 0): void {
  mgrTip.showMsgTip(text, { x: screen.width / 2, y: screen.height / 2 + y });
}
