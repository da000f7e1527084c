import {
  all,
  backOut,
  call,
  delay,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  rotateTo,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  appear,
  cutScene,
  hush,
  onLetGo,
  overlaps,
  play,
  remark,
  say,
  sound,
  TRIED,
  vanish,
  win,
  wobble,
} from '@/level/kit';
import { dissolve, dragTile, reveal } from '@/stages/words/kit';

/** x of the lid when it is shut, and from which it is open. */
const LID = { shut: 16.49, open: 105 };
/** Degrees of a stroke of the lever. */
const STROKE = 30;
/** The card of the win, and by how much 永远 moves for it. */
const WIN_VIEW = { above: 171, width: 800 };
const BESIDE_WELL = { x: 212, y: -164 };
const SOUND = { spurt: 112, gush: 261 };

/** 找到最远的东西. The mended 井 gives 水, which a bar and a dot make into 永: nothing is as far as 永远. */
export class map5005 extends mapBase {
  /** The lever and the lid, both strokes of 井. */
  nodeWordJin1 = bind();
  nodeWordJin2 = bind();
  nodeWordJin1Target = bind();
  nodeLeverGap = bind();
  nodeBucket = bind();
  nodeFirstSquare = bind();
  nodeYongYuan = bind();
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

  override get winView(): WinView {
    return { at: this.nodeBucket, ...WIN_VIEW };
  }

  /** What he has found comes down to him, out from under the ribbon of the card. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { x, y } = BESIDE_WELL;
    cutScene(
      this,
      vanish(this.nodeWordPen),
      on(this.nodeYongYuan, moveTo(0.4, x, y).ease(backOut)),
    );
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  init(): void {
    const { nodeWordJin1: lever, nodeWordJin2: lid } = this;
    dragTile(lever, {
      targets: [{ at: this.nodeWordJin1Target, onDrop: () => this._fitLever() }],
      onMiss: () => {
        if (overlaps(lever, this.nodeFirstSquare)) remark(this.nodeRole, '光一撇不成字！');
      },
    });
    this.nodeBucket.on(TRIED, this._onBucketTried, this);
    const slide = dragTile(lid, {
      axis: 'x',
      bounds: { left: LID.shut, right: LID.open },
      onMove: () => {
        if (lid.x < LID.open) return;
        this._bJin2End = true;
        slide.destroy();
        wobble(lever, null);
        const bFitted = !this.nodeLeverGap.active;
        remark(
          this.nodeRole,
          bFitted ? '横板推开了，压一下那一撇' : '横板推开了，“井”还少一撇',
          2.5,
        );
      },
      onMiss: () => remark(this.nodeRole, '顺着箭头，推到底！'),
    });
    cutScene(this, delay(0.6), say(this.nodeRole, '走了好远，先喝口水', { hold: 2.5 }));
  }

  private _onBucketTried(): void {
    if (this.nodeWordShui.active) return;
    const bFitted = !this.nodeLeverGap.active;
    const line = bFitted ? '桶放不下去，得靠压水' : '“井”少一笔，打不上水';
    remark(this.nodeRole, line, undefined, { about: this.nodeBucket });
  }

  // --- the well

  private _fitLever(): void {
    const { nodeWordJin1: lever, nodeWordJin1Target: place } = this;
    cutScene(
      this,
      on(lever, tweenTo(0.3, { x: place.x, y: place.y, angle: 0 })),
      vanish(this.nodeLeverGap),
      call(() => onLetGo(lever, () => this.onTouchWordJin1())),
      later(() => this._admire()),
    );
  }

  private _admire() {
    const line = this._bJin2End ? '修好了，压一下试试？' : '修好了！\n可上面压着块横板';
    return [say(this.nodeRole, line, { passing: true })];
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
      say(this.nodeRole, '水远？好像还差两笔', { hold: 2.5 }),
      call(() => wobble(dot, null)),
      call(() => wobble(bar, null)),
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
