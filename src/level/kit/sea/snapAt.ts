import { call, jumpBy, jumpTo, type Node, seq } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';

/** Pixels to the side from which a shark reaches its prey, and from its middle to its mouth. */
const REACH = 170;
const MOUTH = 34;
const LEAP = { seconds: 0.3, height: 46 };
const GULP_SOUND = 221;

type Prey = Pick<Node, 'worldPosition'>;

const farness = (shark: Node, prey: Prey) => Math.abs(shark.worldPosition.x - prey.worldPosition.x);

/** All of a `CC_nodeSharks`: what one of them says just then is a node among them, too. */
export const sharksOf = (shoal?: Node | null): Node[] =>
  shoal?.children.filter(({ transient }) => !transient) ?? [];

/** The one that gets the prey. */
export const nearestShark = (sharks: readonly Node[], prey: Prey): Node | undefined =>
  [...sharks].sort((a, b) => farness(a, prey) - farness(b, prey))[0];

/** Its prey bobs up once more; the nearest shark leaps, and has it. False when none is near enough. */
export function snapAt(prey: Node, sharks: readonly Node[]): boolean {
  const at = prey.worldPosition;
  const nearest = nearestShark(sharks, prey);
  if (!nearest || farness(nearest, prey) > REACH) return false;
  const side = Math.sign(nearest.worldPosition.x - at.x) || 1;
  const { x } = nearest.parent!.convertToNodeSpaceAR({ x: at.x + side * MOUTH, y: at.y });
  const gulp = () => {
    prey.opacity = 0;
    mgrSound.play(GULP_SOUND);
  };
  const rise = Math.max(0, nearest.worldPosition.y - at.y);
  prey.stopAllActions();
  prey.runAction(jumpBy(LEAP.seconds, 0, rise, LEAP.height));
  nearest.stopAllActions();
  nearest.scaleX = side * Math.abs(nearest.scaleX);
  nearest.runAction(seq(jumpTo(LEAP.seconds, x, nearest.y, LEAP.height), call(gulp)));
  return true;
}
