import { call, delay } from '@/engine';
import type { mapBase } from '@/level/bases/mapBase';
import { freeHero, lockHero } from '@/level/kit/controls/lockSteps';
import { type CutScene, cutScene } from '@/level/kit/cutscene/CutScene';
import { sound } from '@/level/kit/cutscene/steps';

const BLOW_SOUND = 173;
/** px/s */
const FLING = { x: -430, y: 330 };
/** Seconds until he is back on his feet. */
const FLIGHT = 0.7;

/** The monster sends the hero back. Don't begin anew while it plays: blow after blow would lift him over the monster. */
export const throwBack = (level: mapBase): CutScene =>
  cutScene(
    level,
    lockHero(),
    sound(BLOW_SOUND),
    call(() => level._role.setSpeed(FLING)),
    delay(FLIGHT),
    freeHero(),
  );
