type Fetch = () => Promise<unknown>;

const files = new Map<string, Fetch>();

/** Paths begin below this folder. */
const FOLDER = '/resources/';

/** Hands the engine the game's text files, as `import.meta.glob` finds them. */
export function registerFiles(found: Record<string, Fetch>): void {
  for (const [file, fetch] of Object.entries(found)) files.set(file.slice(FOLDER.length), fetch);
}

export const hasFile = (path: string): boolean => files.has(path);

/** The content of a file by its path with extension, such as `skeleton/quibbet.json`. */
export async function loadFile(path: string): Promise<unknown> {
  const fetch = files.get(path);
  if (!fetch) throw new Error(`There is no file ${path}`);
  const loaded = await fetch();
  return (loaded as { default?: unknown })?.default ?? loaded;
}
