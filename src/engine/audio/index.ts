export type { AudioClip, AudioOutput, AudioPlayer } from './AudioOutput';
export type { EffectRecipe, MusicRecipe, Recipe } from './recipe';
export { renderSound, soundSeconds } from './renderSound';
export { SilentAudioOutput } from './SilentAudioOutput';
export { WebAudioOutput } from './WebAudioOutput';
