import { fadeTo } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, remark, say, TRIED } from '@/level/kit';
import { ClockLevel } from '@/sets/clockShop';

const OPENING_HOUR = 9;
/** How dark it is from midnight on, hour by hour; from the last on it is day. */
const DARKNESS = [200, 190, 180, 165, 145, 115, 80, 45, 20, 0];

/** From the shop's door to the tip of its bubble's tail. */
const BEFORE_SIGN = { x: 0, y: 196 };

/** What is heard from behind the shutter, hour by hour. */
const MORNING: Record<number, string> = {
  2: '呼……呼……',
  3: '谁大半夜\n拿头撞钟？',
  4: '我梦见自己\n是一口钟……',
  5: '别撞了，\n再睡五分钟！',
  6: '喔喔喔——\n公鸡都被你撞醒了',
  7: '刷牙呢！\n咕噜咕噜……',
  8: '裤子！\n我裤子呢？！',
  9: '9点开门了',
  10: '时间不要钱吗？\n别撞啦！',
};

/** What he hears at the door, or at a knock, before that. */
const ASLEEP = ['呼……呼……\n9点再来……', '牌子上写着呢！\n……呼……', '嫌慢？\n去催那口钟……'];

/** 商店9点开门营业 Nobody waits until nine: the hero butts the clock on, and the block slides under the hours. */
export class map018 extends ClockLevel {
  nodeNight = bind();
  bDoorOpened = false;
  private _knocks = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeNight.opacity = DARKNESS[1];
    for (const node of [this.nodeDoorEnd, this.find('shop')!]) node.on(TRIED, this._knock, this);
    this.nodeTimeParent.on(TRIED, () => remark(this.nodeRole, '挂得太高，\n手够不着~'));
  }

  override onMsgClosed(): void {
    super.onMsgClosed();
    this._knock();
  }

  private _knock(): void {
    if (this.bDoorOpened) return;
    const line = ASLEEP[Math.min(this._knocks++, ASLEEP.length - 1)];
    remark(this.nodeDoorEnd, line, 1.6, { at: BEFORE_SIGN });
  }

  override _onHour(hours: number): void {
    this.nodeNight.runAction(fadeTo(0.4, DARKNESS[hours] ?? 0));
    const line = MORNING[hours];
    if (line) cutScene(this, say(this.nodeDoorEnd, line, { hold: 1.4, at: BEFORE_SIGN }));
    if (hours !== OPENING_HOUR || this.bDoorOpened) return;
    this.bDoorOpened = true;
    this.nodeDoorLock.active = false;
    this._exit.enabled = true;
    this.sendMsg(GameMsgStrs[GameMsgIds.openDoor]);
  }
}
