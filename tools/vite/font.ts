import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';

const MODULE = 'virtual:font';
/** The faces that travel by themselves. */
const FIRST = `${MODULE}/font-first`;
const REST = `${MODULE}/font-rest`;
const ROOT = resolve(import.meta.dirname, '../..');
const require = createRequire(import.meta.url);
const CHINESE = '@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff';
/** The same face in numbered slices, which also hold its rare characters. */
const SLICE_RANGES = '@fontsource/zcool-kuaile/unicode.json';
const sliceFile = (number: string) =>
  require.resolve(`@fontsource/zcool-kuaile/files/zcool-kuaile-${number}-400-normal.woff`);
const LATIN = '@fontsource/fredoka/files/fredoka-latin-500-normal.woff';
const ASCII = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));

const TEXT_FOLDERS = ['src', 'resources/cfg'];
const TEXT_FILE = /\.(tsx?|csv|json)$/;
const NOT_SHOWN = /\.(test|play|browser)\.tsx?$/;
/** Files whose texts nobody reads before he has won the first level, or that are only ever logged. */
const LATER =
  /^src\/(dev|sdk|stages|levels(?!\/main\/map001))\/|^resources\/cfg\/(stage|puzzle|random_name|sound|spine|fileName)/;

export const faceFiles = () => ({
  chinese: require.resolve(CHINESE),
  latin: require.resolve(LATIN),
});

/**
 * The game's font. A build has it in two files, cut to the characters that sources and tables use: those that a new
 * player meets first, and the rest. While developing the whole face is served, so a new text shows at once. Digits
 * and Latin letters are taken from a clearer face, and are so few that they come along with the code; so do the rare
 * characters that the face's main file lacks.
 */
export function font(): Plugin {
  const faces = new Map<string, string>();
  return {
    name: 'font',
    resolveId: (id) => ([MODULE, FIRST, REST].includes(id) ? `\0${id}` : undefined),
    async load(id) {
      if (faces.has(id)) return `export default "${faces.get(id)}"`;
      if (id !== `\0${MODULE}`) return undefined;
      const { chinese, latin } = faceFiles();
      const files = textFiles();
      const used = charactersOf(files);
      const { rare, lacking } = await findRare(await lackingIn(chinese, used));
      const inline = `export const latin = "${dataUrl(await cut(latin, ASCII))}";
        export const rare = ${JSON.stringify(rare)};`;
      if (this.environment.mode !== 'build') {
        return `${inline} export const first = null;
          export const rest = () => import("${CHINESE}?inline");`;
      }
      if (lacking.length) this.warn(`Left to the system's font: ${lacking.join(' ')}`);
      const early = charactersOf(files.filter((file) => !LATER.test(file)));
      const later = used.filter((char) => !early.includes(char));
      faces.set(`\0${FIRST}`, dataUrl(await cut(chinese, early.join(''))));
      faces.set(`\0${REST}`, dataUrl(await cut(chinese, later.join(''))));
      return `${inline} export const rest = () => import("${REST}");
        const characters = ${JSON.stringify(early.join(''))};
        export const first = { characters, fetch: () => import("${FIRST}") };`;
    },
  };
}

const dataUrl = (face: Buffer) => `data:font/woff2;base64,${face.toString('base64')}`;

/** A tiny face for each character that a slice has, by that character, and the characters that none has. */
export async function findRare(characters: string[]) {
  const rare: Record<string, string> = {};
  for (const char of characters) {
    const file = sliceOf(char);
    if (!file || (await lackingIn(file, [char])).length > 0) continue;
    rare[char] = dataUrl(await cut(file, char));
  }
  return { rare, lacking: characters.filter((char) => !rare[char]) };
}

function sliceOf(char: string): string | undefined {
  const code = char.codePointAt(0)!;
  const holds = (range: string) => {
    const [from, to = from] = range.slice('U+'.length).split('-');
    return code >= Number.parseInt(from, 16) && code <= Number.parseInt(to, 16);
  };
  const slices = Object.entries<string>(require(SLICE_RANGES));
  const [name] = slices.find(([, ranges]) => ranges.split(',').some(holds)) ?? [];
  return name && sliceFile(name.replace(/[[\]]/g, ''));
}

const textFiles = () =>
  TEXT_FOLDERS.flatMap((folder) =>
    readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
      .filter((file) => TEXT_FILE.test(file) && !NOT_SHOWN.test(file))
      .map((file) => `${folder}/${file.replaceAll('\\', '/')}`),
  );

/** Those beyond ASCII, each once. */
export function charactersOf(files: string[]): string[] {
  const texts = files.map((file) => readFileSync(resolve(ROOT, file), 'utf8'));
  return [...new Set(texts.join('').match(/[^\0-~]/gu))].sort();
}

async function lackingIn(file: string, characters: string[]): Promise<string[]> {
  const { create } = await import('fontkit');
  const face = create(readFileSync(file)) as import('fontkit').Font;
  return characters.filter((char) => !face.hasGlyphForCodePoint(char.codePointAt(0)!));
}

/** Without kerning and ligatures, since texts are measured character by character. */
async function cut(file: string, characters: string): Promise<Buffer> {
  const { default: subsetFont } = await import('subset-font');
  const options = { targetFormat: 'woff2', keepFeatures: [] } as const;
  return subsetFont(readFileSync(file), characters, options);
}
