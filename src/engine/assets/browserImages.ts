import { SpriteFrame } from '../draw/SpriteFrame';
import { getHost } from '../host';
import type { AssetFinder } from './kinds';

/** Whether a path leads out to the web, in place of the game's own files. */
export const isWebAddress = (path: string) => /^https?:\/\//.test(path);

/** Seconds after which a picture counts as lost, so that the next one gets its turn. */
const PATIENCE = 15;

/** Seconds to wait before each new try. */
const PAUSES = [0.5, 1.5, 4];

/** Settles when no picture is on its way. */
let free: Promise<unknown> = Promise.resolve();

/**
 * Finds pictures on the web: `assets.register('image', browserImages)`. They come one at a time, so that they keep
 * nothing waiting that the game needs to go on; one that fails is tried again after the others.
 */
export const browserImages: AssetFinder<SpriteFrame> = (url) => () => inTurn(url, 0);

async function inTurn(url: string, tries: number): Promise<SpriteFrame> {
  const picture = free.then(() => fetchPicture(url));
  free = picture.catch(() => {});
  try {
    return await picture;
  } catch (fault) {
    if (tries === PAUSES.length) throw fault;
    await new Promise<void>((next) => getHost().clock.after(PAUSES[tries], next));
    return inTurn(url, tries + 1);
  }
}

function fetchPicture(url: string): Promise<SpriteFrame> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    // Without leave of the other server the graphics card may not read the picture.
    image.crossOrigin = 'anonymous';
    image.onload = () => {
      const size = { width: image.naturalWidth, height: image.naturalHeight };
      resolve(SpriteFrame.fromImage(url, image, size));
    };
    const fail = () => reject(new Error('the picture did not arrive'));
    image.onerror = fail;
    getHost().clock.after(PATIENCE, fail);
    image.src = url;
  });
}
