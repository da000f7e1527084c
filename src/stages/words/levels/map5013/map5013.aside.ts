import { later, meanwhile, until } from '@/engine';
import { Aside, play, say, whenever } from '@/level/kit';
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

/** He is still there, and says so; who then chases him off hasn't made true what was written before. */
export class Objection extends Aside {
  override during(level: map5013) {
    const isWritten = () => level.currStr === level.winStr;
    const isUntrue = () => isWritten() && !level._bBoyFlyOut;
    const soon = { passing: true, hold: 2 };
    return [
      whenever(
        isUntrue,
        meanwhile(say(level.nodeBoy, '胡说，我还在呢！', soon)),
        until(() => !isUntrue()),
        later(() => (isWritten() ? say(level.nodeSpeaker, '写的时候，\n他明明还在……', soon) : [])),
      ),
    ];
  }
}
