import levels from 'virtual:levels';
import { artIn, assets, fetchArt, findModule, type PrefabElement, registerFiles } from '@/engine';
import { registerLazyViews } from '@/framework';

/*
 * Everything that is asked for by name is found by its file's name: adding one touches no list. What travels with
 * what is the build's affair; see tools/vite/chunks.ts.
 */

type Level = Awaited<ReturnType<(typeof levels)[string]>>;

/** One thing of every level, in the form of a module. */
const fromLevels = (take: (level: Level) => unknown) =>
  Object.fromEntries(
    Object.entries(levels).map(([path, load]) => [
      path,
      async () => ({ default: await take(await load()) }),
    ]),
  );

registerLazyViews({
  ...fromLevels(({ view }) => view),
  ...import.meta.glob(['../stages/**/v[A-Z]*.ts', '!../stages/**/*.*.ts']),
  ...import.meta.glob('./views.ts'),
});

/** A prefab counts as loaded when what it shows is there too, so nothing ever opens with holes in it. */
async function withArt(prefab: PrefabElement, more: readonly string[] = [], characters = '') {
  await fetchArt([...artIn(prefab), ...more], characters);
  return prefab;
}

const findViewPrefab = findModule<PrefabElement>({
  ...import.meta.glob([
    '../{portal,shell,level,meta,stages}/**/*.prefab.tsx',
    '!../stages/*/levels/**',
  ]),
});
assets.register('prefab', (path) => {
  const load = findViewPrefab(path);
  return load && (() => load().then(withArt));
});
assets.register(
  'prefab',
  findModule(fromLevels(({ prefab, art, characters }) => withArt(prefab, art, characters))),
);

registerFiles(import.meta.glob('/resources/{skeleton,particle,2d/animation,cfg/data}/**/*.json'));
registerFiles(import.meta.glob('/resources/skeleton/*.svg', { query: '?raw' }));
