import { type Action, call, type Node, seq } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { type Line, type Saying, say } from '@/level/kit';

/** A step for the card of the win, on which all other words have left: this line is heard there, and stays. */
export const lastWord = (level: mapBase, who: Node, line: Line, how: Saying = {}): Action =>
  seq(
    call(() => void (level.bCelebrated = false)),
    say(who, line, { stays: true, ...how }),
  );
