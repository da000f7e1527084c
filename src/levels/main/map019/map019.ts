import { backOut, type Node, scaleTo, seq } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { Speech } from '@/level/kit';

/** What the fans call at the first, the second and all further jumps. */
const CALLS = ['再来一次！', '好！', '再来！再来！'];

/** 一次不够，再来一次！ The walls are higher than a jump, so he jumps again in the air: the fans want an encore. */
export class map019 extends mapBase {
  nodeBubble = bind(Speech);
  nodeDoorEnd = bind();
  nodeFan1 = bind();
  nodeFan2 = bind();

  override jump(): void {
    super.jump();
    const { jumpCount } = this._role;
    this.nodeBubble.say(CALLS[Math.min(jumpCount, CALLS.length) - 1]);
    cheer(this.nodeFan1);
    cheer(this.nodeFan2);
  }
}

function cheer(fan: Node): void {
  fan.stopAllActions();
  fan.runAction(
    seq(scaleTo(0.1, 1.08, 0.86), scaleTo(0.2, 0.94, 1.12), scaleTo(0.2, 1).ease(backOut)),
  );
}
