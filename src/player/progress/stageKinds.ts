import { StageType } from '@/framework';

/** How the game scene differs from kind to kind. */
interface StageKind {
  /** Members that are shown behind the level. */
  backgrounds: readonly string[];
  /** Whether the hero walks. */
  bPads?: boolean;
  /** Remote list of the stages without a banner; a kind without such a list never has one. */
  noBannerKey?: string;
  /** Sounds when the level opens. */
  sound?: number;
}

const MAIN = ['nodeBg'];
const NO_BANNER = 'game_stage_no_banner_ids';
const MAIN_LINE: StageKind = { backgrounds: MAIN, bPads: true, noBannerKey: NO_BANNER };

export const STAGE_KINDS: Record<StageType, StageKind> = {
  [StageType.normal]: MAIN_LINE,
  [StageType.girl]: MAIN_LINE,
  [StageType.monster]: MAIN_LINE,
  [StageType.difficulty]: MAIN_LINE,
  [StageType.mirror]: { ...MAIN_LINE, backgrounds: ['nodeBgMirror'] },
  [StageType.iwanner]: { backgrounds: MAIN, bPads: true },
  [StageType.dfinder]: { backgrounds: ['nodeBgDFinder'] },
  [StageType.pfinder]: { backgrounds: MAIN, bPads: true },
  [StageType.word_game]: {
    backgrounds: [...MAIN, 'nodeBgWordGame'],
    noBannerKey: 'game_stage_word_game_no_banner_ids',
    sound: 331,
  },
  [StageType.point_line]: {
    backgrounds: MAIN,
    noBannerKey: 'game_stage_pointLine_no_banner_ids',
  },
  // These have scenes of their own.
  [StageType.line]: { backgrounds: MAIN, noBannerKey: 'game_stage_line_no_banner_ids' },
  [StageType.puzzle]: { backgrounds: MAIN },
};
