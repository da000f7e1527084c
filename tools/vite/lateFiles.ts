import { basename } from 'node:path';
import type { Plugin } from 'vite';

/** Imports and exports as the bundler writes them, a line each. */
const IMPORT = /^import (?:(\{.+\}) from )?"\.\/(.+)";\n/gm;
const EXPORT = /^export (\{.+\});$/m;
const LATE_IMPORT = /\bimport\("\.\/(.+?)"\)/g;

/**
 * A file that comes after the page has started is no module: old browsers never ask again for one that they once
 * couldn't get, nor for any that imports it. It is a function, which `src/plugins/bring.ts` fetches and runs.
 */
export function lateFiles(): Plugin {
  return {
    name: 'late-files',
    apply: 'build',
    renderBundle(_, bundle) {
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
      const importsOf = new Map(
        chunks.map(({ fileName, imports }) => [
          basename(fileName),
          imports.map((it) => basename(it)),
        ]),
      );
      const withImports = (file: string): string[] => [
        ...new Set([file, ...importsOf.get(file)!.flatMap(withImports)]),
      ];
      const entries = chunks.filter(({ isEntry }) => isEntry);
      const early = new Set(entries.flatMap(({ fileName }) => withImports(basename(fileName))));

      const edit = (file: string, source: string) => {
        const there = new Set([...early, ...withImports(file)]);
        const code = source.replace(LATE_IMPORT, (_, wanted: string) => {
          const files = withImports(wanted).filter((it) => it === wanted || !there.has(it));
          return `__bring(${files.map((it) => `"${it}"`).join(', ')})`;
        });
        return { code: early.has(file) ? code : asFunction(code, early) };
      };
      return new Map(
        chunks.map(({ fileName, code }) => [fileName, edit(basename(fileName), code)]),
      );
    },
  };
}

/** What it takes from late files it gets from `__need`; early ones are there, and may be imported. */
function asFunction(code: string, early: Set<string>): string {
  const imports: string[] = [];
  const body = code.replace(IMPORT, (line, names: string | undefined, file: string) => {
    if (!early.has(file)) {
      return `${names ? `const ${names.replaceAll(' as ', ': ')} = ` : ''}__need("${file}");\n`;
    }
    imports.push(line);
    return '';
  });
  const exportsOf = (_: string, names: string) =>
    `return ${names.replace(/([\w$]+) as ([\w$]+)/g, '$2: $1')};`;
  return `${imports.join('')}export default ((__need) => {\n${body.replace(EXPORT, exportsOf)}\n});`;
}
