import './ownFinders';

export { AssetError, isNetworkFault, NetworkError } from './AssetError';
export type { AssetDone, AssetFailure, AssetRequest } from './AssetStore';
export { assets } from './assets';
export { browserImages, isWebAddress } from './browserImages';
export { loadFile, registerFiles } from './files';
export { findModule } from './findModule';
export type { AssetFinder, AssetKind, AssetKinds } from './kinds';
export { hasPicture, type PictureSize, picturePaths, pictureSize } from './pictures';
