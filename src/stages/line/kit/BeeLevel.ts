import { call, delay, type Node } from '@/engine';
import { bind, bindOptional } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, lose, pose, remark, sound, strikePose } from '@/level/kit';
import { tune } from './bodies';
import { GameBeeMaker } from './GameBeeMaker';
import { LineLevel } from './LineLevel';

/** Seconds from the stroke to the first bee, and from a sting to the loss. */
const HEAD_START = 0.5;
const SWELLING = 3;
const BUZZ = 266;
/** What he says of it in the first attempt, and in the next ones. */
const OUCH = ['哎哟！哎哟喂！', '怎么又是脸！', '我都肿成猪头了……'];

/**
 * Base of the levels in which one light, slippery stroke must keep bees off the hero until the countdown ends.
 * As the last surface that stroke stays with the camera: it falls and tips, but doesn't drift sideways.
 */
export class BeeLevel extends LineLevel {
  nodeBeeMaker = bind();
  nodeBeeMaker1 = bindOptional();

  override canDrawCount = 1;
  override bHoldsOut = true;
  strokeDensity = 0.1;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { gravityScale: 1, density: this.strokeDensity, friction: 0 });
    cutScene(
      this,
      delay(HEAD_START),
      sound(BUZZ),
      call(() => this.releaseBees()),
    );
  }

  releaseBees(): void {
    for (const maker of [this.nodeBeeMaker, this.nodeBeeMaker1]) {
      maker?.getComponent(GameBeeMaker)?.tryStartMaker();
    }
  }

  override onTimeOverCallback(): void {
    super.onTimeOverCallback();
    if (this._bEnd) strikePose(this.nodeRole, 'dance');
  }

  /** He is stung. */
  onMsgGameMap1(): void {
    if (!this._bDead && !this._bEnd)
      remark(this.nodeRole, OUCH[Math.min(this.tries, OUCH.length - 1)], 1.8);
    this.loseBy(pose(this.nodeRole, 'doudou01', 'doudou02'), lose(SWELLING));
  }
}
