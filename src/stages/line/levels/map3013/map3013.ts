import { call, delay, type Node, physics, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { animate, CameraFollow, cutScene, hush, remark, say } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { bodyOf, isDrawnAcross, LineLevel } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** Seconds that the door runs before it feels safe. */
const LEAD = 1.2;
/** Seconds for which the hero then runs after it before he has had enough. */
const CHASE = 3.3;
/** Below this y he is in the pit. */
const IN_THE_PIT = -215;
/** Pixels from somebody's feet to where a line would stop him. */
const CHEST = 44;
/** Pixels ahead of the door within which a line may still hold it. */
const AHEAD = 300;
/** Pixels before the rim of the pit at which a line's end, thick as it is, already rests on it. */
const HOLD = 5;
/** Half the width of the doorway. */
const DOORWAY = 44;

const FENCED_OUT = '自己画的，倒把我拦住了！重来吧';
const PUSHED_ASIDE = '它劲儿真大，没拦住！重来吧';
/** The door's, when he is in the pit: to nobody in sight, and to who wanted to fill it, each time plainer. */
const WAITING = '人呢？\n我鞋都穿好了！';
const UNFILLED = ['这坑没底，\n填不满的~', '线搭在坑沿上，\n才掉不下去嘛！'];
/** What the door calls over its shoulder: to who has fenced it in, drawn something that doesn't hold it, or neither. */
const TEASES = {
  fence: '还给我修了围栏？\n真贴心~',
  feather: '就这？挠痒痒呢！',
  nothing: '你追不上我！',
};

/** The door runs away, just as fast as the hero walks. Something heavy has to stand in its way. */
export class map3013 extends LineLevel {
  nodeDoorEnd = bind();
  nodeTriggerPos = bind();
  nodePitTop = bind();
  nodePitBottom = bind();

  override complaint = '它都不喘气的？重来吧';
  override advice = ['它跑得和我一样快，得有人拦住它', '它力气可大了，要拦就画个沉的！'];
  override taunt = ['CC_nodeDoorEnd', '我热身好了，再来？'] as const;
  override cheer = ['CC_nodeDoorEnd', '算你狠，请进……'] as const;

  private _bDoorAction = false;
  private _bDoorMove = false;
  /** Something has been drawn in its way. */
  private _bHurdle = false;
  /** A line has been drawn that sinks in the pit. */
  private _bSunk = false;

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
    this.greet(1.5, say(this.nodeRole, '画完一笔，我就出发！', { hold: 2.2 }));
  }

  override promptMore(): void {
    if (!this._bSunk && isDrawnAcross(this.nodePitTop, this.nodePitBottom)) {
      super.promptMore();
      return;
    }
    const alarm = this._bSunk ? '线漏下去了！\n快再画一笔！' : '前面有坑！快画快画！';
    cutScene(this, say(this.nodeRole, alarm, { hold: 1.8 }));
  }

  override onStroke(stroke: Node): void {
    const { points } = stroke.getComponent(PhysicLine)!;
    const xs = points.map((point) => stroke.convertToWorldSpaceAR(point).x);
    const [left, right] = [Math.min(...xs), Math.max(...xs)];
    this._bHurdle ||= right > this.nodeDoorEnd.worldPosition.x;
    this._bSunk ||= this._isTooShort(left, right);
  }

  /** Its middle is over the pit, and it doesn't reach from rim to rim. */
  private _isTooShort(left: number, right: number): boolean {
    const { x } = this.nodePitTop.worldPosition;
    const rim = this.nodePitTop.width / 2 - HOLD;
    const bAcross = left < x - rim && right > x + rim;
    return !bAcross && Math.abs((left + right) / 2 - x) < rim;
  }

  override onFirstStroke(): void {
    cutScene(this, hush(this.nodeRole));
    this.setOff(0.5);
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    if (this._bDoorMove) this.nodeDoorEnd.x += dt * this._role.moveSpeed1;
    if (!this._bDoorAction && this.nodeRole.x >= this.nodeTriggerPos.x) this._startleDoor();
  }

  private _startleDoor(): void {
    this._bDoorAction = true;
    this._bDoorMove = true;
    animate(this.nodeDoorEnd, 'walk');
    cutScene(
      this,
      delay(LEAD),
      call(() => this._tease()),
      delay(CHASE),
      until(() => !this._bDoorMove || !this._bHeldUp),
      call(() => this._bDoorMove && this.tellMiss()),
    );
    const offset = this.getCameraNode().x - this.nodeRole.x;
    this.addComponent(CameraFollow, { from: -Infinity, offset, max: mgrDirector.width });
  }

  private _tease(): void {
    if (!this._bDoorMove || this._bHeldUp) return;
    const plight = this._bFencedOut ? 'fence' : this._bHurdle ? 'feather' : 'nothing';
    remark(this.nodeDoorEnd, TEASES[plight], 2.5);
  }

  /** A line stands between him and the door. */
  private get _bFencedOut(): boolean {
    return this._isLineBetween(this.nodeRole.worldPosition.x, this.nodeDoorEnd.worldPosition.x);
  }

  /** A line stands in its way, and he may yet catch up. */
  private get _bHeldUp(): boolean {
    const { x } = this.nodeDoorEnd.worldPosition;
    return !this._bFencedOut && this._isLineBetween(x, x + AHEAD);
  }

  private _isLineBetween(from: number, to: number): boolean {
    const y = this.nodeDoorEnd.worldPosition.y + CHEST;
    const things = physics.rayCast({ x: from, y }, { x: to, y });
    return things.some(({ node }) => node.getComponent(PhysicLine) !== null);
  }

  private get _excuse(): string {
    // Before the door runs, only a line can have stopped him.
    if (!this._bDoorAction || this._bFencedOut) return FENCED_OUT;
    return this._bHurdle ? PUSHED_ASIDE : this.complaint;
  }

  override tellMiss(words = this._excuse): void {
    super.tellMiss(words);
  }

  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    if (this.nodeRole.y > IN_THE_PIT) return;
    cutScene(this, this.utter(['CC_nodeDoorEnd', this._bSunk ? this._jeer() : WAITING]));
  }

  private _jeer(): string {
    const heard = (this.kept as number | undefined) ?? 0;
    this.kept = heard + 1;
    return UNFILLED[Math.min(heard, UNFILLED.length - 1)];
  }

  onMsgGameEnd(): void {
    this._bDoorMove = false;
    bodyOf(this.nodeDoorEnd).enabled = false;
  }

  /** What leaned on the door has fallen across it. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { x } = this.nodeDoorEnd.worldPosition;
    if (this._isLineBetween(x - DOORWAY, x + DOORWAY)) this.wipeStrokes();
  }
}
