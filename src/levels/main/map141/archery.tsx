import {
  type Action,
  call,
  delay,
  instantiate,
  jumpTo,
  later,
  type Node,
  on,
  seq,
  type Vec2,
} from '@/engine';
import { facingOf, figureOf, Picture, play, puff } from '@/level/kit';

const HIT_SOUND = 182;
/** Seconds in which the bow is drawn, and for which the arrow flies. */
const DRAWING = 0.5;
const FLIGHT = 0.6;
/** Pixels from an arrow's middle to its cup. */
const TIP = 34;

/** A new arrow lies on his bow. */
export const nock = (archer: Node): Node =>
  figureOf(archer)!
    .getAttachedNode('gong')
    .addChild(instantiate(<Picture name="nodeBullet" path="2d/map141/arrow" x={-2} />));

/** A step: he draws, and the arrow flies in an arc of that height until its cup is at the goal. */
export const loose = (archer: Node, arrow: Node, goal: () => Vec2, height: number): Action =>
  seq(
    play(archer, 'gong_atk', 'gong_idle'),
    delay(DRAWING),
    later(() => {
      const { x, y } = goal();
      const facing = facingOf(archer);
      arrow.moveInto(archer.parent!);
      arrow.angle = 0;
      arrow.setScale(facing, 1);
      return on(arrow, jumpTo(FLIGHT, x - facing * TIP, y, height));
    }),
    call(() => puff(arrow, arrow.convertToWorldSpaceAR({ x: TIP, y: 0 }), HIT_SOUND)),
  );
