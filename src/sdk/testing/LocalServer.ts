import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface Heard {
  path: string;
  query: Record<string, string>;
  contentType: string;
  body: string;
}

/** How a peer can be broken. */
export const MOODS = ['refusing', 'silent', 'failing', 'babbling', 'late'] as const;
export type Mood = (typeof MOODS)[number] | 'well';

/** Milliseconds that a late answer takes, and for which a test should wait before it gives up on one. */
export const LATE = 400;
export const PATIENCE = 150;

/** A real server on this machine, which plays any of the SDK's peers. */
export class LocalServer {
  readonly heard: Heard[] = [];
  /** What it answers when it is well, by path. */
  readonly replies: Record<string, string | object> = {};
  mood: Mood = 'well';
  port = 0;
  readonly http = createServer((request, response) => this._hear(request, response));

  static async start(mood: Mood = 'well'): Promise<LocalServer> {
    const server = new LocalServer();
    await server.setMood(mood);
    return server;
  }

  get host(): string {
    return `127.0.0.1:${this.port}`;
  }

  url(path: string): string {
    return `http://${this.host}${path}`;
  }

  heardAt(path: string): Heard[] {
    return this.heard.filter((heard) => heard.path === path);
  }

  /** It keeps its port through all moods. */
  async setMood(mood: Mood): Promise<void> {
    this.mood = mood;
    if (!this.http.listening) {
      await new Promise<void>((done) => this.http.listen(this.port, '127.0.0.1', done));
      this.port = (this.http.address() as AddressInfo).port;
    }
    if (mood === 'refusing') await this.close();
  }

  close(): Promise<unknown> {
    const closed = new Promise((done) => this.http.close(done));
    this.http.closeAllConnections();
    return closed;
  }

  private async _hear(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { mood } = this;
    const { pathname: path, searchParams } = new URL(request.url!, this.url('/'));
    const chunks: Buffer[] = await request.toArray().catch(() => []);
    const body = Buffer.concat(chunks).toString();
    const contentType = request.headers['content-type'] ?? '';
    this.heard.push({ path, query: Object.fromEntries(searchParams), contentType, body });
    if (mood === 'silent') return;
    if (mood === 'late') await new Promise((done) => setTimeout(done, LATE));
    const reply = mood === 'babbling' ? '<html>{"code":' : (this.replies[path] ?? '');
    response.writeHead(mood === 'failing' ? 500 : 200, {
      'Access-Control-Allow-Origin': '*',
      'Content-Type': 'text/javascript; charset=utf-8',
    });
    response.end(typeof reply === 'string' ? reply : JSON.stringify(reply));
  }
}
