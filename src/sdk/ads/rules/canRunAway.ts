/** A group without others in it, and how it is repeated. */
const GROUP = /\((?:\?(?:[:=!]|<[=!]|<\w+>))?([^()]*)\)([*+{]?)/g;
const ESCAPES_AND_CLASSES = /\\.|\[(?:\\.|[^\\\]])*\]/gs;
const VARIES = /[*+?{|]/;

/**
 * Whether a pattern repeats what can itself be read in more than one way, as (a+)+ does: on a text that nearly fits, such
 * a search takes longer than anybody waits.
 */
export function canRunAway(pattern: string): boolean {
  let bFound = false;
  const simplify = (_: string, inner: string, repeat: string) => {
    const bVaries = VARIES.test(inner);
    if (bVaries && repeat) bFound = true;
    return `${bVaries ? 'x?' : 'x'}${repeat}`;
  };
  let rest = pattern.replace(ESCAPES_AND_CLASSES, 'x');
  for (let before = ''; rest !== before && !bFound; ) {
    before = rest;
    rest = rest.replace(GROUP, simplify);
  }
  return bFound;
}
