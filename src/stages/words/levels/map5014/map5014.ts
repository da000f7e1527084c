import { backOut, delay, fadeOut, meanwhile, moveTo, on, put, scaleTo } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { appear, cutScene, hush, lastWord, sound } from '@/level/kit';
import { SentenceLevel } from '@/stages/words/kit/sentence';

const SHUTTER = 190;

/** Of the police snail, from its middle. */
const HEAD = { x: 0, y: 86 };
/** A wild chase, by a snail's lights. */
const CHASE = { seconds: 3, x: -146 };

/** What it says to who complains of whom; the first that fits. */
const OBJECTIONS: readonly [RegExp, string][] = [
  [/上的小兔子/, '兔子？坐车的是我！'],
  [/小兔子/, '兔子哪追得上我们！'],
  [/小蜗牛居然嫌.*乌龟慢$/, '慢？！我都快吐了！'],
  [/小蜗牛居然嫌.*乌龟重$/, '重？是它驮着我！'],
  [/小蜗牛居然嫌.*龟壳重$/, '壳重又不是我背！'],
  [/小蜗牛居然嫌.*龟壳慢$/, '慢？壳又没长腿！'],
  [/乌龟居然嫌.*小蜗牛快$/, '它才不嫌我快呢！'],
  [/乌龟居然嫌.*小蜗牛慢$/, '它才不嫌我慢呢！'],
  [/乌龟居然嫌.*小蜗牛重$/, '才两克还嫌我重？！'],
  [/乌龟居然嫌.*龟壳[慢重]$/, '那是它家，它不嫌！'],
  [/龟壳居然嫌.*[慢重]$/, '壳可不会嫌人！'],
];

/** 拼出正确的句子. 龟壳上的小蜗牛居然嫌乌龟快: everybody would say 慢, but for a snail this is a wild ride. */
export class map5014 extends SentenceLevel {
  nodeFlash = bind();
  nodeTicket = bind();
  nodePatrol = bind();
  /** In the middle of what the card of the win shows. */
  nodeCard = bind();

  readonly winStr = '0121456789';
  maxWordCount = 13;
  protected readonly answers = { right: '师傅，超速啦！', wrong: '听得我更晕了……' };
  protected override readonly keepsAnyStart = true;
  protected override readonly poked = '抓紧……\n要飞出去了……';
  protected override readonly asides = {
    11: '兔子？早被甩没影了',
  };

  /** Close by, so that one can read what the police says. */
  protected override readonly caption = { x: 96, y: 14, width: 215 };
  override get winView(): WinView {
    return { at: this.nodeCard, above: 12, width: 750 };
  }

  protected override objection(): string {
    const sentence = this.nodeText.node.children.map(({ name }) => name).join('');
    return OBJECTIONS.find(([claim]) => claim.test(sentence))?.[1] ?? super.objection();
  }

  /** The camera at the roadside agrees with the snail, and the police is after them. */
  protected override _showPunchLine(): void {
    const { nodePatrol: patrol } = this;
    cutScene(
      this,
      delay(0.3),
      sound(SHUTTER),
      on(this.nodeFlash, put({ opacity: 255 }), fadeOut(0.35)),
      appear(this.nodeTicket, patrol),
      meanwhile(on(patrol, moveTo(CHASE.seconds, CHASE.x, patrol.y))),
      on(this.nodeTicket, put({ scale: 0 }), scaleTo(0.3, 1).ease(backOut)),
    );
  }

  override celebrateWin(): void {
    super.celebrateWin();
    cutScene(
      this,
      hush(this.nodeSpeaker),
      delay(0.8),
      lastWord(this.nodePatrol, '那辆龟，\n靠边停！', { at: HEAD, toThe: 'right' }),
    );
  }
}
