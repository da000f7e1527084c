import { SpriteFrame } from '../draw/SpriteFrame';
import { getHost } from '../host';
import type { AssetFinder } from './kinds';

/** Whether a path leads out to the web: none of the game's own files has these letters in its path. */
export const isWebAddress = (path: string) => path.includes('http');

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
  const tell = (text: string) => getHost().log('log', text, url);
  if (!tries) tell('添加新的远程加载:');
  const picture = free.then(() => {
    tell('开始加载远程资源:');
    return fetchPicture(url);
  });
  free = picture.catch(() => {});
  try {
    const frame = await picture;
    tell('远程资源加载成功:');
    return frame;
  } catch (fault) {
    if (tries === PAUSES.length) throw fault;
    tell('远程资源加载失败: 放在队尾重试:');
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
