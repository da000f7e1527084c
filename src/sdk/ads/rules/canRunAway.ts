import { placesOf } from './patternPlaces';

/** So many endless repeats in a row, each of which could take the next one's text, take too long. */
const TOO_MANY = 3;

/**
 * Whether a search could hold up the page on a text that nearly fits: where an endless repeat reads the same text in
 * more than one way, as (a+)+ does, or where several in a row share it out among them, as \w*\w*\w* do.
 */
export function canRunAway(pattern: string): boolean {
  /** How many stand in a row, up to this one. */
  const rows = new Map<object, number>();
  const places = placesOf(pattern);
  // Nobody can tell.
  if (!places) return true;
  for (const { next, loop } of places) {
    if (!loop) continue;
    const goingOn = next.filter((place) => place.loop === loop).flatMap(({ takes }) => takes);
    const taken = new Set(goingOn);
    if (taken.size < goingOn.length) return true;
    const row = (rows.get(loop) ?? 1) + 1;
    for (const { loop: another, takes } of next) {
      if (!another || another === loop || !takes.some((character) => taken.has(character)))
        continue;
      if (row === TOO_MANY) return true;
      rows.set(another, row);
    }
  }
  return false;
}
