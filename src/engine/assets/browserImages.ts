import { SpriteFrame } from '../draw/SpriteFrame';
import { NetworkError } from './AssetError';
import type { AssetFinder } from './kinds';

/** Finds pictures on the web: `assets.register('image', browserImages)`. */
export const browserImages: AssetFinder<SpriteFrame> = (url) => () =>
  new Promise((resolve, reject) => {
    const image = new Image();
    // Without leave of the other server the graphics card may not read the picture.
    image.crossOrigin = 'anonymous';
    image.onload = () => {
      const size = { width: image.naturalWidth, height: image.naturalHeight };
      resolve(SpriteFrame.fromImage(url, image, size));
    };
    image.onerror = () => reject(new NetworkError('the picture did not arrive'));
    image.src = url;
  });
