import { basename } from 'node:path';
import type { Plugin } from 'vite';

/** The file that the page itself asks for. */
const FIRST = /^start-/;
/** Imports and exports as the bundler writes them, a line each. */
const IMPORT = /^import (?:(\{.+\}) from )?"\.\/(.+)";$/gm;
const EXPORT = /^export (\{.+\});$/m;
const LATE_IMPORT = /\bimport\("\.\/(.+?)"\)/g;

/**
 * Old browsers never ask again for a module that they once couldn't get, nor for any that imports it. So no file
 * imports another one: the first holds all that it needs, and each later one is a function, which
 * `src/plugins/bring.ts` fetches and runs.
 */
export function lateFiles(): Plugin {
  return {
    name: 'late-files',
    apply: 'build',
    renderBundle(_, bundle) {
      // What is left of the page's own entry names the first file.
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk' && !file.isEntry);
      const chunkOf = new Map(chunks.map((chunk) => [basename(chunk.fileName), chunk]));
      const withImports = (file: string): string[] => {
        const needed = chunkOf.get(file)!.imports.map((path) => withImports(basename(path)));
        return [...new Set([file, ...needed.flat()])];
      };
      const edit = (file: string) => {
        const there = FIRST.test(file) ? [] : withImports(file);
        const isMissing = (it: string) => !there.includes(it) && !FIRST.test(it);
        const code = chunkOf.get(file)!.code.replace(LATE_IMPORT, (_, wanted: string) => {
          const files = withImports(wanted).filter((it) => it === wanted || isMissing(it));
          return `__bring(${files.map((it) => `"${it}"`).join(', ')})`;
        });
        if (!FIRST.test(file)) return `export default ${asFunction(code)};`;
        const whole = takeImports(code, (it) => `${asFunction(chunkOf.get(it)!.code)}()`);
        return whole.replace(EXPORT, (_, names) => `__give("${file}", ${objectOf(names)});`);
      };
      return new Map(chunks.map(({ fileName }) => [fileName, { code: edit(basename(fileName)) }]));
    },
  };
}

const takeImports = (code: string, from: (file: string) => string) =>
  code.replace(IMPORT, (_, names: string | undefined, file: string) =>
    names ? `const ${names.replaceAll(' as ', ': ')} = ${from(file)};` : `${from(file)};`,
  );

const objectOf = (names: string) => names.replace(/([\w$]+) as ([\w$]+)/g, '$2: $1');

const asFunction = (code: string) => {
  const body = takeImports(code, (file) => `__need("${file}")`);
  return `((__need) => {\n${body.replace(EXPORT, (_, names) => `return ${objectOf(names)};`)}\n})`;
};
