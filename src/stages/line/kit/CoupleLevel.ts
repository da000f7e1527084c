import { type Action, call, delay, on, put, seq, tweenBy, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, DROWNING, drown, lose } from '@/level/kit';
import { bodyOf, holdStill } from './bodies';
import { UfoLevel } from './UfoLevel';

/** Seconds of each of the heart's three beats: it comes, stays and goes. */
const BEAT = 0.3;
/** px/s */
const ROLLS = 10;
/** Pixels above the two at which it appears. */
const ABOVE = 40;

/** Base of the levels with a `Couple` over a `Sea`, which are won when the two touch. */
export class CoupleLevel extends UfoLevel {
  nodeFeiDieSpine1 = bind();
  nodeGirl = bind();
  nodeHeart = bind();
  nodeWaterRoot = bind();

  /** She is dropped as he is, but her UFO leaves its own way. */
  girlLeavesTo = -1000;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.flyIn(this.nodeFeiDieSpine1, { ...this.drop, leavesTo: this.girlLeavesTo });
    this._watchGirl();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  /** The sea itself minds only the hero. */
  private _watchGirl(): void {
    const { nodeGirl: girl, nodeWaterRoot: sea } = this;
    cutScene(
      this,
      until(() => girl.y < sea.y),
      call(() => drown(girl, sea)),
      call(() =>
        this.loseBy(
          lose(DROWNING),
          call(() => this.serveUp(girl)),
        ),
      ),
    );
  }

  /** She may still be on her way. */
  override isHopeless(): boolean {
    const { x, y } = bodyOf(this.nodeGirl).linearVelocity;
    return Math.hypot(x, y) < ROLLS;
  }

  /** They meet. */
  onMsgGameMap1(): void {
    if (this._bEnd || this._bDead) return;
    this._bEnd = true;
    const { nodeRole: hero, nodeGirl: girl } = this;
    holdStill(hero, girl);
    cutScene(
      this,
      on(this.nodeHeart, this._beat((hero.x + girl.x) / 2, (hero.y + girl.y) / 2 + ABOVE)),
      call(() => this.winFading(hero, girl)),
    );
  }

  /** The heart speaks for them until they are back on the card. */
  override applaud(): void {}

  override celebrateWin(): void {
    super.celebrateWin();
    this.speakOnCard(this.utter(this.cheer));
  }

  private _beat(x: number, y: number): Action {
    return seq(
      put({ x, y, scaleX: 0.5, scaleY: 0.5, opacity: 0 }),
      tweenBy(BEAT, { y: 40, scaleX: 0.5, scaleY: 0.5, opacity: 255 }),
      delay(BEAT),
      tweenBy(BEAT, { y: 20, opacity: -255 }),
    );
  }
}
