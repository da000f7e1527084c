import { loadFile } from '../assets/files';
import { loadSkeletonData, type SkeletonData } from '../skeleton';

const FOLDER = 'skeleton/';

/** Reads the figure of a path such as `skeleton/quibbet`. */
export function loadSkeleton(path: string): Promise<SkeletonData> {
  const name = path.startsWith(FOLDER) ? path.slice(FOLDER.length) : path;
  return loadSkeletonData(name, (file) => loadFile(`${FOLDER}${file}.json`));
}

/** The drawing with the parts of one of a figure's sources. */
export async function loadFigureDrawing(source: string): Promise<string> {
  return (await loadFile(`${FOLDER}${source}.svg`)) as string;
}
