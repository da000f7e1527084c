import { assets } from '@/engine';
import { GameModel, StageType } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { stages } from './stages';

const OWN_SCENES: Partial<Record<StageType, string>> = {
  [StageType.line]: 'vGameLineScene',
  [StageType.puzzle]: 'vGamePuzzleScene',
};

/** Enters the stage with which a kind goes on; the hub, when that one is still being made. */
export function playNextStage(stageType: StageType, more = {}): void {
  const scene = OWN_SCENES[stageType] ?? 'vGameScene';
  const stageId = stages[stageType].getCurStageId();
  const gameModel = stageType === StageType.pfinder ? nextMode(stageId) : undefined;
  mgrDirector.warpSceneWithEffect(scene, { stageId, stageType, gameModel, ...more });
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
