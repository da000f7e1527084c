import { assets } from '@/engine';
import { GameModel, StageType } from '@/framework';
import { playStage } from './kinds';
import { stages } from './stages';

/** Enters the stage with which a kind goes on; the hub, when that one is still being made. */
export function playNextStage(stageType: StageType, more = {}): void {
  const stageId = stages[stageType].getCurStageId();
  const gameModel = stageType === StageType.pfinder ? nextMode(stageId) : undefined;
  playStage(stageType, stageId, gameModel, more);
}

/** Brings the level with which a kind goes on while the player still enjoys his win. */
export function fetchNextStage(stageType: StageType): void {
  const kind = stages[stageType];
  const level = kind.getStageMapName(kind.getCurStageId());
  if (level) void assets.fetchAhead(`view/map/${level}`, 'prefab');
}

/** The last painting has no mode after the hardest one: that is played again. */
function nextMode(stageId: number): GameModel {
  const paintings = stages[StageType.pfinder];
  const mode = paintings.getCurGameModel();
  if (mode <= GameModel.DIFFICULTY) return mode as GameModel;
  paintings.setCurStageId(stageId, GameModel.DIFFICULTY);
  return GameModel.DIFFICULTY;
}
