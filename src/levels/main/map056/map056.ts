import { call, delay, meanwhile, type Node } from '@/engine';
import {
  bind,
  bindSeries,
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  COSTUME_FIT,
  cutScene,
  type Draggable,
  dragAndDrop,
  figureOf,
  fling,
  GROUND_Y,
  hit,
  hush,
  lockHero,
  lose,
  onTap,
  play,
  remark,
  say,
  setBodily,
  sound,
  vanish,
  walkTo,
  wear,
  wobble,
  wornBy,
} from '@/level/kit';
import { handOver, spill } from './packetSteps';
import { Swings } from './Swings';

const RATTLE_SOUND = 220;
const PACKET_SOUND = 143;
const SWINGS_TO_SPILL = 5;
/** Where the finger can take the hero, and where what he takes off comes to lie: on the screen, before the monster. */
const ROOM = { left: -480, right: 480, bottom: GROUND_Y, top: 190 };
const FLOOR = { left: -460, right: 270 };
const OUTSIDE_X = 740;
/** What he thinks of each thing when he has it on. */
const FEELS = [
  '红是红，可不是包',
  '大吉大利……不收橘子？',
  '红包卡在里面了，晃得出来吗？',
  '敲锣打鼓也没用',
];

/** 送个红包. The packets stick in a pot: put it on, and shake whoever is in it. */
export class map056 extends mapBase {
  nodeMonster = bind();
  nodeDoorFalse = bind();
  nodeDoorEnd = bind();
  nodeHang = bindSeries();
  nodeHangMapRoot = bind();
  nodePotFull = bind();
  nodePotEmpty = bind();
  nodeRedPackets = bind();

  private _drag: Draggable | null = null;
  /** Of the touch that holds him now. */
  private _swings = new Swings();
  private _bGetRedPacket = false;
  private _bPaid = false;
  private _bMonsterLeave = false;
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._offerItems();
    this.controls.onFirstMove(() => this.tryPlayBegin());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.doFail });
  }

  override update(dt: number): void {
    super.update(dt);
    for (const item of this.nodeHangMapRoot?.children ?? []) {
      item.x = Tools.clampf(item.x, FLOOR.left, FLOOR.right);
    }
  }

  // --- the things to wear

  private get _bWearsFullPot(): boolean {
    const worn = wornBy(this.nodeRole);
    return !this._bGetRedPacket && !!worn && this.nodePotFull.isDescendantOf(worn);
  }

  /** What he wears takes no taps: a finger there is meant for him. */
  private _offerItems(worn?: Node): void {
    for (const item of this.nodeHang) {
      unregisterTouchHandler(item);
      if (item !== worn) onTap(item, () => this.touchHangNode(item));
    }
  }

  touchHangNode(item: Node): void {
    if (this._bEnd || (this._drag?.isCarried && this._bWearsFullPot)) return;
    const hero = this.nodeRole;
    this._offerItems(item);
    cutScene(this, wear(hero, item, 'hang01', COSTUME_FIT));
    // Before the monster has asked, nobody thinks of packets.
    if (this._drag) this._comment(item);
  }

  private _comment(worn: Node | null): void {
    if (!worn || this._bGetRedPacket) return;
    cutScene(this, say(this.nodeRole, FEELS[this.nodeHang.indexOf(worn)], { hold: 2 }));
  }

  // --- the hero in the player's hand

  private _letHeroBeHeld(): void {
    this._drag = dragAndDrop(this.nodeRole, { solid: true, bounds: ROOM, miss: 'stay' });
    registerTouchHandler(this.nodeRole, this.touchRole, this);
    this._comment(wornBy(this.nodeRole));
  }

  touchRole(event: EventTouchEx): void {
    if (event.name === 'began') this._swings = new Swings();
    if (event.name !== 'moved' || !this._swings.handleRoleMove(event.getDelta().x)) return;
    const bRattles = this._bWearsFullPot;
    wobble(this.nodeRole, bRattles ? RATTLE_SOUND : null);
    if (this._swings.count < SWINGS_TO_SPILL) return;
    if (bRattles) this.tryShowRedPacket();
    else remark(this.nodeRole, '别晃了，我身上没钱！');
  }

  // --- the packets

  tryShowRedPacket(): void {
    this._bGetRedPacket = true;
    this._swings = new Swings();
    cutScene(
      this,
      hush(this.nodeRole),
      sound(PACKET_SOUND),
      vanish(this.nodePotFull),
      appear(this.nodePotEmpty),
    );
    for (const [n, packet] of this.nodeRedPackets.children.entries()) {
      const offer = () => onTap(packet, () => this.touchRedPacket(packet));
      cutScene(this, spill(packet, n, this.nodeRole), call(offer));
    }
  }

  touchRedPacket(packet: Node): void {
    if (this._bEnd || this._bMonsterLeave) return;
    unregisterTouchHandler(packet);
    cutScene(
      this,
      handOver(packet, this.nodeMonster),
      call(() => this.doMonsterLeave()),
    );
  }

  // --- the monster

  tryPlayBegin(): void {
    const monster = this.nodeMonster;
    const figure = figureOf(monster)!;
    figure.setMix('walk', 'idle', 0.2);
    for (const next of ['walk', 'idle2']) figure.setMix('idle', next, 0.1);
    cutScene(
      this,
      walkTo(monster, this.nodeDoorEnd.x, { seconds: 1 }),
      call(() => this._letHeroBeHeld()),
      delay(0.3),
      say(monster, '恭喜发财，红包拿来！', { stays: true }),
    );
  }

  doMonsterLeave(): void {
    if (this._bPaid || this._bEnd) return;
    this._bPaid = true;
    const monster = this.nodeMonster;
    setBodily(monster, false);
    cutScene(
      this,
      sound(PACKET_SOUND),
      hush(monster),
      meanwhile(walkTo(monster, OUTSIDE_X, { seconds: 1 })),
      delay(0.2),
      call(() => void (this._bMonsterLeave = true)),
      appear(this.nodeDoorEnd),
      vanish(this.nodeDoorFalse),
    );
  }

  /** The hero has touched him. */
  doFail(): void {
    const hero = this.nodeRole;
    this._bEnd = true;
    if (this._drag) this._drag.enabled = false;
    unregisterTouchHandler(hero);
    cutScene(
      this,
      lockHero(),
      hush(hero),
      hit(hero),
      fling(hero),
      play(this.nodeMonster, 'idle2'),
      lose(0.8),
    );
  }
}
