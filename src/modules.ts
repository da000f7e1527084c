import { assets, findModule, registerFiles } from '@/engine';
import { registerLazyViews } from '@/framework';

/*
 * Everything that is asked for by name is found by its file's name. What loads a level, a view or a prefab
 * fetches just its file: adding one touches no list.
 */

/** A view's or a level's class lies in a file without a second ending: `vShop.ts`, `map008.ts`. */
registerLazyViews(
  import.meta.glob([
    './{shell,portal,level,meta,levels,stages}/**/{v[A-Z],map,Test}*.ts',
    './views.ts',
    '!./**/*.*.ts',
  ]),
);

assets.register('prefab', findModule(import.meta.glob('./**/*.prefab.tsx')));

registerFiles(import.meta.glob('/resources/{skeleton,particle,2d/animation}/**/*.json'));
registerFiles(import.meta.glob('/resources/skeleton/*.svg', { query: '?raw' }));
