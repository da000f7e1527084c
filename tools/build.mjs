// npm run build: the game as a static folder, dist/, for any web server or portal and from any sub-path.
import { ensurePackages, run } from './lib/install.mjs';

ensurePackages();
run('node', ['node_modules/vite/bin/vite.js', 'build', ...process.argv.slice(2)]);
