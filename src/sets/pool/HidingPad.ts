import { Component, type Node, quadOut, seq, tweenTo } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { sceneOf } from '@/level/scene/sceneOf';

/** Pixels to the right beyond which a touch is a swipe, and seconds that the pad slides. */
const SWIPE = 30;
const SLIDE = 0.3;
/** Pulled any other way it gives so many pixels to the right and springs back: it is loose. */
const GIVE = 20;

/** Holds the scene's right pad over its node, where it hides something until it is swiped `aside`. It still walks. */
export class HidingPad extends Component {
  aside: Node = null!;

  private _bOpen = false;
  private _pad: Node = null!;
  private _home = 0;

  override start(): void {
    this._home = this.node.x;
    const scene = sceneOf(this.node);
    // Pads that spring up late would leave the secret bare.
    for (const pad of [scene.nodeTouchLeft, scene.nodeTouchRight, scene.nodeTouchJump]) {
      pad.stopAllActions();
      pad.scale = 1;
    }
    this._pad = scene.nodeTouchRight;
    registerTouchHandler(this._pad, this.onTouchRight, this);
  }

  /** The pad's own corner moves when the window changes its shape. */
  override lateUpdate(): void {
    this._pad.worldPosition = this.node.worldPosition;
  }

  onTouchRight(event: EventTouchEx): void {
    const isOver = event.name === 'ended' || event.name === 'cancelled';
    if (this._bOpen || !isOver) return;
    this._bOpen = event.getLocationX() - event.getStartLocation().x > SWIPE;
    if (this._bOpen || event.isPull()) this.node.stopAllActions();
    if (this._bOpen) this.node.runAction(tweenTo(SLIDE, { x: this.aside.x }).ease(quadOut));
    else if (event.isPull()) this._give();
  }

  private _give(): void {
    const there = tweenTo(0.1, { x: this._home + GIVE }).ease(quadOut);
    this.node.runAction(seq(there, tweenTo(0.2, { x: this._home })));
  }
}
