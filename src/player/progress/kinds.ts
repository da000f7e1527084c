import { type GameModel, StageType } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';

interface StageKind {
  /** Its picture in the hub. */
  icon: string;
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
    icon: '2d/ui/hub/stageMirror',
    chooser: 'vStageChooseDialog',
    unlockTitle: '解锁关卡特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.girl]: {
    icon: '2d/ui/hub/stageGirl',
    chooser: 'vStageGirlChooseDialog',
    unlockTitle: '解锁女友特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.monster]: {
    icon: '2d/ui/hub/stageMonster',
    chooser: 'vStageGirlChooseDialog',
    unlockTitle: '解锁捣蛋鬼特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.difficulty]: {
    icon: '2d/ui/hub/stageDifficulty',
    chooser: 'vStageGirlChooseDialog',
    unlockTitle: '解锁困难特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.mirror]: {
    icon: '2d/ui/hub/stageMirror',
    chooser: 'vStageMirrorChooseDialog',
    unlockTitle: '解锁镜像关卡',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.iwanner]: {
    icon: '2d/ui/hub/stageIWanner',
    chooser: 'vStageIWannerChooseDialog',
    unlockTitle: '解锁关卡特辑',
    unlockVideo: SPECIAL_VIDEO,
  },
  [StageType.dfinder]: {
    icon: '2d/ui/hub/stageDFinder',
    chooser: 'vStageGirlChooseDialog',
    unlockTitle: '解锁找茬关卡',
    unlockVideo: 'video_vHubScene_dfinder_stage',
  },
  [StageType.line]: {
    icon: '2d/ui/hub/stageLine',
    chooser: 'vStageLineChooseDialog',
    unlockTitle: '解锁关卡特辑',
    unlockVideo: SPECIAL_VIDEO,
    scene: 'vGameLineScene',
  },
  [StageType.pfinder]: {
    icon: '2d/ui/hub/stagePFinder',
    chooser: 'vStagePFinderChooseDialog',
    unlockTitle: '解锁名画关卡',
    unlockVideo: 'video_vHubScene_pfinder_stage',
  },
  [StageType.puzzle]: {
    icon: '2d/ui/hub/stagePuzzle',
    chooser: 'vStagePuzzleChooseDialog',
    unlockTitle: '解锁收纳关卡',
    unlockVideo: 'video_vHubScene_puzzle_stage',
    scene: 'vGamePuzzleScene',
  },
  [StageType.word_game]: {
    icon: '2d/ui/hub/stageWordGame',
    chooser: 'vStageWordGameChooseDialog',
    unlockTitle: '解锁文字小诡计',
    unlockVideo: 'video_vHubScene_word_game_stage',
  },
  [StageType.point_line]: {
    icon: '2d/ui/hub/stagePointLine',
    chooser: 'vStagePointLineChooseDialog',
    unlockTitle: '解锁连个毛线',
    unlockVideo: 'video_vHubScene_pointline_stage',
  },
};

export const openChooser = (stageType: StageType) =>
  mgrDirector.openDialog(KINDS[stageType].chooser, { stageType });

export function playStage(stageType: StageType, stageId: number, gameModel?: GameModel): void {
  const { scene = GAME_SCENE } = KINDS[stageType];
  mgrDirector.warpSceneWithEffect(scene, { stageId, stageType, gameModel });
}
