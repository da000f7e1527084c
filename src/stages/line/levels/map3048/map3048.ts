import { call, delay, jumpTo, type Node, on } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { type CutScene, cutScene, type Saying } from '@/level/kit';
import { CoupleLevel, DOWN, strokeCrosses } from '@/stages/line/kit';

/** While the ballast holds her end down, her seesaw is above this angle, and she left of this x. */
const HELD = { angle: 8, x: -70 };
/** Seconds after a stroke by which it has lifted the ballast, if it can. */
const LIFTED = 3.5;
/** Seconds until the card opens and for which the ballast flies, how high, and where it lands on the shark. */
const LEAP = { after: 0.8, seconds: 0.6, height: 110, x: -4, y: 40 };

/** The place for the stroke stays in sight. */
const LOW = { at: { x: -44, y: 10 }, toThe: 'left' } as const;
const BESIDE_IT = { at: { x: 62, y: 14 }, toThe: 'right' } as const;

/**
 * Each is dropped so close over a seesaw that no stroke catches them on its own. What lies across the inner ends tips
 * both, if it outweighs her ballast.
 */
export class map3048 extends CoupleLevel {
  nodeBallast = bind();

  override advice = ['她那头怎么绑着个秤砣？', '细细一条线，哪有秤砣沉'];
  override complaint = '疙疙瘩瘩的，滚不过去！重来吧';
  override taunt = ['shark', '说好的情侣套餐呢？', LOW] as const;
  override cheer = ['shark', '这份爱……好沉！', BESIDE_IT] as const;
  override drop = { velocity: DOWN, leavesTo: 1100 };
  override girlLeavesTo = -1100;
  private _weighing: CutScene | null = null;

  /** Who has her in his arms has the word. */
  override tellMiss(words?: string, by?: Node, how?: Saying): void {
    if (words) super.tellMiss(words, by, how);
    else if (this._isCovered) super.tellMiss('盖什么被子？我又不困！重来吧');
    else if (this._isHeld) super.tellMiss('就这点分量？她归我！重来吧', this.nodeBallast);
    else super.tellMiss();
  }

  /** The two may rock in their dips for a long time. */
  override onStroke(): void {
    this._weighing?.stop();
    this._weighing = cutScene(
      this,
      delay(LIFTED),
      call(() => void (this._isHeld && !this.bDrawing && this.tellMiss())),
    );
  }

  /** However she rocks there. */
  override isHopeless(): boolean {
    return this._isHeld || super.isHopeless();
  }

  private get _isHeld(): boolean {
    return this.find('left')!.angle > HELD.angle && this.nodeGirl.x < HELD.x;
  }

  /** The stroke was drawn above him, and lies on his head. */
  private get _isCovered(): boolean {
    return strokeCrosses(this.nodeRole, this.nodeFeiDieSpine.parent!);
  }

  /** It wants to be hugged, too. */
  override applaud(): void {
    const { nodeBallast: ballast } = this;
    const { after, seconds, height, x, y } = LEAP;
    cutScene(
      this,
      delay(after),
      call(() => ballast.moveInto(this.find('shark')!)),
      on(ballast, jumpTo(seconds, x, y, height)),
    );
  }

  override get winView(): WinView {
    return { at: this, above: -150, width: 620 };
  }
}
