import { call, delay } from '@/engine';
import { bind, Const } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import { type CutScene, cutScene, puff, sound, wobble } from '@/level/kit';
import { HudLevel } from '@/level/kit/hud/HudLevel';
import { mgrGame } from '@/level/mgrGame';
import { boing, Somersault } from '@/sets/sky';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** px/s: off the spring, and off the label. */
const LAUNCH = { x: 200, y: 3000 };
const REBOUND = { x: 500, y: 0 };
/** Seconds from a landing until he stands upright. */
const RECOVERY = 0.5;
const SPRING_SOUND = 141;

/** 飞向外太空. The spring is far too strong. From under the level's label it sends him over the wall instead. */
export class map062 extends HudLevel {
  nodeSpring = bind();
  nodeYard = bind();

  bFly = false;
  private _somersault: Somersault = null!;
  private _landing: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this.nodeRole;
    this._followTheLabel();
    this._role.rightLimit = mgrDirector.width;
    this._somersault = hero.addComponent(Somersault);
    this.controls.refuseWhile(() => this.bFly);
    hero.on(HeroEvent.toGround, this.onToGround, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  /** On a wider screen the label is farther left, and so is all that has to be within its reach. */
  private _followTheLabel(): void {
    const shift = (mgrDirector.width - Const.RESOLUTION_RANGE.minWidth) / 2;
    this.nodeYard.x -= shift;
    this.nodeRole.x -= shift;
  }

  /** He is on the spring. */
  onMsgGameMap1(): void {
    this.bFly = true;
    this._landing?.stop();
    this.controls.releaseAll();
    this._role.setSpeed(LAUNCH);
    this._somersault.begin();
    cutScene(this, sound(SPRING_SOUND), boing(this.nodeSpring));
  }

  /** He has touched the label. */
  onMsgGameMap2(): void {
    const { nodeRole: hero } = this;
    const label = this.nodeLv!;
    if (!mgrGame.isAtBottom(label, hero)) return;
    this._role.setSpeed(REBOUND);
    puff(label, { x: hero.worldPosition.x, y: label.worldPosition.y - label.height / 2 });
    wobble(label, null);
  }

  onToGround(): void {
    if (!this.bFly || this._landing?.isPlaying) return;
    this._landing = cutScene(
      this,
      delay(RECOVERY),
      call(() => void (this.bFly = false)),
    );
  }
}
