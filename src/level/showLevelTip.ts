import { screen } from '@/shell/director/screen';
import { mgrTip } from '@/shell/tips/mgrTip';

/** A floating text in a level. It rises from the middle of the screen: the usual place is that of the title. */
export function showLevelTip(text: string): void {
  mgrTip.showMsgTip(text, { x: screen.width / 2, y: screen.height / 2 });
}
