import {
  type Action,
  all,
  backOut,
  call,
  fadeOut,
  later,
  moveBy,
  type Node,
  on,
  scaleTo,
  seq,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  animate,
  type CutScene,
  cutScene,
  dragAndDrop,
  fling,
  GROUND_Y,
  lockHero,
  lose,
  onTapOrPull,
  overlaps,
  remark,
  walkTo,
} from '@/level/kit';
import { Arrow } from './Arrow';
import { offerFlower, offerGold } from './offerings';

/** Left of this the monster is on its way. */
const WALKS_FROM = 75;
const GONE = -640;
/** px/s */
const WALKING = 200;
/** Lower down the pads would hide Cupid for good. */
const ABOVE_PADS = { bottom: GROUND_Y };

const swell = (heart: Node): Action => on(heart, scaleTo(0.5, 1).ease(backOut));

/** 爱之初体验 The flower calls Cupid. Whoever his arrow hits runs to the hero, and the girl lets no monster stop her. */
export class map069 extends mapBase {
  nodeGoldTouchArea = bind();
  nodeFlowerTouchArea = bind();
  nodeGod = bind();
  nodeArrow = bind();
  nodeMonster = bind();
  nodeMonsterHeart = bind();
  nodeRoleGirl = bind();
  nodeRoleGirlHeart = bind();
  nodeDoorEnd = bind();

  arrowNode: Arrow | null = null;
  /** The monster has been flung. */
  _bMonsterAction2 = false;
  /** What has come of the one arrow that hit. */
  private _romance: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const armCupid = call(() => this._armCupid());
    onTapOrPull(this.nodeGoldTouchArea, () => cutScene(this, ...offerGold(this)));
    onTapOrPull(this.nodeFlowerTouchArea, () => cutScene(this, ...offerFlower(this), armCupid));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  private _armCupid(): void {
    dragAndDrop(this.nodeGod, {
      threshold: 20,
      bounds: ABOVE_PADS,
      miss: 'stay',
      onTap: () => this.playArrowAction(),
    });
  }

  playArrowAction(): void {
    if (this.arrowNode || this._romance) return;
    animate(this.nodeGod, 'shoot', 'aim');
    this.arrowNode = new Arrow(this.nodeResource, this.nodeArrow.worldPosition);
  }

  override update(dt: number): void {
    super.update(dt);
    this.updateIntersects();
    this.updateArrow();
  }

  /** Who meets an arrow, and what the girl does to a monster in her way. */
  updateIntersects(): void {
    const { nodeMonster: monster, nodeRoleGirl: girl } = this;
    const lover = [monster, girl].find((who) => this.arrowNode?.hits(who));
    if (lover) this._stickArrow(lover);
    if (lover === monster) this.playMonsterAction();
    else if (lover) this.playGirlAction();
    if (overlaps(monster, girl)) this.playMonsterAction2();
  }

  updateArrow(): void {
    if (!this.arrowNode?.isDown) return;
    this._stickArrow();
    remark(this.nodeGod, '我只会平着射！');
  }

  private _stickArrow(who?: Node): void {
    this.arrowNode!.stick(who);
    this.arrowNode = null;
  }

  playMonsterAction(): void {
    const { nodeMonster: monster, nodeMonsterHeart: heart } = this;
    const flutter = seq(moveBy(0.2, -20, 10), moveBy(0.4, 20, 10), moveBy(0.2, 0, 10));
    const seconds = (monster.x + monster.width / 2) / WALKING;
    this._romance = cutScene(
      this,
      lockHero(),
      swell(heart),
      on(heart, all(flutter, fadeOut(0.8))),
      walkTo(monster, GONE - monster.width, { seconds }),
    );
  }

  playMonsterAction2(): void {
    if (this._bMonsterAction2) return;
    this._bMonsterAction2 = true;
    cutScene(this, fling(this.nodeMonster));
  }

  playGirlAction(): void {
    const { nodeRole: hero, nodeRoleGirl: girl, nodeDoorEnd: exit } = this;
    const ahead = hero.width / 2 + girl.width;
    this._romance = cutScene(
      this,
      lockHero(),
      swell(this.nodeRoleGirlHeart),
      walkTo(girl, hero, { short: ahead, seconds: (girl.x + girl.width / 2) / WALKING }),
      later(() => {
        const goal = exit.x - girl.width;
        const seconds = (goal - hero.x) / WALKING;
        return all(
          walkTo(hero, goal, { seconds }),
          walkTo(girl, exit.x + hero.width / 2, { seconds }),
        );
      }),
    );
  }

  /** He touches the monster. */
  onMsgGameMap1(): void {
    if (this._bMonsterAction2) return;
    if (this.nodeMonster.x < WALKS_FROM) cutScene(this, fling(this.nodeRole), lose(0.8));
    else cutScene(this, lose(0, 'sting'));
  }
}
