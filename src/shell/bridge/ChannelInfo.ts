/** What the SDK says once about the channel and the player, after the game has loaded. */
export interface ChannelInfo {
  /** Remote configuration values as JSON text. */
  copInfo?: string;
  appName?: string;
  cardType?: number;
  uuid?: string;
  isThirdExit?: boolean;
  isAbout?: boolean;
  isMoreGame?: boolean;
  isQVMoreGame?: boolean;
  isShowUrlAdIcon?: boolean;
  isJumpLeisureEnabled?: boolean;
  isShareEnabled?: boolean;
  isUseSdkRank?: boolean;
  isSupportRecordShare?: boolean;
  isSupportClipboardData?: boolean;
  isSupportInstallShortcut?: boolean;
  isSupportFindMinigames?: boolean;
  isSupportRecommendationBtn?: boolean;
  is4399Watermark?: boolean;
  isSupportFollowOfficialAccount?: boolean;
  findMinigamesImageUrl?: string;
  /** Other games to jump to. */
  jumpInfo?: JumpEntry[];
  /** What the channel sells, by pay code. */
  payInfo?: Record<string, PayInfo>;
  sdcardPath?: string;
  packageVersion?: string;
  copChannelId?: string;
  qvsdkVersion?: string;
  cdkChannelId?: string;
}

export interface PayInfo {
  payCode: string;
  price: number;
  proName: string;
}

export interface JumpEntry {
  /** Names the game towards the SDK. */
  index?: number | string | null;
  url: string;
  rewards?: unknown;
  bReceived?: boolean;
  appName?: string;
}

/** What the loading scene shows about the channel; known earlier than the rest. */
export interface BaseChannelInfo {
  gameName: string;
  gameLanguage: string;
  channelName: string;
  appName: string;
  isShowLicenceInfo: boolean;
  licenceInfo: string;
  isShowAgeLevelInfo: boolean;
  ageLevelInfo: string;
}

export const NO_BASE_CHANNEL_INFO: BaseChannelInfo = {
  gameName: '',
  gameLanguage: '',
  channelName: '',
  appName: '',
  isShowLicenceInfo: false,
  licenceInfo: '',
  isShowAgeLevelInfo: false,
  ageLevelInfo: '',
};
