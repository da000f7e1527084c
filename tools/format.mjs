// npm run format: puts the code in order.
import { ensurePackages, run } from './lib/install.mjs';

ensurePackages();
run('node', ['node_modules/@biomejs/biome/bin/biome', 'check', '--write', '.']);
