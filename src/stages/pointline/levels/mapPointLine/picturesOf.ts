import { Tools } from '@/framework';
import { mgrRecord } from '@/shell/record/mgrRecord';

/** A picture for each ball, drawn by chance once and kept. What no longer fits the stage is drawn anew. */
export function picturesOf(stageId: number, choice: readonly string[], count: number): string[] {
  const key = `pointLine_icon-${stageId}`;
  const stored = mgrRecord.getData<string[]>(key) ?? [];
  const pictures = Array.from({ length: count }, (_, i) =>
    choice.includes(stored[i]) ? stored[i] : Tools.randomArr(choice)!,
  );
  if (pictures.some((picture, i) => picture !== stored[i])) mgrRecord.setData(key, pictures);
  return pictures;
}
