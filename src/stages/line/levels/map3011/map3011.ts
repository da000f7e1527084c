import { call, delay, type Node } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, remark } from '@/level/kit';
import { bodyOf, tune, UfoLevel } from '@/stages/line/kit';

const UNDER_WATER = { gravityScale: -1.5, linearDamping: 0.2 };
/** Above this y it is out of the water. */
const SURFACE = 36;
/** Higher up it lies on something, and lower down something holds it. */
const DRY = 50;
const CAUGHT = -40;
/** The x of the rock. Hardly any stroke gets an egg across it that is in the water on this side. */
const ROCK = 80;
/** Seconds. */
const FISH_SPEAKS = 1.8;

/** The door is at the bottom of the water, and the egg floats like a cork. It takes a weight to bring it down. */
export class map3011 extends UfoLevel {
  nodeTop = bind();

  private _bAfloat = false;

  override complaint = '门在石头那边呢，重来吧';
  override advice = '我轻得像软木塞，谁来压一压？';
  override taunt = ['fish', '刚才那个是泡泡吗？'] as const;
  override cheer = ['fish', '头一颗会潜水的蛋'] as const;

  override init(): void {
    this.nodeTop.active = false;
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  override hasMoreToCome(): boolean {
    return super.hasMoreToCome() && this.invite() !== '';
  }

  /** However many strokes lie at the bottom of the shaft, a heavier one may still bring it down. */
  override invite(): string {
    const { x, y } = this.nodeRole;
    if (y > DRY) return '搁浅啦，再画一笔？';
    if (x < ROCK) return '';
    return y < CAUGHT ? '卡在半路了，再画一笔？' : '浮着下不去，再画一笔？';
  }

  /** The weight came down with the egg, and would lie over its face. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.wipeStrokes();
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { density: 5 });
  }

  /** Out of the water it has weight: else it would climb whatever it rolls against, and hang in the air. */
  override update(dt: number): void {
    super.update(dt);
    const body = bodyOf(this.nodeRole);
    if (!this._bAfloat) return;
    if (this.nodeRole.y > SURFACE) body.gravityScale = 1;
    else if (body.gravityScale !== 0) this._settle();
  }

  /** It has gone under. */
  onMsgGameMap1(): void {
    this._bAfloat = false;
    this.nodeTop.active = true;
    Object.assign(bodyOf(this.nodeRole), UNDER_WATER);
  }

  /** It is up again, and floats. */
  onMsgGameMap2(): void {
    this._bAfloat = true;
    remark(this.find('fish')!, '咕噜，太轻啦，下不来', FISH_SPEAKS, { below: true });
    // Who drifts about there needn't come to rest first.
    const isLost = () => this._bAfloat && !this.bDrawing && this.invite() === '';
    cutScene(
      this,
      delay(FISH_SPEAKS),
      call(() => isLost() && this.tellMissAnew()),
    );
  }

  private _settle(): void {
    const body = bodyOf(this.nodeRole);
    body.linearVelocity = { x: body.linearVelocity.x, y: 0 };
    body.gravityScale = 0;
    // Weightless as it is, it would roll up the wall.
    body.angularVelocity = 0;
  }
}
