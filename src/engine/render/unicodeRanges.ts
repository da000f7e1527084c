/** Where the Chinese faces begin and end. */
const [LOWEST, HIGHEST] = [0x80, 0xffff];

const codesOf = (text: string) => [...text].map((char) => char.codePointAt(0)!);

/** The `unicodeRange` of a face that has just these characters. */
export const rangesOf = (characters: string) =>
  codesOf(characters)
    .map((code) => `U+${code.toString(16)}`)
    .join();

/** That of a face for all the others. Were the two to overlap, the browser would fetch both for any text. */
export function rangesWithout(characters: string): string {
  const taken = codesOf(characters).filter((code) => code <= HIGHEST);
  const fences = [LOWEST - 1, ...taken.sort((a, b) => a - b), HIGHEST + 1];
  return fences
    .slice(1)
    .map((next, i) => [fences[i] + 1, next - 1])
    .filter(([from, to]) => from <= to)
    .map(([from, to]) => `U+${from.toString(16)}-${to.toString(16)}`)
    .join();
}
