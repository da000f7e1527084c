/*
 * Lets the door comment on its descent, and lifts it off again after the win. The lines follow the
 * state of the scene: which balloons are inactive, and how high the door is. The spare balloons
 * hang inactive under the exit's node in the prefab, so they travel with it.
 */
import { backOut, call, meanwhile, moveBy, on, put, quadOut, scaleTo, until } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { Aside, appear, GROUND_Y, Picture, say, setBodily, sound } from '@/level/kit';

const HICCUP_SOUND = 192;
/** The door's, balloon by balloon. */
const FRIGHT = ['喂！\n我的气球！', '别别别！\n我恐高！'];

/** Where nobody has burst them. They go into the door. */
export const SpareBalloons = () => (
  <node name="spares" y={108} zIndex={-1} active={false}>
    {(['Red', 'Green'] as const).map((color, i) => (
      <node x={(2 * i - 1) * 78} y={-8} angle={(1 - 2 * i) * 14}>
        <Picture path="2d/game/common/string" y={-62} />
        <Picture path={`2d/game/common/balloon${color}`} />
      </node>
    ))}
  </node>
);

/** The door is afraid of heights. In the end it takes off once more, with him. */
export class FearOfHeights extends Aside {
  override during(level: mapBase) {
    const door = level.find('CC_nodeDoorEnd')!;
    const balloons = [1, 2, 3].map((n) => level.find(`balloon${n}`)!);
    // Counts inactive balloons, so they may burst in whatever order. FRIGHT's first line waits for
    // one burst (0), the second for two (1); after the third, only the landing counts.
    const burst = () => balloons.filter(({ active }) => !active).length;
    // The frightened lines run in meanwhile, so the sequence goes on to watch for the next burst
    // while the door is still speaking.
    return [
      ...FRIGHT.flatMap((line, i) => [
        until(() => burst() > i),
        meanwhile(say(door, line, { below: true })),
      ]),
      until(() => door.y < GROUND_Y + 2),
      say(door, '呼……还是\n地上踏实', { at: { x: 48, y: 118 }, toThe: 'right' }),
    ];
  }

  override atWin(level: mapBase) {
    const [door, spares] = [level.find('CC_nodeDoorEnd')!, level.find('spares')!];
    // Shrunk to nothing before they appear, or they would show at full size before growing.
    return [
      on(spares, put({ scale: 0 })),
      appear(spares),
      sound(HICCUP_SOUND),
      on(spares, scaleTo(0.5, 1).ease(backOut)),
      call(() => setBodily(door, false)),
      on(door, moveBy(1.6, 0, 150).ease(quadOut)),
    ];
  }
}
