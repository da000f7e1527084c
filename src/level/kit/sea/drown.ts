import type { Node } from '@/engine';
import { goUnder } from '@/level/hero/goUnder';
import { HeroFate } from '../actors/HeroFate';
import { sharksOf, snapAt } from './snapAt';
import { splash } from './splash';

/** Seconds from the splash to the loss: what the sharks do to him is half the fun. */
export const DROWNING = 0.6;
/** Behind the water, in front of what lies beyond. */
const UNDER_WATER = -1;

/** A thing falls into a `Sea`, and goes down behind its waves. */
export function sink(thing: Node, sea: Node): void {
  splash(thing, { at: { x: thing.worldPosition.x, y: sea.worldPosition.y } });
  thing.zIndex = UNDER_WATER;
}

/** Somebody falls into a `Sea`, and is snapped up by a shark or goes under. */
export function drown(who: Node, sea: Node): void {
  splash(who);
  const fate = who.getComponent(HeroFate);
  if (fate && !fate.bSealed) fate.suffer('drown');
  else goUnder(who);
  if (!snapAt(who, sharksOf(sea.find('CC_nodeSharks')))) who.zIndex = UNDER_WATER;
}
