import { assets, findModule, registerFiles } from '@/engine';
import { registerLazyViews } from '@/framework';

/*
 * Everything that is asked for by name is found by its file's name. What loads a level, a view or a prefab
 * fetches just its file: adding one touches no list.
 */

/** Levels and their views come one by one, each in a file of its own name; all other views come together. */
registerLazyViews(
  import.meta.glob(['./{levels,stages}/**/{v[A-Z],map,Test}*.ts', './views.ts', '!./**/*.*.ts']),
);

assets.register(
  'prefab',
  findModule(import.meta.glob(['./**/*.prefab.tsx', '!./{workshop,framework}/**'])),
);

registerFiles(import.meta.glob('/resources/{skeleton,particle,2d/animation}/**/*.json'));
registerFiles(import.meta.glob('/resources/skeleton/*.svg', { query: '?raw' }));
