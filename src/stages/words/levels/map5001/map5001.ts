/*
 * Runs the puzzle on three conditions: 墨 stands in its square, and 市 and 则 have both left the
 * sign. Dropping 土 into the gap under 黑 starts a cut scene that brings out 墨, which then gets a
 * drop target of its own. The two surplus characters can be moved before, between or after these
 * steps. Each step therefore sets its flag and calls the same check, and whichever comes last
 * starts the win.
 */
import { all, call, meanwhile, type Node, on, scaleTo } from '@/engine';
import { bind } from '@/framework';
import { appear, cutScene, hush, overlaps, play, vanish, win } from '@/level/kit';
import { dissolve, dragTile, reveal, snapIn, WordLevel } from '@/stages/words/kit';

/** Of the new character, when it stands in its square. */
const MO_IN_SQUARE = 0.66;

/** 如何让小黑遵守规则. The 土 of 城 makes 黑 into 墨, and the sign 城市规则 into 墨守成规. */
export class map5001 extends WordLevel {
  nodeTargetMo = bind();
  nodeTargetShi = bind();
  nodeTargetTu = bind();
  nodeTargetZe = bind();
  /** 小黑 himself, and his name beside him. */
  nodeWordHei = bind();
  nodeWordHei1 = bind();
  nodeWordMo = bind();
  nodeWordShi = bind();
  nodeWordShou = bind();
  nodeWordTu = bind();
  nodeWordZe = bind();
  /** The traffic light. */
  nodeRed = bind();
  nodeGreen = bind();

  private _bMoEnd = false;
  private _bShiEnd = false;
  private _bZeEnd = false;
  private _bGameEnd = false;

  protected init(): void {
    const targets = [{ at: this.nodeTargetTu, onDrop: () => this._makeMo() }];
    dragTile(this.nodeWordTu, { targets, miss: 'home' });
    this._letClear(this.nodeWordShi, (bAway) => (this._bShiEnd = bAway));
    this._letClear(this.nodeWordZe, (bAway) => (this._bZeEnd = bAway));
  }

  /** A character too many, which has to leave the sign. */
  private _letClear(tile: Node, tell: (bAway: boolean) => void): void {
    dragTile(tile, {
      when: () => !this._bGameEnd,
      // A tile in the hand doesn't count as away, so the win can't start until it is put down
      // again.
      onStart: () => tell(false),
      onMiss: () => {
        // Both squares are tested for either tile: 市 dropped on the square of 则 is still on the
        // sign.
        tell(!overlaps(tile, this.nodeTargetShi) && !overlaps(tile, this.nodeTargetZe));
        this.checkEnd();
      },
    });
  }

  private _makeMo(): void {
    const targets = [{ at: this.nodeTargetMo, onDrop: () => this._placeMo() }];
    // 土 becomes a child of the gap first, so it goes when the gap is dissolved. 墨 gets its
    // dragging before it fades in.
    cutScene(
      this,
      snapIn(this.nodeWordTu, this.nodeTargetTu),
      dissolve(0.1, this.nodeWordHei1, this.nodeTargetTu),
      call(() => dragTile(this.nodeWordMo, { targets, miss: 'home' })),
      reveal(0.3, this.nodeWordMo),
    );
  }

  /**
   * `snapIn` brings the tile to scale 1, so the shrinking must come after it: 170 * 0.66 is about
   * 112, the size of the letters on the sign.
   */
  private _placeMo(): void {
    cutScene(
      this,
      snapIn(this.nodeWordMo, this.nodeTargetMo),
      meanwhile(on(this.nodeWordMo, scaleTo(0.1, MO_IN_SQUARE))),
      call(() => (this._bMoEnd = true)),
      call(() => this.checkEnd()),
    );
  }

  checkEnd(): void {
    if (this._bGameEnd || !this._bMoEnd || !this._bShiEnd || !this._bZeEnd) return;
    // Set before the cut scene, so that a second call can't start the win again and 市 and 则 can no
    // longer be picked up.
    this._bGameEnd = true;
    cutScene(
      this,
      hush(this.nodeWordHei),
      play(this.nodeWordHei, 'idle'),
      vanish(this.nodeRed),
      appear(this.nodeGreen),
      all(reveal(0.3, this.nodeWordShou), win()),
    );
  }
}
