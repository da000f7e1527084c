export { AnimationState } from './AnimationState';
export { type Part, readParts } from './Part';
export {
  type BoneData,
  loadSkeletonData,
  type Picture,
  SkeletonData,
  type SlotData,
  setSkeletonUnpacker,
} from './SkeletonData';
export type { SkeletonFile } from './SkeletonFile';
export { type BoneTransform, SkeletonPose, type SlotPose } from './SkeletonPose';
