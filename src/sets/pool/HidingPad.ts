import { type Action, Component, type Node, quadOut, seq, tweenTo } from '@/engine';
import { type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { sceneOf } from '@/level/scene/sceneOf';

/** Pixels to the right beyond which a touch is a swipe, and seconds that the pad slides. */
const SWIPE = 30;
const SLIDE = 0.3;
/** Pixels of a pull after which the pad begins to give way to the finger, and how far it goes along. */
const GIVE = { after: 8, atMost: 20 };

/** Holds the scene's right pad over its node, where it hides something until it is swiped `aside`. It still walks. */
export class HidingPad extends Component {
  aside: Node = null!;

  private _bOpen = false;
  private _homeX = 0;
  private _pad: Node = null!;

  override start(): void {
    const scene = sceneOf(this.node);
    // Pads that spring up late would leave the secret bare.
    for (const pad of [scene.nodeTouchLeft, scene.nodeTouchRight, scene.nodeTouchJump]) {
      pad.stopAllActions();
      pad.scale = 1;
    }
    this._homeX = this.node.x;
    this._pad = scene.nodeTouchRight;
    registerTouchHandler(this._pad, this.onTouchRight, this);
  }

  /** The pad's own corner moves when the window changes its shape. */
  override lateUpdate(): void {
    this._pad.worldPosition = this.node.worldPosition;
  }

  onTouchRight(event: EventTouchEx): void {
    if (this._bOpen || event.name === 'began') return;
    const pulled = event.getLocationX() - event.getStartLocation().x;
    if (event.name === 'moved') {
      this.node.stopAllActions();
      this.node.x = this._homeX + Tools.clampf(pulled - GIVE.after, 0, GIVE.atMost);
      return;
    }
    this._bOpen = pulled > SWIPE;
    if (this._bOpen) this._move(tweenTo(SLIDE, { x: this.aside.x }).ease(quadOut));
    else if (!event.isInClickRange()) this._jiggle();
    else this._move(tweenTo(0.15, { x: this._homeX }));
  }

  /** Pulled any other way, it shows the one in which it gives. */
  private _jiggle(): void {
    this._move(seq(tweenTo(0.15, { x: this._homeX + SWIPE }), tweenTo(0.25, { x: this._homeX })));
  }

  private _move(way: Action): void {
    this.node.stopAllActions();
    this.node.runAction(way);
  }
}
