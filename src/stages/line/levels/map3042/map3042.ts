import {
  type Action,
  all,
  call,
  delay,
  fadeOut,
  jumpTo,
  later,
  type Node,
  on,
  rotateTo,
  seq,
  until,
} from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, say, sharksOf } from '@/level/kit';
import { splash } from '@/level/kit/sea/splash';
import { bodyOf, UfoLevel, type Word } from '@/stages/line/kit';

/** The x between the mouths of the orange pipe, the red one and the purple one. */
const ORANGE_TO = -250;
const RED_TO = -110;

/** The x at which the last of them ends. */
const MOUTHS_TO = 0;
/** The x from which on he is in the pipe that rises beside the door. */
const RISER_FROM = 100;

/** Pixels by which the halves of a sign overlap. */
const SEAM = 3;
/** The pipes run deeper than anybody may fall elsewhere. */
const DEEPEST = -240;
/** Of the piece that leaps out of the sea, back to its sign. */
const HOP = { after: 0.3, seconds: 0.55, height: 90 };
/** Seconds in which the paint comes off, once he rattles up the pipe above this y. */
const PEELS = { above: -220, seconds: 0.5 };

/** Seconds at less than so many px/s, and never faster, after which a line that hugs the pipes has stopped him. */
const STUCK = { seconds: 1.6, speed: 12 };

/** What the red pipe makes of him. */
const BOILED: Word = ['shark', '水煮蛋！\n火候刚好~'];

/**
 * The pipe beside the door is orange, and so is the one below the egg: but sharks have painted it, and bitten the ends
 * off the signs. “直达门牙” leads to their front teeth, and “不通鲨鱼” is the only one that doesn't lead to them.
 */
export class map3042 extends UfoLevel {
  nodeCoat = bind();
  nodeSignOrange = bind();
  nodeSignPurple = bind();
  nodeTooth = bind();
  nodeShark = bind();

  override advice = ['牌子都缺了半截……', '门边那根，底下怎么是紫的？'];
  override taunt: Word = ['shark', '又一份外卖到了！'];
  override cheer = '不通鲨鱼，通门！';

  private _stuckFor = 0;
  /** px/s that he has reached since he became so slow. */
  private _fastest = 0;

  override init(): void {
    this._role.bottomLimit = DEEPEST;
  }

  /** Beyond the last mouth a line has led him past all of them. */
  override tellMiss(words?: string): void {
    super.tellMiss(this.nodeRole.x > MOUTHS_TO ? '全盖住了，我钻哪根？重来吧' : words);
  }

  override onFirstStroke(): void {
    cutScene(
      this,
      until(() => this._bInPipe),
      later(() => this._ride(this.nodeRole.x)),
    );
  }

  private get _bInPipe(): boolean {
    return !this.isDown && this.nodeRole.active && !bodyOf(this.nodeRole).enabled;
  }

  /** While he is out of sight, the sign says all of it. */
  private _ride(x: number): Action {
    if (x < ORANGE_TO) {
      this.taunt = ['shark', '直达门牙，\n没骗你呀~'];
      return this._mend(this.nodeTooth, this.nodeSignOrange);
    }
    if (x < RED_TO) {
      this.taunt = BOILED;
      return seq();
    }
    return all(this._mend(this.nodeShark, this.nodeSignPurple), this._peel());
  }

  /** Most fall for the orange pipe first: the red one still has its joke then, once. */
  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    if (this.taunt !== BOILED) return;
    if (this.tries > 0 && this.kept !== BOILED) cutScene(this, this.utter(BOILED));
    this.kept = BOILED;
  }

  /** A wave throws up the piece that is missing there. */
  private _mend(piece: Node, sign: Node): Action {
    const fits = (sign.width + piece.width) / 2 - SEAM;
    const { x, y } = piece.parent!.convertToNodeSpaceAR(
      sign.convertToWorldSpaceAR({ x: fits, y: 0 }),
    );
    const leap = jumpTo(HOP.seconds, x, y, HOP.height);
    const begin = () => {
      piece.stopAllActions();
      splash(piece);
    };
    return seq(delay(HOP.after), call(begin), on(piece, all(leap, rotateTo(HOP.seconds, 0))));
  }

  private _peel(): Action {
    const { nodeRole: egg, nodeCoat: coat } = this;
    return seq(
      until(() => egg.x > RISER_FROM && egg.y > PEELS.above),
      call(() => splash(egg)),
      on(coat, fadeOut(PEELS.seconds)),
    );
  }

  /** There is nothing on which he would gather way again. */
  override update(dt: number): void {
    super.update(dt);
    const { enabled, linearVelocity } = bodyOf(this.nodeRole);
    const speed = Math.hypot(linearVelocity.x, linearVelocity.y);
    const bFree = this._bGameStart && this.nodeRole.active && enabled && !this.bDrawing;
    const bSlow = bFree && speed < STUCK.speed;
    // On a gentle slope he gathers way for seconds.
    this._stuckFor = bSlow && speed <= this._fastest ? this._stuckFor + dt : 0;
    this._fastest = bSlow ? Math.max(this._fastest, speed) : 0;
    if (this._stuckFor > STUCK.seconds) this.tellMiss();
  }

  /** He still waits below the door. */
  override celebrateWin(): void {
    super.celebrateWin();
    this.speakOnCard(say(this._painter, '我那桶漆，白刷了！', { hold: 2.4 }));
  }

  override get winView(): WinView {
    return { at: this._painter, above: 130, width: 740 };
  }

  private get _painter(): Node {
    return sharksOf(this.find('CC_nodeSharks')).at(-1)!;
  }
}
