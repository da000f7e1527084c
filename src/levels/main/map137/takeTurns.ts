import type { Node } from '@/engine';
import { Speech } from '@/level/kit';

/**
 * All stand close together, and the words of the next one would have to lie far above his head. So what was said in
 * passing makes way.
 * @param about what the player has tried now
 */
export function takeTurns(speakers: readonly Node[], next: Node, about = next): void {
  for (const speaker of speakers) {
    const speech = speaker.getComponent(Speech);
    if (speaker !== next && speech?.makesWay(about)) speech.hush();
  }
}
