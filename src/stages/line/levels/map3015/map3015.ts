import { backOut, call, delay, later, moveTo, type Node, on, seq } from '@/engine';
import { bind } from '@/framework';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { AnswersTry, animate, cutScene, Retort, remark } from '@/level/kit';
import { holdStill, LineLevel, letGo, tune, type Word } from '@/stages/line/kit';

/** The countdown is above him. */
const BESIDE_HIM = { at: { x: -40, y: 60 }, toThe: 'left' } as const;
/** Seconds from the first stroke on, and what is said then while he holds out. */
const SMALL_TALK: [at: number, word: Word][] = [
  [2, ['CC_nodeShrimp', '新来的？也是来涮的？']],
  [4.2, ['CC_nodeRole', '涮？这不是岩浆吗？', BESIDE_HIM]],
  [6.4, ['CC_nodeShrimp', '再煮几秒，你就懂了~']],
];
/** Pixels above his feet, and seconds. */
const CHOPSTICKS = { above: 84, seconds: 0.5 };
const BESIDE_THEM = { at: { x: 24, y: -28 }, toThe: 'right' } as const;

/**
 * The boards under the hero give way, and the stroke is as slippery as soap: it has to hook on. What he takes for lava is
 * somebody's hotpot, and the countdown is its cook's.
 */
export class map3015 extends LineLevel {
  nodePlatform0 = bind();
  nodePlatform1 = bind();
  nodeShrimp = bind();
  nodeChopsticks = bind();

  override advice = ['从脚底下兜住我！可这线滑得很……', '两头挂在山尖上，从脚底下兜住我！'];
  override taunt = '线没接住我，差点熟了！';
  override cheer = ['CC_nodeShrimp', '火锅好啦，开饭！'] as const;
  override bHoldsOut = true;

  override init(): void {
    const { nodeRole: hero } = this;
    holdStill(this.nodePlatform0, this.nodePlatform1);
    hero.addComponent(AnswersTry);
    hero.addComponent(Retort, { line: ['别晃！', '脚底下……\n咔嚓一声？'] });
  }

  override onFirstStroke(stroke: Node): void {
    letGo(this.nodePlatform0, this.nodePlatform1);
    tune(stroke, { density: 10, friction: 0 });
    animate(this.nodeRole, 'jingxia', 'wuerduo');
    for (const [at, word] of SMALL_TALK) {
      const unlessDown = later(() => (this.isDown ? seq() : this.utter(word, { hold: 1.8 })));
      cutScene(this, delay(at), unlessDown);
    }
  }

  override mourn(loss: TriggerPayload): void {
    super.mourn(loss);
    remark(this.nodeShrimp, '欢迎下锅~', 2);
  }

  override applaud(): void {
    super.applaud();
    const { nodeChopsticks: chopsticks, nodeRole: hero } = this;
    chopsticks.active = true;
    chopsticks.x = hero.x;
    const reach = moveTo(CHOPSTICKS.seconds, hero.x, hero.y + CHOPSTICKS.above);
    cutScene(this, on(chopsticks, reach.ease(backOut)));
  }

  override celebrateWin(): void {
    super.celebrateWin();
    this.speakOnCard(
      this.utter(['CC_nodeChopsticks', '哇，夹到活丸子！', BESIDE_THEM]),
      call(() => remark(this.nodeRole, '我不是丸子！', 2, BESIDE_HIM)),
    );
  }
}
