import { all, call, delay, jumpTo, type Node, on, rotateBy } from '@/engine';
import { bind, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, remark, splash } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { DOWN, UfoLevel, type Word } from '@/stages/line/kit';

const BOING = 121;
/** x from which only the trampoline to the door lies. */
const LAST_ONE = 100;
/** Seconds, and pixels above the water and above its way, of the shark that snaps at him there. */
const SNAP = { after: 0.25, seconds: 0.4, x: 180, y: 150, height: 60 };
/** And of its flight, which it hadn't planned. */
const FLIGHT = { seconds: 1.1, x: -60, height: 300, turns: 720 };
/** Who comes down so many times within so many px of where he has taken off will do so for ever. */
const ON_THE_SPOT = { times: 3, within: 5 };

/** The door is higher than any slope leads. Two of the trampolines go there; the one under the egg goes to the sharks. */
export class map3036 extends UfoLevel {
  override advice = '下面那张床，弹得最歪';
  override taunt: Word = ['shark', '弹得好，再来一个！'];
  override cheer = '我还想再弹一次！';
  override drop = { velocity: { ...DOWN, x: Tools.random(-10, 5) } };

  nodeSharks = bind();
  private _bBounced = false;
  private _bSnapped = false;
  private _tookOffAt = Number.NaN;
  private _hopsOnTheSpot = 0;

  override init(): void {
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  onMsgGameMap1({ selfCollider }: TriggerPayload = {}): void {
    mgrSound.play(BOING);
    this._bBounced = true;
    if (selfCollider && selfCollider.node.x > LAST_ONE) this._snapAfterHim();
    this._countHop(this.nodeRole.x);
  }

  /** Beside the bank, or under a stroke. */
  private _countHop(x: number): void {
    const bSame = Math.abs(x - this._tookOffAt) < ON_THE_SPOT.within;
    this._hopsOnTheSpot = bSame ? this._hopsOnTheSpot + 1 : 0;
    this._tookOffAt = x;
    if (this._bHopsInVain && !this.bDrawing) this.tellMissAnew();
  }

  private get _bHopsInVain(): boolean {
    return this._hopsOnTheSpot >= ON_THE_SPOT.times;
  }

  override onStroke(): void {
    this._hopsOnTheSpot = 0;
  }

  override tellMiss(words = this._bHopsInVain ? '原地蹦迪啦！重来吧' : undefined): void {
    super.tellMiss(words);
  }

  override applaud(): void {
    if (!this._bBounced) this.cheer = '一下都没弹？亏了！';
    super.applaud();
  }

  /** Some find the way to dinner without a trampoline. */
  override serveUp(dinner: Node): void {
    if (!this._bBounced) this.taunt = ['shark', '自己滚下来的？真客气！'];
    super.serveUp(dinner);
  }

  /** The shark below is too late for him, but not for the trampoline. */
  private _snapAfterHim(): void {
    if (this._bSnapped) return;
    this._bSnapped = true;
    const shark = this.nodeSharks.children[1];
    const { y } = shark;
    cutScene(
      this,
      delay(SNAP.after),
      call(() => shark.stopAllActions()),
      call(() => splash(shark)),
      on(shark, jumpTo(SNAP.seconds, SNAP.x, SNAP.y, SNAP.height)),
      call(() => mgrSound.play(BOING)),
      on(
        shark,
        all(
          jumpTo(FLIGHT.seconds, FLIGHT.x, y, FLIGHT.height),
          rotateBy(FLIGHT.seconds, FLIGHT.turns),
        ),
      ),
      call(() => splash(shark)),
      call(() => remark(shark, '我也要再弹一次！', 2)),
    );
  }
}
