import {
  type Action,
  call,
  delay,
  fadeOut,
  type Node,
  on,
  put,
  seq,
  tweenBy,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, DROWNING, drown, lose } from '@/level/kit';
import { holdStill } from './bodies';
import { FADE, type Word } from './LineLevel';
import { UfoLevel } from './UfoLevel';

/** Seconds of each of the heart's three beats: it comes, stays and goes. */
const BEAT = 0.3;
/** Pixels above the two at which it appears. */
const ABOVE = 40;
/** From the middle of an egg to the tail of its bubble. */
const OVERHEAD = { at: { x: 0, y: 36 } };

/** Base of the levels with a `Couple` over a `Sea`, which are won when the two touch. */
export class CoupleLevel extends UfoLevel {
  nodeFeiDieSpine1 = bind();
  nodeGirl = bind();
  nodeHeart = bind();
  nodeWaterRoot = bind();

  override complaint: Word = ['CC_nodeGirl', '你过来呀！', OVERHEAD];

  /** She is dropped as he is, but her UFO leaves its own way. */
  girlLeavesTo = -1000;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.flyIn(this.nodeFeiDieSpine1, { ...this.drop, leavesTo: this.girlLeavesTo });
    this._watchGirl();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override get travellers(): readonly Node[] {
    return [this.nodeRole, this.nodeGirl];
  }

  /** The sea itself minds only the hero. */
  private _watchGirl(): void {
    const { nodeGirl: girl, nodeWaterRoot: sea } = this;
    cutScene(
      this,
      until(() => girl.y < sea.y),
      call(() => drown(girl, sea)),
      call(() => this.loseBy(lose(DROWNING))),
    );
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
      call(() => this._win()),
    );
  }

  /** The dialog doesn't wait until they have faded. */
  private _win(): void {
    this.bFadeOutRole = false;
    this.sendMsg(GameMsgStrs[GameMsgIds.end]);
    for (const egg of this.travellers) egg.runAction(fadeOut(FADE));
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
