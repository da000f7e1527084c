import { SpriteFrame } from '../draw/SpriteFrame';
import { getHost } from '../host';
import { NetworkError } from './AssetError';
import type { AssetFinder } from './kinds';

/** Whether a path leads out to the web, in place of the game's own files. */
export const isWebAddress = (path: string) => /^https?:\/\//.test(path);

/** Seconds after which a picture counts as lost, so that the next one gets its turn. */
const PATIENCE = 15;

/** Settles when no picture is on its way. */
let free: Promise<unknown> = Promise.resolve();

/**
 * Finds pictures on the web: `assets.register('image', browserImages)`. They come one at a time, so that they keep
 * nothing waiting that the game needs to go on; one that fails is tried again after the others.
 */
export const browserImages: AssetFinder<SpriteFrame> = (url) => () => {
  const picture = free.then(() => fetchPicture(url));
  free = picture.catch(() => {});
  return picture;
};

function fetchPicture(url: string): Promise<SpriteFrame> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    // Without leave of the other server the graphics card may not read the picture.
    image.crossOrigin = 'anonymous';
    image.onload = () => {
      const size = { width: image.naturalWidth, height: image.naturalHeight };
      resolve(SpriteFrame.fromImage(url, image, size));
    };
    const fail = () => reject(new NetworkError('the picture did not arrive'));
    image.onerror = fail;
    getHost().clock.after(PATIENCE, fail);
    image.src = url;
  });
}
