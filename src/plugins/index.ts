/** For the engine's own pages, which start without `main.ts`: what runs before everything else, in this order. */
import './builtIns';
import './InitEngine';
