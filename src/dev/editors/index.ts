/*
 * Importing it registers the editors' views for loading on demand and their prefabs as assets.
 */
import { assets, findModule } from '@/engine';
import { registerLazyViews } from '@/framework';

// Only developers' builds import this.
registerLazyViews(import.meta.glob(['./*/v[A-Z]*.ts', '!./*/*.*.ts']));
assets.register('prefab', findModule(import.meta.glob('./*/*.prefab.tsx')));
