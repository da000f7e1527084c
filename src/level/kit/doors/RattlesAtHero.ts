import { CountedTrigger } from '@/level/components/CountedTrigger';
import { wobble } from '@/level/motion/wobble';
import { TRIED } from '@/level/touch/AnswersTry';
import { RATTLE_SOUND } from './rattle';

/** A locked door shakes when the hero walks into it, where an open one would let him in. That counts as a try. */
export class RattlesAtHero extends CountedTrigger {
  override _answer(): void {
    wobble(this.node, RATTLE_SOUND);
    this.node.emit(TRIED);
  }
}
