import { type GameModel, StageType } from '@/framework';
import { mgrDirector } from '@/shell/director/mgrDirector';
import type { TableName } from '@/shell/tables/tableKeys';

interface StageKind {
  /** Where its stages stand. */
  table: TableName;
  /** The dialog in which they are chosen. */
  chooser: string;
  /** The scene that plays them. */
  scene: string;
  /** Members of the scene that are shown behind the level. */
  backgrounds: readonly string[];
  /** Whether the hero walks. */
  bPads?: boolean;
  /** Remote list of the stages without a banner; a kind without such a list never has one. */
  noBannerKey?: string;
  /** Sounds when the level opens. */
  sound?: number;
  /** Its picture in the hub. */
  icon: string;
  /** What opens the kind, as the offer says it, and the video that pays for it. */
  unlockTitle: string;
  unlockVideo: string;
}

const USUAL = {
  scene: 'vGameScene',
  backgrounds: ['nodeBg'],
  unlockTitle: '解锁关卡特辑',
  unlockVideo: 'video_vHubScene_special_stage',
};
const MAIN_LINE = { ...USUAL, bPads: true, noBannerKey: 'game_stage_no_banner_ids' };

/** All that differs from kind to kind, but for the keeping of its progress: `stages` has that. */
export const KINDS: Record<StageType, StageKind> = {
  [StageType.normal]: {
    ...MAIN_LINE,
    table: 'stage_db',
    chooser: 'vStageChooseDialog',
    icon: '2d/ui/hub/stageMirror',
  },
  [StageType.girl]: {
    ...MAIN_LINE,
    table: 'stage_girl_db',
    chooser: 'vStageGirlChooseDialog',
    icon: '2d/ui/hub/stageGirl',
    unlockTitle: '解锁女友特辑',
  },
  [StageType.monster]: {
    ...MAIN_LINE,
    table: 'stage_monster_db',
    chooser: 'vStageGirlChooseDialog',
    icon: '2d/ui/hub/stageMonster',
    unlockTitle: '解锁捣蛋鬼特辑',
  },
  [StageType.difficulty]: {
    ...MAIN_LINE,
    table: 'stage_difficulty_db',
    chooser: 'vStageGirlChooseDialog',
    icon: '2d/ui/hub/stageDifficulty',
    unlockTitle: '解锁困难特辑',
  },
  [StageType.mirror]: {
    ...MAIN_LINE,
    table: 'stage_mirror_db',
    chooser: 'vStageMirrorChooseDialog',
    backgrounds: ['nodeBgMirror'],
    icon: '2d/ui/hub/stageMirror',
    unlockTitle: '解锁镜像关卡',
  },
  [StageType.iwanner]: {
    ...USUAL,
    table: 'stage_iwanner_db',
    chooser: 'vStageIWannerChooseDialog',
    bPads: true,
    icon: '2d/ui/hub/stageIWanner',
  },
  [StageType.dfinder]: {
    ...USUAL,
    table: 'stage_dfinder_db',
    chooser: 'vStageGirlChooseDialog',
    backgrounds: ['nodeBgDFinder'],
    icon: '2d/ui/hub/stageDFinder',
    unlockTitle: '解锁找茬关卡',
    unlockVideo: 'video_vHubScene_dfinder_stage',
  },
  [StageType.line]: {
    ...USUAL,
    table: 'stage_line_db',
    chooser: 'vStageLineChooseDialog',
    scene: 'vGameLineScene',
    noBannerKey: 'game_stage_line_no_banner_ids',
    icon: '2d/ui/hub/stageLine',
  },
  [StageType.pfinder]: {
    ...USUAL,
    table: 'stage_pfinder_db',
    chooser: 'vStagePFinderChooseDialog',
    bPads: true,
    icon: '2d/ui/hub/stagePFinder',
    unlockTitle: '解锁名画关卡',
    unlockVideo: 'video_vHubScene_pfinder_stage',
  },
  [StageType.puzzle]: {
    ...USUAL,
    table: 'puzzle_stage_db',
    chooser: 'vStagePuzzleChooseDialog',
    scene: 'vGamePuzzleScene',
    icon: '2d/ui/hub/stagePuzzle',
    unlockTitle: '解锁收纳关卡',
    unlockVideo: 'video_vHubScene_puzzle_stage',
  },
  [StageType.word_game]: {
    ...USUAL,
    table: 'stage_word_game_db',
    chooser: 'vStageWordGameChooseDialog',
    backgrounds: ['nodeBg', 'nodeBgWordGame'],
    noBannerKey: 'game_stage_word_game_no_banner_ids',
    sound: 331,
    icon: '2d/ui/hub/stageWordGame',
    unlockTitle: '解锁文字小诡计',
    unlockVideo: 'video_vHubScene_word_game_stage',
  },
  [StageType.point_line]: {
    ...USUAL,
    table: 'stage_pointline_db',
    chooser: 'vStagePointLineChooseDialog',
    noBannerKey: 'game_stage_pointLine_no_banner_ids',
    icon: '2d/ui/hub/stagePointLine',
    unlockTitle: '解锁连个毛线',
    unlockVideo: 'video_vHubScene_pointline_stage',
  },
};

export const openChooser = (stageType: StageType) =>
  mgrDirector.openDialog(KINDS[stageType].chooser, { stageType });

/** @param more for the scene, besides which stage it is */
export function playStage(
  stageType: StageType,
  stageId: number,
  gameModel?: GameModel,
  more = {},
): void {
  const context = { stageId, stageType, gameModel, ...more };
  mgrDirector.warpSceneWithEffect(KINDS[stageType].scene, context);
}
