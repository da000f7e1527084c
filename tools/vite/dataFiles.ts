import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import type { IncomingMessage } from 'node:http';
import { resolve } from 'node:path';
import { normalizePath, type Plugin, type ViteDevServer } from 'vite';
import { type DataFormat, GRIDS, POINTS, toText } from './dataFormats.ts';

/** The editors' side is src/dev/editors/kit/DataFile.ts. */
const DOOR = '/__files/';
const MOST_BYTES = 1_000_000;

/** A request only chooses among these; no path is ever made from what it says. */
const FILES = new Map<string, DataFormat>([
  ['resources/cfg/data/map_grid.json', GRIDS],
  ['resources/cfg/data/texture_grid.json', GRIDS],
  ['resources/cfg/data/map_pointLine_start.json', POINTS],
]);

type Answer = [status: number, text: string];

/** Lets the editors in the development server's own page read and write their three files. */
export function dataFiles(): Plugin {
  /** What the editors wrote last, by file. */
  const written = new Map<string, string>();

  async function answer(request: IncomingMessage, server: ViteDevServer): Promise<Answer> {
    if (!isFromOwnPage(request)) return [403, 'only for the page of this server'];
    const [path, format] = [...FILES].find(([path]) => request.url === DOOR + path) ?? [];
    if (!path || !format) return [404, 'no file of an editor'];
    const file = normalizePath(resolve(server.config.root, path));
    if (request.method === 'GET') return [200, existsSync(file) ? readFileSync(file, 'utf8') : ''];
    if (request.method !== 'POST') return [405, 'only GET and POST'];

    const body = await bodyOf(request);
    if (body === null) return [413, 'too large'];
    const text = toText(body, format);
    if (text === null) return [400, 'broken data'];
    // In one step, so that a write that fails leaves the old file whole.
    writeFileSync(`${file}.new`, text);
    renameSync(`${file}.new`, file);
    written.set(file, text);
    server.environments.client.moduleGraph.onFileChange(file);
    return [200, ''];
  }

  return {
    name: 'data-files',
    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        if (!request.url?.startsWith(DOOR)) return next();
        const [status, text] = await answer(request, server).catch(
          (fault): Answer => [500, String(fault)],
        );
        const headers = { 'Content-Type': 'text/plain;charset=utf-8', 'Cache-Control': 'no-store' };
        response.writeHead(status, headers).end(text);
      });
    },
    // The game has what an editor saves already, and a reload would close the editor.
    async hotUpdate({ file, read }) {
      const isOwn = written.has(file) && existsSync(file) && written.get(file) === (await read());
      return isOwn ? [] : undefined;
    },
  };
}

/** Browsers name the asking page, and no page can lie about it. The server itself has checked the host. */
function isFromOwnPage({ headers: { origin, referer, host } }: IncomingMessage): boolean {
  const page = origin ?? referer ?? '';
  return URL.canParse(page) && new URL(page).host === host;
}

/** Null when it is too long. */
async function bodyOf(request: IncomingMessage): Promise<string | null> {
  const chunks: Buffer[] = [];
  let bytes = 0;
  for await (const chunk of request) {
    bytes += chunk.length;
    if (bytes <= MOST_BYTES) chunks.push(chunk);
  }
  return bytes <= MOST_BYTES ? Buffer.concat(chunks).toString() : null;
}
