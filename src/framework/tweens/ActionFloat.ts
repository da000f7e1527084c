/** Counts a number up or down, under the names that levels and tools know. */
export { TweenFloat as ActionFloat, tweenFloat as actionFloat } from '@/engine';
