import { QVConsts } from './consts/QVConsts';

/** Another game that the channel offers. */
export interface JumpEntry {
  index?: number | string;
  url?: string;
  rewards?: unknown[];
  bReceived?: boolean;
  appName?: string;
}

/** What the game is told of channel and player, in the order of telling. A channel's module fills in what it has. */
export class ChannelFields {
  /** The remote configuration, as JSON text. */
  copInfo = '{}';
  cardType = 0;
  isThirdExit = false;
  isAbout = false;
  payInfo: object = {};
  isMoreGame = false;
  isQVMoreGame = false;
  /** The player's id in statistics and in the cloud. */
  uuid = '';
  sdcardPath = '';
  packageVersion = '';
  copChannelId = '';
  qvsdkVersion = '';
  isShowUrlAdIcon = false;
  cdkChannelId = '';
  isPayEnabled = false;
  isShareEnabled = false;
  isUseSdkRank = false;
  isSupportRecordShare = false;
  isSupportInstallShortcut = false;
  isSupportClipboardData = false;
  isSupportFindMinigames = false;
  findMinigamesImageUrl = '';
  isSupportRecommendationBtn = false;
  isSupportJumpList = false;
  is4399Watermark = false;
  appName = '';
  jumpInfo: JumpEntry[] = [];
  /** Told as `channelUserId`. */
  protected _channelUserId = '';
  referenceBannerHeight: number = QVConsts.DEFAULT_REFERANCE_BANNER_HEIGHT;
  isNewUser = true;
  loginDays = 0;
  isSupportPasterAdv = false;
  gameLanguage = '';
  isSupportChannelMoreGameBox = false;
  isSupportChannelBlockAd = false;
  isSupportSubscribe = false;
  isSupportGridAd = false;
  isSupportVideoRank = false;
  isSupportFavoriteGuide = false;
  isSupportFollowOfficialAccount = false;
  customerServiceInfo: unknown = [];
  appIdOrPkgName = '';
  isSupportContentSecurityCheck = false;
  isJumpLeisureEnabled = false;
  isSupportVibrate = true;
  isSupportOpenUrl = false;
  isSupportJumpInfoVideoType = false;
  isSupportUserCloudStorage = false;
}
