import { assets } from '@/engine';
import { GameModel, StageType } from '@/framework';
import { KINDS } from '@/player/progress/kinds';
import { forStages, type StageRow } from '@/player/progress/rows';
import { stages } from '@/player/progress/stages';

export type KindName = keyof typeof StageType;

/** One thing that a player can choose: a row of a stage table, in one of its modes. */
export interface Stage {
  /** Its level's name, or where that doesn't tell it from others `girl:3`, `pfinder:2:1`. */
  name: string;
  kind: KindName;
  stageType: StageType;
  stageId: number;
  gameModel?: GameModel;
  row: StageRow;
  scene: string;
  /** Empty where the scene needs no level. */
  level: string;
  /** It plays a level of the main line once more. */
  isRepeat: boolean;
  /** Its level, such as `map502_1`, has no row of its own and borrows that of `map502`. */
  isVariant?: boolean;
}

const addressOf = ({ kind, stageId, gameModel }: Omit<Stage, 'name'>) =>
  [kind, stageId, gameModel].filter((part) => part !== undefined).join(':');

export function allStages(): Stage[] {
  const found: Omit<Stage, 'name'>[] = [];
  for (const [kind, stageType] of Object.entries(StageType) as [KindName, StageType][]) {
    const { scene } = KINDS[stageType];
    const modes = stageType === StageType.pfinder ? Object.values(GameModel) : [undefined];
    forStages(stageType, (stageId, row) => {
      const level = stages[stageType].getStageMapName(stageId);
      const isRepeat =
        !!row.normalStageId &&
        level === stages[StageType.normal].getStageMapName(row.normalStageId);
      for (const gameModel of modes) {
        found.push({ kind, stageType, stageId, gameModel, row, scene, level, isRepeat });
        if (assets.exists(`${level}_1`, 'code'))
          found.push({ ...found.at(-1)!, level: `${level}_1`, isVariant: true });
      }
    });
  }
  return found.map((stage) => {
    const sharers = found.filter((other) => other.level === stage.level && !other.isRepeat);
    const isAlone = stage.level && sharers.length === 1 && !stage.isRepeat;
    return { ...stage, name: isAlone ? stage.level : addressOf(stage) };
  });
}

/** All stages of a level (`map035`), of a kind (`puzzle`), or at an address (`girl:3`, `pfinder:2`, `pfinder:2:1`). */
export const findStages = (name: string, among = allStages()): Stage[] =>
  among.filter((stage) => stage.level === name || `${addressOf(stage)}:`.startsWith(`${name}:`));

/** The first of them. */
export const findStage = (name: string): Stage => chooseStages([name])[0];

/** All that these names stand for, each once. */
export function chooseStages(names: readonly string[], among = allStages()): Stage[] {
  const chosen = names.map((name) => {
    const found = findStages(name, among);
    if (!found.length) throw noSuch('stage', name);
    return found;
  });
  return [...new Set(chosen.flat())];
}

/** Who uses a word that means nothing is told those that do. */
export function noSuch(thing: string, name: string): Error {
  const kinds = Object.keys(StageType).join(', ');
  return new Error(
    `No ${thing} goes by the name ${name}. Stages are levels (map035), addresses (girl:3) or kinds: ${kinds}.`,
  );
}
