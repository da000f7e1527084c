import type { Node } from '@/engine';
import type { WinView } from '@/level/bases/mapBase';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { say } from '@/level/kit';
import { bodyOf, UfoLevel, type Word } from '@/stages/line/kit';

/** The x from which on he has come out of the red pipe, and of the orange one. */
const OUTLETS = { red: -350, orange: 150 };

/** Seconds at less than so many px/s after which a line that hugs the pipes has stopped him. */
const STUCK = { seconds: 0.7, speed: 12 };

/** Three pipes that advertise, and only the one that nobody would choose ends at the door: the other two need a lid. */
export class map3042 extends UfoLevel {
  override advice = ['“直达”……直达哪儿？', '红的橙的都不靠谱'];
  override taunt: Word = ['shark', '又一份外卖到了！'];
  override cheer = '海底一日游，还包送！';

  private _stuckFor = 0;

  /** There is nothing on which he would gather way again. */
  override update(dt: number): void {
    super.update(dt);
    const { enabled, linearVelocity } = bodyOf(this.nodeRole);
    const bFree = this._bGameStart && this.nodeRole.active && enabled && !this.bDrawing;
    const bStuck = bFree && Math.hypot(linearVelocity.x, linearVelocity.y) < STUCK.speed;
    this._stuckFor = bStuck ? this._stuckFor + dt : 0;
    if (this._stuckFor > STUCK.seconds) this.tellMiss();
  }

  /** Each pipe has kept its word. */
  override mourn(loss: TriggerPayload): void {
    const { x } = this.nodeRole;
    if (x < OUTLETS.red) this.taunt = ['shark', '真快！五星好评~'];
    else if (x > OUTLETS.orange) this.taunt = ['shark', '说直达就直达：我嘴里！'];
    super.mourn(loss);
  }

  /** He still waits below the orange pipe. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.speakOnCard(say(this._customer, '我的直达外卖呢？', { hold: 2.4 }));
  }

  override get winView(): WinView {
    return { at: this._customer, above: 160, width: 880 };
  }

  private get _customer(): Node {
    return this.find('CC_nodeSharks')!.children.at(-1)!;
  }
}
