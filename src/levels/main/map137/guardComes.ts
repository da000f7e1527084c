import { type Action, all, delay, jumpTo, later, meanwhile, on } from '@/engine';
import {
  appear,
  face,
  fight,
  fling,
  lockHero,
  lose,
  play,
  pose,
  say,
  sound,
  walkTo,
} from '@/level/kit';
import type { map137 } from './map137';

/** Pixels and seconds of their way in. */
const WAY = 300;
const SECONDS = 2;
const BARK_SOUND = 341;

/** An exhibit is in pieces. The guard has a word for that, and brings his dog. */
export const guardComes = (
  { nodeRole: hero, nodeBaoAn: guard, nodeGou: dog }: map137,
  scolding: string,
): Action[] => [
  delay(0.5),
  lockHero(),
  appear(guard, dog),
  all(
    walkTo(guard, guard.x + WAY, { seconds: SECONDS }),
    walkTo(dog, dog.x + WAY, { seconds: SECONDS, gait: 'move' }),
  ),
  face(hero, guard),
  pose(hero, 'jingxia'),
  meanwhile(say(guard, scolding, { hold: 1.8 })),
  sound(BARK_SOUND),
  delay(0.5),
  play(dog, 'move'),
  later(() => on(dog, jumpTo(0.3, hero.x, dog.y, 50))),
  fight([hero, dog], { seconds: 0.5 }),
  play(dog, 'idle'),
  fling(hero, { to: { x: 800, y: 800 }, seconds: 1.5, height: 0, spin: -360 }),
  lose(1.5),
];
