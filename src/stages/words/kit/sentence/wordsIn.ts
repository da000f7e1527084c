/** The ids that give this text when they are written one after another, each used once. */
export function wordsIn(text: string, ids: readonly number[]): number[] | null {
  if (!text) return [];
  for (const id of ids) {
    if (!text.startsWith(`${id}`)) continue;
    const others = ids.filter((other) => other !== id);
    const rest = wordsIn(text.slice(`${id}`.length), others);
    if (rest) return [id, ...rest];
  }
  return null;
}
