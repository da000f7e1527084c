import { GameModel, StageType } from '@/framework';
import { mgrStage } from './mgrStage';
import { mgrStageDFinder } from './mgrStageDFinder';
import { mgrStageDifficulty } from './mgrStageDifficulty';
import { mgrStageGirl } from './mgrStageGirl';
import { mgrStageIWanner } from './mgrStageIWanner';
import { mgrStageLine } from './mgrStageLine';
import { mgrStageMirror } from './mgrStageMirror';
import { mgrStageMonster } from './mgrStageMonster';
import { mgrStagePFinder } from './mgrStagePFinder';
import { mgrStagePointLine } from './mgrStagePointLine';
import { mgrStagePuzzle } from './mgrStagePuzzle';
import { mgrStageWordGame } from './mgrStageWordGame';

/** Who keeps the progress of which kind. */
export const stages = {
  [StageType.normal]: mgrStage,
  [StageType.girl]: mgrStageGirl,
  [StageType.monster]: mgrStageMonster,
  [StageType.difficulty]: mgrStageDifficulty,
  [StageType.mirror]: mgrStageMirror,
  [StageType.iwanner]: mgrStageIWanner,
  [StageType.dfinder]: mgrStageDFinder,
  [StageType.line]: mgrStageLine,
  [StageType.pfinder]: mgrStagePFinder,
  [StageType.puzzle]: mgrStagePuzzle,
  [StageType.word_game]: mgrStageWordGame,
  [StageType.point_line]: mgrStagePointLine,
} as const;

/** Kinds of which another stage always follows: their last one leads into the end room. */
const ENDLESS: readonly StageType[] = [StageType.normal, StageType.mirror];

/** Whether there is a next stage. A painting comes back until `nextModel`, its next mode, is past the hardest one. */
export function hasNextStage(type: StageType, stageId: number, nextModel: number): boolean {
  if (type === StageType.iwanner) return false;
  if (ENDLESS.includes(type) || stageId !== stages[type].getCurMaxStageId()) return true;
  return type === StageType.pfinder && nextModel <= GameModel.DIFFICULTY;
}
