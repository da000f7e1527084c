import { backOut, meanwhile, on, scaleTo } from '@/engine';
import { Aside, play, walkTo } from '@/level/kit';
import type { map5006 } from './map5006';

/** Pixels from the door at which the dog sits down. */
const BESIDE_DOOR = 120;

/** He comes out again to dance with who has opened the way. */
export class DogComesAlong extends Aside {
  override atWin({ nodeRole, nodeGou, nodeDoor }: map5006) {
    return [
      meanwhile(walkTo(nodeGou, nodeDoor.node, { short: BESIDE_DOOR, gait: 'move' })),
      play(nodeRole, 'dance'),
      on(nodeRole, scaleTo(0.3, 1.1).ease(backOut)),
    ];
  }
}
