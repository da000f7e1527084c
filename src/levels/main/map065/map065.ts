import { call, delay, fadeOut, ProgressBar, seq, sineInOut, tweenTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { changeLook, cutScene, lose, passTap, whenever } from '@/level/kit';
import { HeatLines, putOut } from '@/level/kit/fire';
import { Flush } from './Flush';

/** Seconds of heat that he can stand. The door is four away. */
const WARM_LIMIT = 3;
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
  nodeLineParent = bind();
  nodeMercury = bind(ProgressBar);

  _warmTime = 0;
  _bRoleBegin = false;
  _bOutFire = false;
  _bEnd = false;
  private _flush: Flush = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._flush = this.nodeRole.addComponent(Flush);
    this._showHeat();
    this.controls.onFirstMove(() => (this._bRoleBegin = true));
    const backUp = call(() => this._backUp());
    this.runAction(whenever(() => this._role.bMoving, backUp));
    registerTouchHandler(this.nodeGroud, this.onTouchGround, this);
    registerTouchHandler(this.nodeFireTouch, this.onTouchFire, this);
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
    if (this._warmTime >= WARM_LIMIT) this.doDead();
  }

  private _showHeat(): void {
    const heat = this._warmTime / WARM_LIMIT;
    this._flush.heat = heat;
    this.nodeMercury.progress = LUKEWARM + (1 - LUKEWARM) * heat;
  }

  onTouchGround(event: EventTouchEx): void {
    passTap(event);
    if (event.name !== 'moved' || this._bEnd) return;
    const camera = this.getCameraNode();
    camera.stopAllActions();
    camera.y -= event.getDeltaY();
  }

  onTouchFire(event: EventTouchEx): void {
    if (event.name !== 'began' || this._bOutFire) return;
    this._bOutFire = true;
    this.nodeFireTouch.active = false;
    putOut(this.nodeFire);
    this._stopLines();
    this._backUp(BACK_UP.after);
    this.nodeGlow.runAction(fadeOut(0.3));
  }

  /** The view goes back to the hero. */
  private _backUp(after = 0): void {
    const camera = this.getCameraNode();
    camera.stopAllActions();
    camera.runAction(seq(delay(after), tweenTo(BACK_UP.seconds, { y: 0 }).ease(sineInOut)));
  }

  doDead(): void {
    this._onEnd();
    this.cancelUserControl();
    this._role.holdPose('daodi1', false);
    cutScene(this, lose(1));
  }

  private _onEnd(): void {
    this._bEnd = true;
    this._backUp();
    this._stopLines();
  }

  private _stopLines(): void {
    for (const lines of this.nodeLineParent.getComponents(HeatLines)) lines.enabled = false;
  }
}
