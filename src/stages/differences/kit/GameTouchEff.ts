import { call, clone, destroySelf, fadeTo, hitTest, type Node, seq, type Vec2 } from '@/engine';
import { ComponentBase, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { mgrSound } from '@/shell/sound/mgrSound';
import { FoundRing } from './FoundRing';

export const WRONG_SOUND = 222;
const BLINK = 0.3;

/** Lies behind the differences of two pictures: who taps it has found none, or one that he had already. */
export class GameTouchEff extends ComponentBase {
  /** Template of the cross. */
  nodeEff: Node | null = null;
  /** A cross is being shown. */
  _bTouch = false;

  override onLoad(): void {
    super.onLoad();
    registerTouchHandler(this.node, this._onTouch, this);
  }

  private _onTouch(event: EventTouchEx): void {
    if (!event.isClick()) return;
    const place = event.getStartLocation();
    const ring = this._ringAt(place);
    if (ring) ring.pulse();
    else if (!this._bTouch) this._refuse(place);
  }

  private _ringAt(place: Vec2): FoundRing | undefined {
    const isRing = (node: Node) => !!node.getComponent(FoundRing);
    return hitTest(this.node.parent!, place, isRing)?.getComponent(FoundRing) ?? undefined;
  }

  private _refuse(place: Vec2): void {
    this.sendMsg(GameMsgStrs[GameMsgIds.wrongClick]);
    mgrSound.play(WRONG_SOUND);
    if (!this.nodeEff || !this.node.parent) return;
    this._bTouch = true;
    blinkCross(this.nodeEff, this.node.parent, place, () => {
      this._bTouch = false;
    });
  }
}

/** A copy of the cross blinks at a place of the world, and goes. */
export function blinkCross(template: Node, parent: Node, place: Vec2, done = () => {}): void {
  const cross = clone(template);
  cross.position = parent.convertToNodeSpaceAR(place);
  cross.opacity = 0;
  cross.active = true;
  parent.addChild(cross);
  const blinks = [100, 255, 100, 255].map((opacity) => fadeTo(BLINK, opacity));
  cross.runAction(seq(...blinks, call(done), destroySelf()));
}
