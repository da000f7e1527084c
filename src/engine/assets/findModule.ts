import type { AssetFinder } from './kinds';

type Modules = Record<string, () => Promise<unknown>>;

/**
 * Finds modules of an `import.meta.glob` map by file name: "view/map/map008" and "map008" both lead to
 * `…/map008.prefab.tsx`. The asset is what the file exports under that name, else its default export.
 */
export function findModule<T>(modules: Modules): AssetFinder<T> {
  const files = new Map<string, string>();
  for (const file of Object.keys(modules)) {
    const name = lastName(file).split('.')[0];
    const twin = files.get(name);
    if (twin) throw new Error(`Two files go by the name "${name}": ${twin} and ${file}`);
    files.set(name, file);
  }
  return (path) => {
    const name = lastName(path);
    const file = files.get(name);
    return file ? async () => exportOf<T>(await modules[file](), name) : null;
  };
}

const lastName = (path: string) => path.slice(path.lastIndexOf('/') + 1);

function exportOf<T>(module: unknown, name: string): T {
  const exports = module as Record<string, T>;
  const found = exports[name] ?? exports.default;
  if (found === undefined) throw new Error(`its file exports neither "${name}" nor a default`);
  return found;
}
