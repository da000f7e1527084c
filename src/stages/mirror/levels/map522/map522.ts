import { clone, delay, hide, type Node, RigidBody, seq } from '@/engine';
import { bind, CustomTween, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBodyFall } from '@/level/components/GameBodyFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { dragAndDrop, GROUND_Y, stageTime } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Seconds within which two doors land as one. */
const TOGETHER = 0.5;
const SHAKE_STEP = 0.02;
const CRASH_SOUND = 252;

/** 垫脚石 Stones fall when a door is slammed, and big ones when both are. */
export class map522 extends mapBase {
  nodeDoorEnd = bind();
  nodeDoorFalse = bind();
  nodeLooseStones = bind();
  nodeStoneBig = bind();
  nodeStoneSmall = bind();

  _lastFallTime = 0;
  _lastFallNode: Node | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const door of [this.nodeDoorEnd, this.nodeDoorFalse]) {
      const bounds = { bottom: GROUND_Y, top: mgrDirector.height / 2 - door.height };
      dragAndDrop(door, { axis: 'y', bounds, solid: true, miss: 'stay' });
    }
    this.registerListeners({ [GameMsgStrs[GameMsgIds.bodyFall]]: this.onMsgGameBodyFall });
  }

  onMsgGameBodyFall(fall?: { bodyRef?: GameBodyFall }): void {
    const door = fall?.bodyRef?.node;
    if (!door) return;
    const now = stageTime(this);
    const bBig = this._lastFallNode !== door && now - this._lastFallTime <= TOGETHER;
    this._lastFallTime = now;
    this._lastFallNode = door;

    const camera = this.getCameraNode();
    camera.stopAllActions();
    camera.setPosition(0, 0);
    if (bBig) CustomTween.shake1(camera, SHAKE_STEP);
    else CustomTween.shake2(camera, SHAKE_STEP);
    mgrSound.play(CRASH_SOUND);
    dropStones(bBig ? this.nodeStoneBig : this.nodeStoneSmall);
    if (bBig) this.nodeLooseStones.runAction(seq(delay(0.3), hide()));
  }
}

function dropStones(template: Node): void {
  const pile = template.parent!.addChild(clone(template));
  for (const stone of pile.children) {
    stone.getComponent(RigidBody)!.gravityScale = Tools.random(3, 5);
    stone.x += Tools.random(1, 10) * Tools.randomArr([-1, 1])!;
  }
  pile.active = true;
}
