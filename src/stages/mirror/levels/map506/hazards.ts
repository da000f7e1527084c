import {
  type Action,
  all,
  backIn,
  backInOut,
  call,
  delay,
  fadeOut,
  moveTo,
  type Node,
  on,
  put,
  quadIn,
  scaleTo,
  seq,
} from '@/engine';
import { appear, vanish } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { addCopy } from '@/stages/mirror/kit';

/** Heights of a saucer in its sky: where it lets go, and where it waits. */
const SAUCER = { low: -100, high: 250 };

/** A step: it jumps out of the bush and runs out of the picture on the left. */
export function charge(runner: Node, start: Node, speed: number): Action {
  const end = -mgrDirector.fullWidth / 2 - 100;
  return seq(
    on(runner, put({ ...start.position, scale: 0 })),
    appear(runner),
    on(runner, scaleTo(0.1, 1), moveTo((start.x - end) / speed, end, start.y)),
    vanish(runner),
  );
}

/** A step: one after another the saucers dive, drop a copy of the bomb, and climb again. */
export function raid(saucers: readonly Node[], marks: readonly Node[], bomb: Node): Action {
  const dives = saucers.map((saucer, i) =>
    seq(
      delay(0.2 * i),
      on(saucer, moveTo(1, saucer.x, SAUCER.low).ease(backInOut)),
      call(() => addCopy(bomb, { worldPosition: marks[i].worldPosition })),
      vanish(marks[i]),
      on(saucer, moveTo(1, saucer.x, SAUCER.high).ease(backIn)),
      appear(marks[i]),
    ),
  );
  return all(...dives);
}

/** A step: nothing comes out but a ring of smoke. */
export const puffOut = (ring: Node): Action =>
  seq(appear(ring), on(ring, all(moveTo(0.5, 0, 100), fadeOut(0.5).ease(quadIn))));
