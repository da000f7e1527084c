type Fetch = () => Promise<unknown>;

const files = new Map<string, Fetch>();

/** Hands the engine the game's text files: `import.meta.glob` over a folder, and the folder that paths begin at. */
export function registerFiles(found: Record<string, Fetch>, folder = '/resources/'): void {
  for (const [file, fetch] of Object.entries(found)) files.set(file.slice(folder.length), fetch);
}

export const hasFile = (path: string): boolean => files.has(path);

/** The content of a file by its path with extension, such as `skeleton/quibbet.json`. */
export async function loadFile(path: string): Promise<unknown> {
  const fetch = files.get(path);
  if (!fetch) throw new Error(`There is no file ${path}`);
  const loaded = await fetch();
  return (loaded as { default?: unknown })?.default ?? loaded;
}
