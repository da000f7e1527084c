import { hasFile, loadFile } from '../assets/files';
import { loadSkeletonData, type SkeletonData } from '../skeleton';

const FOLDER = 'skeleton/';

export const hasFigure = (path: string) => path.startsWith(FOLDER) && hasFile(`${path}.json`);

/** Reads the figure of a path such as `skeleton/quibbet`. */
export function loadSkeleton(path: string): Promise<SkeletonData> {
  const name = path.startsWith(FOLDER) ? path.slice(FOLDER.length) : path;
  return loadSkeletonData(name, (file) => loadFile(`${FOLDER}${file}.json`));
}

/** Brings bones and drawings of a figure, and of those that it extends. */
export async function fetchFigure(path: string): Promise<void> {
  const { sources } = await loadSkeleton(path);
  await Promise.all(sources.map(loadFigureDrawing));
}

/** The drawing with the parts of one of a figure's sources; empty when it draws nothing of its own. */
export async function loadFigureDrawing(source: string): Promise<string> {
  const path = `${FOLDER}${source}.svg`;
  return hasFile(path) ? ((await loadFile(path)) as string) : '';
}
