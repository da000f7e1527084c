import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { showLevelTip, UNDERFOOT } from '@/level/showLevelTip';
import { ClockLevel } from '@/sets/clockShop';

const OPENING_HOUR = 9;

/** 商店9点开门营业 Nobody waits until nine: the hero butts the clock on, and the block slides under the hours. */
export class map018 extends ClockLevel {
  bDoorOpened = false;

  override _onHour(hours: number): void {
    if (hours !== OPENING_HOUR || this.bDoorOpened) return;
    this.bDoorOpened = true;
    this.nodeDoorLock.active = false;
    this._exit.enabled = true;
    showLevelTip('9点开门了', UNDERFOOT);
    this.sendMsg(GameMsgStrs[GameMsgIds.openDoor]);
  }
}
