import { bind } from '@/framework';
import { cutScene, play } from '@/level/kit';
import { BeeLevel, floatAway, holdStill, letGo, tune } from '@/stages/line/kit';

const BESIDE_HIM = { at: { x: -46, y: 36 }, toThe: 'left' } as const;

/** The hero stands on a jetty. A tent that hangs there lets the bees in from below: it needs a long leg down to the meadow. */
export class map3053 extends BeeLevel {
  nodeMonster = bind();
  nodeBalloons = bind();

  override taunt = ['CC_nodeMonster', '这回我落哪儿？', BESIDE_HIM] as const;
  override cheer = '天上还会掉什么？';

  override init(): void {
    holdStill(this.nodeMonster);
    // At his usual weight he would kick so light a stroke away.
    tune(this.nodeMonster, { density: 0.1 });
    cutScene(this, play(this.nodeMonster, 'zhuaqiqiu'));
  }

  override onFirstStroke(): void {
    letGo(this.nodeMonster);
    floatAway(this.nodeBalloons);
    cutScene(this, play(this.nodeMonster, 'jump01', 'shengqi_idle'));
  }
}
