import { AnimationClip } from '../animation/AnimationClip';
import { painter } from '../draw/painter';
import { SpriteFrame } from '../draw/SpriteFrame';
import { loadSkeleton } from '../draw/skeletonFiles';
import { assets } from './assets';
import { loadFile } from './files';
import { hasPicture, loadPictureText } from './pictures';

assets.register('picture', (path) => (hasPicture(path) ? () => loadPicture(path) : null));
assets.register('skeleton', (path) => () => loadSkeleton(path));
assets.register('clip', (path) => async () => {
  return new AnimationClip(path, (await loadFile(`${path}.json`)) as never);
});
assets.register('particle', (path) => () => loadFile(`${path}.json`));
assets.register('json', (path) => () => loadFile(`${path}.json`));

/** Without a screen a picture's size is all there is to it, and that is known. */
async function loadPicture(path: string): Promise<SpriteFrame> {
  if (painter.current) await loadPictureText(path);
  return SpriteFrame.fromPath(path);
}
