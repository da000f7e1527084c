import { basename } from 'node:path';
import type { Plugin, Rolldown } from 'vite';

/** The file that the page holds. */
const isFirst = ({ fileName }: { fileName: string }) => fileName.startsWith('assets/start-');
/** What asks for it in the page. */
const ASKS = /<script type="module"[^>]* src=".+?"><\/script>\s*/g;
/** Imports and exports as the bundler writes them, a line each. */
const IMPORT = /^import (?:(\{.+\}) from )?"\.\/(.+)";$/gm;
const EXPORT = /^export (\{.+\});$/m;
const LATE_IMPORT = /\bimport\("\.\/(.+?)"\)/g;
/** One thing under another name. Short names are given in turn, and `as` is one of them. */
const RENAMED = /([\w$]+) as ([\w$]+)/g;

/**
 * An `import()` doesn't tell whether anything arrives, and in old browsers one that has failed fails for ever. So no
 * file imports another one: the page holds the first with all that it needs, and each later one is a function, which
 * `src/plugins/bring.ts` fetches and runs. Only the page knows the hashes in the files' names, so an update renames
 * nothing but what has changed.
 */
export function lateFiles(): Plugin {
  return {
    name: 'late-files',
    apply: 'build',
    renderBundle(_, bundle) {
      // What is left of the page's own entry only names the first file.
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk' && !file.isEntry);
      const codes = new Map(chunks.map(({ fileName, code }) => [fileName, asFunction(code)]));
      const first = chunks.find(isFirst)!;
      const held = [...first.imports, first.fileName];
      const late = chunks.filter(({ fileName }) => !held.includes(fileName));
      const files = new Map<string, string[]>();
      for (const { fileName, imports } of late) {
        const name = nameOf(fileName);
        if (files.has(name)) this.error(`Two files are called ${name}: name one in chunks.ts.`);
        files.set(name, [hashOf(fileName), ...imports.map(nameOf)]);
      }
      const page = [
        `const __files = ${JSON.stringify(Object.fromEntries(files))}, __exports = {};`,
        ...held.map(
          (file) => `__exports["${nameOf(file)}"] = ${codes.get(file)}((name) => __exports[name]);`,
        ),
      ];
      return new Map([
        [first.fileName, { code: page.join('\n') }],
        ...late.map(({ fileName }): [string, { code: string }] => [
          fileName,
          { code: `__arrived["${nameOf(fileName)}"] = ${codes.get(fileName)};` },
        ]),
      ]);
    },
    generateBundle: {
      // By then each file's code is as it will be written.
      order: 'post',
      handler(_, bundle) {
        const page = bundle['index.html'] as Rolldown.OutputAsset;
        const { code, imports, fileName } = Object.values(bundle).find(
          isFirst,
        )! as Rolldown.OutputChunk;
        for (const held of [fileName, ...imports]) delete bundle[held];
        const html = String(page.source).replace(ASKS, '');
        // The page's last script says that it has come whole.
        const end = html.lastIndexOf('<script');
        // Scripts that a portal adds may hang, and this one waits for none of them.
        const script = `<script type="module" async>${code.replaceAll('</script', '<\\/script')}</script>`;
        page.source = html.slice(0, end) + script + html.slice(end);
      },
    },
  };
}

const hashOf = (file: string) => /-([^-]+)\.js$/.exec(file)![1];
const nameOf = (file: string) => basename(file, `-${hashOf(file)}.js`);

/** Of a module; it is handed what gives the exports of others, and gives its own. */
const asFunction = (code: string) => {
  const exported = EXPORT.exec(code)?.[1] ?? '{}';
  const body = code
    .replace(EXPORT, '')
    // Only modules know it. Vite hands it to its loader of styles, and the game has none.
    .replaceAll('import.meta.url', '""')
    .replace(LATE_IMPORT, (_, file) => `__bring("${nameOf(file)}")`)
    .replace(IMPORT, (_, names: string | undefined, file: string) => {
      const found = `__need("${nameOf(file)}");`;
      return names ? `const ${names.replace(RENAMED, '$1: $2')} = ${found}` : found;
    });
  return `((__need) => {\n${body}\nreturn ${exported.replace(RENAMED, '$2: $1')};\n})`;
};
