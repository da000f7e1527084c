import type { Node } from '@/engine';
import { remark, say } from '@/level/kit';
import { CoupleLevel, DOWN, everyStep, pointsOf } from '@/stages/line/kit';

/** Where the mountain's words hide neither egg. */
const FOOT = { at: { x: 0, y: -74 }, below: true };
/** Pixels to the side of its summit, and the height above which a stroke there leads over it. */
const PASS = { x: 50, y: 30 };

/** A floating mountain parts the two, and would like to be climbed. They can only meet below it. */
export class map3039 extends CoupleLevel {
  override advice = '山上见不着，山脚下见？';
  override taunt = ['shark', '山高水深，下来歇歇'] as const;
  override cheer = ['mountain', '咦？从我脚底溜了！', FOOT] as const;
  override drop = { velocity: DOWN, leavesTo: 850 };
  override girlLeavesTo = -850;

  override init(): void {
    // The pencil that underlines it is seen in front of the UFOs.
    this.find('labelDesc')!.zIndex = 1;
    this.greet(1.6, say(this._mountain, '想见面？翻过我呀~', { hold: 2.4, ...FOOT }));
  }

  private get _mountain(): Node {
    return this.find('mountain')!;
  }

  override onFirstStroke(stroke: Node): void {
    const bOver = everyStep(pointsOf(stroke), 10).some(
      ({ x, y }) => Math.abs(x) < PASS.x && y > PASS.y,
    );
    if (bOver) remark(this._mountain, '哈哈，还真翻呀？', 2, FOOT);
  }
}
