/** Tips and rewards that can be had for a video. */
const VIDEO_EVENTS = 16;

/** One slot, with the rewarded video in it. As the configuration server stores it: every number is a text. */
const SHOW_LIST = {
  advSlots: {
    4: {
      rcd: '',
      subAids: [],
      schemes: [{ tids: ['视频'], tidWeights: ['100'], weight: '100', exp: '', rcd: '' }],
    },
  },
  templates: {
    视频: {
      moduleName: 'QVAdv4399MiniGameVideo',
      rewardType: 'show',
      args: ['video'],
      argWeights: ['100'],
      loadTypes: '0',
      exp: '',
      rcd: '',
    },
  },
};

/**
 * The remote configuration until a server says otherwise.
 * @param videoRatio how likely a video is offered, in percent
 */
export const defaultCop = (videoRatio: string) => ({
  ad_video_ratios: Array(VIDEO_EVENTS).fill(videoRatio).join(';'),
  b_open_may_day_stage: '1',
  o_sdk_adv_show_list: SHOW_LIST,
});
