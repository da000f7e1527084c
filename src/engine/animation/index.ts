export { Animation, AnimationEvent } from './Animation';
export { AnimationClip, type ClipFile, type WrapMode } from './AnimationClip';
export type { ClipState } from './ClipState';
export type { EasingName } from './easingNames';
export type { ClipKey, ClipTracks } from './Track';
