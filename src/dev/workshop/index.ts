import { assets, findModule } from '@/engine';
import { registerLazyViews } from '@/framework';
import '../editors';

registerLazyViews(import.meta.glob(['./scenes/*.{ts,tsx}', '!./scenes/*.*.{ts,tsx}']));
assets.register('prefab', findModule(import.meta.glob('./scenes/*.prefab.tsx')));
