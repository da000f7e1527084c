import { DOWN, UfoLevel } from '@/stages/line/kit';

/** Above this y, on the beam or on the island, another push can still help. */
const UP_THERE = 40;

/** One arc does it all: its tip nudges the egg off the beam, and its belly takes it under the island to the door. */
export class map3010 extends UfoLevel {
  override complaint = '没人推我，重来吧';
  override pushedComplaint = '推是推了，没接住我，重来吧';
  override advice = ['推我一下，再把我接住！', '岛底下不是空着吗？', '从我身后绕到岛底下！'];
  override taunt = ['shark', '圆的好，一口一个'] as const;
  override cheer = '完美！就是有点晕';
  /** Under the island. */
  override inkling = [0.5, 0.85] as const;
  override drop = { onArrival: true, velocity: DOWN, leavesTo: 700 };

  override invite(): string {
    return this.nodeRole.y > UP_THERE ? '我还在这儿呢，再来一笔？' : '';
  }
}
