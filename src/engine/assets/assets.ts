import { AnimationClip } from '../animation/AnimationClip';
import { painter } from '../draw/painter';
import { SpriteFrame } from '../draw/SpriteFrame';
import { loadSkeleton } from '../draw/skeletonFiles';
import { AssetStore } from './AssetStore';
import { loadFile } from './files';
import { hasPicture, loadPictureText } from './pictures';

/**
 * The game's resources. Drawings, skeletons, clips, particles and JSON files are found by themselves;
 * prefabs, code, sounds and images from the web are found by whoever registers a finder for them.
 */
export const assets = new AssetStore();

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
