/*
 * Replaces the scene's label and buttons with nodes of the level's own prefab once its resources
 * are loaded. Each bound node takes the world position of its original, is tied to it by
 * `KeepsToCorner`, and the original is hidden. Touches on a copied button are handed on to the
 * scene's handlers, so the scene still decides what a button does.
 */
import { Label, type Node } from '@/engine';
import {
  bindOptional,
  type EventTouchEx,
  registerTouchHandler,
  type TouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { wobble } from '@/level/motion/wobble';
import { dropIn, popIn } from '@/level/scene/hudEntrance';
import { KeepsToCorner } from '@/level/scene/KeepsToCorner';
import type { vGameScene } from '@/level/scene/vGameScene';

/**
 * A level in which the level's label and the buttons are things of its world (`HudLabel`, `HudButton`). They take the
 * places of the scene's, come in as those do, and still work when tapped. Those that the prefab lacks stay the scene's.
 */
export class HudLevel extends mapBase {
  nodeLv = bindOptional();
  labelLv = bindOptional(Label);
  nodeTip = bindOptional();
  nodeRestart = bindOptional();
  nodeStop = bindOptional();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeLv, nodeBtnTip, nodeBtnRestart, nodeBtnStop } = this._scene;
    if (this.labelLv) this.labelLv.text = `第 ${this._scene.getStageId()} 关`;
    if (this.nodeLv) dropIn(this._takePlace(this.nodeLv, nodeLv));
    this._bringButton(0, this.nodeTip, nodeBtnTip, this.onTouchNodeTip);
    this._bringButton(1, this.nodeRestart, nodeBtnRestart, this.onTouchNodeRestart);
    this._bringButton(2, this.nodeStop, nodeBtnStop, this.onTouchNodeStop);
  }

  get _scene(): vGameScene {
    return this.context.gameSceneRef as vGameScene;
  }

  private _bringButton(
    order: number,
    copy: Node | null,
    original: Node,
    onTouch: TouchHandler,
  ): void {
    // Without a copy nothing is touched, and the original stays visible and in use.
    if (!copy) return;
    // Orders 0, 1 and 2 give 0.2, 0.3 and 0.4, so the buttons come in one after another.
    popIn([this._takePlace(copy, original)], 0.2 + 0.1 * order);
    // `onTouch` was passed as an unbound method; `call` gives it back the `this` through which it
    // reaches `_scene`.
    registerTouchHandler(copy, (event) => {
      onTouch.call(this, event);
      if (event.isPull()) wobble(copy);
    });
  }

  private _takePlace(copy: Node, original: Node): Node {
    // World coordinates, since the two nodes need not share a parent.
    copy.worldPosition = original.worldPosition;
    copy.addComponent(KeepsToCorner, { original, scene: this._scene });
    original.active = false;
    return copy;
  }

  onTouchNodeTip(event: EventTouchEx): void {
    this._scene.onTouchButtonTip(event);
  }

  onTouchNodeRestart(event: EventTouchEx): void {
    this._scene.onTouchButtonRestart(event);
  }

  onTouchNodeStop(event: EventTouchEx): void {
    this._scene.onTouchButtonStop(event);
  }
}
