import {
  type Action,
  all,
  call,
  delay,
  Mask,
  type Node,
  PolylineCollider,
  tweenFloat,
  until,
} from '@/engine';
import { bind, bindSeries } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { appear, cutScene, hush, remark, type Saying, say, setBodily } from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { holdStill, LineLevel, letGo, placesOf } from '@/stages/line/kit';
import type { Standstill } from '@/stages/line/kit/Standstill';

/** y below which a stone lies where it wanted to. */
const IN_THE_HOLE = -214;
/** Pixels behind a stone from which the hero stands in front of no word of its. */
const WALKED_OVER = 80;
/** Seconds after which a stone that isn't there lies on a stroke. */
const FALL = 1;
/** Where its thorn has swung away from. */
const BEHIND_IT = { at: { x: 28, y: 44 }, toThe: 'right' } as const;
/** Of the roof as a quilt: the y of its hem, what is left of its height, and the seconds in which it sinks. */
const QUILT = { y: -184, height: 0.12, seconds: 0.5 };

/**
 * Thorns swing down and stones drop. A roof against all of it is wrong: the stones must fill the holes. There they go
 * to sleep, under the roof that was drawn.
 */
export class map3014 extends LineLevel {
  nodeWall = bindSeries();
  nodeThorn = bindSeries();
  nodeSnore = bindSeries();
  nodeBlack = bind(Dark);

  override complaint = '石头挡道了，重来吧';
  override advice = '石头和坑，怎么一样大？';
  override taunt = ['CC_nodeWall1', '那坑是我的床，别抢！'] as const;
  private _roof: Node | null = null;
  private _bNight = false;
  private _bStruck = false;

  override init(): void {
    holdStill(...this.nodeWall, ...this.nodeThorn);
    this.greet(1.2, say(this.nodeWall[0], '好想躺平啊……', { hold: 1.8 }));
    this.greet(0.5, say(this.nodeRole, '画一笔，我就出发！', { hold: 2.5 }));
  }

  override onStroke(stroke: Node): void {
    if (inkOf(stroke) > inkOf(this._roof)) this._roof = stroke;
  }

  override onFirstStroke(): void {
    this.setOff();
    letGo(...this.nodeWall, ...this.nodeThorn);
    const [mat, stone] = this.nodeWall;
    const lies = (it: Node) => until(() => it.y < IN_THE_HOLE);
    cutScene(this, lies(stone), say(stone, '真平！'));
    cutScene(
      this,
      lies(mat),
      until(() => this.nodeRole.x > mat.x + WALKED_OVER),
      say(mat, '踩背？舒服~', { toThe: 'left' }),
    );
    // The other one lies where the hero is about to be struck.
    const lieHigh = () => {
      if (stone.y >= IN_THE_HOLE && !this._bStruck) remark(stone, '这张床也平！', 1.2, BEHIND_IT);
    };
    cutScene(this, delay(FALL), call(lieHigh));
  }

  /** With both stones in bed it is the stroke that holds him: mostly a shell, which catches on the turf above him. */
  override tellMiss(words = this._hindrance, by?: Node, how?: Saying): void {
    super.tellMiss(words, by, how);
  }

  private get _hindrance(): string {
    if (!this._bStonesInBed) return this.complaint;
    return this._bInShell ? '壳卡在草台上了，重来吧' : '这条线挡道了，重来吧';
  }

  private get _bStonesInBed(): boolean {
    return this.nodeWall.every(({ y }) => y < IN_THE_HOLE);
  }

  /** The stroke reaches down to the ground in front of him, and over him to his back. */
  private get _bInShell(): boolean {
    const { _roof: roof, nodeRole: hero } = this;
    const places = roof ? placesOf(roof) : [];
    const { x, y } = hero.worldPosition;
    const isInFront = places.some((at) => at.x > x && at.y < y + hero.height / 2);
    return isInFront && places.some((at) => at.x < x && at.y > y);
  }

  /** No further stroke gets him out of a shell. */
  override isWithinReach(watch: Standstill): boolean {
    return super.isWithinReach(watch) && !(this._bStonesInBed && this._bInShell);
  }

  /** The other thorn has a word for it: bubbles over the two would hide the blow. */
  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    const culprit = loss.selfCollider?.node;
    const witness = this.nodeThorn.find((it) => it !== culprit);
    if (!witness || !this.nodeThorn.some((it) => it === culprit)) return;
    this._bStruck = true;
    cutScene(this, ...this.nodeWall.map(hush));
    remark(witness, '嘿，又荡到一个！', 1.6, {
      toThe: witness.x > this.nodeRole.x ? 'right' : 'left',
    });
  }

  /** They pull the roof over them, and want the light out. The thorns hang above them like a cradle's mobile. */
  override applaud(): void {
    const [one, other] = this.nodeWall;
    this._bNight = true;
    cutScene(
      this,
      all(this._coverUp(this._roof!), say(one, '被子来啦~', { hold: 0.8 })),
      say(other, '关灯！', { hold: 0.5 }),
      call(() => this.nodeBlack.fall(0.2)),
      appear(...this.nodeSnore),
    );
  }

  private _coverUp(roof: Node): Action {
    const { graphics } = roof.getComponentInChildren(Mask)!;
    const places = placesOf(roof);
    const hem = Math.min(...places.map(({ y }) => y));
    const ground = this.convertToWorldSpaceAR({ x: 0, y: QUILT.y }).y;
    setBodily(roof, false);
    return tweenFloat(QUILT.seconds, 0, 1, (share) => {
      graphics.clear();
      for (const [i, { x, y }] of places.entries()) {
        const lying = ground + (y - hem) * QUILT.height;
        const at = roof.convertToNodeSpaceAR({ x, y: y + (lying - y) * share });
        if (i === 0) graphics.moveTo(at.x, at.y);
        else graphics.lineTo(at.x, at.y);
      }
      graphics.stroke();
    });
  }

  override get winView(): WinView {
    return this._bNight ? { at: this.nodeRole, above: 70, width: 700 } : super.winView;
  }
}

const inkOf = (stroke: Node | null): number =>
  stroke?.getComponent(PolylineCollider)?.points.length ?? 0;
