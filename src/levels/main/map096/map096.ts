/*
 * Runs a level of three switches, a fountain, a spring and a draggable lid. Colliders report by
 * message, and each handler answers with a tween or a cut scene. The first switch lowers a fake
 * door, the second sends a water block that makes the fountain's board solid, and the third calls
 * the bombers; a jump for the door makes the board give way again. Falling through the opened
 * shaft moves camera and lower limit to the cellar, once.
 */
import {
  type Action,
  BoxCollider,
  backInOut,
  backOut,
  call,
  delay,
  destroySelf,
  fadeOut,
  forever,
  instantiate,
  type Node,
  on,
  seq,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, fling, knockDown, lockHero, lose } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { Fountain, GEYSER_CYCLE } from '@/sets/geyser';
import { mgrSound } from '@/shell/sound/mgrSound';
import { bombingRun, explode } from './bombing';
import { CAP, LET_IN, waterBlock } from './machines';

/** Heights of the fake door. */
const LURE = { shown: 100, gone: 400 };
/** Where the spring has thrown him when the level is lost. */
const SHOT = { by: { x: 180, y: 2300 }, seconds: 0.9, spin: -650 };
/**
 * Left of the well, whose edge is at -260, so the water has swept past the board before that turns
 * solid.
 */
const BLOCK_END = -740;
const CELLAR = -768;
/** Of the board while it bears nobody. */
const FAINT = 80;
const SOUND = { click: 190, spring: 141 };

/** 危险按钮下的秘密 All three switches are lures. The ground under the dangerous one is a lid, and the exit lies below. */
export class map096 extends mapBase {
  nodeSwitch1 = bind();
  nodeSwitch2 = bind();
  nodeSwitch3 = bind();
  /**
   * These three are what a bomb can explode on; the second is the lid.
   */
  nodeGround1 = bind();
  nodeGround2 = bind();
  nodeGround3 = bind();
  nodeFountain1 = bind(Fountain);
  nodeMovePlatform1 = bind(BoxCollider);
  nodeBlockParent = bind();
  nodeDoorFalse = bind();
  nodeSpring = bind();

  /**
   * Set at his first fall down the shaft and not reset here. The Operator waits for it before he
   * speaks in the cellar.
   */
  _bMoveCamera = false;
  _bPlayBoom = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // The eruption runs as a cut scene of its own, so the delay counts from start to start and not
    // from the end of an eruption.
    const cycle = call(() => cutScene(this, this.nodeFountain1.erupt('low')));
    cutScene(this, forever(seq(cycle, delay(GEYSER_CYCLE))));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.map4]]: this.onMsgGameMap4,
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.bodyFall]]: this.onMsgGameBodyFall,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    // The switch is no child of the lid, so its height is copied each frame: with the lid at 100
    // it stands at 95.
    if (this._role) this.nodeSwitch3.y = this.nodeGround2.y - LET_IN;
  }

  // --- the switches

  onMsgGameMap1(touch?: TriggerPayload): void {
    const pressed = touch?.selfCollider?.node;
    // A touch that fails this test changes nothing: the cap stays up and no lure starts.
    if (!pressed || !mgrGame.isAtBottom(this.nodeRole, pressed)) return;
    moveCap(pressed, CAP.down);
    if (pressed === this.nodeSwitch1)
      instead(this.nodeDoorFalse, tweenTo(1, { y: LURE.shown }).ease(backOut));
    if (pressed === this.nodeSwitch2) this.playBlock();
    if (pressed === this.nodeSwitch3) this.playBoom();
  }

  /**
   * Only the first switch has something to take back, the fake door. Water and saucers finish
   * their run after he has stepped off.
   */
  onMsgGameMap2(touch?: TriggerPayload): void {
    const left = touch?.selfCollider?.node;
    if (!left) return;
    moveCap(left, CAP.up);
    if (left === this.nodeSwitch1) instead(this.nodeDoorFalse, tweenTo(1, { y: LURE.gone }));
  }

  // --- the board on the fountain

  /** He has jumped for the fake door. */
  onMsgGameMap3(): void {
    // It stays so until another water block has run its course.
    this._setBoardSolid(false);
  }

  /**
   * With the cannon at 458 the block starts at 398 and covers 1138 pixels in half a second. Each
   * press adds a block that destroys itself, so several may be under way.
   */
  playBlock(): void {
    const block = this.nodeBlockParent.addChild(instantiate(waterBlock));
    block.x = this.find('cannon')!.x - 60;
    block.runAction(
      seq(
        tweenTo(0.5, { x: BLOCK_END }),
        call(() => this._setBoardSolid(true)),
        fadeOut(0.1),
        destroySelf(),
      ),
    );
  }

  /**
   * The flag is set before apply(), which has to find the new value. The Operator reads the same
   * flag to jeer at him.
   */
  private _setBoardSolid(bSolid: boolean): void {
    const board = this.nodeMovePlatform1;
    board.sensor = !bSolid;
    board.apply();
    board.node.opacity = bSolid ? 255 : FAINT;
  }

  // --- bombs and the spring

  playBoom(): void {
    // A second run would tug at the same saucers and loads. The last one starts after 0.6 seconds
    // and needs two more, so presses are ignored for about 2.6 seconds.
    if (this._bPlayBoom) return;
    this._bPlayBoom = true;
    cutScene(
      this,
      bombingRun(this),
      call(() => void (this._bPlayBoom = false)),
    );
  }

  /** A bomb has touched something. */
  onMsgGameBoxFall(touch: object): void {
    const { selfCollider, otherCollider }: TriggerPayload = touch;
    if (!selfCollider || !otherCollider) return;
    const hit = otherCollider.node;
    if ([this.nodeGround1, this.nodeGround2, this.nodeGround3].includes(hit))
      explode(selfCollider.node, hit);
    // Several bombs may touch him, but the level is to be lost once. Anything that is neither he
    // nor one of the three grounds is passed over.
    if (hit !== this.nodeRole || this._role.bHelpless) return;
    cutScene(this, lockHero(), knockDown(hit), lose(1));
  }

  onMsgGameMap4(): void {
    const stretch = (seconds: number, height: number) => tweenTo(seconds, { height });
    cutScene(
      this,
      lockHero(),
      fling(this.nodeRole, { ...SHOT, sound: SOUND.spring }),
      on(this.nodeSpring, stretch(0.2, 95).ease(backInOut), stretch(0.1, 100), stretch(0.1, 95)),
      lose(0.5),
    );
  }

  // --- the way down

  onMsgGameBodyFall(): void {
    // The trigger may report him again; the camera is to be sent down just once.
    if (this._bMoveCamera) return;
    this._bMoveCamera = true;
    this._role.bottomLimit = CELLAR;
    cutScene(this, on(this.getCameraNode(), tweenTo(0.3, { y: CELLAR })));
  }
}

function moveCap(floorSwitch: Node, y: number): void {
  mgrSound.play(SOUND.click);
  instead(floorSwitch.children[0], tweenTo(0.1, { y }));
}

/**
 * Stops whatever the node is doing first, so that two tweens never pull at the same y. If he steps
 * off while the door is still coming down, it turns back from where it is.
 */
function instead(node: Node, action: Action): void {
  node.stopAllActions();
  node.runAction(action);
}
