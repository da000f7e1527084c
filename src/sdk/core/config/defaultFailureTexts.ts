const SLOW_NETWORK = '您的网络好像不够流畅，请更换到良好的网络环境再播放广告。';
const TRY_LATER = '暂时无法播放广告，请稍等一会儿再试吧！';

/** What the player is told of a channel's error: by channel, then by a member of the error, then by its value. */
export const DEFAULT_FAILURE_TEXTS = {
  '*': '广告播放失败了，重新试试看吧！',
  baidu: {
    'code||errCode': {
      '3010003': SLOW_NETWORK,
      '3010005||3010006': '正在为您播放广告，请稍等一会儿，不要重复点击。',
    },
  },
  'headline||weixin||qq': {
    'code||errCode': { '1004': '暂时没有适合您观看的广告，请稍等一会儿再试吧！' },
  },
  oppoqg: {
    '(this.errCode==1001 || this.errCode == 1004)&&errMsg': {
      '/10001/||/10100/||/10101/||/10403/': SLOW_NETWORK,
      '/10405/': '您的操作系统版本太低，不能播放广告。',
      '/10406/': '需要连接到 Wifi 网络',
      '/11002/': '这个广告只能在OPPO手机上播放，请确认您的机型。',
      '/11003/': '暂时无法播放广告，请稍等一会儿再试吧1！',
    },
  },
  vivo: {
    'code||errCode': {
      '-100||101||500': SLOW_NETWORK,
      '-3||108||30005': TRY_LATER,
      '30007': TRY_LATER,
      '30010': '广告播放失败了，可能是是由于您经常关闭广告造成的，稍等一会儿再试吧。',
    },
  },
};
