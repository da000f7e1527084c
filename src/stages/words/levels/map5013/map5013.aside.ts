import { until } from '@/engine';
import { Aside, play, say } from '@/level/kit';
import type { map5013 } from './map5013';

/** Pixels between dog and boy. */
const NEAR = 330;

/** He dances for as long as no dog is near. */
export class Coward extends Aside {
  override during({ nodeBoy: boy }: map5013) {
    const dog = boy.parent!.find('dog')!;
    const isNear = () =>
      dog.parent === boy.parent && Math.hypot(dog.x - boy.x, dog.y - boy.y) < NEAR;
    return [until(isNear), play(boy, 'suojiang'), say(boy, '别、别过来！')];
  }
}
