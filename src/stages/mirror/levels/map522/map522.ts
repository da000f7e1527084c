import { clone, delay, hide, moveBy, type Node, RigidBody, seq } from '@/engine';
import { bind, CustomTween, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { GameBodyFall } from '@/level/components/GameBodyFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  type CutScene,
  cutScene,
  dragAndDrop,
  GROUND_Y,
  remark,
  say,
  thinkBack,
  wobble,
} from '@/level/kit';
import { HudLevel } from '@/level/kit/hud/HudLevel';
import { sceneOf } from '@/level/scene/sceneOf';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Seconds within which two doors land as one. */
const TOGETHER = 0.5;
const SHAKE_STEP = 0.02;
/** Where the stones come from, above the tallest screen, and where they lie: three boulders high below the shores. */
export const SKY = 520;
export const SEABED = -420;
/** Pixels by which the sharks duck away from the boulders. */
const DIVE = 300;
const CRASH_SOUND = 252;
const LINES = {
  button: '这回按钮钉死了！',
  low: '举得再高一点！',
  small: '动静太小了……\n两扇门一起摔？',
  big: '这才叫垫脚石！',
  kept: '石头还在！\n这回踩稳点~',
};

/** 垫脚石 The buttons stay where they are. Stones fall when a door is slammed, and big ones when both are. */
export class map522 extends HudLevel {
  nodeDoorEnd = bind();
  nodeDoorFalse = bind();
  nodeLooseStones = bind();
  nodeSharks = bind();
  nodeStoneBig = bind();
  nodeStoneSmall = bind();

  _lastFallTime = 0;
  _lastFallNode: Node | null = null;
  private _words: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const door of [this.nodeDoorEnd, this.nodeDoorFalse]) {
      const bounds = { bottom: GROUND_Y, top: mgrDirector.height / 2 - door.height };
      const onMiss = () => this._judgeLift(door);
      dragAndDrop(door, { axis: 'y', bounds, solid: true, miss: 'stay', onMiss });
    }
    for (const button of [this.nodeTip!, this.nodeRestart!, this.nodeStop!]) {
      registerTouchHandler(button, (event) => this._holdFast(button, event), button);
    }
    this.registerListeners({ [GameMsgStrs[GameMsgIds.bodyFall]]: this.onMsgGameBodyFall });
    if (sceneOf(this).context.kept) this._findStones();
  }

  /** Who has only slipped off the boulders needn't slam the doors again. */
  private _findStones(): void {
    for (const boulder of dropStones(this.nodeStoneBig)) boulder.y -= SKY - SEABED - boulder.height;
    this.nodeLooseStones.active = false;
    this.nodeSharks.active = false;
    thinkBack(this, LINES.kept);
  }

  private _judgeLift(door: Node): void {
    if (door.y < door.getComponent(GameBodyFall)!.limitHeight) remark(this.nodeRole, LINES.low);
  }

  private _holdFast(button: Node, event: EventTouchEx): void {
    if (event.name !== 'moved' || event.isInClickRange()) return;
    wobble(button);
    remark(this.nodeRole, LINES.button);
  }

  onMsgGameBodyFall({ bodyRef }: { bodyRef: GameBodyFall }): void {
    const { node: door } = bodyRef;
    const bOther = !!this._lastFallNode && this._lastFallNode !== door;
    const bBig = bOther && Tools.timeSince(this._lastFallTime) <= TOGETHER;
    this._lastFallTime = Tools.time();
    this._lastFallNode = door;

    const camera = this.getCameraNode();
    camera.stopAllActions();
    camera.setPosition(0, 0);
    if (bBig) CustomTween.shake1(camera, SHAKE_STEP);
    else CustomTween.shake2(camera, SHAKE_STEP);
    mgrSound.play(CRASH_SOUND);
    dropStones(bBig ? this.nodeStoneBig : this.nodeStoneSmall);
    if (bBig) {
      sceneOf(this).context.kept = true;
      this.nodeLooseStones.runAction(seq(delay(0.3), hide()));
      this.nodeSharks.runAction(seq(delay(0.6), moveBy(0.5, 0, -DIVE), hide()));
    }
    this._comment(bBig ? LINES.big : LINES.small);
  }

  /** When the stones have come down, and only on the last of two piles. */
  private _comment(line: string): void {
    this._words?.stop();
    this._words = cutScene(this, delay(1.2), say(this.nodeRole, line));
  }
}

function dropStones(template: Node): readonly Node[] {
  const pile = template.parent!.addChild(clone(template));
  for (const stone of pile.children) {
    stone.getComponent(RigidBody)!.gravityScale = Tools.random(3, 5);
    stone.x += Tools.random(1, 10) * Tools.randomArr([-1, 1])!;
  }
  pile.active = true;
  return pile.children;
}
