import {
  all,
  call,
  delay,
  destroySelf,
  fadeOut,
  later,
  meanwhile,
  type Node,
  on,
  scaleTo,
  seq,
  until,
} from '@/engine';
import { bind, CustomTween } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  type Bone,
  type CutScene,
  cutScene,
  dragAndDrop,
  face,
  fight,
  figureOf,
  fling,
  freeHero,
  hit,
  lockHero,
  lose,
  play,
  pose,
  relax,
  remark,
  say,
  vanish,
  wobble,
} from '@/level/kit';
import { Copycat, freeDoor } from '@/sets/copycat';
import { hide, isInDoorway, kickAway, throwOut, walkOn } from './hideout';

/** Pixels before the door at which the monster deals with it. */
const DOORSTEP = 80;
/** Degrees from his hanging arm to the bat, while he only carries it. */
const SHOULDERED = 235;
const POP_SOUND = 107;
const REACHING = '哎，给我呀！';

/** 直面危险. No door takes this monster in, and no hiding helps. The mark on the warning sign is a bat, for who is quick. */
export class map547 extends mapBase {
  nodeDoorFalse = bind();
  nodeGanTanHao = bind();
  nodeLabel = bind();
  nodeMonster = bind(Copycat);
  nodeQiuBang = bind();
  nodeQuanTaoL = bind();
  nodeQuanTaoR = bind();
  nodeWarning = bind();

  private _hasQiuBang = false;
  private _bDoorHasRen = false;
  /** The warning is up, and its mark can be taken off. */
  private _bMarkLoose = false;
  /** The monster has met the hero. */
  private _bMet = false;
  private _chase: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero, nodeLabel: word } = this;
    this.nodeMonster.onLanded = () => CustomTween.shake1(this.getCameraNode(), 0.02);
    dragAndDrop(word, {
      threshold: 10,
      homeIn: 0.4,
      targets: [{ at: hero, when: () => this._isFree(), onDrop: () => this._takeGloves() }],
      onTap: () => wobble(word),
      onMiss: () => remark(hero, REACHING),
    });
    this.controls.onFirstMove(() => this.tryPlayBegin());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  tryPlayBegin(): void {
    const { nodeWarning: sign, nodeDoorFalse: door } = this;
    const monster = this.nodeMonster.node;
    this._offerMark();
    this._chase = cutScene(
      this,
      on(sign, scaleTo(0.3, 1)),
      call(() => void (this._bMarkLoose = true)),
      on(sign, delay(0.5), scaleTo(0.2, 0)),
      vanish(sign),
      call(() => {
        freeDoor(door);
        this.nodeMonster.charge();
      }),
      until(() => monster.x <= door.x + DOORSTEP && !this._bMet),
      later(() => this._atTheDoor()),
    );
  }

  // --- arms

  private _isFree(): boolean {
    return !this._bDoorHasRen && !this._role.bHelpless;
  }

  private _offerMark(): void {
    const { nodeGanTanHao: mark, nodeRole: hero } = this;
    const drag = dragAndDrop(mark, {
      ready: () => this._bMarkLoose,
      targets: [{ at: hero, when: () => this._isFree(), onDrop: () => this._takeBat() }],
      miss: 'stay',
      onStart: () => {
        mark.moveInto(this.nodeWarning.parent!);
        mark.scale = 1;
      },
      onMiss: () => {
        drag.destroy();
        mark.runAction(seq(fadeOut(0.4), destroySelf()));
        remark(hero, REACHING);
      },
    });
  }

  private _takeBat(): void {
    this._equip(this.nodeGanTanHao, '来吧！', () => {
      this._hasQiuBang = true;
      this._putOn(this.nodeQiuBang, 'chegngan2', SHOULDERED);
    });
  }

  private _takeGloves(): void {
    this._equip(this.nodeLabel, '手这么短，够得着吗……', () => {
      this._putOn(this.nodeQuanTaoL, 'chegngan2');
      this._putOn(this.nodeQuanTaoR, 'chegngan1');
    });
  }

  private _equip(source: Node, comment: string, change: () => void): void {
    const hero = this.nodeRole;
    cutScene(
      this,
      lockHero(),
      vanish(source),
      all(fight([hero], { scale: 1 }), seq(delay(0.5), call(change))),
      later(() => (this._isFree() ? [freeHero(), call(() => remark(hero, comment))] : [])),
    );
  }

  private _putOn(thing: Node, hand: Bone, angle = 0): void {
    thing.parent = figureOf(this.nodeRole)!.getAttachedNode(hand);
    thing.angle = angle;
    thing.active = true;
  }

  // --- the door

  override update(dt: number): void {
    super.update(dt);
    if (!this._role || this._bMet || this._bDoorHasRen) return;
    if (!isInDoorway(this.nodeRole, this.nodeDoorFalse)) return;
    this._bDoorHasRen = true;
    cutScene(this, hide(this.nodeRole, this.nodeDoorFalse));
  }

  private _atTheDoor() {
    const { nodeRole: hero, nodeDoorFalse: door } = this;
    const monster = this.nodeMonster.node;
    monster.stopAllActions();
    if (this._bDoorHasRen) return throwOut(monster, hero, door);
    return [
      meanwhile(say(monster, '又想骗我进门？')),
      kickAway(monster, door),
      // The hero may have slipped in at the last moment, and has flown off with it.
      later(() => (this._bDoorHasRen ? lose() : walkOn(monster))),
    ];
  }

  // --- the monster has met the hero

  onMsgGameMap1(): void {
    const hero = this.nodeRole;
    this._bMet = true;
    if (this._hasQiuBang) this._strike();
    else cutScene(this, hit(hero), fling(hero), lose(0.8));
  }

  private _strike(): void {
    const hero = this.nodeRole;
    const monster = this.nodeMonster.node;
    this._chase?.stop();
    this.nodeMonster.enabled = false;
    monster.stopAllActions();
    this.nodeQiuBang.angle = 0;
    cutScene(
      this,
      lockHero(),
      face(hero, 'right'),
      play(monster, 'idle'),
      pose(hero, 'bangqiu_ji01', 'bangqiu_ji02', 'bangqiu_ji03', 'idle'),
      delay(0.8),
      hit(hero, { sound: POP_SOUND, x: 40 }),
      fling(monster, { to: { x: 900, y: 200 } }),
      freeHero(),
      delay(0.3),
      relax(hero),
      call(() => void (this.nodeQiuBang.angle = SHOULDERED)),
      say(hero, '全垒打！'),
    );
  }
}
