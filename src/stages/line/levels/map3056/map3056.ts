import { BeeLevel } from '@/stages/line/kit';

const IN_THE_SAND = { at: { x: 136, y: -10 }, toThe: 'right' } as const;
/** Left of his cloud: the card's ribbon hides what is said higher up. */
const UNDER_THE_RIBBON = { at: { x: -90, y: -50 }, toThe: 'left' } as const;

/** The hero rides a cloud, where no stroke can follow. It is the bees that must be shut in. */
export class map3056 extends BeeLevel {
  override taunt = ['CC_nodeBeeMaker', '轻飘飘的，哪拦得住？', IN_THE_SAND] as const;
  override cheer = ['', '安全第一！', UNDER_THE_RIBBON] as const;
}
