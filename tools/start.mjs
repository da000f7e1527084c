// npm start: the game at an address that is printed. Arguments go on to the server (--port 8080, --host).
import { ensurePackages, run } from './lib/install.mjs';

ensurePackages();
run('node', ['node_modules/vite/bin/vite.js', ...process.argv.slice(2)]);
