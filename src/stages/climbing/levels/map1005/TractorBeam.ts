import { Tools } from '@/framework';
import type { GameHero } from '@/level/hero/GameHero';
import { mgrSound } from '@/shell/sound/mgrSound';
import { toss, Zone } from '@/stages/climbing/kit';

/** px/s: upwards, and towards its middle. */
const LIFT = 190;
const PULL = 70;
/** Pixels below its upper end at which he comes to hang. */
const HOVER = 30;
/** Share of what is left of the way that he makes in a second, near its end. */
const EASE = 4;
const SOUND = 206;

/** Catches the hero in flight and draws him up. He hangs there until the player walks him out. */
export class TractorBeam extends Zone {
  protected _onEnter(hero: GameHero): void {
    toss(hero, LIFT);
    mgrSound.play(SOUND);
  }

  override update(dt: number): void {
    super.update(dt);
    const { node, _guest: hero } = this;
    if (!hero) return;
    const left = node.y + node.height - HOVER - hero.node.y;
    hero.setSpeed({ x: 0, y: Math.min(LIFT, left * EASE) });
    if (hero.bMoving) return;
    hero.node.x += Tools.clampf(node.x - hero.node.x, -PULL * dt, PULL * dt);
  }
}
