import type { EffectRecipe, MusicRecipe, Recipe } from './recipe';

const MUSIC = import.meta.glob<MusicRecipe>('/resources/snd/bgm/*.json', { import: 'default' });

/** The recipe of a path such as "snd/sfx/jump". All effects come in one file, each piece of music in its own. */
export async function loadRecipe(path: string): Promise<Recipe> {
  const file = `/resources/${path}.json`;
  const recipe = MUSIC[file] ? await MUSIC[file]() : (await loadEffects())[file];
  if (!recipe) throw new Error(`No such sound: "${path}"`);
  return recipe;
}

async function loadEffects(): Promise<Record<string, EffectRecipe>> {
  return (await import('./effectRecipes')).EFFECTS;
}
