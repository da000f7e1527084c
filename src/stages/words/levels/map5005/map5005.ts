import { all, call, delay, later, meanwhile, type Node, on, rotateTo, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { appear, cutScene, hush, onLetGo, play, say, sound, vanish, win } from '@/level/kit';
import { dissolve, dragTile, reveal, WordLevel } from '@/stages/words/kit';

/** x of the lid when it is shut, and from which it is open. */
const LID = { shut: 16.49, open: 105 };
/** Degrees of a stroke of the lever. */
const STROKE = 30;
const SOUND = { spurt: 112, gush: 261 };

/** 找到最远的东西. The mended 井 gives 水, which a bar and a dot make into 永: nothing is as far as 永远. */
export class map5005 extends WordLevel {
  /** The lever and the lid, both strokes of 井. */
  nodeWordJin1 = bind();
  nodeWordJin2 = bind();
  nodeWordJin1Target = bind();
  nodeLeverGap = bind();
  nodeSpinePen = bind();
  nodeWordPen = bind();
  nodeWordPen1 = bind();
  nodeWordShui = bind();
  nodeWordYong1 = bind();
  nodeWordYong2 = bind();
  nodeWordYong = bind();

  private _bJin1Action = false;
  private _bJin2End = false;
  private _bPen1End = false;
  private _bJin22End = false;

  protected init(): void {
    const lid = this.nodeWordJin2;
    const targets = [{ at: this.nodeWordJin1Target, onDrop: () => this._fitLever() }];
    dragTile(this.nodeWordJin1, { targets });
    const slide = dragTile(lid, {
      axis: 'x',
      bounds: { left: LID.shut, right: LID.open },
      onMove: () => {
        if (lid.x < LID.open) return;
        this._bJin2End = true;
        slide.destroy();
      },
    });
  }

  // --- the well

  private _fitLever(): void {
    const { nodeWordJin1: lever, nodeWordJin1Target: place } = this;
    cutScene(
      this,
      on(lever, tweenTo(0.3, { x: place.x, y: place.y, angle: 0 })),
      vanish(this.nodeLeverGap),
      call(() => onLetGo(lever, () => this.onTouchWordJin1())),
    );
  }

  onTouchWordJin1(): void {
    if (this._bJin1Action) return;
    this._bJin1Action = true;
    cutScene(
      this,
      on(this.nodeWordJin1, rotateTo(0.2, STROKE), rotateTo(0.2, 0), rotateTo(0.2, STROKE)),
      later(() => (this._bJin2End ? this._gush() : this._spurt())),
    );
  }

  private _spurt() {
    return [
      sound(SOUND.spurt),
      play(this.nodeSpinePen, 'pen01', 'idle'),
      meanwhile(on(this.nodeWordJin1, rotateTo(0.2, 0))),
      meanwhile(say(this.nodeRole, '上面那块横板\n压着水呢', { passing: true })),
      delay(1),
      call(() => (this._bJin1Action = false)),
    ];
  }

  private _gush() {
    const { nodeWordPen1: dot, nodeWordJin2: bar } = this;
    return [
      sound(SOUND.gush),
      appear(this.nodeWordPen, dot, this.nodeWordShui),
      play(this.nodeSpinePen, 'pen02', 'idle02'),
      delay(0.8),
      call(() => this._letJoin(dot, this.nodeWordYong2, () => (this._bPen1End = true))),
      call(() => this._letJoin(bar, this.nodeWordYong1, () => (this._bJin22End = true))),
      say(this.nodeRole, '水远？头上还缺两块', { hold: 2.5 }),
    ];
  }

  // --- the word

  private _letJoin(tile: Node, part: Node, joined: () => void): void {
    const onDrop = () =>
      cutScene(
        this,
        all(dissolve(1, tile), reveal(1, part)),
        call(joined),
        call(() => this.tryCheckEnd()),
      );
    dragTile(tile, { targets: [{ at: part, onDrop }] });
  }

  tryCheckEnd(): void {
    if (!this._bPen1End || !this._bJin22End) return;
    const parts = [this.nodeWordShui, this.nodeWordYong1, this.nodeWordYong2];
    cutScene(
      this,
      hush(this.nodeRole),
      all(dissolve(1, ...parts), reveal(1, this.nodeWordYong)),
      play(this.nodeRole, 'dance'),
      meanwhile(say(this.nodeRole, '是永远！', { stays: true })),
      win(2),
    );
  }
}
