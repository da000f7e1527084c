import { effectSeconds, renderEffect } from './effect';
import { LEAD_OUT, musicSeconds, renderMusic } from './music';
import { isMusic, type Recipe } from './recipe';

/** Length of a rendered sound in seconds, known without rendering it. */
export function soundSeconds(recipe: Recipe): number {
  return isMusic(recipe) ? musicSeconds(recipe) + LEAD_OUT : effectSeconds(recipe);
}

/** Where a looping sound turns back to its beginning, in seconds. */
export function turnSeconds(recipe: Recipe): number {
  return isMusic(recipe) ? musicSeconds(recipe) : effectSeconds(recipe);
}

/** Renders a sound at once: one channel for an effect, two for music. */
export function renderSound(recipe: Recipe, sampleRate: number): Float32Array[] {
  const steps = renderInSteps(recipe, sampleRate);
  let step = steps.next();
  while (!step.done) step = steps.next();
  return step.value;
}

/** The same in steps of a few milliseconds, so that frames can be drawn between them. */
export function* renderInSteps(
  recipe: Recipe,
  sampleRate: number,
): Generator<void, Float32Array[]> {
  if (isMusic(recipe)) return yield* renderMusic(recipe, sampleRate);
  return [yield* renderEffect(recipe, sampleRate)];
}
