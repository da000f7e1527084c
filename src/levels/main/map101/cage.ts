import { GROUND_Y } from '@/level/kit';

/** Let go of from this height on, the cage shakes the ground. */
export const QUAKE_FROM = GROUND_Y + 80;
