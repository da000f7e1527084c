import type { EffectRecipe } from './recipe';

/** Every effect by its file; loaded when the first one is needed. */
export const EFFECTS = import.meta.glob<EffectRecipe>('/resources/snd/sfx/*.json', {
  import: 'default',
  eager: true,
});
