import type { BaseChannelInfo, ChannelInfo, JumpEntry } from './ChannelInfo';

/** Members that most answers have. */
export interface SdkResult {
  /** 1 for success. */
  code?: number;
  msg?: string;
  /** As it was sent along with the command. */
  userData?: unknown;
}

export interface AdvResult extends SdkResult {
  advId?: number | string;
  tag?: string;
}

export interface NativeAdvResult extends AdvResult {
  nativeType?: number;
  nativeData?: Record<string, unknown>;
}

export interface RecorderResult extends SdkResult {
  action?: string;
}

interface Outcome {
  bSuccessful: boolean;
}

export interface PayResult extends SdkResult, Outcome {
  payId: string;
}

/** Whether the player follows the official account, as `FOLLOW_STATE` has it. */
export interface FollowStateResult extends SdkResult {
  followState?: number;
}

export interface RedeemedItem {
  itemId: number;
  amount: number;
}

declare module '@/framework' {
  interface Messages {
    MSG_SDK_BASE_CHANNEL_INFO_CHANGED: { baseChannelInfo: BaseChannelInfo };
    /** Whoever keeps a part of the channel's information takes it from here … */
    MSG_SDK_CHANNEL_INFO: ChannelInfo;
    /** … and from now on everybody has it. */
    MSG_SDK_CHANNEL_INFO_RESULT: undefined;
    MSG_SDK_OPEN_ADV_RESULT: AdvResult;
    MSG_SDK_OPEN_NATIVE_ADV_RESULT: NativeAdvResult;
    MSG_SDK_CLICK_NATIVE_ADV_RESULT: NativeAdvResult;
    MSG_SDK_CLOSE_NATIVE_ADV_RESULT: NativeAdvResult;
    MSG_SDK_ADV_CLOSE_RESULT: AdvResult;
    MSG_SDK_ADV_VALID_COUNT: { video: number };
    MSG_SDK_USER_IS_LOGIN_RESULT: { bLogin: boolean };
    MSG_SDK_USER_LOGIN_OUT_RESULT: Outcome;
    MSG_SDK_SAVE_RANK_DATA_RESUTL: Outcome & { msg?: string };
    MSG_SDK_GET_RANK_DATA_RESULT: Outcome;
    MSG_SDK_RECORD_GAME_VIDEO_RESULT: Outcome & RecorderResult;
    MSG_SDK_SHARE_VIDEO_RESULT: Outcome & SdkResult;
    MSG_SDK_SHARE_RESULT: Outcome & SdkResult;
    MSG_SDK_APP_SHARE_RESULT: Outcome & SdkResult;
    MSG_SDK_INSTALL_SHORTCUT_RESULT: Outcome & SdkResult;
    MSG_SDK_GET_SHORTCUT_STATE_RESULT: Outcome & SdkResult;
    MSG_SDK_OPEN_JUMP_RESULT: SdkResult & { jumpInfo?: JumpEntry[]; type?: string };
    MSG_SDK_JUMP_OTHER_GAME_REWARD_RESULT: Outcome & SdkResult & { rewards?: unknown };
    MSG_SDK_JUMP_OTHER_GAME_RESULT: Outcome & SdkResult;
    MSG_SDK_GET_USER_INFO_MSG_RESULT: Outcome & SdkResult;
    FOLLOW_OFFICIAL_ACCOUNT_SUC: SdkResult;
    GET_FOLLOW_OFFICIAL_ACCOUNT_STATE_SUC: FollowStateResult;
    MSG_SDK_PAY_RESULT: PayResult;
    SDK_GET_RANK_USER_NUM: object | undefined;
    SDK_GET_RANK_USER_INFO_RESULT: object | undefined;
    SDK_GET_RANK_USER_INFO_LIST_RESULT: object | undefined;
    MSG_SDK_LIFE_CYCLE: { lifeCycle?: string };
    MSG_SDK_USE_CDK_SUCCESSFUL: { items: RedeemedItem[] };
  }
}
