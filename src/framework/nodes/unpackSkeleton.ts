import { Const } from '../Const';
import { decompress } from '../tools/compression';

/** What stays readable in a packed file: its head and its bones. */
const PLAIN = ['skeleton', 'extends', 'mix', 'bones'];

/** Many figures extend one file, which is unpacked once. */
const unpacked = new WeakMap<object, object>();

/** In a build with `isCompressedSpineJson` all other sections of a figure's file are packed texts. */
export function unpackSkeleton(file: object): object {
  if (!Const.isCompressedSpineJson) return file;
  if (!unpacked.has(file)) {
    const sections = Object.entries(file).map(([name, section]) => [
      name,
      PLAIN.includes(name) ? section : JSON.parse(decompress(section)),
    ]);
    unpacked.set(file, Object.fromEntries(sections));
  }
  return unpacked.get(file)!;
}
