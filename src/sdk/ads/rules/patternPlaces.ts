/** Where a pattern waits for a character. */
export interface Place {
  /** The characters that it takes, of those that tell the pattern's places apart. */
  takes: string[];
  /** Where the search can go on; a place to which two ways lead stands here twice. */
  next: Place[];
  /** The outermost endless repeat around it. */
  loop: object | null;
}

/** A part of a pattern: where it can begin and end, and whether it can be passed over. */
interface Part {
  first: Place[];
  last: Place[];
  bOptional: boolean;
}

const TOKEN =
  /\\(?:u[\da-f]{4}|x[\da-f]{2}|c[a-z]|k<\w+>|.)|\[(?:\\.|[^\\\]])*\]|\((?:\?(?:[a-z-]*:|<?[=!]|<\w+>))?|(?:[*+?]|\{\d+(?:,\d*)?\})\??|./gis;
const BETWEEN_CHARACTERS = /^(?:[$^]|\\b)$/i;
const ASCII = Array.from({ length: 128 }, (_, code) => String.fromCharCode(code));

/** A counted repeat is taken for an endless one from here on, and for a few copies below it. */
const MANY = 10;
const COPIES = 3;
/** With so many places more than the pattern has signs no more copies are made: copies of copies soon have no end. */
const CROWD = 500;

/** The places of a valid pattern, from left to right; null if copies of copies are too many to look at. */
export function placesOf(pattern: string): Place[] | null {
  const tokens = pattern.match(TOKEN) ?? [];
  const characters = [...new Set([...ASCII, ...pattern, '中'])];
  const places: Place[] = [];
  let bCrowded = false;
  let at = 0;

  function readChoice(): Part {
    const ways = [readRow()];
    while (tokens[at] === '|') {
      at++;
      ways.push(readRow());
    }
    return {
      first: ways.flatMap(({ first }) => first),
      last: ways.flatMap(({ last }) => last),
      bOptional: ways.some(({ bOptional }) => bOptional),
    };
  }

  function readRow(): Part {
    let row = nothing();
    while (at < tokens.length && tokens[at] !== '|' && tokens[at] !== ')') {
      row = join(row, readRepeated());
    }
    return row;
  }

  function readRepeated(): Part {
    const start = at;
    const from = places.length;
    const part = readOne();
    const [least, most] = timesOf(tokens[at]);
    if (most >= MANY) {
      join(part, part);
      // Each of so many rounds may take the character, or leave it to the next one.
      if (part.bOptional && least >= MANY) join(part, part);
      const loop = {};
      for (const place of places.slice(from)) place.loop = loop;
    }
    const copies = [part];
    // What takes no character needs none.
    const wanted = most < MANY && part.first.length ? Math.min(most, COPIES) : 1;
    bCrowded ||= wanted > 1 && places.length >= tokens.length + CROWD;
    while (copies.length < wanted && !bCrowded) {
      at = start;
      copies.push(readOne());
    }
    if (isRepeat(tokens[at])) at++;
    return copies.reduceRight((rest, copy, i) => {
      // Of a varying number, the last copy at least can be missing.
      const bNeeded = i < least && (i === 0 || least === most || i < copies.length - 1);
      const row = join(copy, rest);
      return bNeeded ? row : { ...row, bOptional: true };
    }, nothing());
  }

  function readOne(): Part {
    const token = tokens[at++];
    if (token[0] === '(') {
      const group = readChoice();
      at++;
      return group;
    }
    if (BETWEEN_CHARACTERS.test(token)) return nothing();
    const one = new RegExp(`^(?:${token})$`);
    const place = { takes: characters.filter((c) => one.test(c)), next: [], loop: null };
    places.push(place);
    return { first: [place], last: [place], bOptional: false };
  }

  readChoice();
  return bCrowded ? null : places;
}

const nothing = (): Part => ({ first: [], last: [], bOptional: true });

/** What comes after a part that can be passed over comes after what is before it, too. */
function join(one: Part, other: Part): Part {
  for (const { next } of one.last) next.push(...other.first);
  return {
    first: one.bOptional ? [...one.first, ...other.first] : one.first,
    last: other.bOptional ? [...one.last, ...other.last] : other.last,
    bOptional: one.bOptional && other.bOptional,
  };
}

const isRepeat = (token = '') => /^(?:[*+?]|\{\d)/.test(token);

/** How often at least, and at most. */
function timesOf(token = ''): [number, number] {
  if (!isRepeat(token)) return [1, 1];
  if (token[0] !== '{') return [token[0] === '+' ? 1 : 0, token[0] === '?' ? 1 : Infinity];
  const [least, most = least] = token.slice(1, token.indexOf('}')).split(',');
  return [Number(least), Number(most || Infinity)];
}
