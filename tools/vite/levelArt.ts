import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, sep } from 'node:path';
import { packOf } from '../../src/engine/assets/packOf.ts';
import { listPictures } from './pictures.ts';

/** Rooms whose code shows things in a level. The pictures of the others are their views' affair. */
const ROOMS = ['level', 'sets', 'levels', 'stages'];
const LINK = /^(import|export) (?!type )(\*|\{[^}]*\}) from '([^']+)'/gm;
const DECLARATION = /^export (?:abstract |async )?(?:const|class|function|enum) (\w+)/gm;
/** A quoted word or path, or the beginning of a path that is put together. */
const WORD = /['"`]([\w/-]+)(?=['"`]|\$\{)/g;

interface Link {
  file: string;
  /** Null for all. */
  names: string[] | null;
}

interface Source {
  declared: Set<string>;
  imports: Link[];
  passedOn: Link[];
  art: string[];
}

/**
 * Tells from a level's code which pictures and figures it may come to show: those that its files name, and the files
 * that they take something from. It rather names one too many. Of a pack one picture is named, which brings all.
 */
export class LevelArt {
  private readonly _packs = new Map<string, string>();
  private readonly _figures: Set<string>;
  private readonly _sources = new Map<string, Source>();

  constructor(
    private readonly _root: string,
    resources: string,
  ) {
    for (const path of listPictures(resources)) this._packs.set(packOf(path), path);
    const figures = readdirSync(join(resources, 'skeleton')).filter((f) => f.endsWith('.json'));
    this._figures = new Set(figures.map((file) => basename(file, '.json')));
  }

  /** @param files the level's class and its prefab */
  of(name: string, files: string[]): string[] {
    const used = new Set(files);
    for (const file of used) {
      for (const link of this._read(file).imports) {
        for (const home of this._homesOf(link)) used.add(home);
      }
    }
    const named = [...used].flatMap((file) => this._read(file).art);
    return [...new Set([...this._artOf(`2d/${name}/`), ...named])].sort();
  }

  /** The files that declare what is asked for, however many an `index.ts` passes it on. */
  private _homesOf({ file, names }: Link): string[] {
    const { declared, passedOn } = this._read(file);
    const further = passedOn.flatMap((link) => this._homesOf({ file: link.file, names }));
    return !names || names.some((name) => declared.has(name)) ? [file, ...further] : further;
  }

  private _read(file: string): Source {
    let source = this._sources.get(file);
    if (!source) this._sources.set(file, (source = this._parse(file)));
    return source;
  }

  private _parse(file: string): Source {
    const text = readFileSync(file, 'utf8');
    const source: Source = {
      declared: new Set([...text.matchAll(DECLARATION)].map(([, name]) => name!)),
      imports: [],
      passedOn: [],
      art: [...text.matchAll(WORD)].flatMap(([, word]) => this._artOf(word!)),
    };
    for (const [, way, list, path] of text.matchAll(LINK)) {
      const target = this._resolve(file, path!);
      const names = list!.replace(/\btype \w+/g, '').match(/\w+/g);
      if (target) source[way === 'import' ? 'imports' : 'passedOn'].push({ file: target, names });
    }
    return source;
  }

  /** Pieces of the kit take a figure by its bare name, and some a picture without its `2d/`. */
  private _artOf(word: string): string[] {
    const figure = word.replace(/^skeleton\//, '');
    if (this._figures.has(figure)) return [`skeleton/${figure}`];
    const picture = this._packs.get(packOf(word.startsWith('2d/') ? word : `2d/${word}`));
    return picture ? [picture] : [];
  }

  private _resolve(from: string, path: string): string | undefined {
    if (!/^(@\/|\.)/.test(path)) return undefined;
    const base = path[0] === '@' ? join(this._root, path.slice(2)) : join(dirname(from), path);
    if (!ROOMS.some((room) => base.startsWith(join(this._root, room) + sep))) return undefined;
    return [`${base}.ts`, `${base}.tsx`, join(base, 'index.ts')].find(existsSync);
  }
}
