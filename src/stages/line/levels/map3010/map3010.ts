import { backOut, call, delay, Label, moveTo, on, until } from '@/engine';
import { bind } from '@/framework';
import { cutScene, remark, say } from '@/level/kit';
import { bodyOf, DOWN, UfoLevel } from '@/stages/line/kit';

/** Above this y, on the beam or on the island, another push can still help. */
const UP_THERE = 40;
/** Left of this x it has left the beam, and below this y the sharks have it. */
const OFF_THE_BEAM = -340;
const SNAPPED = -225;
/** px/s at which it is seen to roll towards the island's far end, and below which it no longer does. */
const ROLLS = { on: 25, stopped: 2 };
/** Of the sharks' boards: y when they are held up, and seconds. */
const HELD_UP = { y: -250, seconds: 0.25, every: 0.12 };

/**
 * One arc does it all: its tip nudges the egg off the beam, and its belly takes it under the island to the door. The
 * sharks are the jury.
 */
export class map3010 extends UfoLevel {
  nodeJury = bind();

  override complaint = '没人推我，重来吧';
  override pushedComplaint = '推是推了，没接住我，重来吧';
  override advice = ['推我一下，再把我接住！', '岛底下不是空着吗？', '从我身后绕到岛底下！'];
  override taunt = ['shark', '圆的好，一口一个'] as const;
  override cheer = '完美！就是有点晕';
  /** Under the island. */
  override inkling = [0.5, 0.85] as const;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 700 };

  override init(): void {
    if (this.tries > 0) return;
    cutScene(this, delay(2.2), say(this.find('shark')!, '评委到齐，请画！', { hold: 1.8 }));
  }

  override invite(): string {
    return this.nodeRole.y > UP_THERE ? '我还在这儿呢，再来一笔？' : '';
  }

  override onFirstStroke(): void {
    const { nodeRole: hero } = this;
    cutScene(
      this,
      until(() => hero.x < OFF_THE_BEAM && hero.y < UP_THERE),
      call(() => remark(hero, '呜——呼！', 0.8)),
    );
    cutScene(
      this,
      until(() => hero.y < SNAPPED),
      call(() => this._holdUp('0', '0', '好吃')),
    );
    this._judgeTheBump();
  }

  /** The end of a line has stopped it on the island, where it lies or rolls to and fro for long. */
  private _judgeTheBump(): void {
    const { nodeRole: hero } = this;
    const pace = () => bodyOf(hero).linearVelocity.x;
    cutScene(
      this,
      until(() => pace() > ROLLS.on),
      until(() => pace() < ROLLS.stopped),
      call(() => {
        if (hero.y > UP_THERE) remark(this.find('shark')!, '磕线头上了，扣分！', 1.8);
      }),
    );
  }

  override applaud(): void {
    super.applaud();
    this._holdUp('10', '10', '9.9');
  }

  private _holdUp(...marks: string[]): void {
    for (const [i, board] of this.nodeJury.children.entries()) {
      board.getComponentInChildren(Label)!.text = marks[i];
      const rise = moveTo(HELD_UP.seconds, board.x, HELD_UP.y).ease(backOut);
      cutScene(this, delay(i * HELD_UP.every), on(board, rise));
    }
  }
}
