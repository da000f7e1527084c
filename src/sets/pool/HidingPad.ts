import { Component, type Node, quadOut, tweenTo } from '@/engine';
import { type EventTouchEx, registerTouchHandler } from '@/framework';
import { sceneOf } from '@/level/scene/sceneOf';

/** Pixels to the right beyond which a touch is a swipe, and seconds that the pad slides. */
const SWIPE = 30;
const SLIDE = 0.3;

/** Holds the scene's right pad over its node, where it hides something until it is swiped `aside`. It still walks. */
export class HidingPad extends Component {
  aside: Node = null!;

  private _bOpen = false;
  private _pad: Node = null!;

  override start(): void {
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
    if (this._bOpen) this.node.runAction(tweenTo(SLIDE, { x: this.aside.x }).ease(quadOut));
  }
}
