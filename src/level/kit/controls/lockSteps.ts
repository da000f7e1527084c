import { call } from '@/engine';
import { levelOf } from '@/level/bases/levelOf';

/** A step of a cut scene: the hero stands, and the player has no say until `freeHero`. */
export const lockHero = () => call((node) => levelOf(node).disableRoleMove());

export const freeHero = () => call((node) => levelOf(node).enableRoleMove());
