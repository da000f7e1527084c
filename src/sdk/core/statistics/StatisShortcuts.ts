/*
 * Reports the SDK's own events, such as shares and clicks, in one of two forms. Where the service
 * is the older one, an event is a phrase joined with underscores, or a point event for the clicks
 * on more games; otherwise it is a common event with an id and two parameters. Commands go over
 * the bus, so they are handled like those of the game.
 */
import { bus } from '../bus/QVEventDispatcher';
import { EVENT_IDS } from '../config/defaults';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { memberOf, textOf } from '../tools/values';
import type { StatisRows } from './StatisRows';

type Value = string | number;

type EventName = keyof typeof EVENT_IDS;

/**
 * An id from the settings wins; the default steps in only for null or undefined.
 */
const idOf = (name: EventName) =>
  textOf(memberOf(QVConfig.get('t_sdk_common_event_ids'), name) ?? EVENT_IDS[name]);

function isLegacyService(): boolean {
  const host = QVConfig.getText('s_sdk_tallyhub_legacy_host');
  // The host is tested first because every text includes the empty one.
  return !!host && QVConfig.getText('s_sdk_tallyhub_url').includes(host);
}

/**
 * An omitted second parameter becomes an empty text, so the event has both.
 */
export function postCommonEvent(eventId: string, p1: Value, p2: Value = ''): void {
  const kind = QVConsts.STATIS_USER_ACTION_EVENT_COMMON_EVENT;
  bus().dispatch(QVConsts.CMD_POST_TALLYHUB, [kind, eventId, p1, p2]);
}

/** @param legacyWords what the older service is told instead */
function post(legacyWords: Value[], name: EventName, p1: Value, p2?: Value): void {
  // For example, 'openShare', 'fail' and 3 become 'openShare_fail_3'.
  const legacy = [QVConsts.STATIS_USER_EVENT_COMMON_EVENT, legacyWords.join('_')];
  if (isLegacyService()) bus().dispatch(QVConsts.CMD_TALLYHUB_SERVER, legacy);
  else postCommonEvent(idOf(name), p1, p2);
}

/** Events of the SDK that take the way of the game's own, in the form that the service in use understands. */
export class StatisShortcuts {
  constructor(private readonly _rows: Pick<StatisRows, 'reportPointEvent'>) {}

  /** The service counts only the shares that went otherwise. */
  reportShareSuccess(_n = 0): void {}

  reportShareFail(n: Value = 0): void {
    // The newer form has one id for both kinds of share; its first parameter tells them apart, 0
    // here and 2 in `reportAppShare`.
    post(['openShare', 'fail', n], 'open_share', 0, n);
  }

  reportAppShare(n: Value = 0): void {
    post(['openShare', 'appShare', n], 'open_share', 2, n);
  }

  reportShareClick(x: Value = ''): void {
    post(['clickShare', x], 'click_share', x);
  }

  reportAddSubcrible(x: Value = ''): void {
    post(['addSubscrible', x], 'add_subscrible', x);
  }

  reportSubcribleClick(x: Value = ''): void {
    post(['clickSubscrible', x], 'click_subscrible', x);
  }

  reportOpenCdk(code: Value = 0): void {
    post(['openCdk', code], 'open_cdk', code);
  }

  reportClickMoreGameIcon(kind: string, iconId: Value = ''): void {
    // Any other kind counts as 'list', which keeps the name among the known events.
    const place = kind === 'single' || kind === 'reward' ? kind : 'list';
    this._postClick(`click_more_game_icon_${place}`, iconId);
  }

  reportClickMoreGameButtonToChannelSystem(): void {
    this._postClick('click_more_game_channel_system_button', '');
  }

  reportToufang(p1: Value, p2: Value): void {
    // Takes the newer form whichever service is in use.
    postCommonEvent(idOf('weixin_toufang'), p1, p2);
  }

  private _postClick(name: EventName, iconId: Value): void {
    // The older service gets clicks as point events, straight from the rows, so the limits and
    // open categories there apply.
    if (isLegacyService()) this._rows.reportPointEvent(idOf(name), iconId);
    else postCommonEvent(idOf(name), iconId);
  }
}
