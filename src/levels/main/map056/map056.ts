import { call, delay, meanwhile, type Node } from '@/engine';
import {
  bind,
  bindSeries,
  type EventTouchEx,
  registerTouchHandler,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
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
  play,
  remark,
  say,
  setBodily,
  sound,
  vanish,
  Wardrobe,
  walkTo,
  wobble,
  wornBy,
} from '@/level/kit';
import { PotSwings } from './PotSwings';
import { handOver, spill } from './packetSteps';

const RATTLE_SOUND = 220;
const PACKET_SOUND = 143;
const SWINGS_TO_SPILL = 5;
/** Where the finger can take the hero. */
const ROOM = { left: -480, right: 480, bottom: GROUND_Y, top: 190 };
const OUTSIDE_X = 740;

/** 送个红包. The packets stick in a pot: put it on, and shake whoever is in it. */
export class map056 extends mapBase {
  nodeMonster = bind();
  nodeDoorFalse = bind();
  nodeDoorEnd = bind();
  nodeHang = bindSeries();
  nodeHangMapRoot = bind(Wardrobe);
  nodePotFull = bind();
  nodePotEmpty = bind();
  nodeRedPackets = bind();

  private _drag: Draggable | null = null;
  /** Of the touch that holds him now. */
  private _swings = new PotSwings();
  /** The packets are out of the pot. */
  bGetRedPacket = false;
  private _bPaid = false;
  private _bMonsterLeave = false;
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const wardrobe = this.nodeHangMapRoot;
    wardrobe.when = () => !this._bEnd && !(this._drag?.isCarried && this._bWearsFullPot);
    this.controls.onFirstMove(() => this.tryPlayBegin());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.doFail });
  }

  // --- the things to wear

  private get _bWearsFullPot(): boolean {
    const worn = wornBy(this.nodeRole);
    return !this.bGetRedPacket && !!worn && this.nodePotFull.isDescendantOf(worn);
  }

  // --- the hero in the player's hand

  private _letHeroBeHeld(): void {
    this._drag = dragAndDrop(this.nodeRole, { solid: true, bounds: ROOM, miss: 'stay' });
    registerTouchHandler(this.nodeRole, this.touchRole, this);
  }

  touchRole(event: EventTouchEx): void {
    if (event.name === 'began') this._swings = new PotSwings();
    if (event.isPull() && this._bWearsFullPot && this._swings._turnBodyCount === 0)
      remark(this.nodeRole, '光拎没用，\n左右晃晃我！');
    if (event.name !== 'moved' || !this._drag!.isCarried || !this._bWearsFullPot) return;
    if (!this._swings.handleRoleMove(event.getDelta().x)) return;
    wobble(this.nodeRole, RATTLE_SOUND);
    if (this._swings._turnBodyCount >= SWINGS_TO_SPILL) this.tryShowRedPacket();
  }

  // --- the packets

  tryShowRedPacket(): void {
    this.bGetRedPacket = true;
    cutScene(
      this,
      hush(this.nodeRole),
      sound(PACKET_SOUND),
      vanish(this.nodePotFull),
      appear(this.nodePotEmpty),
    );
    for (const [n, packet] of this.nodeRedPackets.children.entries()) {
      cutScene(
        this,
        spill(packet, n, this.nodeRole),
        call(() => this._offer(packet)),
      );
    }
  }

  /** Tapped it flies to him; it can as well be handed over. */
  private _offer(packet: Node): void {
    const give = () => this.touchRedPacket(packet);
    dragAndDrop(packet, {
      onTap: give,
      targets: [{ at: this.nodeMonster, when: () => !this._bMonsterLeave, onDrop: give }],
      miss: 'fall',
      floor: GROUND_Y - 3,
    });
  }

  touchRedPacket(packet: Node): void {
    if (this._bEnd || this._bMonsterLeave) {
      wobble(packet);
      return;
    }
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
      say(monster, '恭喜发财，\n红包拿来！', { stays: true }),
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
      meanwhile(say(monster, '发财啦！\n发财啦！', { hold: 1 })),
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
