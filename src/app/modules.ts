import levels from 'virtual:levels';
import { assets, findModule, registerFiles } from '@/engine';
import { registerLazyViews } from '@/framework';

/*
 * Everything that is asked for by name is found by its file's name. What loads a level, a view or a prefab
 * fetches just its file: adding one touches no list.
 */

/** One export of every level's file. */
const levelsBy = (part: 'view' | 'prefab') =>
  Object.fromEntries(
    Object.entries(levels).map(([path, load]) => [
      path,
      async () => ({ default: (await load())[part] }),
    ]),
  );

/**
 * Levels come one by one, each with its scene. The scenes and dialogs of a special kind of stage come when they are
 * opened; all other views come together.
 */
registerLazyViews({
  ...levelsBy('view'),
  ...import.meta.glob(['../stages/**/v[A-Z]*.ts', '!../**/*.*.ts']),
  ...import.meta.glob('./views.ts'),
});

assets.register(
  'prefab',
  findModule({
    ...levelsBy('prefab'),
    ...import.meta.glob([
      '../{portal,shell,level,meta,stages}/**/*.prefab.tsx',
      '!../stages/*/levels/**',
    ]),
  }),
);

registerFiles(import.meta.glob('/resources/{skeleton,particle,2d/animation}/**/*.json'));
registerFiles(import.meta.glob('/resources/skeleton/*.svg', { query: '?raw' }));
