import { bind } from '@/framework';
import type { TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, pose } from '@/level/kit';
import { BeeLevel, floatAway, holdStill, letGo, type Word } from '@/stages/line/kit';

/** The one that waits under him. */
const SHARK = 'shark';
const LOW = { at: { x: 44, y: -4 }, toThe: 'right' } as const;

/** The hero lets go of his balloon when the stroke ends: he needs a floor as well as a roof. */
export class map3052 extends BeeLevel {
  nodeBalloons = bind();

  override advice = '我一松手就掉下去了！';
  override taunt: Word = ['CC_nodeBeeMaker', '海景房，不关窗！'];
  override cheer = [SHARK, '没人？那我改天再来', LOW] as const;
  override siege = [[SHARK, '楼下的！有人在家吗？', LOW], '没人！'] as const;

  override init(): void {
    holdStill(this.nodeRole);
    cutScene(this, pose(this.nodeRole, 'zhuaqiqiu'));
    this.greet(1.2, this.utter('手好酸，快抓不住了……'));
  }

  override onFirstStroke(): void {
    letGo(this.nodeRole);
    this._role.dropPose();
    floatAway(this.nodeBalloons);
  }

  /** Whoever has him for dinner has the word. */
  override mourn(loss: TriggerPayload): void {
    if (loss.harm === 'drown') this.taunt = [SHARK, '天上掉外卖啦！'];
    super.mourn(loss);
  }
}
