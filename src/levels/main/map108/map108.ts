import { call, delay, jumpTo, later, type Node, on } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  face,
  fling,
  GROUND_Y,
  hit,
  hush,
  lockHero,
  lose,
  play,
  pose,
  setBodily,
  sound,
  vanish,
  warn,
} from '@/level/kit';
import { Choices } from '@/level/kit/choices';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { Guard } from './Guard';
import { putOnGloves, putOnShoes, SHOES, type ShoeKind } from './shoes';

/** How many times as fast he walks and jumps in them. */
const FASTER = 5;
const HIGHER = 1.5;
/** Where the kicked monster sinks, and where the flung hero flies. */
const SEA_BED = { x: 700, y: -500 };
const FLUNG = { x: -700, y: 200 };
/** Of the world: who has run so far to the left won't come back. */
const GONE = -200;
const SOUND = { run: 125, kick: 173 };

/**
 * 对线的装备选择 Three pairs of shoes, for whoever they meet first. The monster jumps as high as he does and comes back
 * from any kick; only speed gets him past it, and over the sea.
 */
export class map108 extends mapBase {
  nodeButtons = bind(Choices);
  nodeMonster = bind();
  nodeMonsterGirl = bind();
  nodeWarning = bind();
  nodeWarning2 = bind();
  nodeTrack = bind();

  /** The shoes that he wears. */
  _roleState: ShoeKind | null = null;
  /** They have met. */
  _bEnd = false;
  private _monster: Guard = null!;
  /** The pair that was chosen, until somebody has it. */
  private _loose: { node: Node; kind: ShoeKind } | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._monster = new Guard(this.nodeMonster);
    this.nodeButtons.onChoose((index) => this._drop(SHOES[index].kind));
    this.nodeButtons.show();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.map4]]: this._spray,
    });
  }

  /** There is no jumping over it. */
  override update(dt: number): void {
    super.update(dt);
    if (this._roleState === 'Jump' && this._monster._bMonsterAction) {
      this.nodeMonster.y = this.nodeRole.y;
    }
  }

  // --- the shoes

  private _drop(kind: ShoeKind): void {
    const node = this.find(`CC_nodeShoe${kind}`)!;
    node.moveInto(this.nodeResource);
    setBodily(node, true);
    this._loose = { node, kind };
    this.nodeButtons.hide();
  }

  /** The shoes have touched something. */
  onMsgGameMap3(touch?: TriggerPayload): void {
    const who = touch?.otherCollider?.node;
    if (!this._loose || (who !== this.nodeRole && who !== this.nodeMonster)) return;
    const { node, kind } = this._loose;
    this._loose = null;
    this.controls.releaseAll();
    setBodily(node, false);
    cutScene(
      this,
      on(node, jumpTo(0.3, who.x, who.y, 50)),
      vanish(node),
      call(() => {
        if (who === this.nodeRole) this.wearRoleShoe(kind);
        else this._monster.wearMonsterShoe(kind);
      }),
    );
  }

  wearRoleShoe(kind: ShoeKind): void {
    this._roleState = kind;
    putOnShoes(this.nodeRole, kind);
    if (kind === 'Power') putOnGloves(this.nodeRole);
    if (kind === 'Jump') this._role.jumpSpeed1 *= HIGHER;
    if (kind === 'Speed') this._role.moveSpeed1 *= FASTER;
    if (this._role.bMoving) this._bolt();
  }

  override leftBegin(): void {
    super.leftBegin();
    this._bolt();
  }

  override rightBegin(): void {
    super.rightBegin();
    this._bolt();
  }

  override leftEnd(): void {
    if (this._roleState !== 'Speed') super.leftEnd();
  }

  override rightEnd(): void {
    if (this._roleState !== 'Speed') super.rightEnd();
  }

  /** One step in speed shoes, and there is no stopping him. */
  private _bolt(): void {
    if (this._roleState !== 'Speed') return;
    this.controls.refuse();
    this.find('wall_left')!.active = false;
    this.nodeTrack.active = true;
    this._role.leftLimit = GONE;
    cutScene(this, pose(this.nodeRole, 'run'), sound(SOUND.run));
  }

  /** His feet touch the water. */
  private _spray(): void {
    if (!this.nodeTrack.active) return;
    const { x, y } = this.nodeRole.worldPosition;
    playSpineOnce('splash', x, y - 16, 0.7, this.nodeResource);
  }

  // --- the monster

  /** He has come into its sight. */
  onMsgGameMap2(): void {
    this._monster.alert(this.nodeWarning, () => this._roleState !== 'Speed');
  }

  /** They meet. */
  onMsgGameMap1(): void {
    if (this._bEnd) return;
    this._bEnd = true;
    if (this._roleState === 'Speed') return;
    if (this._roleState === 'Power') this.playMonsterAction();
    else if (this._monster.bPower) this._beKicked();
    else cutScene(this, hit(this.nodeRole), lose());
  }

  /** He kicks it into the sea. But its girlfriend has seen that, and so it comes back. */
  playMonsterAction(): void {
    const { nodeRole: hero, nodeMonster: monster, nodeMonsterGirl: girl } = this;
    this._monster._bMonsterAction = true;
    this._monster.act(
      lockHero(),
      hush(monster),
      sound(SOUND.kick),
      face(hero, monster),
      pose(hero, 'timen', 'idle'),
      play(monster, 'idle2'),
      delay(0.3),
      on(monster, jumpTo(0.5, SEA_BED.x, SEA_BED.y, 200)),
      delay(0.5),
      appear(girl),
      warn(this.nodeWarning2),
      later(() => on(monster, jumpTo(0.5, hero.x, GROUND_Y, 200))),
      hit(hero),
      fling(hero, { to: FLUNG }),
      lose(1.8),
    );
  }

  private _beKicked(): void {
    const { nodeRole: hero, nodeMonster: monster } = this;
    this._monster.act(
      sound(SOUND.kick),
      face(monster, hero),
      play(monster, 'timen', 'idle2'),
      delay(0.2),
      lockHero(),
      fling(hero, { to: FLUNG }),
      lose(1.8),
    );
  }
}
