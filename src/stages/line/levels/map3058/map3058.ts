import type { Node } from '@/engine';
import { BeeLevel, spans, type Word } from '@/stages/line/kit';

const BEES = 'CC_nodeBeeMaker';
/** Before the cliff: the countdown and the place for a lid stay in sight. */
const BESIDE_IT = { at: { x: 46, y: 4 }, toThe: 'right' } as const;

/** What a stroke may cover, from the one x to the other, and what the bees say of that afterwards. */
const LIDS = [
  { from: -50, to: 50, taunt: '勺子没拿，盖不严的~' },
  { from: 245, to: 275, taunt: '盖我们家？一掀就开~' },
];
const NO_LID = '蜜罐敞着口？不客气啦~';

/** The hero has fallen into the honey jar, which lacks a lid. A flat one lies on the dipper that sticks out, and gapes. */
export class map3058 extends BeeLevel {
  override advice = ['这勺子老顶着盖子！', '给勺子也留个屋顶吧'];
  override taunt: Word = [BEES, NO_LID, BESIDE_IT];
  override cheer = '甜得走不动了……';
  override siege = [
    [BEES, '勺子都备好了，开门！', BESIDE_IT],
    [BEES, '就舔一口，一小口！', BESIDE_IT],
  ] as const;

  override init(): void {
    const { kept } = this;
    if (typeof kept === 'string') this.taunt = [BEES, kept, BESIDE_IT];
    this.greet(
      1.2,
      this.utter([BEES, 'Quibbet？啥口味的？', BESIDE_IT], { hold: 1.6 }),
      this.utter('那是我的大名，不是口味！'),
    );
  }

  /** They remember it until the next attempt. */
  override onFirstStroke(stroke: Node): void {
    const lid = LIDS.find(({ from, to }) => spans(stroke, from, to));
    this.kept = lid?.taunt ?? NO_LID;
  }
}
