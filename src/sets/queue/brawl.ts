import { type Action, call, delay, meanwhile, type Node, on, seq, tweenTo } from '@/engine';
import { setBodily } from '@/level/kit/actors/actor';
import { fight } from '@/level/kit/actors/blows';
import { fling } from '@/level/kit/actors/fling';
import { lockHero } from '@/level/kit/controls/lockSteps';
import { lose, sound } from '@/level/kit/cutscene/steps';
import { GROUND_Y } from '@/level/measures';

const BLOW_SOUND = 129;

/** The hero has bothered a guest. He is pulled down into a fight and thrown out to the left, and has lost after 1.8 s. */
export const brawl = (hero: Node): Action =>
  seq(
    lockHero(),
    call(() => setBodily(hero, false)),
    sound(BLOW_SOUND),
    on(hero, tweenTo(0.1, { y: GROUND_Y })),
    meanwhile(fight([hero], { seconds: 1.4, scale: 1.5 })),
    delay(0.9),
    fling(hero, { sound: null }),
    lose(0.8),
  );
