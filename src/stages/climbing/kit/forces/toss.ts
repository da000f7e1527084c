import { ANI, type GameHero } from '@/level/hero/GameHero';
import { GameHero1 } from '../run/GameHero1';

/** Throws the hero straight up, at so many px/s. The player steers him on the way. */
export function toss(hero: GameHero, speed: number): void {
  hero.setSpeed({ x: 0, y: speed });
  // One who charges his jumps can't steer them, so this counts as none; without ground he can't begin one anyway.
  const bCharges = hero instanceof GameHero1;
  if (bCharges) hero.dropCharge();
  if (bCharges) hero.jumpCount = 0;
  else hero.spendJump();
  hero.playAni(ANI.jump02);
}
