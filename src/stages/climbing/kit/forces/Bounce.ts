/*
 * Answers the hero's touch by throwing him upwards through `toss`, with a sound and a stretch of
 * the child "look".
 */
import { type Collider, type Contact, elasticOut, scaleTo, seq } from '@/engine';
import { CountedTrigger } from '@/level/components/CountedTrigger';
import { GameHero } from '@/level/hero/GameHero';
import { mgrSound } from '@/shell/sound/mgrSound';
import { toss } from './toss';

/** px/s */
const SPEED = 900;
const SOUND = 141;

/** The life of a `Spring`. */
export class Bounce extends CountedTrigger {
  override _answer(_contact: Contact, _self: Collider, other: Collider): void {
    toss(other.node.getComponent(GameHero)!, SPEED);
    mgrSound.play(SOUND);
    const look = this.node.getChildByName('look')!;
    look.stopAllActions();
    // Ends at 1 by 0.7, the scale that `Spring` gives the picture, so repeated bounces leave no
    // distortion.
    look.runAction(seq(scaleTo(0.08, 0.9, 1.3), scaleTo(0.6, 1, 0.7).ease(elasticOut)));
  }
}
