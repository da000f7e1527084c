import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative, resolve, sep } from 'node:path';
import type { Plugin, ViteDevServer } from 'vite';
import { packOf } from '../../src/engine/assets/packOf.ts';
import { finishSvg, svgSize } from './finishSvg.ts';

const FOLDERS = ['2d', '_qvsdk_ui'];
const PREFIX = 'virtual:pictures/';
const RESOLVED = `\0${PREFIX}`;
const PACK = 'pack/';

/** Serves the drawings under `resources` to the game: their sizes at once, their texts in packs. */
export function pictures(resources = resolve(import.meta.dirname, '../../resources')): Plugin {
  const root = resolve(resources);

  return {
    name: 'pictures',
    resolveId: (id) => (id.startsWith(PREFIX) ? `\0${id}` : undefined),
    load(id) {
      if (!id.startsWith(RESOLVED)) return undefined;
      const name = id.slice(RESOLVED.length);
      if (name === 'sizes') return sizesModule(root);
      if (name === 'packs') return packsModule(root);
      return packModule(root, name.slice(PACK.length));
    },
    configureServer: (server) => reloadOnChange(server, root),
  };
}

/** Paths of all pictures in these folders, without extension. */
export function listPictures(root: string, folders = FOLDERS): string[] {
  return folders
    .map((folder) => join(root, folder))
    .filter(existsSync)
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
    )
    .filter((file) => file.endsWith('.svg'))
    .map((file) => relative(root, file).slice(0, -'.svg'.length).split(sep).join('/'))
    .sort();
}

export function readPicture<T>(root: string, path: string, read: (source: string) => T): T {
  const file = join(root, `${path}.svg`);
  try {
    return read(readFileSync(file, 'utf8'));
  } catch (error) {
    throw new Error(`${file}: ${(error as Error).message}`, { cause: error });
  }
}

function sizesModule(root: string): string {
  return exportOf(
    Object.fromEntries(listPictures(root).map((path) => [path, readPicture(root, path, svgSize)])),
  );
}

function packsModule(root: string): string {
  const names = [...new Set(listPictures(root).map(packOf))];
  const loaders = names.map(
    (name) => `${JSON.stringify(name)}: () => import(${JSON.stringify(PREFIX + PACK + name)})`,
  );
  return `export default {${loaders.join(',\n')}};`;
}

function packModule(root: string, name: string): string {
  const paths = listPictures(root, [name]).filter((path) => packOf(path) === name);
  return exportOf(
    Object.fromEntries(paths.map((path) => [path, readPicture(root, path, finishSvg)])),
  );
}

const exportOf = (value: object) => `export default ${JSON.stringify(value)};`;

function reloadOnChange(server: ViteDevServer, root: string): void {
  const folders = FOLDERS.map((folder) => join(root, folder) + sep);
  server.watcher.add(root);
  server.watcher.on('all', (_event, file) => {
    if (!file.endsWith('.svg') || !folders.some((folder) => resolve(file).startsWith(folder)))
      return;
    for (const { moduleGraph, hot } of Object.values(server.environments)) {
      for (const [id, module] of moduleGraph.idToModuleMap) {
        if (id.startsWith(RESOLVED)) moduleGraph.invalidateModule(module);
      }
      hot.send({ type: 'full-reload' });
    }
  });
}
