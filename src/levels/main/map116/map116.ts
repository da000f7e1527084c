/*
 * Runs an errand: the hero picks bunches and brings them to the girl, until the pick for the third
 * brings down a hive instead. During the chase, coming to her means a kick and touching the swarm
 * a sting, and both lose. Scent in the swarm's way ends the chase, after which the last bunch can
 * be fetched. `_putCount` tells how far he has got, and `_bEnd` sees to it that just one ending is
 * played.
 */
import {
  type Action,
  all,
  backIn,
  call,
  delay,
  Label,
  later,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  animate,
  appear,
  CameraFollow,
  carriedBy,
  carry,
  cutScene,
  fling,
  freeHero,
  lockHero,
  lose,
  overlaps,
  play,
  pose,
  relax,
  sound,
  vanish,
  win,
} from '@/level/kit';
import { handOver, useUp } from '@/sets/girlfriend';
import { openShop } from '@/sets/shop';
import { Bees } from './Bees';
import { offerFlower } from './flower';

const WANTED = 3;
/** Pixels from the bunch at which the hive comes down. */
const HIVE_BESIDE = 50;
const PLUCK_SOUND = 120;
const SPOTS = [11, 12, 21, 22, 31, 32];

/** 摘下葡萄送给你 The third bunch brings down a hive. Bees run as fast as he does, but never past a flower. */
export class map116 extends mapBase {
  nodeRoleGirl = bind();
  nodeBubble = bind();
  labelWord = bind(Label);
  nodeMF1 = bind();
  nodeMF2 = bind();
  nodeFlower = bind();
  nodeFlower1 = bind();
  nodeYan = bind();
  nodeYanDD = bind();
  buttonPick = bind(ActionPad);

  /** Bunches that she has got. */
  _putCount = 0;
  _bEnd = false;
  private _bees: Bees | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._bees = new Bees(this.nodeMF1, this.nodeMF2);
    offerFlower(this.nodeFlower, this.nodeRoleGirl, this.nodeFlower1);
    openShop(this.buttonPick, {
      spots: SPOTS.map((number) => this.find(`CC_nodeShopPos${number}`)!),
      // A pick locks him, so a second press can't start another one meanwhile.
      when: () => !this.controls.isLocked('left'),
      take: (bunch) => this.onTouchButtonPick(bunch),
    });
    this.controls.refuseWhile(() => this._bees!._bMonsterChase, 'jump');
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  onTouchButtonPick(bunch: Node): Action[] {
    const { nodeRole: hero, nodeYan: dust } = this;
    // Counts bunches delivered, not picked: with two given, the next pick fells the hive. The hive
    // stays active from then on, so later picks yield the bunch.
    const bHive = this._putCount === WANTED - 1 && !this._bees!.isDown;
    const outcome = bHive
      ? call(() => this._stirBees(bunch))
      : seq(sound(PLUCK_SOUND), carry(hero, bunch, { scale: 1 }));
    // Asked when the step's turn comes, not when the list is built. A sting during the 0.8 s ends
    // the level, and freeing him after it would undo the lock.
    const unlessStung = (...steps: Action[]) => later(() => !this._bEnd && steps);
    return [
      lockHero(),
      all(
        delay(0.3),
        until(() => this._role.jumpCount === 0),
      ),
      unlessStung(pose(hero, 'zhaiputao'), on(dust, put({ x: hero.x })), appear(dust)),
      delay(0.8),
      vanish(dust),
      unlessStung(relax(hero), freeHero(), outcome),
    ];
  }

  private _stirBees(bunch: Node): void {
    // The bunch hangs inside its vine, so its position has to be turned into the level's: spot 21
    // gives 172, and the hive falls at 222.
    const { x } = this.convertToNodeSpaceAR(bunch.worldPosition);
    this._bees!.fall(x + HIVE_BESIDE, this._role.moveSpeed1, this.nodeRoleGirl, this.nodeRole);
    this._role.setPose({ walk: 'taopao' });
  }

  override update(dt: number): void {
    super.update(dt);
    const { _bees: bees, nodeFlower1: scent, nodeRole: hero } = this;
    if (!bees?._bMonsterChase || this._bEnd) return;
    if (!bees.swarm.active || !scent.active || !overlaps(bees.swarm, scent)) return;
    // This ends the chase, so from the next frame on the check above returns early.
    bees.settle();
    animate(this.nodeRoleGirl, 'idle');
    if (!carriedBy(hero)) this._role.setPose(null);
  }

  /** He comes to her. */
  onMsgGameMap1(): void {
    const bunch = carriedBy(this.nodeRole);
    if (this._bEnd) return;
    // The chase is asked about first: a bunch in his hands doesn't save him from the kick.
    if (this._bees!._bMonsterChase) this._kick();
    else if (bunch) this._deliver(bunch);
  }

  private _deliver(bunch: Node): void {
    cutScene(this, handOver(bunch, this.nodeRoleGirl), useUp(bunch));
    // Raised before it is subtracted: the first bunch leaves 3 - 1 = 2, the third 0.
    this.labelWord.text = String(WANTED - ++this._putCount);
    if (this._putCount < WANTED) return;
    this._bEnd = true;
    animate(this.nodeRoleGirl, 'dance');
    cutScene(this, lockHero(), on(this.nodeBubble, scaleTo(0.3, 0).ease(backIn)), win());
  }

  private _kick(): void {
    // Set before the scene starts, so that a sting while she kicks no longer counts.
    this._bEnd = true;
    cutScene(
      this,
      lockHero(),
      play(this.nodeRoleGirl, 'shengqi_timen', 'shengqi_idle'),
      delay(0.3),
      call(() => this._bees!.disperse()),
      call(() => (this.getComponentInChildren(CameraFollow)!.enabled = false)),
      fling(this.nodeRole, { to: 'right' }),
      lose(0.8),
    );
  }

  /** The swarm has got him. */
  onMsgGameMap3(): void {
    const { nodeRole: hero, nodeYanDD: dust } = this;
    if (this._bEnd) return;
    this._bEnd = true;
    // Stops the flight and, with it, the hero's closing words that the bees have gone.
    this._bees!.halt();
    dust.x = hero.x;
    cutScene(
      this,
      lockHero(),
      pose(hero, 'doudou01', 'doudou02'),
      appear(dust),
      delay(1),
      vanish(dust),
      lose(1),
    );
  }
}
