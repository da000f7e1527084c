/**
 * The themes that most levels are made of. One that only a few levels want has a door of its own, such as
 * `@/level/kit/garden`, so that nobody else waits for it. `README.md` tells what there is.
 */

export * from '../hero/LetHeroPass';
export * from '../hero/standsOn';
export * from '../measures';
export * from '../motion';
export * from '../scene/FillsFrame';
export * from '../stageTime';
export * from '../touch';
export * from './actors';
export * from './blocks';
export * from './camera';
export * from './controls';
export * from './cutscene';
export * from './doors';
export * from './ground';
export * from './Level';
export * from './place';
export * from './sea';
export * from './speech';
export * from './things';
