import { type Action, backOut, call, delay, later, type Node, on, scaleTo, until } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBodyMsgBottom } from '@/level/components/GameBodyMsgBottom';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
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
  lockHero,
  overlaps,
  remark,
  say,
  sound,
  standsAt,
  startOver,
  vanish,
} from '@/level/kit';
import { showLevelTip } from '@/level/showLevelTip';
import { rock, Wheel } from '@/sets/wheel';
import { mgrSound } from '@/shell/sound/mgrSound';
import { drop, WITHIN_REACH } from './drop';
import { Fan } from './Fan';
import { BOAT } from './layout';
import { Voyage } from './Voyage';

const SOUND = { bump: 108, prize: 116, sprung: 120, mounted: 271, wind: 193 };
/** Between which angles the first spin ends (the boat), the second (the fan), and any other. */
const TARGETS = [
  [-180, -90],
  [-55, 55],
  [-180, 60],
] as const;
const SPIN_TIME = 2;
/** Degrees of the wheel that give the fan. */
const FAN_SECTOR = 120;
/** So many bumps during one spin break the wheel loose. */
const BUMPS = 3;
const NO_WIND = startOver('停不下来了，\n可惜一点风都没有……重来吧');
/** His words keep clear of the block above him. */
const BESIDE = { at: { x: 72, y: 62 }, toThe: 'right' } as const;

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
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2 });
    this._offerBlades();
    this.buttonHuDong.showWhile(
      () =>
        ship._bShipRady &&
        !ship._bStart &&
        !ship.isAcross &&
        standsAt(hero, ship.node, BOAT.length / 2) &&
        Math.abs(hero.y - GROUND_Y) < 10,
    );
    cutScene(
      this,
      until(() => fan.isLoose && overlaps(hero, fan.node)),
      call(() => fan.letBe()),
      lockHero(),
      carry(hero, fan.node, { bMayJump: true }),
      freeHero(),
    );
  }

  // --- the wheel

  /** He has bumped the block. */
  onMsgGameMap2(): void {
    const { nodeWheelTrigger: lever, nodeWheelTriggerBox: block } = this;
    mgrSound.play(SOUND.bump);
    if (this._bTurning) {
      rock(lever, block, this._boxY);
      this._strain();
      return;
    }
    this.count = 0;
    this._bTurning = true;
    rock(lever, block, this._boxY, () => this.doTurn());
    this._blow(this.wheelHasFan);
  }

  doTurn(): void {
    const [from, to] = TARGETS[Math.min(this.turnCount++, TARGETS.length - 1)];
    this.nodeWheel.spinTo(Tools.random(from, to), () => this.turnFinish(), SPIN_TIME);
  }

  turnFinish(): void {
    const { nodeFanItem: fanItem, nodeShipItem: shipItem } = this;
    this._blow(false);
    if (this.nodeWheel.isTopUnder(this.nodeWheelHand, FAN_SECTOR)) {
      this._give(fanItem, [1.2, 1], this.nodeFan.jumpDownFrom(fanItem));
    } else this._give(shipItem, [1.1, 0], this.nodeShip.launch());
  }

  /** Each prize is there once. Its picture goes through two sizes, and then the thing itself comes. */
  private _give(prize: Node, sizes: number[], comes: Action): void {
    const endSpin = call(() => (this._bTurning = this.count >= BUMPS));
    const throb = on(prize, ...sizes.map((size) => scaleTo(0.2, size * prize.scale)));
    if (prize.active) cutScene(this, throb, sound(SOUND.prize), vanish(prize), endSpin, comes);
    else cutScene(this, endSpin);
  }

  /** A bump during a spin is more than the gears can take. */
  private _strain(): void {
    const { nodeWheelTriggerBox: block, nodeBoxAni: spring } = this;
    cutScene(this, hit(this.nodeWheelTrigger, { scale: 0.3 * ++this.count }));
    if (this.count < BUMPS) {
      remark(this.nodeRole, '连着顶会散架！', 1, BESIDE);
      return;
    }
    block.removeComponent(GameBodyMsgBottom);
    this.whieelTruning = this.wheelHasFan;
    this.nodeWheel.breakLoose();
    this._blow(this.whieelTruning);
    cutScene(
      this,
      appear(this.nodeBoxSmoke),
      delay(1.2),
      sound(SOUND.sprung),
      call(() => changeLook(block)),
      appear(spring),
      on(spring, scaleTo(0.65, 1).ease(backOut)),
      later(() => (this.whieelTruning ? [] : say(this.nodeRole, NO_WIND, BESIDE))),
    );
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
        if (overlaps(blades, mount)) remark(this.nodeRole, '转着呢，装不上！', 1.4, BESIDE);
        drop(blades, this.nodeAfloat);
      },
    });
  }

  // --- the boat

  onTouchButtonHuDong(): void {
    const { nodeRole: hero, nodeFan: fan, nodeShip: ship } = this;
    if (this.whieelTruning) cutScene(this, ship.trip(hero, true));
    else if (carriedBy(hero) && !fan._bFanBad) this._sailByFan();
    else showLevelTip('帆船纹丝不动！');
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
      say(hero, startOver('风太小，扇叶也没了……重来吧')),
    );
  }
}
