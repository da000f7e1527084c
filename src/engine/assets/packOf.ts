/** Folders whose parts are needed at different times, so each of them travels alone. */
const SPLIT = new Set(['2d/ui', '2d/game']);

/** The pack that a picture travels in: `2d/map030/signal` is in `2d/map030`, `2d/ui/common/close` in `2d/ui/common`. */
export function packOf(path: string): string {
  const folders = path.split('/').slice(0, -1);
  const top = folders.slice(0, 2).join('/');
  return SPLIT.has(top) ? folders.slice(0, 3).join('/') : top;
}
