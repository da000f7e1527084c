/*
 * Runs the level on messages: one sends the camera down after the hero, another shakes the ceiling
 * loose, and contacts with the falling blocks then decide between a broken helmet and defeat. Four
 * flags carry the state from handler to handler, and none is reset here. The helmet helps only if
 * he has it on before the first blow.
 */
import {
  call,
  delay,
  fadeOut,
  moveTo,
  type Node,
  RigidBody,
  repeat,
  rotateBy,
  seq,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  changeLook,
  cutScene,
  hit,
  knockDown,
  lose,
  overlaps,
  remark,
  say,
  wear,
} from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

/**
 * Also the distance between the two floors in the prefab, so a change moves the cave along with
 * the camera.
 */
export const CAVE_CAMERA = -576;
const HAT_FIT = { y: -10, scale: 0.8, seconds: 0.3, height: 0 };
const SOUND = { rumble: 252, blow: 270 };

/** 天无绝人之路 The way still leads down, but this time heaven falls on his head. Somebody has left a helmet up there. */
export class map519 extends mapBase {
  nodeBlocks = bind();
  nodeHat = bind();
  nodeSpriteHatBad = bind();
  nodeSpriteHatWell = bind();

  _bMoveCamera = false;
  _bOwnedHat = false;
  _bHit = false;
  _bBlockFall = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.dragBodyEnd]]: this.onMsgGameDragBodyEnd,
    });
  }

  /**
   * The message tells of whichever node was dragged, so others are filtered out. A drop that
   * misses the hero leaves the helmet draggable for another try; one that reaches him takes the
   * drag component away before it is put on.
   */
  onMsgGameDragBodyEnd({ node }: { node: Node }): void {
    const { nodeHat: hat, nodeRole: hero } = this;
    if (node !== hat) return;
    if (!overlaps(hat, hero)) {
      remark(hero, '帽子！\n我够不着……');
      return;
    }
    this._bOwnedHat = true;
    hat.removeComponent(GameDragBody);
    cutScene(this, wear(hero, hat, 'maozi', HAT_FIT));
  }

  /** He has jumped into the pit. */
  onMsgGameMap1(): void {
    if (this._bMoveCamera) return;
    this._bMoveCamera = true;
    this._role.bottomLimit = -mgrDirector.height;
    this.getCameraNode().runAction(moveTo(0.5, 0, CAVE_CAMERA));
  }

  /** The ceiling gives way. */
  onMsgGameMap3(): void {
    if (this._bBlockFall) return;
    this._bBlockFall = true;
    mgrSound.play(SOUND.rumble);
    for (const block of this.nodeBlocks.children) {
      // The turns add up to zero (10 - 20 + 10), so a block ends as straight as it began. Two
      // rounds of 0.2 seconds leave the hero 0.4 seconds before the bodies turn dynamic.
      const shake = seq(rotateBy(0.05, 10), rotateBy(0.1, -20), rotateBy(0.05, 10));
      const fall = call(() => (block.getComponent(RigidBody)!.type = 'dynamic'));
      block.runAction(seq(repeat(2, shake), fall));
    }
  }

  /** A block meets the hero. Only the first hurts. */
  onMsgGameMap2(payload: TriggerPayload | undefined): void {
    // Touching the ceiling while it still hangs must not count as the blow.
    if (!this._bBlockFall) return;
    const block = payload!.selfCollider!.node;
    // Stands before the check of _bHit, so later blocks can still break on him though they no
    // longer hurt.
    if (mgrGame.isAtBottom(block, this.nodeRole)) breakUp(block);
    if (this._bHit) return;
    this._bHit = true;
    if (this._bOwnedHat) this._breakHat();
    else this._strikeDown();
  }

  private _breakHat(): void {
    this.nodeSpriteHatWell.active = false;
    this.nodeSpriteHatBad.active = true;
    cutScene(this, hit(this.nodeRole, { sound: SOUND.blow, y: 50 }));
    remark(this.nodeRole, '幸好戴了帽子！');
  }

  /**
   * Control is taken first, so that the player can't steer him during the knockdown. The defeat
   * follows the knockdown within one scene, while his words get a scene of their own.
   */
  private _strikeDown(): void {
    const { nodeRole: hero } = this;
    this.cancelUserControl();
    cutScene(this, knockDown(hero, { sound: SOUND.blow }), lose(1));
    cutScene(this, say(hero, '天要亡我……'));
  }
}

/**
 * The body goes at once, so the pieces are in nobody's way during the 0.8 seconds (0.5 + 0.3)
 * until they have faded.
 */
function breakUp(block: Node): void {
  block.getComponent(RigidBody)!.enabled = false;
  changeLook(block);
  block.runAction(seq(delay(0.5), fadeOut(0.3)));
}
