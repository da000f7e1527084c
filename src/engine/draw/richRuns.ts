/**
 * Turns marked-up text into a flat list of runs. Each tag or line break first ends the text before
 * it, which takes its look from the top of a stack; opening tags push a look and closing tags cut
 * the stack back.
 */
export type RichRun =
  | { kind: 'text'; text: string; color?: string; size?: number; bold: boolean }
  | { kind: 'image'; path: string }
  | { kind: 'break' };

interface Look {
  tag: string;
  color?: string;
  size?: number;
  bold: boolean;
}

/**
 * A slash belongs to a value only if more follows, so a self-closing img keeps its path clean.
 */
const TOKEN =
  /<(\/?)(color|size|b|br|img)(?:\s*=\s*["']?([^"'>/]*(?:\/[^"'>/]+)*)["']?)?\s*\/?>|\n/g;

/** Takes a marked-up text apart. What is no tag stays text as it stands. */
export function parseRichText(text: string): RichRun[] {
  const runs: RichRun[] = [];
  const looks: Look[] = [{ tag: '', bold: false }];
  let from = 0;
  const flush = (end: number) => {
    const { color, size, bold } = looks.at(-1)!;
    if (end > from) runs.push({ kind: 'text', text: text.slice(from, end), color, size, bold });
  };
  for (const found of text.matchAll(TOKEN)) {
    const [token, slash, tag, value = ''] = found;
    flush(found.index);
    from = found.index + token.length;
    if (token === '\n' || tag === 'br') runs.push({ kind: 'break' });
    else if (tag === 'img') runs.push({ kind: 'image', path: value });
    else if (slash) close(looks, tag!);
    else looks.push(open(looks.at(-1)!, tag!, value));
  }
  flush(text.length);
  return runs;
}

function open(around: Look, tag: string, value: string): Look {
  if (tag === 'color') return { ...around, tag, color: value };
  if (tag === 'size') return { ...around, tag, size: Number(value) || around.size };
  return { ...around, tag, bold: true };
}

/**
 * Also drops looks opened inside the closed one. An unmatched tag changes nothing, and the base
 * look stays.
 */
function close(looks: Look[], tag: string): void {
  const index = looks.findLastIndex((look) => look.tag === tag);
  if (index > 0) looks.length = index;
}
