import { painter } from '../draw/painter';
import { SpriteFrame } from '../draw/SpriteFrame';
import { fetchFigure, hasFigure } from '../draw/skeletonFiles';
import { assets } from './assets';
import { hasPicture, loadPictureText } from './pictures';

/** Paths of the pictures and figures that a prefab names anywhere in its attributes. */
export function artIn(prefab: unknown, found = new Set<string>()): Set<string> {
  if (typeof prefab === 'string') {
    if (hasPicture(prefab) || hasFigure(prefab)) found.add(prefab);
  } else if (Array.isArray(prefab) || prefab?.constructor === Object) {
    for (const value of Object.values(prefab)) artIn(value, found);
  }
  return found;
}

/**
 * Ends when the files of all these pictures and figures have arrived; the font for the `characters` travels
 * meanwhile, and is not waited for. Without a screen nobody needs them.
 */
export async function fetchArt(paths: Iterable<string>, characters: string): Promise<void> {
  if (!painter.current) return;
  if (characters) painter.current.fetchFont(characters);
  await Promise.all(
    [...paths].map((path) => (hasPicture(path) ? loadPictureText(path) : fetchFigure(path))),
  );
}

/** Calls back when all these pictures and figures have been drawn; at once, where there is no screen. */
export function whenDrawn(paths: Iterable<string>, done: () => void): void {
  const { current } = painter;
  if (!current) {
    done();
    return;
  }
  const drawFigure = (path: string) =>
    new Promise<unknown>((drawn) => {
      assets.load(path, 'skeleton', (_error, figure) => {
        drawn(
          Promise.all((figure?.sources ?? []).map((source) => current.drawFigureAhead(source))),
        );
      });
    });
  const draw = (path: string) =>
    hasPicture(path) ? current.drawAhead(SpriteFrame.fromPath(path)) : drawFigure(path);
  void assets.await(Promise.all([...paths].map(draw)).then(done));
}
