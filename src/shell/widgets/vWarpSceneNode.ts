import {
  call,
  delay,
  fadeIn,
  fadeOut,
  forever,
  put,
  rotateBy,
  rotateTo,
  scaleTo,
  seq,
} from '@/engine';
import { bind, ViewBase } from '@/framework';

type Callback = () => void;

/** Closes over the screen, turns while something loads, and opens again once it has. */
export class vWarpSceneNode extends ViewBase<{ enterCb?: Callback }> {
  nodeBg = bind();
  nodeCircle = bind();
  nodeMid = bind();

  private _bEnterFinish = false;
  private _bLoadFinish = false;
  private _bLeaving = false;
  private _finishCb: Callback | null = null;

  override _getResourceName(): string {
    return 'node/vWarpSceneNode';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.playRunEnter();
  }

  /** When the screen is covered. */
  setEnterCb(callback: Callback): void {
    this.context.enterCb = callback;
  }

  /** When the screen is free again. */
  setFinishCb(callback: Callback): void {
    this._finishCb = callback;
  }

  playRunEnter(): void {
    const { nodeBg, nodeMid, nodeCircle } = this;
    Object.assign(nodeBg, { scale: 8, opacity: 0 });
    nodeMid.opacity = 0;
    nodeCircle.angle = -90;
    nodeBg.runAction(
      seq(
        fadeIn(0.2),
        scaleTo(0.5, 1),
        delay(0.3),
        call(() => this.enterFinish()),
      ),
    );
    const turn = call(() => void nodeCircle.runAction(forever(rotateBy(6, 360))));
    nodeCircle.runAction(seq(delay(0.5), rotateTo(0.5, 0), turn));
    nodeMid.runAction(seq(delay(0.5), fadeIn(0.5)));
  }

  enterFinish(): void {
    this.context.enterCb?.();
    this._bEnterFinish = true;
    this.checkFinish();
  }

  /** What was waited for is there. */
  loadFinish(): void {
    this._bLoadFinish = true;
    this.checkFinish();
  }

  checkFinish(): void {
    if (this._bEnterFinish && this._bLoadFinish && !this._bLeaving) this.playRunOut();
  }

  playRunOut(): void {
    this._bLeaving = true;
    const open = seq(put({ scale: 1, opacity: 255 }), scaleTo(0.5, 8), fadeOut(0.2), delay(0.01));
    this.nodeBg.runAction(
      seq(
        open,
        call(() => this._finishCb?.()),
      ),
    );
    this.nodeMid.stopAllActions();
    this.nodeMid.runAction(fadeOut(0.2));
  }
}
