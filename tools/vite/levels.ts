import { existsSync, readdirSync } from 'node:fs';
import { basename, join, relative, resolve, sep } from 'node:path';
import type { Plugin } from 'vite';
import { charactersOf } from './font.ts';
import { LevelArt } from './levelArt.ts';

const ROOT = resolve(import.meta.dirname, '../../src');
const LIST = 'virtual:levels';
const LEVEL = 'virtual:level/';
const FOLDERS = ['levels', 'stages'];
/** A level has a folder of its own name: `levels/main/map001/map001`, `stages/line/levels/map3003/map3003`. */
const LEVEL_PATH = /(^|\/)levels\/(.+\/)?(map\w+)\/\3$/;
const SCENE = '.prefab.tsx';

/**
 * Finds the levels, and makes one module of each: its class, its scene, and the list of what it may come to show.
 */
export function levels(): Plugin {
  let art: LevelArt | undefined;
  return {
    name: 'levels',
    watchChange() {
      art = undefined;
    },
    resolveId: (id) => (id === LIST || id.startsWith(LEVEL) ? `\0${id}` : undefined),
    load(id) {
      if (id === `\0${LIST}`) return listModule();
      if (!id.startsWith(`\0${LEVEL}`)) return undefined;
      art ??= new LevelArt(ROOT, join(ROOT, '../resources'));
      return levelModule(join(ROOT, id.slice(LEVEL.length + 1)), art);
    },
    configureServer(server) {
      const relist = (file: string) => {
        if (!file.endsWith(SCENE)) return;
        for (const { moduleGraph } of Object.values(server.environments)) {
          const list = moduleGraph.getModuleById(`\0${LIST}`);
          if (list) moduleGraph.invalidateModule(list);
        }
      };
      server.watcher.on('add', relist).on('unlink', relist);
    },
  };
}

/** Paths of all levels below the source folder. */
function findLevels(): string[] {
  return FOLDERS.map((folder) => join(ROOT, folder))
    .filter(existsSync)
    .flatMap((folder) =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
    )
    .filter((file) => file.endsWith(SCENE))
    .map((file) => relative(ROOT, file.slice(0, -SCENE.length)).split(sep).join('/'))
    .filter((path) => LEVEL_PATH.test(path) && existsSync(join(ROOT, `${path}.ts`)))
    .sort();
}

function listModule(): string {
  const entries = findLevels().map((path) => {
    const load = `() => import(${JSON.stringify(LEVEL + path)})`;
    return `${JSON.stringify(path)}: ${load}`;
  });
  return `export default {${entries.join(',\n')}};`;
}

function levelModule(path: string, art: LevelArt): string {
  const name = basename(path);
  const files = [`${path}.ts`, path + SCENE];
  const [view, prefab] = files.map((file) => JSON.stringify(file.split(sep).join('/')));
  return `export { ${name} as view } from ${view};
export { ${name} as prefab } from ${prefab};
export const art = ${JSON.stringify(art.of(name, files))};
export const characters = ${JSON.stringify(charactersOf(files).join(''))};`;
}
