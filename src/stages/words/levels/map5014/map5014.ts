import { backOut, call, delay, fadeOut, meanwhile, moveTo, on, put, scaleTo } from '@/engine';
import { bind } from '@/framework';
import { appear, cutScene, hush, say, sound } from '@/level/kit';
import { SentenceLevel } from '@/stages/words/kit/sentence';

const SHUTTER = 190;

/** A wild chase, by a snail's lights. */
const CHASE = { seconds: 5, x: -414 };

/** 拼出正确的句子. 龟壳上的小蜗牛居然嫌乌龟快: everybody would say 慢, but for a snail this is a wild ride. */
export class map5014 extends SentenceLevel {
  nodeFlash = bind();
  nodeTicket = bind();
  nodePatrol = bind();

  readonly winStr = '0121456789';
  maxWordCount = 13;
  protected readonly answers = { right: '师傅，超速啦！', wrong: '听得我更晕了……' };
  protected override readonly untrue = {
    '0121456783': '慢？！我都快吐了！',
    '01214567810': '重？是它驮着我！',
    '0121156783': '兔子？坐车的是我！',
    '0121156789': '兔子？坐车的是我！',
    '7856012149': '它才不嫌我快呢！',
    '7856012143': '它才不嫌我慢呢！',
    '78560121410': '才两克，\n它还嫌我重？！',
  };
  protected override readonly keepsAnyStart = true;
  protected override readonly poked = '抓紧……\n要飞出去了……';
  protected override readonly asides = {
    11: '兔子？早被甩没影了',
  };

  /** The camera at the roadside agrees with the snail. */
  protected override _showPunchLine(): void {
    cutScene(
      this,
      delay(0.3),
      sound(SHUTTER),
      on(this.nodeFlash, put({ opacity: 255 }), fadeOut(0.35)),
      appear(this.nodeTicket),
      on(this.nodeTicket, put({ scale: 0 }), scaleTo(0.3, 1).ease(backOut)),
    );
  }

  /** And the police is after them. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodePatrol: patrol, nodeSpeaker: snail } = this;
    cutScene(
      this,
      hush(snail),
      delay(0.6),
      // The patrol is to be heard on the card.
      call(() => (this.bCelebrated = false)),
      appear(patrol),
      meanwhile(on(patrol, moveTo(CHASE.seconds, CHASE.x, patrol.y))),
      delay(CHASE.seconds * 0.6),
      say(patrol, '前面那辆龟，\n靠边停！', { stays: true, toThe: 'right' }),
    );
  }
}
