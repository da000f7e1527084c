import { HARMS } from '@/level/harms';
import type { GameHero } from '@/level/hero/GameHero';
import { cutScene, isSpeaking, say } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { toss, Zone } from '@/stages/climbing/kit';

/** px/s: high enough to get back onto a stone, too low for a short cut. */
const SPEED = 380;
/** Clear of his head, which the burnt figure's own hop lifts. */
const ABOVE_HEAD = { x: 0, y: 160 };
const SOUND = 312;

/** Lava costs no life here: the hero hops about on it until the player steers him out. */
export class Scalding extends Zone {
  protected _onEnter(hero: GameHero): void {
    toss(hero, SPEED);
    hero.playAni(HARMS.burn);
    mgrSound.play(SOUND);
    if (!isSpeaking(hero.node)) cutScene(this.node, say(hero.node, '烫烫烫！', { at: ABOVE_HEAD }));
  }
}
