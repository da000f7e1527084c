/** Commands of other channels, each with its result. */
const ANSWERED = `userLoginReport loginOut showPrivacy recorderGameVideo shareGameVideo openJump
  jumpOtherGame openRecommendation closeRecommendation addGameToMyFavorite getUserInfoMsg
  openUserInfoAccreditButton closeUserInfoAccreditButton installShortcut mpsdkAdHandler
  createGameIcon gameIconHandler openChannelMoreGameBox openBlockAd closeBlockAd getShortcutState
  addSubscribe addColorSign openGridAd closeGridAd jumpToVideoView followOfficialAccount
  getFollowOfficialAccountState contentSecurityCheck jumpLeisureSubject phoneVibrate openUrl
  setUserCloudStorage getUserCloudStorage`;

/** Commands without a result, and results without a command. */
const ONE_WAY = `endUserGuide openMoreGame openQvMoreGame openPay openJf callPhone qvWebView
  exitGame setQvsdkdemoDebugMode showChannelMask closeChannelMask openAdvancedSetting payResult
  prePayResult advValidCountResult jumpOtherGameRewardResult appShareResult`;

const RANK_LIST = `getUserNumInRank getUserInfoByIdInRank getUserInfoListByRankId
  reportUserInfoInRank modifyScoreByArray`;

const EARNINGS = 'qqNetEarnedQuery qqNetEarnedRecharge qqNetEarnedCash';

const INNER = `prepareShowVideoAdv prepareShowInterAdv prepareShowBannerAdv prepareShowEmbeddedAdv
  prepareShowUrlAdv prepareShowPasterAdv showVideoAdv showInterAdv showBannerAdv showEmbeddedAdv
  showUrlAdv showPasterAdv closeVideoAdv closeInterAdv closeBannerAdv closeEmbeddedAdv closeUrlAdv
  onShareShow openShareDuringAdv setupWebViewBridge expressNativeAdvStatusChange`;

const PARTNER_ZV = `loginReport reportEvent reportGold setAccountInfo getOpenLevel getRecommendInfo
  getSuggestList getExcitationList mpsdkAdClick mpsdkClickSync getUserDataVersion isStrongFission
  reportVideoTimeEvent`;

const BANNER_COUNTS = 'markManualCloseBannerCount getManualCloseBannerCount hasBannerShowing';

/** "openUrl" becomes `CMD_OPEN_URL` and "/c/openUrl". */
function family(prefix: string, path: string, words: string): Record<string, string> {
  const nameOf = (word: string) => prefix + word.replace(/[A-Z]/g, '_$&').toUpperCase();
  return Object.fromEntries(words.split(/\s+/).map((word) => [nameOf(word), path + word]));
}

const withResults = (words: string) => words.replace(/\w+/g, '$& $&Result');

/** Paths that belong to the SDK's language, though no module of this channel hears or sends them. */
export const reservedCommands = {
  ...family('CMD_', '/c/', `${withResults(ANSWERED)} ${ONE_WAY}`),
  ...family('CMD_RANKLIST_', '/c/', withResults(RANK_LIST)),
  ...family('CMD_DRAVEL_', '/c/', withResults(EARNINGS)),
  ...family('CMD_SDK_', '/sdk/', INNER),
  ...family('CMD_SDK_ZV_', '/zvsdk/', PARTNER_ZV),
  ...family('CMD_SDK_OPPOQG_', '/sdk/oppoqg/', BANNER_COUNTS),
  CMD_LIFE_CYCLE_RESULT: '/c/lifeCycle',
  CMD_EXTRA_BONUS_RESULT: '/c/extraBonus',
  CMD_SDK_CLOSE_Paster_ADV: '/sdk/closePasterAdv',
  CMD_SDK_ON_SAHRE_APP_MESSAGE: '/sdk/onShareAppMessage',
  CMD_DRAVEL_QQ_REWARD_VIDEO_PLAY: '/sdk/dravelQQRewardVideoPlay',
  CMD_DRAVEL_QQ_REWARD_VIDEO_CLOSE: '/sdk/dravelQQRewardVideoClose',
  CMD_FACEBOOK_INIT_COMPLETE: '/sdk/facebookInitComplete',
  CMD_WXOCEANENGINE_PAY_SUCCESS: '/sdk/wxOceanEnginePaySuccess',
  CMD_HUAWEI_BUYQUANTITY_PLAY_VIDEOAD: '/sdk/HuaweiBuyQuantityPlayVideoAd',
  CMD_HUAWEI_BUYQUANTITY_PAY_SUCCESS: '/sdk/HuaweiBuyQuantityPaySuccess',
} as const;
