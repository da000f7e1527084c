import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  forever,
  later,
  linear,
  moveBy,
  type Node,
  on,
  put,
  RigidBody,
  scaleTo,
  seq,
  show,
  tweenTo,
} from '@/engine';
import { bind, CustomTween, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  type CutScene,
  cutScene,
  HeadButt,
  hush,
  puff,
  Remarks,
  Retort,
  say,
  setBodily,
  sound,
  startOver,
  TRIED,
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
/** Until a crate is touched, the top one hops so fast, so often, and comes down after so long. */
const HOP = { speed: 170, every: 3.2, seconds: 0.36 };

/** 俄罗斯方块. Three smashed crates shake the stuck pieces down; the long one is in the box, and must come last. */
export class map076 extends mapBase {
  nodeRows = bind();
  nodeWell = bind();
  nodeBlocks9 = bind(Piece);
  nodeBlocksCenter = bind(Piece);
  nodeBox = bind(HeadButt);
  nodeNext = bind();
  nodeGroudCenter = bind();
  nodeKey = bind(GameKey);

  private readonly _stuck = new Remarks([
    '卡住了，得来点大动静',
    '摇不动……要是有什么\n重重砸在地上就好了',
  ]);
  private readonly _heavy = new Remarks(['拎得动！\n还挺沉', '这么沉，掉下来\n得多响啊！']);
  private readonly _soft = new Remarks(['放得太轻了，\n方块都没醒', '再举高点松手！']);
  private _pieces: Piece[] = [];
  private _cells: Node[] = [];
  private _boxFallCount = 0;
  private _hopping: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._pieces = this.nodeRows.children.map((piece) => piece.getComponent(Piece)!);
    this._cells = this._pieces.flatMap(({ node }) => node.children);
    this.nodeBlocks9.land();
    // Not even a hard landing on the glass reaches it.
    setBodily(this.nodeKey.node, false);
    this.nodeBox.onBroken = () => this._freeLongPiece();
    for (const thing of [this.nodeWell, ...this._cells]) thing.on(TRIED, this._onStuckTried, this);
    const crates = this.getComponentsInChildren(GameBoxFall);
    for (const crate of crates) {
      registerTouchHandler(crate.node, (event) => this._onCrateTouched(crate, event));
    }
    const [top] = crates.map(({ node }) => node).sort((a, b) => b.y - a.y);
    this._hopping = cutScene(this, this._hop(top.getComponent(RigidBody)!));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall });
  }

  override jump(): void {
    super.jump();
    this.nodeBox?.tryButt(this.nodeRole);
  }

  private _onStuckTried(): void {
    if (this._boxFallCount < CRATES) this._stuck.by(this.nodeRole);
  }

  // --- the crates

  /** Things weigh little out here. It comes off the others, and its thud is felt by the blocks. */
  private _hop(crate: RigidBody): Action {
    const tremble = () => {
      for (const piece of this._pieces)
        if (!piece.bLanded && piece !== this.nodeBlocksCenter) this._shiver(piece.node);
    };
    return forever(
      seq(
        delay(HOP.every),
        call(() => (crate.linearVelocity = { x: 0, y: HOP.speed })),
        delay(HOP.seconds),
        sound(SOUND.landing),
        call(tremble),
      ),
    );
  }

  private _shiver(piece: Node): void {
    cutScene(this, on(piece, ...[-3, 5, -4, 2].map((y) => moveBy(0.05, 0, y))));
  }

  /** Tapped it only shows that it is loose; put down softly it shakes nothing. */
  private _onCrateTouched(crate: GameBoxFall, event: EventTouchEx): void {
    this._hopping?.stop();
    if (this._boxFallCount >= CRATES) return;
    if (event.isClick()) this._heavy.by(this.nodeRole);
    else if (event.isPull() && crate.node.y < crate.limitHeight) this._soft.by(this.nodeRole);
  }

  onMsgGameBoxFall(): void {
    const first = AT_ONCE * this._boxFallCount++;
    cutScene(this, sound(SOUND.crate));
    CustomTween.shake1(this.getCameraNode(), 0.04);
    if (this._boxFallCount > CRATES) {
      this._sinkFloor();
      return;
    }
    const falls = this._pieces
      .slice(first, first + AT_ONCE)
      .map((piece, k) => this._fall(piece, 0.2 * k));
    cutScene(
      this,
      all(...falls),
      later(() => this._lacksOnlyOne() && say(this.nodeRole, '就差一根\n长条了！')),
    );
  }

  private _fall(piece: Piece, after: number): Action {
    const thud = call(() => void CustomTween.shake2(this.getCameraNode(), 0.01));
    return seq(delay(after), piece.drop(0.3), sound(SOUND.landing), thud);
  }

  private _lacksOnlyOne(): boolean {
    return !this.nodeBox.bBroken && this._pieces.filter((piece) => !piece.bLanded).length === 1;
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
    const steps = [0, 1, 2, 3, 4, 5].map((out) => {
      const gone = this._cells.filter(({ x }) => x === out * CELL || x === -(out + 1) * CELL);
      const burst = call(() => {
        for (const cell of gone) puff(cell, cell.worldPosition, null, 0.4);
      });
      return seq(delay(0.1), sound(SOUND.clearing), burst, vanish(...gone));
    });
    return [...steps, vanish(this.nodeRows), call(() => this._freeKey())];
  }

  private _freeKey(): void {
    const { node, nodeDoorFalse: exit } = this.nodeKey;
    setBodily(node, true);
    exit!.getComponent(Retort)!.line = '钥匙出来啦，\n快去拿！';
  }
}
