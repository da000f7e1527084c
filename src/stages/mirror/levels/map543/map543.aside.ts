import { delay, until } from '@/engine';
import { Aside, say } from '@/level/kit';
import type { map543 } from './map543';

/** A balloon comes near. */
export class SunSweats extends Aside {
  override during({ controls, nodeRole: hero, nodeSun: sun }: map543) {
    return [
      delay(1),
      until(() => sun.bUneasy && !controls.isHeld),
      say(hero, '太阳直冒汗，\n它在怕什么？'),
    ];
  }
}
