import type { Dice } from '@/play/Dice';
import type { Finger } from '@/play/Finger';
import type { Target } from '@/play/Hands';
import type { Side } from '@/play/LevelPlayer';
import type { Meddle, Move } from './meddle';

/** Shares of the way on which a thing is let go. */
const SHARES = [0.2, 0.4, 0.6, 0.8, 0.9, 1.15, 1.4];
/** Seconds, from and to, for which he walks on, or back. */
const STRAY = [0.03, 0.6] as const;

/** Does what is needed, but not quite: lets go of things too early or too late, and stands beside the right place. */
export const clumsy =
  (dice: Dice, often = dice.pick([0.2, 0.5])): Meddle =>
  async (move) => {
    if (dice.next() > often) return move.make();
    const share = dice.pick(SHARES);
    if (move.key === 'drag') return dragBySome(move, share);
    const result = await move.make();
    if (move.key === 'touch') return pullingBySome(result as Finger, share);
    if (/walk|leap|jump|act/.test(move.key)) await stray(move, dice);
    return result;
  };

async function dragBySome({ player, args }: Move, share: number): Promise<void> {
  const [thing, ...ways] = args as Target[];
  const last = ways.pop()!;
  const finger = await player.touch(thing);
  for (const way of ways) await finger.moveTo(way);
  const [from, to] = [player.pointOf(ways.at(-1) ?? thing), player.pointOf(last)];
  await finger.moveBy((to.x - from.x) * share, (to.y - from.y) * share).finally(finger.lift);
}

const pullingBySome = (finger: Finger, share: number): Finger =>
  new Proxy(finger, {
    get(_, key) {
      if (key !== 'moveBy') return Reflect.get(finger, key);
      return (x: number, y: number, seconds?: number) =>
        finger.moveBy(x * share, y * share, seconds);
    },
  });

async function stray({ player }: Move, dice: Dice): Promise<void> {
  const side: Side = dice.next() < 0.5 ? 'left' : 'right';
  await player.hold(side);
  await player.wait(dice.between(...STRAY));
  await player.letGo(side);
}
