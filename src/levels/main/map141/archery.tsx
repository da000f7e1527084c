import {
  type Action,
  Component,
  call,
  delay,
  instantiate,
  jumpTo,
  later,
  type Node,
  on,
  type Skeleton,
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

/** The bow is drawn only in some of his movements. The arrow on it is seen no longer than that. */
class Nocked extends Component {
  archer: Skeleton = null!;

  override lateUpdate(): void {
    const bLoosed = !this.node.isDescendantOf(this.archer.node);
    this.node.opacity = bLoosed || this.archer.currentAnimation?.startsWith('gong') ? 255 : 0;
  }
}

/** A new arrow lies on his bow. */
export function nock(archer: Node): Node {
  const figure = figureOf(archer)!;
  const arrow = instantiate(<Picture name="nodeBullet" path="2d/map141/arrow" x={-2} />);
  arrow.addComponent(Nocked, { archer: figure });
  return figure.getAttachedNode('gong').addChild(arrow);
}

/** A step: he draws, so many times faster than is wise, and the arrow flies in an arc until its cup is at the goal. */
export const loose = (
  archer: Node,
  arrow: Node,
  goal: () => Vec2,
  { height = 70, haste = 1 } = {},
): Action =>
  seq(
    play(archer, 'gong_atk', 'gong_idle'),
    call(() => (figureOf(archer)!.timeScale = haste)),
    delay(DRAWING / haste),
    call(() => (figureOf(archer)!.timeScale = 1)),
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
