import { assets } from '@/engine';
import { type GameModel, StageType } from '@/framework';
import { stages } from '@/level/stages';
import { mgrDirector } from '@/shell/mgrDirector';

interface StageKind {
  /** The dialog in which its stages are chosen. */
  chooser: string;
  /** What opens the kind, as the offer says it, and the video that pays for it. */
  unlockTitle: string;
  unlockVideo: string;
  /** The scene that plays it, where it isn't the usual one. */
  scene?: string;
}

const GAME_SCENE = 'vGameScene';
const SPECIAL_VIDEO = 'video_vHubScene_special_stage';

/** How the player reaches each kind of stages. */
export const KINDS: Record<StageType, StageKind> = {
  [StageType.normal]: {
    chooser: 'vStageChooseDialog',
    unlockTitle: '解锁关卡特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.girl]: {
    chooser: 'vStageGirlChooseDialog',
    unlockTitle: '解锁女友特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.monster]: {
    chooser: 'vStageGirlChooseDialog',
    unlockTitle: '解锁捣蛋鬼特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.difficulty]: {
    chooser: 'vStageGirlChooseDialog',
    unlockTitle: '解锁困难特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.mirror]: {
    chooser: 'vStageMirrorChooseDialog',
    unlockTitle: '解锁镜像关卡',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.iwanner]: {
    chooser: 'vStageIWannerChooseDialog',
    unlockTitle: '解锁关卡特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.dfinder]: {
    chooser: 'vStageGirlChooseDialog',
    unlockTitle: '解锁找茬关卡',
    unlockVideo: 'video_vHubScene_dfinder_stage',
  },
  [StageType.line]: {
    chooser: 'vStageLineChooseDialog',
    unlockTitle: '解锁关卡特辑',
    unlockVideo: SPECIAL_VIDEO,
    scene: 'vGameLineScene',
  },
  [StageType.pfinder]: {
    chooser: 'vStagePFinderChooseDialog',
    unlockTitle: '解锁名画关卡',
    unlockVideo: 'video_vHubScene_pfinder_stage',
  },
  [StageType.puzzle]: {
    chooser: 'vStagePuzzleChooseDialog',
    unlockTitle: '解锁收纳关卡',
    unlockVideo: 'video_vHubScene_puzzle_stage',
    scene: 'vGamePuzzleScene',
  },
  [StageType.word_game]: {
    chooser: 'vStageWordGameChooseDialog',
    unlockTitle: '解锁文字小诡计',
    unlockVideo: 'video_vHubScene_word_game_stage',
  },
  [StageType.point_line]: {
    chooser: 'vStagePointLineChooseDialog',
    unlockTitle: '解锁连个毛线',
    unlockVideo: 'video_vHubScene_pointline_stage',
  },
};

/** Whether this build holds the kind: its scene and its first level. */
export function isPlayable(kind: StageType): boolean {
  const { scene = GAME_SCENE } = KINDS[kind];
  const level = stages[kind].getStageMapName(1);
  return assets.exists(scene, 'code') && (!level || assets.exists(level, 'code'));
}

export const openChooser = (stageType: StageType) =>
  mgrDirector.openDialog(KINDS[stageType].chooser, { stageType });

export function playStage(stageType: StageType, stageId: number, gameModel?: GameModel): void {
  const { scene = GAME_SCENE } = KINDS[stageType];
  mgrDirector.warpSceneWithEffect(scene, { stageId, stageType, gameModel });
}
