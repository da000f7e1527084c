import { contactSheet, type Framed } from './contactSheet';
import { Studio } from './Studio';

export { SHAPES } from '@/play/newGame';

/** What `npm run look` wants of one view in the window as it is. */
export interface Wish {
  name: string;
  seed: number;
  play: boolean;
  context: object;
  wait: number;
  moments: number;
  /** With the dialog of the win, and the other ways. */
  isWhole: boolean;
}

let studio: Studio | undefined;
let taken: (Framed & { file: string })[] = [];

/** Takes the pictures and keeps them; gives what has gone wrong. */
export async function shoot(wish: Wish): Promise<string[]> {
  const { name } = wish;
  studio ??= new Studio(wish.seed);
  const work = wish.play
    ? studio.playthrough(name, wish.moments, wish.isWhole)
    : studio.opening(name, wish.context, wish.wait);
  await work.catch((error) => studio!.faults.push(String(error)));
  const size = `${innerWidth}x${innerHeight}`;
  for (const { title, note, picture } of studio.photos.splice(0)) {
    const caption = `${name}  ${size}  ${title}  ${note}`;
    taken.push({ file: `${name}-${size}-${title}`, caption, picture });
  }
  return [...new Set(studio.faults.splice(0))];
}

/** Hands over what was taken, as PNGs by their names: one by one, or all on a sheet of the given name. */
export function develop(sheet?: string): [file: string, base64: string][] {
  const all = sheet && taken.length ? [{ file: sheet, picture: contactSheet(taken) }] : taken;
  taken = [];
  return all.map(({ file, picture }) => [file, picture.toDataURL().split(',')[1]]);
}
