import { backOut, Component, Skeleton, scaleTo, seq } from '@/engine';
import { cutScene } from '@/level/kit/cutscene/CutScene';
import { Speech } from '@/level/kit/speech/Speech';
import { type Saying, say } from '@/level/kit/speech/say';

/** What they call at the first, the second and all further jumps. */
const CALLS = ['再来一次！', '好！', '再来！再来！'];

/** The spectators of an `EncoreCourse`. They never have enough. */
export class Fans extends Component {
  onJump(jumpCount: number): void {
    if (jumpCount > 0) this.cheer(CALLS[Math.min(jumpCount, CALLS.length) - 1]);
  }

  cheer(line: string, how: Saying = { hold: 1.5 }): void {
    cutScene(this.node, say(this.node.getComponentInChildren(Speech)!.node, line, how));
    for (const fan of this.node.children) {
      if (!fan.getComponent(Skeleton)) continue;
      fan.stopAllActions();
      fan.runAction(
        seq(scaleTo(0.1, 1.08, 0.86), scaleTo(0.2, 0.94, 1.12), scaleTo(0.2, 1).ease(backOut)),
      );
    }
  }
}
