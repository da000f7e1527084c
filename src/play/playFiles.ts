import type { Stage } from './findStage';
import type { Aim, PlayFile } from './play';

const files = new Map(
  Object.entries(import.meta.glob<PlayFile>('/src/{levels,stages}/**/*.play.ts')).map(
    ([path, load]) => [path.replace(/^.*\/|\.play\.ts$/g, ''), load],
  ),
);

/** The levels and kinds that have a playthrough. */
export const playFileNames = [...files.keys()];

/** The moves for a stage: its level's own, or else those that its kind has for all. */
export async function playFileOf({ name, level, kind }: Stage): Promise<PlayFile> {
  const load = files.get(level) ?? files.get(kind);
  if (!load) throw new Error(`${name} has no playthrough: write ${level || kind}.play.ts.`);
  const file = await load();
  if (!file.win) throw new Error(`The playthrough of ${name} has no \`win\`.`);
  return file;
}

/** The names of a file's ways to win, to lose, or into a dead end. */
export const waysTo = <To extends Aim>(aim: To, file: PlayFile) =>
  Object.keys(file).filter((name) => name.startsWith(aim)) as `${To}${string}`[];
