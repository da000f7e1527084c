import emoji from '@iconify-json/fluent-emoji-flat/icons.json' with { type: 'json' };

interface Tag {
  name: string;
  attributes: Map<string, string>;
  kind: 'open' | 'close' | 'empty';
}

interface Drawing {
  body: string;
  width: number;
  height: number;
}

const ELEMENTS = new Set(
  'svg g defs symbol use path rect circle ellipse line polyline polygon linearGradient radialGradient stop clipPath mask'.split(
    ' ',
  ),
);
const TAG = /<(\/?)([A-Za-z][\w:-]*)((?:\s+[\w:-]+\s*=\s*(?:"[^"<]*"|'[^'<]*'))*)\s*(\/?)>/y;
const ATTRIBUTE = /([\w:-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g;
const STRAY_AMPERSAND = /&(?!(?:amp|lt|gt|quot|apos|#\d+|#x[\da-fA-F]+);)/;
const EMOJI = 'emoji:';

/** Checks a drawing, puts in the emoji it names and squeezes it. Throws with the reason when something is wrong. */
export function finishSvg(source: string): string {
  const tags = parse(source);
  checkReferences(tags);
  let placements = 0;
  return tags
    .map((tag) => {
      const href = tag.attributes.get('href');
      return href?.startsWith(EMOJI)
        ? placeEmoji(tag, href.slice(EMOJI.length), ++placements)
        : write(tag);
    })
    .join('');
}

export function svgSize(source: string): [width: number, height: number] {
  const root = /<svg\s[^>]*>/.exec(source)?.[0] ?? '';
  const [width, height] = ['width', 'height'].map((side) =>
    Number(new RegExp(`\\s${side}="([\\d.]+)"`).exec(root)?.[1]),
  );
  if (!width || !height) throw new Error('<svg> needs a width and a height in plain numbers');
  return [width, height];
}

function parse(source: string): Tag[] {
  const text = source
    .replace(/^\uFEFF?\s*<\?xml[^>]*\?>/, '')
    .replace(/<!--[\s\S]*?-->/g, '')
    .trim();
  const tags: Tag[] = [];
  const open: string[] = [];
  for (let at = 0; at < text.length; ) {
    at += /^\s*/.exec(text.slice(at))![0].length;
    TAG.lastIndex = at;
    const found = TAG.exec(text);
    if (!found) throw new Error(`broken XML at "${text.slice(at, at + 40)}"`);
    if (at > 0 && open.length === 0) throw new Error('more than one root element');
    const tag = readTag(found);
    if (tag.kind === 'open') open.push(tag.name);
    if (tag.kind === 'close') expectOpen(open.pop(), tag.name);
    tags.push(tag);
    at = TAG.lastIndex;
  }
  if (open.length > 0) throw new Error(`<${open.pop()}> is never closed`);
  if (tags[0]?.name !== 'svg') throw new Error('the root element is not <svg>');
  tags[0].attributes.set('xmlns', 'http://www.w3.org/2000/svg');
  return tags;
}

function expectOpen(open: string | undefined, closed: string): void {
  if (open !== closed) throw new Error(`<${open}> is closed by </${closed}>`);
}

function readTag([, slash, name, rest, end]: RegExpExecArray): Tag {
  if (!ELEMENTS.has(name!)) throw new Error(`<${name}> is not allowed in a picture`);
  const attributes = new Map<string, string>();
  for (const [, key, double, single] of rest!.matchAll(ATTRIBUTE)) {
    const value = double ?? single!;
    if (attributes.has(key!)) throw new Error(`<${name}> has two attributes "${key}"`);
    if (/^on/i.test(key!)) throw new Error(`<${name}> has a script in "${key}"`);
    if (STRAY_AMPERSAND.test(value)) throw new Error(`broken XML: stray & in "${key}"`);
    attributes.set(key!, value.replace(/\s+/g, ' ').trim());
  }
  return { name: name!, attributes, kind: slash ? 'close' : end ? 'empty' : 'open' };
}

function checkReferences(tags: Tag[]): void {
  const ids = new Set<string>();
  for (const { attributes } of tags) {
    const id = attributes.get('id');
    if (id === undefined) continue;
    if (ids.has(id)) throw new Error(`the id "${id}" is given twice`);
    ids.add(id);
  }
  for (const { name, attributes } of tags) {
    for (const target of targetsOf(attributes)) {
      if (name === 'use' && target.startsWith(EMOJI)) continue;
      if (!target.startsWith('#')) throw new Error(`link to something outside the file: ${target}`);
      if (!ids.has(target.slice(1))) throw new Error(`nothing has the id "${target.slice(1)}"`);
    }
  }
}

function targetsOf(attributes: Map<string, string>): string[] {
  const targets: string[] = [];
  for (const [key, value] of attributes) {
    if (key === 'href' || key === 'xlink:href') targets.push(value);
    for (const [, target] of value.matchAll(/url\(\s*['"]?([^'")]*)/g)) targets.push(target!);
  }
  return targets;
}

function write({ name, attributes, kind }: Tag): string {
  if (kind === 'close') return `</${name}>`;
  const list = [...attributes]
    .map(([key, value]) => ` ${key}="${value.replaceAll('"', '&quot;')}"`)
    .join('');
  return `<${name}${list}${kind === 'empty' ? '/>' : '>'}`;
}

function placeEmoji({ attributes, kind }: Tag, name: string, placement: number): string {
  if (kind !== 'empty') throw new Error(`close <use href="emoji:${name}"/> at once`);
  const { body, width, height } = emojiNamed(name);
  const frame = new Map([['viewBox', `0 0 ${width} ${height}`]]);
  const around = new Map<string, string>();
  for (const [key, value] of attributes) {
    if (key === 'href') continue;
    (['x', 'y', 'width', 'height'].includes(key) ? frame : around).set(key, value);
  }
  // Drawings of the set share ids, so each placement gets its own.
  const own = body.replace(/(\sid="|url\(#|href="#)/g, `$1e${placement}-`);
  const svg = `${write({ name: 'svg', attributes: frame, kind: 'open' })}${own}</svg>`;
  return around.size === 0
    ? svg
    : `${write({ name: 'g', attributes: around, kind: 'open' })}${svg}</g>`;
}

function emojiNamed(name: string): Drawing {
  const icons: Record<string, { body: string; width?: number; height?: number }> = emoji.icons;
  const aliases: Record<string, { parent: string; hFlip?: boolean }> = emoji.aliases;
  const alias = Object.hasOwn(aliases, name) ? aliases[name] : undefined;
  if (alias) {
    const parent = emojiNamed(alias.parent);
    if (!alias.hFlip) return parent;
    return {
      ...parent,
      body: `<g transform="translate(${parent.width}) scale(-1 1)">${parent.body}</g>`,
    };
  }
  const icon = Object.hasOwn(icons, name) ? icons[name] : undefined;
  if (!icon) throw new Error(`the emoji set has no "${name}"`);
  return { body: icon.body, width: icon.width ?? emoji.width, height: icon.height ?? emoji.height };
}
