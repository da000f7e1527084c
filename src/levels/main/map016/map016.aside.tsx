import { all, delay, fadeOut, fadeTo, moveTo, on } from '@/engine';
import { Aside, appear, GROUND_Y, Lively, Picture } from '@/level/kit';
import type { map016 } from './map016';

/** In the end the bridge bears somebody, after all: a mirage. */
export const Camel = ({ x }: { x: number }) => (
  <>
    <node name="camel" x={x} y={GROUND_Y - 4} scaleX={-1} opacity={0} active={false}>
      <Picture path="2d/map016/camel" anchorY={0} />
      <Lively sway={4} period={0.7} />
    </node>
    <CrossesTheBridge />
  </>
);

class CrossesTheBridge extends Aside {
  override atWin(level: map016) {
    const [camel, bridge] = [level.find('camel')!, level.nodeMirage];
    return [
      appear(camel),
      on(camel, fadeTo(0.4, 235)),
      on(camel, moveTo(2.4, bridge.x, camel.y), delay(0.5)),
      all(on(camel, fadeOut(0.6)), on(bridge, fadeOut(0.6))),
    ];
  }
}
