import packs from 'virtual:pictures/packs';
import sizes from 'virtual:pictures/sizes';
import type { Size } from '../draw/SpriteFrame';
import { packOf } from './packOf';

/** Some tables name a picture with the extension of its first drawing. */
const nameOf = (path: string) => path.replace(/\.(png|svg)$/, '');

export function hasPicture(path: string): boolean {
  return Object.hasOwn(sizes, nameOf(path));
}

/** Every picture that there is. */
export const picturePaths = (): string[] => Object.keys(sizes);

/** Size in design pixels; known at once, also without a screen. */
export function pictureSize(path: string): Size {
  const name = nameOf(path);
  if (!hasPicture(name)) throw new Error(`There is no picture ${path}`);
  const [width, height] = sizes[name]!;
  return { width, height };
}

/** The finished SVG. Fetches the whole pack on the first picture of it. */
export async function loadPictureText(path: string): Promise<string> {
  const name = nameOf(path);
  if (!hasPicture(name)) throw new Error(`There is no picture ${path}`);
  const pack = await packs[packOf(name)]!();
  return pack.default[name]!;
}
