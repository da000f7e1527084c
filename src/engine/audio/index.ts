export type { AudioClip, AudioOutput, AudioPlayer } from './AudioOutput';
export { renderSound } from './renderSound';
export { SilentAudioOutput } from './SilentAudioOutput';
export { WebAudioOutput } from './WebAudioOutput';
