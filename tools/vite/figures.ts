import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { finishSvg } from './finishSvg.ts';

const DRAWING = /\/resources\/skeleton\/[^/]+\.svg\?raw$/;

/** Finishes the drawings of characters and effects as they are asked for: checked, squeezed, emoji put in. */
export function figures(): Plugin {
  return {
    name: 'figures',
    enforce: 'pre',
    load(id) {
      if (!DRAWING.test(id)) return undefined;
      const file = id.replace('?raw', '');
      this.addWatchFile(file);
      return `export default ${JSON.stringify(finishDrawing(file))}`;
    },
  };
}

function finishDrawing(file: string): string {
  try {
    return finishSvg(readFileSync(file, 'utf8'));
  } catch (error) {
    throw new Error(`${file}: ${(error as Error).message}`, { cause: error });
  }
}
