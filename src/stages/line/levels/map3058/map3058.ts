import { BeeLevel } from '@/stages/line/kit';

/** The hero has fallen into the honey jar, which lacks a lid. A flat one lies on the dipper that sticks out, and gapes. */
export class map3058 extends BeeLevel {
  override advice = ['这勺子老顶着盖子！', '给勺子也留个屋顶吧'];
  override taunt = ['CC_nodeBeeMaker', '勺子没拿，盖不严的~'] as const;
  override cheer = '甜得走不动了……';
  override siege = [
    ['CC_nodeBeeMaker', '勺子都备好了，开门！'],
    ['CC_nodeBeeMaker', '就舔一口，一小口！'],
  ] as const;

  override init(): void {
    this.greet(
      1.2,
      this.utter(['CC_nodeBeeMaker', 'Quibbet？啥口味的？'], { hold: 1.6 }),
      this.utter('那是我的大名，不是口味！'),
    );
  }
}
