import { backIn, backOut, delay, hide, later, on, scaleTo } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, say, startOver, wobble } from '@/level/kit';
import { KeepsToCorner } from '@/level/scene/KeepsToCorner';
import type { vGameScene } from '@/level/scene/vGameScene';

/** Seconds until the bubble comes, in which it opens or closes, and for which it stays. */
const TIMES = { wait: 1, pop: 0.2, stay: 3 };
/** Pixels that the finger goes before the bubble comes along. */
const THRESHOLD = 50;

/** 提示很重要！ Not what the tip says, but the bubble that offers it: who catches it in time has something to stand on. */
export class map523 extends mapBase<vGameScene> {
  nodeTipAlert = bind();
  nodeTipAlertArea = bind();

  _bTipAlertMoved = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeTipAlert: bubble } = this;
    const scene = this.context.gameSceneRef;
    const original = scene.nodeTipAlert;
    original.opacity = 0;
    bubble.worldPosition = original.worldPosition;
    bubble.addComponent(KeepsToCorner, { original, scene });
    bubble.scale = 0;
    registerTouchHandler(this.nodeTipAlertArea, this.onTouchTipAlert, this);
    cutScene(
      this,
      delay(TIMES.wait),
      on(bubble, scaleTo(TIMES.pop, 1).ease(backOut)),
      delay(TIMES.stay),
      later(() => (this._bTipAlertMoved ? null : this._missed())),
    );
  }

  private _missed() {
    return [
      on(this.nodeTipAlert, scaleTo(TIMES.pop, 0).ease(backIn), hide()),
      delay(2),
      say(this.nodeRole, startOver('提示没了……\n重来吧')),
    ];
  }

  onTouchTipAlert(event: EventTouchEx): void {
    const { nodeTipAlert: bubble } = this;
    if (event.isClick()) wobble(bubble);
    if (event.name !== 'moved') return;
    const way = Tools.pDistance(event.getLocation(), event.getStartLocation());
    if (!this._bTipAlertMoved && way < THRESHOLD) return;
    this._bTipAlertMoved = true;
    bubble.removeComponent(KeepsToCorner);
    const { x, y } = event.getDelta();
    bubble.setPosition(bubble.x + x, bubble.y + y);
  }
}
