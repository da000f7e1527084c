import {
  backOut,
  call,
  delay,
  fadeOut,
  fadeTo,
  later,
  moveBy,
  on,
  put,
  quadIn,
  repeat,
  scaleTo,
  seq,
} from '@/engine';
import { bind, registerTouchHandler } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  AnswersTry,
  appear,
  cutScene,
  lastWord,
  Remarks,
  remark,
  say,
  sound,
  TRIED,
  wobble,
} from '@/level/kit';
import { rattle } from '@/level/kit/doors/rattle';
import { LeavesAtWin } from '@/level/motion/LeavesAtWin';
import { ClockLevel } from '@/sets/clockShop';

const OPENING_HOUR = 9;
/** When it really is, and seconds for each hour that the clock goes back. */
const TRUE_HOUR = 1;
const REWIND = 0.13;
/** Pixels from which the sign drops. */
const SIGN_DROP = 260;
/** From inside. */
const KNOCKS = 2;
/** Where he looks out between the goods, seen from the door, and how large. */
const SHOP_WINDOW = { x: -94, y: 58 };
const SMALL = 0.56;
const SOUND = { tick: 100, shut: 205, sign: 107 };
/** How dark it is from midnight on, hour by hour. */
const DARKNESS = [
  ...[200, 190, 180, 165, 145, 115, 80, 45, 20, 0, 0, 0],
  ...[0, 0, 0, 0, 0, 0, 35, 75, 115, 145, 170, 190],
];

/** From the shop's door to the tip of its bubble's tail. */
const BEFORE_SIGN = { x: 0, y: 196 };

/** What is heard from behind the shutter, hour by hour, and from who still goes on when it is open. */
const CLOCKWORK: Record<number, string> = {
  2: '呼……呼……',
  3: '谁大半夜\n拿头撞钟？',
  4: '我梦见自己\n是一口钟……',
  5: '别撞了，\n再睡五分钟！',
  6: '喔喔喔——\n公鸡都被你撞醒了',
  7: '刷牙呢！\n咕噜咕噜……',
  8: '裤子！\n我裤子呢？！',
  9: '9点开门了',
  10: '时间不要钱吗？\n别撞啦！',
  12: '又饿了！\n我刚吃完早饭！',
  18: '该下班了……\n我上班了吗？',
  0: '一天没了！\n一个客人也没进来！',
};

/** What he hears at the door, or at a knock, before that. */
const ASLEEP = ['呼……呼……\n9点再来……', '牌子上写着呢！\n……呼……', '嫌慢？\n去催那口钟……'];

/** The block's, to who takes it for a button. Above it is the clock, and below it he may stand. */
const NO_BUTTON = ['我不是按钮！\n我只会左右溜达~', '手指太软，\n来点硬的！'];
const BESIDE_BLOCK = { at: { x: 70, y: -20 }, toThe: 'right', below: true } as const;

/** What the goods in the windows say for themselves, while the shop is shut and when it is open. */
const GOODS = {
  teddy: {
    shut: ['嘘！老板醒了，\n我就得装玩具', '九点前我是熊，\n九点后我是货'],
    open: ['（一动不动）', '（我是玩具，\n我不会说话）'],
  },
  cake: {
    shut: ['看可以，\n别舔玻璃！', '九点才开门？\n我八点就过期了！'],
    open: ['昨天的蛋糕，\n今天的价！', '别买我！\n买那只熊！'],
  },
};

/** The cake's, to who is a ware like itself from now on. */
const WELCOME = '你几点过期？';

/** 商店9点开门营业 Nobody waits until nine: the hero butts the clock on, and the block slides under the hours. */
export class map018 extends ClockLevel {
  nodeNight = bind();
  bDoorOpened = false;
  private readonly _asleep = new Remarks(ASLEEP);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeNight.opacity = DARKNESS[1];
    for (const node of [this.nodeDoorEnd, this.find('shop')!]) node.on(TRIED, this._knock, this);
    for (const [name, { shut, open }] of Object.entries(GOODS)) {
      const goods = this.find(name)!;
      const [early, late] = [new Remarks(shut), new Remarks(open)];
      goods.addComponent(AnswersTry);
      goods.on(TRIED, () => (this.bDoorOpened ? late : early).by(goods));
    }
    const block = this.find('box')!;
    const noButton = new Remarks(NO_BUTTON);
    registerTouchHandler(block, (event) => {
      if (event.isClick()) noButton.by(block, 1.4, BESIDE_BLOCK);
    });
    this.nodeTimeParent.on(TRIED, () => remark(this.nodeRole, '挂得太高，\n手够不着~'));
  }

  override onMsgClosed(): void {
    super.onMsgClosed();
    this._knock();
  }

  private _knock(): void {
    if (!this.bDoorOpened) this._asleep.by(this.nodeDoorEnd, 1.6, { at: BEFORE_SIGN });
  }

  override _onHour(hours: number): void {
    this.nodeNight.runAction(fadeTo(0.4, DARKNESS[hours]));
    const line = CLOCKWORK[hours];
    if (this.bCelebrated) return;
    if (line) cutScene(this, say(this.nodeDoorEnd, line, { hold: 1.4, at: BEFORE_SIGN }));
    if (hours !== OPENING_HOUR || this.bDoorOpened) return;
    this.bDoorOpened = true;
    this.nodeDoorLock.active = false;
    this._exit.enabled = true;
    this.sendMsg(GameMsgStrs[GameMsgIds.openDoor]);
  }

  /** The clock as well, until the shop is what is worth seeing. */
  override get winView(): WinView {
    const bShut = this.bCelebrated && this.nodeDoorLock.active;
    return bShut
      ? { at: this.find('cake')!, above: 0, width: 500 }
      : { at: this.nodeRole, above: 150, width: 800 };
  }

  /** Nobody butts the clock any more: it goes back to what is right, and the shop shuts with him inside. */
  override celebrateWin(): void {
    for (const node of [this.nodeTimeParent, this.find('bar')!]) node.removeComponent(LeavesAtWin);
    super.celebrateWin();
    const { nodeRole: hero, nodeDoorEnd: door, nodeDoorLock: sign } = this;
    const turnBack = () => {
      this._count1--;
      this.refreshTime();
    };
    cutScene(
      this,
      delay(1),
      later(() => {
        const hours = (Number(this.labelTime1.text) - TRUE_HOUR + 24) % 24;
        return repeat(hours, seq(call(turnBack), sound(SOUND.tick), delay(REWIND)));
      }),
      delay(0.4),
      on(hero, fadeOut(0.15)),
      call(() => door.getComponent(GameDoorEnd)!.doClose()),
      sound(SOUND.shut),
      delay(0.4),
      appear(sign),
      on(sign, put({ y: sign.y + SIGN_DROP }), moveBy(0.35, 0, -SIGN_DROP).ease(quadIn)),
      sound(SOUND.sign),
      delay(0.4),
      repeat(
        KNOCKS,
        seq(
          call(() => wobble(door)),
          call(() => rattle(sign, undefined, 8)),
          delay(0.7),
        ),
      ),
      call(() => this._role.holdPose('dismayed')),
      on(this._role.spineRef, put({ ...SHOP_WINDOW, scale: 0 })),
      on(hero, put({ opacity: 255 })),
      on(this._role.spineRef, scaleTo(0.3, SMALL).ease(backOut)),
      delay(0.4),
      lastWord(this.find('cake')!, WELCOME, { at: { x: 46, y: 4 }, toThe: 'right' }),
    );
  }
}
