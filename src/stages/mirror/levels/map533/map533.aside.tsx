import { jumpTo, on, until } from '@/engine';
import {
  AnswersTry,
  Aside,
  GROUND_Y,
  Lively,
  lastWord,
  Picture,
  Retort,
  say,
  sound,
} from '@/level/kit';
import { PIT_FLOOR } from '@/sets/danglingKey';
import type { map533 } from './map533';

/** A coin on top of the spikes. */
export const Riches = ({ x }: { x: number }) => (
  <>
    <node name="riches" x={x} y={PIT_FLOOR + 42} width={60} height={60}>
      <Picture path="2d/game/common/coin">
        <Lively breathe={0.05} sway={10} period={1.2} />
      </Picture>
      <AnswersTry />
      <Retort line={'富贵就在这儿，\n来呀来呀~'} />
    </node>
    <Tempts />
  </>
);

/** What all the danger is good for. */
class Tempts extends Aside {
  override during({ nodeKey: key, nodeRole: hero }: map533) {
    return [
      until(() => key.y < GROUND_Y),
      say(hero, '糟了，钥匙掉坑里了！', { hold: 2 }),
      until(() => key.active && key.y > 0 && hero.x < key.x),
      say(hero, '钥匙有气球坐……\n那我呢？', { hold: 2 }),
    ];
  }

  override atWin(level: map533) {
    const coin = level.find('riches')!;
    return [
      on(coin, jumpTo(0.9, level.nodeDoorEnd.x - 92, GROUND_Y + 24, 180)),
      sound(108),
      lastWord(coin, '富贵：一枚。\n风险：自理~', { at: { x: 0, y: 34 }, toThe: 'left' }),
    ];
  }
}
