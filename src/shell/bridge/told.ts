import { FOLLOW_STATE } from '@/framework';
import type { BaseChannelInfo, ChannelInfo } from './ChannelInfo';

/** What the SDK has told so far. */
export const told = {
  baseChannelInfo: null as BaseChannelInfo | null,
  channelInfo: {} as ChannelInfo,
  /** The player's id with the SDK. */
  uuid: '0',
  followState: FOLLOW_STATE.UNFOLLOW as number,
  avatarUrl: '',
  nickName: '',
};
