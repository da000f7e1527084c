import { call, delay, type Node, type Vec2 } from '@/engine';
import { bind, bindOptional, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, lose, pose, setBodily, sound, strikePose } from '@/level/kit';
import { bodyOf, tune } from './bodies';
import { GameBee } from './GameBee';
import { GameBeeMaker } from './GameBeeMaker';
import { pointsOf } from './grip';
import { LineLevel } from './LineLevel';
import { middleOf } from './points';

/** Seconds from the stroke to the first bee, and from a sting to the loss. */
const HEAD_START = 0.5;
const SWELLING = 3;
const BUZZ = 266;
/** px/s at which the stroke returns for each pixel by which something has pushed it aside. */
const COMES_BACK = 10;
/** px/s that it reaches at most: whatever holds it up would else fling it off the screen. */
const RETURNS = 200;

/**
 * Base of the levels in which one light, slippery stroke must keep bees off the hero until the countdown ends.
 * That stroke falls and tips, but doesn't drift sideways.
 */
export class BeeLevel extends LineLevel {
  nodeBeeMaker = bind();
  nodeBeeMaker1 = bindOptional();

  override canDrawCount = 1;
  override bHoldsOut = true;
  strokeDensity = 0.1;
  /** Of the stroke, as it was drawn. */
  private _middle: Vec2 | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onStroke(stroke: Node): void {
    this._middle = middleOf(pointsOf(stroke));
    tune(stroke, { gravityScale: 1, density: this.strokeDensity, friction: 0 });
    cutScene(
      this,
      delay(HEAD_START),
      sound(BUZZ),
      call(() => this._releaseBees()),
    );
  }

  /**
   * The stroke is held by its middle: its node's place lies far from its ink, which would be flung about when it tips.
   * And by its speed: moved back in every frame, it would keep that, tremble where it leans, and leap when it gets free.
   */
  protected override carryAlong(surface: Node): void {
    if (!this._middle) {
      super.carryAlong(surface);
      return;
    }
    const body = bodyOf(surface);
    const middle = surface.convertToWorldSpaceAR(this._middle);
    const astray =
      surface.parent!.convertToNodeSpaceAR(middle).x - this._middle.x - this.context.camera.x;
    const x = Tools.clampf(-COMES_BACK * astray, -RETURNS, RETURNS);
    body.linearVelocity = { x, y: body.linearVelocity.y };
  }

  private _releaseBees(): void {
    for (const maker of [this.nodeBeeMaker, this.nodeBeeMaker1]) {
      maker?.getComponent(GameBeeMaker)?.tryStartMaker();
    }
  }

  override onTimeOverCallback(): void {
    super.onTimeOverCallback();
    if (this._bEnd) strikePose(this.nodeRole, 'dance');
  }

  /** Nobody pushes him off the card. */
  override celebrateWin(): void {
    super.celebrateWin();
    for (const { node } of this.getComponentsInChildren(GameBee)) setBodily(node, false);
  }

  /** He is stung. */
  onMsgGameMap1(): void {
    this.loseBy(pose(this.nodeRole, 'doudou01', 'doudou02'), lose(SWELLING));
  }
}
