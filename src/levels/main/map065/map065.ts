import { delay, fadeOut, on, ProgressBar, seq, sineInOut, tweenTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  changeLook,
  cutScene,
  knockDown,
  lose,
  passTap,
  passTry,
  play,
  Retort,
  remark,
  say,
  TRIED,
} from '@/level/kit';
import { HeatLines, putOut } from '@/level/kit/fire';
import { Flush } from './Flush';

/** Seconds of heat that he can stand. The door is four away. */
const WARM_LIMIT = 3;
/** Seconds of heat after which he says where it comes from. */
const COMPLAINS_AT = 0.8;
/** Between which heights the ground can be dragged: from the cellar's floor to a little above the room. */
const CAMERA = { bottom: -330, top: 60 };
/** Down here one sees who lives in the cellar. */
const DISCOVERY = -250;
/** Seconds: once the stoker has had his say, the view goes back to the hero. */
const BACK_UP = { after: 1.9, seconds: 0.6 };
/** Share of the thermometer that is red while he is still cool. */
const LUKEWARM = 0.25;

/** 高温桑拿: he is cooked before he gets to the door. The fire burns under the floor. */
export class map065 extends mapBase {
  nodeGroud = bind();
  nodeFire = bind();
  nodeFireTouch = bind();
  nodeGlow = bind();
  nodeStove = bind();
  nodeStoker = bind(Retort);
  nodeLineParent = bind();
  nodeMercury = bind(ProgressBar);

  _warmTime = 0;
  _bRoleBegin = false;
  _bOutFire = false;
  _bEnd = false;
  private _bComplained = false;
  private _bDiscovered = false;
  private _flush: Flush = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._flush = this.nodeRole.addComponent(Flush);
    this._showHeat();
    this.controls.onFirstMove(() => (this._bRoleBegin = true));
    registerTouchHandler(this.nodeGroud, this.onTouchGround, this);
    registerTouchHandler(this.nodeFireTouch, this.onTouchFire, this);
    this.nodeStove.on(TRIED, () => remark(this.nodeRole, '这只是出气口，火在哪儿？'));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.end]]: this._onEnd,
      [GameMsgStrs[GameMsgIds.map1]]: () => changeLook(this.find('box')!),
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._bRoleBegin || this._bEnd) return;
    this._warmTime = Tools.clampf(this._warmTime + (this._bOutFire ? -dt : dt), 0, WARM_LIMIT);
    this._showHeat();
    if (this._warmTime >= COMPLAINS_AT) this._complain();
    if (this._warmTime >= WARM_LIMIT) this.doDead();
  }

  private _complain(): void {
    if (this._bComplained) return;
    this._bComplained = true;
    remark(this.nodeRole, '烫脚！底下在烧什么？');
  }

  private _showHeat(): void {
    const heat = this._warmTime / WARM_LIMIT;
    this._flush.heat = heat;
    this.nodeMercury.progress = LUKEWARM + (1 - LUKEWARM) * heat;
  }

  onTouchGround(event: EventTouchEx): void {
    const [from, to] = [event.getStartLocation(), event.getLocation()];
    const isSideways = Math.abs(to.x - from.x) >= Math.abs(to.y - from.y);
    if (isSideways) passTry(event);
    else passTap(event);
    if (event.name !== 'moved') return;
    const camera = this.getCameraNode();
    camera.stopAllActions();
    camera.y = Tools.clampf(camera.y - event.getDeltaY(), CAMERA.bottom, CAMERA.top);
    if (camera.y < DISCOVERY) this._discoverStoker();
  }

  private _discoverStoker(): void {
    if (this._bDiscovered) return;
    this._bDiscovered = true;
    remark(this.nodeStoker.node, '咦？\n谁掀我屋顶？', undefined, { about: this.nodeGroud });
  }

  onTouchFire(event: EventTouchEx): void {
    if (event.name !== 'began' || this._bOutFire) return;
    this._bOutFire = true;
    this.nodeFireTouch.active = false;
    putOut(this.nodeFire);
    this._stopLines();
    this.nodeStoker.line = '重新生火，\n又得半天！';
    this.getCameraNode().runAction(
      seq(delay(BACK_UP.after), tweenTo(BACK_UP.seconds, { y: 0 }).ease(sineInOut)),
    );
    cutScene(
      this,
      play(this.nodeStoker.node, 'shengqi_idle'),
      on(this.nodeGlow, fadeOut(0.3)),
      say(this.nodeStoker.node, '谁把我的火灭了！'),
    );
  }

  doDead(): void {
    this._onEnd();
    this.cancelUserControl();
    cutScene(this, knockDown(this.nodeRole, { pop: false }), lose(1));
  }

  private _onEnd(): void {
    this._bEnd = true;
    this._stopLines();
  }

  private _stopLines(): void {
    for (const lines of this.nodeLineParent.getComponents(HeatLines)) lines.enabled = false;
  }
}
