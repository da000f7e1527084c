export type PropKind = 'Chi' | 'LuZhang' | 'TNT';

export interface Step {
  /** The spot at which it arrives; past the last one is the hero. */
  to: number;
  /** Pixels of a jump; none for a walk. */
  height?: number;
  /** It saw nothing where it will land. */
  isBlind?: boolean;
}

/** What the dog does at a spot, by what has settled in each. It has taken the dynamite from this one already. */
export function nextStep(spots: readonly (PropKind | null)[], at: number): Step {
  const next = spots[at + 1];
  if (!spots[at]) return { to: at + 1 };
  if (next && next !== 'TNT') return { to: at + 2, height: 150 };
  return { to: at + 1, height: 100, isBlind: next === null };
}
