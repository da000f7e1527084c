import { type Node, repeat, rotateTo, seq } from '@/engine';
import { mgrSound } from '@/shell/sound/mgrSound';

export const RATTLE_SOUND = 226;

/** A door, or a lock, that won't open shakes when somebody tries it. */
export function rattle(door: Node, soundId = RATTLE_SOUND, degrees = 2): void {
  const shake = seq(rotateTo(0.05, degrees), rotateTo(0.05, -degrees));
  door.stopAllActions();
  door.runAction(seq(repeat(4, shake), rotateTo(0.05, 0)));
  mgrSound.play(soundId);
}
