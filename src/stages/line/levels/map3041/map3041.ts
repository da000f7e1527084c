import { DOWN, UfoLevel } from '@/stages/line/kit';

/** There is only one shore. A slope that reaches out over the sea needs a counterweight on land. */
export class map3041 extends UfoLevel {
  override taunt = ['shark', '牌子上都写着呢！'] as const;
  override cheer = [
    'signDanger',
    '白担心一场！',
    { at: { x: -10, y: 84 }, toThe: 'left' },
  ] as const;
  override drop = { velocity: DOWN };
}
