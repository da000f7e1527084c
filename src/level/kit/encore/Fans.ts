import { backOut, Component, Skeleton, scaleTo, seq } from '@/engine';
import { Speech } from '../speech/Speech';

/** What they call at the first, the second and all further jumps. */
const CALLS = ['再来一次！', '好！', '再来！再来！'];

/** The spectators of an `EncoreCourse`. They never have enough. */
export class Fans extends Component {
  onJump(jumpCount: number): void {
    if (jumpCount > 0) this.cheer(CALLS[Math.min(jumpCount, CALLS.length) - 1]);
  }

  cheer(line: string): void {
    this.node.getComponentInChildren(Speech)!.say(line);
    for (const fan of this.node.children) {
      if (!fan.getComponent(Skeleton)) continue;
      fan.stopAllActions();
      fan.runAction(
        seq(scaleTo(0.1, 1.08, 0.86), scaleTo(0.2, 0.94, 1.12), scaleTo(0.2, 1).ease(backOut)),
      );
    }
  }
}
