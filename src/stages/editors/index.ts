import { assets, findModule } from '@/engine';
import { registerLazyViews } from '@/framework';

// Only developers' builds import this. What lies in debug/ is part of every build.
registerLazyViews(import.meta.glob(['./*/v[A-Z]*.ts', '!./*/*.*.ts', '!./debug/*']));
assets.register('prefab', findModule(import.meta.glob(['./*/*.prefab.tsx', '!./debug/*'])));
