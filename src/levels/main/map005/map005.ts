import {
  backOut,
  call,
  delay,
  forever,
  moveBy,
  type Node,
  on,
  put,
  quadOut,
  RigidBody,
  scaleTo,
  seq,
  sineInOut,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import {
  appear,
  cutScene,
  GROUND_Y,
  hush,
  isSpeaking,
  remark,
  type Saying,
  say,
  setBodily,
  sound,
  TRIED,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const BALLOONS = ['balloon1', 'balloon2', 'balloon3'];
/** The door's courage, balloon by balloon. */
const BURST = ['喂！\n我的气球！', '别别别！\n我恐高！', '要掉啦——'];

/** Of a balloon that no longer carries it. */
const UNNEEDED = '戳吧，\n我站稳了';
const BESIDE: Saying = { at: { x: 48, y: 118 }, toThe: 'right' };
/** Pixels at which he is near it, and px/s with which it hops then. */
const NEAR = 190;
const HICCUP = 190;
const HICCUP_SOUND = 192;
/** Once the card of the win is open. */
const RELAUNCH = { after: 0.8, seconds: 1.6, height: 150 };

/** 门飞起来啦！ Balloons carry the exit away. Burst them and it comes down again. */
export class map005 extends mapBase {
  nodeDoorEnd = bind();
  nodeBubble = bind();
  nodeSpares = bind();

  private _balloons: Node[] = [];
  private _burst = 0;
  private _bLanded = false;
  private _bHiccuped = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._balloons = BALLOONS.map((name) => this.find(name)!);
    this.nodeDoorEnd.on(TRIED, () => {
      if (isSpeaking(this.nodeDoorEnd)) return;
      remark(this.nodeBubble, this._bLanded ? '脚沾地了，\n请进~' : '脚不沾地，\n恕不开门！');
    });
  }

  override update(dt: number): void {
    super.update(dt);
    const burst = this._balloons.filter((balloon) => !balloon.active).length;
    if (burst > this._burst) this._exclaim(this._bLanded ? UNNEEDED : BURST[burst - 1]);
    this._burst = burst;
    if (this._bLanded) this._hiccup();
    // It has taken off from the ground, too.
    if (this._bLanded || !burst || this.nodeDoorEnd.y > GROUND_Y + 2) return;
    this._bLanded = true;
    this._exclaim('呼……还是\n地上踏实');
  }

  /** Some of the air has stayed in it: it hops once more as he comes. */
  private _hiccup(): void {
    const { nodeDoorEnd: door, nodeRole: hero } = this;
    if (this._bHiccuped || Math.abs(hero.x - door.x) > NEAR) return;
    this._bHiccuped = true;
    door.getComponent(RigidBody)!.linearVelocity = { x: 0, y: HICCUP };
    mgrSound.play(HICCUP_SOUND);
    this._exclaim('嗝！\n还剩点气');
  }

  /** There was more than a little air left: it takes off with him. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeDoorEnd: door } = this;
    const inflate = on(this.nodeSpares, put({ scale: 0 }), scaleTo(0.5, 1).ease(backOut));
    cutScene(
      this,
      delay(RELAUNCH.after),
      appear(this.nodeSpares),
      sound(HICCUP_SOUND),
      inflate,
      call(() => setBodily(door, false)),
      on(door, moveBy(RELAUNCH.seconds, 0, RELAUNCH.height).ease(quadOut)),
      on(
        door,
        forever(seq(moveBy(0.8, 0, -12).ease(sineInOut), moveBy(0.8, 0, 12).ease(sineInOut))),
      ),
    );
  }

  /** Door and balloons. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 95, width: 760 };
  }

  /** It has no time to finish what it was saying, and must not hide the balloons that are left. */
  private _exclaim(line: string): void {
    const how: Saying = this._bLanded ? BESIDE : { below: true };
    cutScene(this, hush(this.nodeBubble), say(this.nodeDoorEnd, line, { hold: 1.2, ...how }));
  }
}
