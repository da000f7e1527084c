/*
 * Builds the scene that the map048 class drives: the pond with its door sunk, the camp fire, a
 * closing remark by the hero, and his start at x = -392.
 */
import { ref } from '@/engine';
import { Hero, LastWord, Level, Plant } from '@/level/kit';
import { Camp, FrozenPond } from '@/sets/ice';

export const map048 = (
  <Level name="map048" title="小心地滑2" place="night" mirrored entry={false} cat={false}>
    <Plant kind="fir" x={-570} />
    <FrozenPond doorSunk />
    <Camp fire="这次搬不动了" roast="烤一烤，红又烫" />
    <LastWord
      line={'红成喜蛋了！\n谁家生娃了？'}
      by={ref('CC_nodeRole')}
      how={{ at: { x: -72, y: 20 }, toThe: 'left' }}
    />
    <Hero x={-392} />
  </Level>
);
