import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  later,
  linear,
  moveBy,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  show,
  tweenTo,
} from '@/engine';
import { bind, CustomTween } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  HeadButt,
  hush,
  puff,
  remark,
  say,
  setBodily,
  sound,
  startOver,
  vanish,
} from '@/level/kit';
import { Piece } from './Piece';
import { CELL, HALF } from './Rows';

const SOUND = { crate: 130, landing: 170, clearing: 174 };
/** Crates that bring all pieces down, and the pieces that each shakes loose. */
const CRATES = 3;
const AT_ONCE = 3;
/** Pixels: by which a crate too many sinks the floor, and above the rows from where the long piece falls. */
const SINKING = 300;
const SKY = 500;

/** 俄罗斯方块. Three smashed crates shake the stuck pieces down; the long one is in the box, and must come last. */
export class map076 extends mapBase {
  nodeRows = bind();
  nodeBlocks9 = bind(Piece);
  nodeBlocksCenter = bind(Piece);
  nodeBox = bind(HeadButt);
  nodeNext = bind();
  nodeGroudCenter = bind();
  nodeKey = bind(GameKey);

  _boxFallCount = 0;
  _pieces: Piece[] = [];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._pieces = this.nodeRows.children.map((piece) => piece.getComponent(Piece)!);
    this.nodeBlocks9.land();
    // Not even a hard landing on the glass reaches it.
    setBodily(this.nodeKey.node, false);
    this.nodeBox.onBroken = () => this._freeLongPiece();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this._onLetGo,
    });
  }

  override jump(): void {
    super.jump();
    this.nodeBox?.tryButt(this.nodeRole);
  }

  // --- the crates

  /** What is put down softly shakes nothing. */
  private _onLetGo({ node }: { node: Node }): void {
    const bSoft = node.y < node.getComponent(GameBoxFall)!.limitHeight;
    if (bSoft && this._boxFallCount < CRATES) remark(this.nodeRole, '放得太轻了，\n方块都没醒');
  }

  onMsgGameBoxFall(): void {
    const first = AT_ONCE * this._boxFallCount++;
    cutScene(this, sound(SOUND.crate));
    CustomTween.shake1(this.getCameraNode(), 0.04);
    if (this._boxFallCount > CRATES) {
      this._sinkFloor();
      return;
    }
    const falls = this._pieces.slice(first, first + AT_ONCE);
    cutScene(this, all(...falls.map((piece, k) => this._fall(piece, 0.2 * k))));
  }

  private _fall(piece: Piece, after: number): Action {
    const thud = call(() => void CustomTween.shake2(this.getCameraNode(), 0.01));
    return seq(delay(after), piece.drop(0.3), sound(SOUND.landing), thud);
  }

  private _sinkFloor(): void {
    const key = this.nodeKey.bTake ? [] : [this.nodeKey.node];
    const sinking = [this.nodeGroudCenter, ...key].map((node) =>
      on(node, moveBy(0.5, 0, -SINKING)),
    );
    const isAcross = this.nodeKey.bTake && this.nodeRole.x > HALF;
    const line = isAcross ? '摔过头了……' : startOver('摔过头了……\n重来吧');
    cutScene(this, all(...sinking), say(this.nodeRole, line, { hold: 2.5 }));
  }

  // --- the long piece

  private _freeLongPiece(): void {
    const long = this.nodeBlocksCenter;
    const box = this.nodeBox.node;
    const top = this.nodeRows.convertToNodeSpaceAR(
      box.convertToWorldSpaceAR({ x: 0, y: box.height / 2 }),
    );
    cutScene(
      this,
      hush(this.nodeRole),
      vanish(this.nodeNext),
      on(long.node, put({ ...top, opacity: 0, scaleX: 0, scaleY: 0 }), show()),
      on(long.node, all(fadeIn(0.5), scaleTo(0.5, 1)), delay(0.1)),
      on(long.node, tweenTo(0.5, { y: SKY }), put({ x: 0 })),
      long.drop(0.5, linear),
      sound(SOUND.landing),
      later(() =>
        this._boxFallCount >= CRATES
          ? this.hideBlocks()
          : say(this.nodeRole, startOver('长条来早了，重来吧'), { hold: 3 }),
      ),
    );
  }

  /** The rows go from the middle outwards, a column to each side at a time. */
  hideBlocks(): Action[] {
    const cells = this._pieces.flatMap(({ node }) => node.children);
    const steps = [0, 1, 2, 3, 4, 5].map((out) => {
      const gone = cells.filter(({ x }) => x === out * CELL || x === -(out + 1) * CELL);
      const burst = call(() => {
        for (const cell of gone) puff(cell, cell.worldPosition, null, 0.4);
      });
      return seq(delay(0.1), sound(SOUND.clearing), burst, vanish(...gone));
    });
    return [...steps, vanish(this.nodeRows), call(() => setBodily(this.nodeKey.node, true))];
  }
}
