import {
  type Action,
  backOut,
  call,
  delay,
  later,
  type Node,
  on,
  scaleTo,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  AnswersTry,
  appear,
  carriedBy,
  carry,
  changeLook,
  cutScene,
  dragAndDrop,
  freeHero,
  GROUND_Y,
  hit,
  hopTo,
  hush,
  lockHero,
  onLetGo,
  overlaps,
  remark,
  say,
  sound,
  standsAt,
  startOver,
  TRIED,
  vanish,
} from '@/level/kit';
import { rock, Wheel } from '@/sets/wheel';
import { mgrSound } from '@/shell/sound/mgrSound';
import { drop, WITHIN_REACH } from './drop';
import { Fan } from './Fan';
import { BOAT } from './layout';
import { sailAshore } from './sailAshore';
import { Voyage } from './Voyage';

const SOUND = { bump: 108, prize: 116, sprung: 120, mounted: 271, wind: 193 };
/** Between which angles the first spin ends (the boat), the second (the fan), and any other. */
const TARGETS = [
  [-180, -90],
  [-55, 55],
  [-180, 60],
] as const;
const SPIN_TIME = 2;
/** Each bump on the way to that makes a wheel with blades spin faster, and so much longer. */
const SPINS_ON = 2.6;
const FASTER = ['转快了！再来！', '快停不住了！'];
/** Degrees of the wheel that give the fan. */
const FAN_SECTOR = 120;
/** Pixels off its front end at which the boat at the bank holds him, which he may jump against as well. */
const RAIL = 22;
/** So many bumps during one spin break the wheel loose. */
const BUMPS = 3;
/** His words keep clear of the block above him. */
const BESIDE = { at: { x: 72, y: 62 }, toThe: 'right' } as const;
/** The same, from where he starts: the block is up to his right. */
const LOW = { at: { x: 58, y: 22 }, toThe: 'right' } as const;

/** 门在河的对岸！ The wheel gives a boat and a fan. The fan can't stand the trip; the wheel, with its blades, can. */
export class map150 extends mapBase {
  buttonHuDong = bind(ActionPad, this.onTouchButtonHuDong);
  nodeWheel = bind(Wheel);
  nodeWheelHand = bind();
  nodeWheelBox = bind();
  nodeWheelTrigger = bind();
  nodeWheelTriggerBox = bind();
  nodeBoxSmoke = bind();
  nodeBoxAni = bind();
  nodeWind = bind();
  nodeFanItem = bind();
  nodeShipItem = bind();
  nodeFan = bind(Fan);
  nodeFanLeaf = bind();
  nodeShip = bind(Voyage);
  nodeAfloat = bind();
  nodeDoorEnd = bind();

  turnCount = 0;
  /** Bumps during this spin. */
  count = 0;
  _bTurning = false;
  wheelHasFan = false;
  /** The wheel has broken loose with the blades on it. */
  whieelTruning = false;
  private _boxY = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeRole: hero, nodeFan: fan, nodeShip: ship } = this;
    this._boxY = this.nodeWheelTriggerBox.y;
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.dead]]: () => remark(this.nodeRole, '咕噜咕噜……\n不会游泳'),
    });
    this._offerBlades();
    this._answerFingers();
    this.buttonHuDong.showWhile(
      () =>
        ship._bShipRady &&
        !ship._bStart &&
        !ship.isAcross &&
        !this._bBurst &&
        standsAt(hero, ship.node, BOAT.length / 2) &&
        Math.abs(hero.y - GROUND_Y) < 10,
    );
    cutScene(
      this,
      until(() => fan.isStanding && overlaps(hero, fan.node)),
      call(() => fan.letBe()),
      lockHero(),
      carry(hero, fan.node, { bMayJump: true }),
      freeHero(),
      call(() => onLetGo(fan.node, () => remark(hero, '举起来就放不下了……'))),
    );
  }

  /** The fan on his head has no blades any more, and the wheel gets none. */
  private get _bBurst(): boolean {
    return this.nodeFan._bFanBad && carriedBy(this.nodeRole) !== null;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._role) this._holdAboard();
  }

  /** Nobody walks off the front of the boat. */
  private _holdAboard(): void {
    const { nodeRole: hero, nodeShip: ship } = this;
    const front = ship.node.x + BOAT.length / 2 - RAIL;
    const isMoored = ship._bShipRady && !ship._bStart && !ship.isAcross;
    if (!isMoored || hero.x <= front || hero.y < GROUND_Y - 10) return;
    hero.x = front;
    remark(hero, '前面全是水！', 1.2);
  }

  override celebrateWin(): void {
    super.celebrateWin();
    sailAshore(this);
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 52, width: 760 };
  }

  /** What he tries with a finger, he has to do with his head. */
  private _answerFingers(): void {
    const { nodeRole: hero, nodeWheel: wheel, nodeWheelTriggerBox: block } = this;
    const answer = (thing: Node, line: () => string) =>
      thing.on(TRIED, () => remark(hero, line(), 1.4, { ...LOW, about: thing }));
    wheel.node.addComponent(AnswersTry);
    answer(wheel.node, () => '手拨不动，\n得顶方块');
    answer(this.nodeWheelHand.children[0], () => '指针不许拨！\n那是作弊');
    answer(this.find('stall')!, () =>
      this._bPrizesOut ? '奖品我都赢走了，\n还不收摊？' : '这是奖品，\n得靠转盘转',
    );
    answer(this.find('hull')!, () => '船可沉了，\n手指推不动！');
    answer(this.find('sail')!, () =>
      this.nodeShip.sailFull.active ? '帆鼓起来了！' : '帆软塌塌的，\n没精神……',
    );
    answer(block, () => '别用手，\n我有铁头功！');
    answer(this.find('vanes')!, () =>
      this.nodeWind.active ? '风往那边吹，\n没它的份' : '没风，\n风车都歇着呢',
    );
  }

  // --- the wheel

  /** He has bumped the block. */
  onMsgGameMap2(): void {
    const { nodeWheelTrigger: lever, nodeWheelTriggerBox: block } = this;
    mgrSound.play(SOUND.bump);
    if (this._bTurning) {
      rock(lever, block, this._boxY);
      if (this._bPrizesOut) this._strain();
      else remark(this.nodeRole, '别急，奖品还没出来呢', 1.4, BESIDE);
      return;
    }
    this.count = 0;
    this._bTurning = true;
    rock(lever, block, this._boxY, () => this.doTurn());
    this._blow(this.wheelHasFan);
  }

  /** Until then the gears stand any number of bumps. */
  private get _bPrizesOut(): boolean {
    return !this.nodeFanItem.active && !this.nodeShipItem.active;
  }

  doTurn(): void {
    const [from, to] = TARGETS[Math.min(this.turnCount++, TARGETS.length - 1)];
    this.nodeWheel.spinTo(Tools.random(from, to), () => this.turnFinish(), SPIN_TIME);
  }

  turnFinish(): void {
    const { nodeFanItem: fanItem, nodeShipItem: shipItem } = this;
    if (this.nodeWind.active)
      remark(this.nodeRole, '趁它转着快顶几下，\n会不会停不下来？', 2, BESIDE);
    this._blow(false);
    if (this.nodeWheel.isTopUnder(this.nodeWheelHand, FAN_SECTOR)) {
      this._give(fanItem, [1.2, 1], this.nodeFan.jumpDownFrom(fanItem));
    } else this._give(shipItem, [1.1, 0], this.nodeShip.launch());
  }

  /** Each prize is there once. Its picture goes through two sizes, and then the thing itself comes. */
  private _give(prize: Node, sizes: number[], comes: Action): void {
    const endSpin = call(() => (this._bTurning = this.count >= BUMPS));
    const throb = on(prize, ...sizes.map((size) => scaleTo(0.2, size * prize.scale)));
    if (prize.active) {
      cutScene(this, throb, sound(SOUND.prize), vanish(prize), endSpin, comes);
      return;
    }
    cutScene(this, endSpin);
    if (this._bPrizesOut) remark(this.nodeRole, '奖品都转出来了', 1.4, BESIDE);
  }

  /** A bump during a spin is more than the gears can take. */
  private _strain(): void {
    const { nodeWheelTriggerBox: block, nodeBoxAni: spring } = this;
    cutScene(this, hit(this.nodeWheelTrigger, { scale: 0.3 * ++this.count }));
    if (this.count < BUMPS) {
      if (this.wheelHasFan) this._speedUp();
      else remark(this.nodeRole, '再顶就散架了！', 1, BESIDE);
      return;
    }
    block.removeComponent(GameBodyMsgBottom);
    this.whieelTruning = this.wheelHasFan;
    this.nodeWheel.breakLoose();
    this._blow(this.whieelTruning);
    cutScene(
      this,
      hush(this.nodeRole),
      appear(this.nodeBoxSmoke),
      delay(1.2),
      sound(SOUND.sprung),
      call(() => changeLook(block)),
      appear(spring),
      on(spring, scaleTo(0.65, 1).ease(backOut)),
      call(() => this.whieelTruning || this._regretBreaking()),
    );
  }

  private _speedUp(): void {
    const [from, to] = TARGETS[2];
    this.nodeWheel.spinOnTo(Tools.random(from, to), () => this.turnFinish(), SPINS_ON);
    remark(this.nodeRole, FASTER[this.count - 1], 0.8, BESIDE);
  }

  private _regretBreaking(): void {
    remark(this.nodeRole, startOver('停不下来了，\n可惜一点风都没有……重来吧'), 2.5, BESIDE);
  }

  private _blow(bWindy: boolean): void {
    if (bWindy) mgrSound.play(SOUND.wind);
    this.nodeWind.active = bWindy;
    this.nodeShip.setSail(bWindy);
  }

  private _offerBlades(): void {
    const { nodeFanLeaf: blades, nodeWheelBox: mount } = this;
    const fit = () =>
      cutScene(
        this,
        hopTo(blades, mount, { height: 0, angle: -60, scale: 2 }),
        sound(SOUND.mounted),
        call(() => (this.wheelHasFan = true)),
      );
    dragAndDrop(blades, {
      when: () => blades.parent !== this.nodeAfloat,
      bounds: WITHIN_REACH,
      targets: [{ at: mount, when: () => !this._bTurning, onDrop: fit }],
      miss: 'stay',
      onStart: () => blades.stopAllActions(),
      onMiss: () => {
        if (this._bTurning && overlaps(blades, mount)) this._refuseBlades();
        drop(blades, this.nodeAfloat);
      },
    });
  }

  private _refuseBlades(): void {
    const bLoose = this.count >= BUMPS;
    const line = bLoose ? startOver('停不下来，装不上了\n……重来吧') : '得等它停下来再装';
    cutScene(this, say(this.nodeRole, line, { hold: 2.5, ...BESIDE }));
  }

  // --- the boat

  onTouchButtonHuDong(): void {
    const { nodeRole: hero, nodeFan: fan, nodeShip: ship } = this;
    if (this.whieelTruning) cutScene(this, ship.trip(hero, true, seq(), seq()));
    else if (carriedBy(hero) && !fan._bFanBad) this._sailByFan();
    else remark(hero, '帆船纹丝不动！');
  }

  private _sailByFan(): void {
    const { nodeRole: hero, nodeFan: fan, nodeShip: ship } = this;
    const switchOn = call(() => {
      fan.openFan = true;
      ship.setSail(true);
    });
    const overheat = later(() => {
      ship.setSail(false);
      return fan.playMaoYan();
    });
    cutScene(
      this,
      ship.trip(hero, false, switchOn, overheat),
      call(() => remark(hero, startOver('这风扇太小了，\n有转盘那么大就好了……重来吧'), 2.5)),
      on(this.getCameraNode(), tweenTo(0.6, { x: 0 })),
    );
  }
}
