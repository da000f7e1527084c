import './ownFinders';

export { isGone, isLost } from './AssetError';
export type { AssetDone, AssetFailure, AssetRequest } from './AssetStore';
export { artIn, fetchArt, whenDrawn } from './art';
export { assets } from './assets';
export { isWebAddress } from './browserImages';
export { loadFile, registerFiles } from './files';
export { findModule } from './findModule';
export type { AssetFinder, AssetKind, AssetKinds } from './kinds';
export { picturePaths, pictureSize } from './pictures';
