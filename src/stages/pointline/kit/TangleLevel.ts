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
  tweenFloat,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Timer } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { wobble } from '@/level/motion/wobble';
import type { vGameScene } from '@/level/scene/vGameScene';
import { showTipBelow } from '@/level/showLevelTip';
import { mgrSound } from '@/shell/sound/mgrSound';
import { GameLinePoint } from './GameLinePoint';
import type { Link } from './Link';
import { pictureOf } from './pictureOf';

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
const SOUND = { select: 101, untangled: 330 };

/** Balls of yarn swap places, two at a time, until no two links cross. */
export abstract class TangleLevel extends mapBase<vGameScene> {
  nodeLineLayer = bind();
  nodePoints = bind();
  nodeHalo = bind();

  selectNode: Node | null = null;
  _bSwaping = false;
  /** No link crossed another at the last check. */
  _bGameSuc = false;
  /** Links that crossed another then. */
  tangled = 0;

  protected abstract readonly style: TangleStyle;
  private _links: Link[] = [];

  /** Shows that a ball is selected, and that it no longer is. */
  abstract playPointAni(point: Node): void;
  abstract stopPointAni(point: Node): void;

  get allPoints(): readonly Node[] {
    return this.nodePoints.children;
  }

  /** The buttons close up, since there is no tip. */
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeBtnStop, nodeBtnRestart, nodeBtnTip } = this.context.gameSceneRef;
    nodeBtnStop.position = nodeBtnRestart.position;
    nodeBtnRestart.position = nodeBtnTip.position;
  }

  /** All balls lie in their places: the play begins. */
  protected tieUp(): void {
    this._links = this.allPoints.flatMap((point) => {
      const ball = point.getComponent(GameLinePoint)!;
      registerTouchHandler(point, (event) => this.onTouchNode(point, event));
      ball.init();
      return ball.getAllLineData();
    });
    this.refreshLine();
  }

  // --- selecting and swapping

  onTouchNode(point: Node, event: EventTouchEx): void {
    if (this._bSwaping) return;
    const bLifted = event.name === 'ended' || event.name === 'cancelled';
    if (event.isClick()) this.onTapPoint(point);
    else if (bLifted && !event.isInClickRange()) {
      wobble(point);
      showTipBelow('毛线团拖不动');
    }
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
    this.tangled = tangled.length;
    this._bGameSuc = tangled.length === 0;
    if (this._bGameSuc) this.triggerGameSuc();
  }

  triggerGameSuc(): void {
    Timer.callLater(this.style.winDelay, () => this.sendMsg(GameMsgStrs[GameMsgIds.end]), this);
    mgrSound.play(SOUND.untangled);
    this.celebrate();
  }

  /** A wave runs through the balls, and the hero is glad. */
  protected celebrate(): void {
    const left = Math.min(...this.allPoints.map((point) => point.x));
    for (const point of this.allPoints) {
      const wait = delay((point.x - left) / WAVE_SPEED);
      point.runAction(seq(wait, scaleTo(0.12, 1.35), scaleTo(0.3, 1).ease(backOut)));
    }
    this.nodeRole.getComponent(Skeleton)?.setAnimation('dance');
  }
}
