/** Kinds of stages. */
export const StageType = {
  normal: 0,
  girl: 1,
  monster: 2,
  difficulty: 3,
  mirror: 4,
  /** Climbing. */
  iwanner: 5,
  /** Find the differences. */
  dfinder: 6,
  /** Line drawing. */
  line: 7,
  /** Painting search. */
  pfinder: 8,
  puzzle: 9,
  word_game: 10,
  point_line: 11,
} as const;
export type StageType = (typeof StageType)[keyof typeof StageType];

/** Modes of a stage kind that has some. */
export const GameModel = { EASY: 0, ORDINARY: 1, DIFFICULTY: 2 } as const;
export type GameModel = (typeof GameModel)[keyof typeof GameModel];

/** Slots of the hero's outfit. */
export const RolePartType = { hat: 1, cloth: 2, glasses: 3, circle: 4, pen: 11 } as const;
export type RolePartType = (typeof RolePartType)[keyof typeof RolePartType];

/** Whether the player follows the official account. */
export const FOLLOW_STATE = { FOLLOWED: 1, UNFOLLOW: 2 } as const;

export const ResourceType = { sprite: 1, spine: 2, animNode: 3, particle: 4 } as const;
export type ResourceType = (typeof ResourceType)[keyof typeof ResourceType];

/**
 * What kind of body a node is: those in `platform` are ground, the hero is in `actor`. All groups meet each other;
 * what shall let something pass is a sensor or has `LetHeroPass`.
 */
export const NodeGroup = {
  default: 'default',
  platform: 'platform',
  actor: 'actor',
  collider: 'collider',
  ball: 'ball',
  company: 'company',
} as const;

/** How a part of the outfit is obtained, as the shop says it. */
export const RolePartSource = ['', '广告获取', '关卡结算', '特殊解锁'] as const;

/** Limits of the design size, in pixels. */
export interface ResolutionRange {
  readonly minWidth: number;
  readonly maxWidth: number;
  readonly minHeight: number;
  readonly maxHeight: number;
}

/** Values that belong to no single room. */
export class Const {
  // Settings, which the bridge to the SDK and the updater overwrite while the game runs.

  /** The maker's number of this game; part of the key that the record is stored under. */
  static gameId = Number(import.meta.env.VITE_GAME_ID ?? 0);
  /** Speaks to the SDK in its older form. */
  static useSdkV5 = false;
  /** Skeleton files hold their larger parts compressed. */
  static isCompressedSpineJson = false;
  static packageVersion = '1.0.0';
  static sdcardPath = '';
  static copChannelId = '';
  static qvsdkVersion = '';
  static cdkChannelId = '';
  static GAME_VERSION = 'unknown';

  // Counters of the player.

  static readonly ITEM_ID_DIAMONDS = 1;
  static readonly ITEM_ID_GOLD = 2;
  static readonly ITEM_ID_EXP = 3;
  static readonly ITEM_ID_ENERGY = 7;
  static readonly ITEM_ID_MAX_ENERGY = 8;
  static readonly ITEM_ID_VIDEO_SHARE_COUNT = 9;
  static readonly ITEM_ID_SHARE_COUNT = 10;
  static readonly ITEM_ID_FOLLOW_DOUYIN_COUNT = 11;
  static readonly ITEM_ID_STAGE_COUNT = 13;
  static readonly ITEM_ID_RANK_COUNT = 14;
  static readonly ITEM_ID_CHARM_LIFE_COUNT = 15;
  static readonly ITEM_ID_APPOINTMENT_COUNT = 16;

  static readonly ITEM_FLAG_MONEY = 1;
  static readonly ITEM_FLAG_PART = 2;

  // Z orders of the layers above the scene.

  static readonly GLOBAL_ORDER_TIP_ICON = 900;
  static readonly GLOBAL_ORDER_DIALOG = 1000;
  static readonly GLOBAL_ORDER_TIP = 1100;
  static readonly GLOBAL_ORDER_NATIVE_BANNER = 1200;
  static readonly GLOBAL_ORDER_NATIVE_AD = 1300;
  static readonly GLOBAL_ORDER_CLOSE_PROMPT = 1400;
  /** Scene changes stack their layers on this one and the eight above it. */
  static readonly GLOBAL_ORDER_WARP = 1500;
  static readonly GLOBAL_ORDER_WARP_SCENE_NODE = 10000;
  static readonly GLOBAL_ORDER_MASK = 10001;

  static readonly RESOLUTION_RANGE: ResolutionRange = {
    minWidth: 1024,
    maxWidth: 1152,
    minHeight: 576,
    maxHeight: 768,
  };
  /** Tells how much room is left under the design area for a banner. */
  static readonly RESOLUTION_RANGE_ALLOW: ResolutionRange = {
    minWidth: 1024,
    maxWidth: 1280,
    minHeight: 576,
    maxHeight: 768,
  };

  static readonly VIEW_BANNER_STATUS_NOTHING = 0;
  static readonly VIEW_BANNER_STATUS_OPEN = 1;
  static readonly VIEW_BANNER_STATUS_CLOSE = 2;

  /** Side of a board cell of the puzzle, in pixels. */
  static readonly GRID_SIZE = 64;
  static readonly FORCE_PATCH_CHANNEL_NAME_KEY = 'FORCE_PATCH_CHANNEL_NAME_KEY';
  /** Degrees in one radian. */
  static readonly RADIAN2EULAR = 180 / Math.PI;

  // Known to tables and tools by these names.

  /** The game's own server, where a build has one. */
  static readonly SERVER_HOST: string = import.meta.env.VITE_SERVER_HOST ?? '';
  static readonly SERVER_URL_FORMAT = '%s/quorvex/';
  static readonly SERVER_APP_ID = 53;
  static readonly SERVER_COLLECTION_RANK_ID = 67;
  static readonly SERVER_MATCH_RANK_ID = 70;
  static readonly AVATAR_SHADOW_BEGIN_GROUP_INDEX = 3;
  static readonly STAGE_GROUP = 'room';
  static readonly BOUNDS_X = 0;
  static readonly BOUNDS_Y = 1;
  static readonly BOUNDS_W = 2;
  static readonly BOUNDS_H = 3;
  static readonly ENTITY_TYPE_OBJECT = 1;
  static readonly ENTITY_TYPE_WIDGET = 2;
  static readonly ENTITY_TYPE_FOOD = 3;
  static readonly ENTITY_TYPE_ROLE = 4;
  static readonly ENTITY_TYPE_WALL = 5;
  static readonly ENTITY_TYPE_GROUND = 6;
  static readonly ENTITY_TYPE_GAN = 7;
  static readonly ENTITY_TYPE_GOU = 8;
}
