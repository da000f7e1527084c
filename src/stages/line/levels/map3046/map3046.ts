import { bind } from '@/framework';
import { DOWN, floatAway, holdStill, letGo, tune, UfoLevel } from '@/stages/line/kit';

const LOW = { at: { x: -40, y: 0 }, toThe: 'left' } as const;

/** The door falls when the egg does, and as fast. One stroke must catch both, and balance on the only rock. */
export class map3046 extends UfoLevel {
  nodeDoorEnd = bind();
  nodeBalloons = bind();

  override taunt = ['shark', '买门送蛋？谢谢！', LOW] as const;
  override cheer = ['CC_nodeDoorEnd', '这船，连我都渡！'] as const;
  override drop = { velocity: DOWN };

  override init(): void {
    tune(this.nodeDoorEnd, { gravityScale: 3 });
    holdStill(this.nodeDoorEnd);
  }

  override onFirstStroke(): void {
    letGo(this.nodeDoorEnd);
    floatAway(this.nodeBalloons);
  }
}
