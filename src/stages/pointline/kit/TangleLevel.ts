import {
  backOut,
  call,
  delay,
  type Easing,
  moveTo,
  type Node,
  rotateBy,
  Skeleton,
  scaleTo,
  seq,
  sineInOut,
  tweenFloat,
  tweenTo,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Timer } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { hush, Remarks, remark, type Saying } from '@/level/kit/speech';
import { wobble } from '@/level/motion/wobble';
import type { vGameScene } from '@/level/scene/vGameScene';
import { showTipBelow } from '@/level/showLevelTip';
import { passTry, somethingAnswers, TRIED } from '@/level/touch/AnswersTry';
import { mgrSound } from '@/shell/sound/mgrSound';
import { GameLinePoint } from './GameLinePoint';
import type { Link } from './Link';
import { pictureOf } from './pictureOf';
import { YarnCat } from './YarnCat';

/** What differs between the kinds of tangle. Times are seconds. */
export interface TangleStyle {
  /** From the last swap to the win. */
  winDelay: number;
  /** Of a link that crosses another. */
  tangledAlpha: number;
  /** Before two balls set off, and how they travel. */
  swapDelay: number;
  swapEasing: Easing;
  swapSound?: number;
}

const SWAP_TIME = 0.3;
/** Degrees that a ball rolls for each pixel to the right. */
const ROLL = -1.2;
/** Pixels a second. */
const WAVE_SPEED = 1400;
/** Threads that are drawn anew in one frame; wool is dear. */
const MOST_DRAWN = 18;
/** So many threads more or less are worth a word. */
const BIG_STEP = 4;
const HANG_TIME = 0.4;
const SOUND = { select: 101, untangled: 330, string: 297 };
/** The hero to who plucks at a thread, and to who tries to cut some. */
const PLUCKED = ['叮——跑调了！', '拽线没用，\n得挪毛线团'];
const CUT = ['剪刀？\n猫坐着呢', '切不断的，\n给毛线团换座吧'];

/** Balls of yarn swap places, two at a time, until no two links cross. */
export abstract class TangleLevel extends mapBase<vGameScene> {
  nodeLineLayer = bind();
  nodePoints = bind();
  nodeBoard = bind();
  nodeHalo = bind();

  selectNode: Node | null = null;
  _bSwaping = false;
  /** No link crossed another at the last check. */
  _bGameSuc = false;

  protected abstract readonly style: TangleStyle;
  /** Where the card of the win shows the whole board, clear of ribbon and buttons. */
  protected readonly onTheWall = { x: 10, y: 6, scale: 0.52 };
  private _links: Link[] = [];
  private readonly _onPlucked = new Remarks(PLUCKED);
  private readonly _onCut = new Remarks(CUT);
  /** Links that cross another. */
  private _tangled = 0;

  /** Shows that a ball is selected, and that it no longer is. */
  abstract playPointAni(point: Node): void;
  abstract stopPointAni(point: Node): void;

  protected get cat(): YarnCat {
    return this.getComponentInChildren(YarnCat)!;
  }

  get allPoints(): readonly Node[] {
    return this.nodePoints.children;
  }

  /** The cat, and beside her the board with the figure that she speaks of. */
  override get winView(): WinView {
    return { at: this.cat.node, above: -62, width: 700 };
  }

  /** The work is done, and the board becomes a picture on the wall. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.nodeBoard.runAction(tweenTo(HANG_TIME, this.onTheWall).ease(sineInOut));
  }

  /** The buttons close up, since there is no tip. */
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeBtnStop, nodeBtnRestart, nodeBtnTip } = this.context.gameSceneRef;
    nodeBtnStop.position = nodeBtnRestart.position;
    nodeBtnRestart.position = nodeBtnTip.position;
    this.nodeRole.on(TRIED, () => {
      if (this._tangled) remark(this.nodeRole, `还有 ${this._tangled} 根缠着`);
    });
  }

  /** All balls lie in their places: the play begins. */
  protected tieUp(): void {
    this._links = this.allPoints.flatMap((point) => {
      const ball = point.getComponent(GameLinePoint)!;
      registerTouchHandler(point, (event) => this.onTouchNode(point, event));
      ball.init();
      return ball.getAllLineData();
    });
    registerTouchHandler(this.nodeBoard.children[0], this.onTouchBoard, this);
    this.refreshLine();
  }

  // --- selecting and swapping

  onTouchNode(point: Node, event: EventTouchEx): void {
    if (this._bSwaping) return;
    const bLifted = event.name === 'ended' || event.name === 'cancelled';
    if (event.isClick()) this.onTapPoint(point);
    else if (bLifted && !event.isInClickRange()) {
      wobble(point);
      this.explainTaps();
    }
  }

  /** To who drags. */
  protected explainTaps(): void {
    showTipBelow('不用拖，先点一个，再点另一个');
  }

  /** A thread is no handle: it rings when it is tapped, and no finger cuts it. */
  onTouchBoard(event: EventTouchEx): void {
    const [from, at] = [event.getStartLocation(), event.getLocation()].map((place) =>
      this.nodePoints.convertToNodeSpaceAR(place),
    );
    const bFree = !this._bSwaping && !this._bGameSuc && !somethingAnswers(event.getStartLocation());
    const touched = this._links.filter((link) => link.isCutBy(from, at) || link.isAt(at));
    if (!bFree || !touched.length) passTry(event);
    else if (event.isClick()) this._pluck(touched[0]);
    else if (event.isPull()) this._onCut.by(this.nodeRole, undefined, { about: this.nodeBoard });
  }

  private _pluck(link: Link): void {
    link.pluck();
    mgrSound.play(SOUND.string);
    this.cat.look('Awake');
    this._onPlucked.by(this.nodeRole, undefined, { about: link.graphics.node });
  }

  protected onTapPoint(point: Node): void {
    const former = this.selectNode;
    this._select(former ? null : point);
    if (former && former !== point) this.swapNode(point, former);
  }

  private _select(point: Node | null): void {
    if (this.selectNode) this.stopPointAni(this.selectNode);
    this.selectNode = point;
    this.nodeHalo.active = !!point;
    for (const link of this._links) link.showSelection(point);
    if (!point) return;
    this.nodeHalo.scale = pictureOf(point).scale;
    point.addChild(this.nodeHalo, -1);
    this.playPointAni(point);
    mgrSound.play(SOUND.select);
  }

  swapNode(a: Node, b: Node, time = SWAP_TIME): void {
    this.cat.look('Awake');
    const { swapDelay, swapEasing, swapSound } = this.style;
    const roll = (ball: Node, { x, y }: Node) => {
      ball.runAction(moveTo(time, x, y).ease(swapEasing));
      pictureOf(ball).runAction(rotateBy(time, ROLL * (x - ball.x)).ease(swapEasing));
    };
    this._bSwaping = true;
    if (swapSound) mgrSound.play(swapSound);
    const setOff = call(() => {
      for (const link of this._links) link.stopLineAni();
      roll(a, b);
      roll(b, a);
      // Begun after the balls' own actions, so it sees where they are in this very frame.
      this.nodeLineLayer.runAction(seq(follow, arrive));
    });
    const follow = tweenFloat(time + 0.01, 0, 1, () => {
      for (const link of this._links) link.follow();
    });
    const arrive = call(() => {
      this._bSwaping = false;
      this.refreshLine();
    });
    this.runAction(seq(delay(swapDelay), setOff));
  }

  // --- the check

  /** Draws every link anew and marks those that cross. With none, the win is on its way and can't be lost again. */
  refreshLine(): void {
    const links = this._links;
    const tangled = links.filter((link) => links.some((other) => link.crosses(other)));
    for (const link of links) link.drawLine();
    const every = Math.ceil(tangled.length / MOST_DRAWN);
    for (const [i, link] of tangled.entries()) {
      link.playLineAni(this.style.tangledAlpha, every, i);
    }
    const before = this._tangled;
    this._tangled = tangled.length;
    this._bGameSuc = tangled.length === 0;
    if (this._bGameSuc) this.triggerGameSuc();
    else if (before) this.comment(tangled.length, before);
  }

  /** Hero and cat see what a swap has done: how many threads are tangled, and were. */
  protected comment(left: number, before: number): void {
    if (left === 2 && before > 2) remark(this.nodeRole, '就差一个结了！');
    else if (left <= before - BIG_STEP) remark(this.nodeRole, '哇，松开一大片！');
    else if (left >= before + BIG_STEP) this.gloat();
  }

  /** The cat likes what she sees. */
  protected gloat(how?: Saying): void {
    this.cat.look('Glad');
    remark(this.cat.node, '越乱越好玩~', undefined, how);
  }

  triggerGameSuc(): void {
    Timer.callLater(this.style.winDelay, () => this.sendMsg(GameMsgStrs[GameMsgIds.end]), this);
    mgrSound.play(SOUND.untangled);
    this.celebrate();
  }

  /** A wave runs through the balls. */
  protected wave(scale: number): void {
    const left = Math.min(...this.allPoints.map((point) => point.x));
    for (const point of this.allPoints) {
      const wait = delay((point.x - left) / WAVE_SPEED);
      point.runAction(seq(wait, scaleTo(0.12, scale), scaleTo(0.3, 1).ease(backOut)));
    }
  }

  /** The hero is glad, and somebody else is not. */
  protected celebrate(): void {
    this.wave(1.35);
    // He may still be talking of the swap before.
    this.runAction(hush(this.nodeRole));
    this.cat.mourn();
    this.nodeRole.getComponent(Skeleton)?.setAnimation('dance');
  }
}
