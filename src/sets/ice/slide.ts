import { type Action, call, type Node, seq } from '@/engine';
import { HeroHorizontalState } from '@/level/hero/GameHero';
import { heroOf } from '@/level/kit/actors/actor';
import { lockHero } from '@/level/kit/controls/lockSteps';
import { sound } from '@/level/kit/cutscene/steps';

const SLIDE_SOUND = 125;

export const isSliding = (who: Node): boolean =>
  heroOf(who)!.horizontalState === HeroHorizontalState.slide;

/** His feet run away with him, to the right, and no pad stops him. */
export function slide(who: Node): Action {
  const hero = heroOf(who)!;
  const slip = () => {
    hero.face(1);
    hero.slide('right');
    hero.setPose({ idle: 'jingxia' });
  };
  return seq(lockHero(), call(slip), sound(SLIDE_SOUND));
}
