import { BoxCollider, call } from '@/engine';
import { Aside, whenever } from '@/level/kit';
import type { map020 } from './map020';

/** The door speaks to who comes while it is squashed. */
export class DoorIsFlat extends Aside {
  override during({ nodeRole: hero, nodeDoorEnd: door, nodeBubble }: map020) {
    const isInVain = () =>
      !door.getComponent(BoxCollider)!.enabled && Math.abs(hero.x - door.x) < 50;
    return [
      whenever(
        isInVain,
        call(() => nodeBubble.say('压扁了，\n你挤不进来！')),
      ),
    ];
  }
}
