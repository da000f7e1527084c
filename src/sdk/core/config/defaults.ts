import { DEFAULT_FAILURE_TEXTS } from './defaultFailureTexts';

/* A key's first letter tells its kind: `i_` a number (times in milliseconds unless said), `s_` a text, `t_` a table. */

/** The peers. An empty address is never asked; one from afar is taken only when it is safe. */
export const ADDRESSES = {
  s_sdk_cop_addr: '',
  s_sdk_tallyhub_url: '',
  s_sdk_tallyhub_test_url: '',
  s_sdk_cdk_url: '',
  s_sdk_common_checktime_url: '',
  s_sdk_user_data_save_url: '',
  s_sdk_user_data_get_url: '',
  s_sdk_white_list_url: '',
};

/**
 * Never set from afar: what decides whose code runs in the page, who reads its log and who gets into the panels, and
 * the name under which the device keeps the player's id and his rows.
 */
export const BUILD_ONLY = {
  s_sdk_tallyhub_game_id: '0',
  s_sdk_portal_host: '',
  s_sdk_portal_integrity: '',
  /** Joined by ";". */
  s_sdk_jsonp_origins: '',
  s_sdk_lan_debug_address: '',
  i_sdk_lan_debug_port: 3002,
  /** "2x", "3x" or "alt". */
  s_sdk_panel: '2x',
  s_sdk_panel_code: '',
  s_sdk_mark_code: '',
};

const GENERAL = {
  i_net_timeout: 5000,
  i_channel_info_timeout: 3000,
  i_game_start_ready_timeout: 10000,
  i_sdk_debug_mode: 0,
  s_sdk_version: '0.1',
  s_game_name: 'Zanbury',
  /** In Base64. */
  s_sdk_common_copyright_str: '',
  s_sdk_cdk_app_id: '0',
  i_sdk_common_checktime_deferenceLimit: 300000,
  /** Seconds, by kind of recording. */
  t_sdk_record_duration_limit_object: { '*': { min: 3, max: 300 }, 2: { min: 15, max: 300 } },
  targetProjectBranch: '',
  _target_project_log: '',
};

const CHANNEL = {
  i_sdk_licence_info_mode: 1,
  s_sdk_licence_info: '',
  i_sdk_age_level_info_mode: 0,
  s_sdk_age_level_info: '',
  i_sdk_start_game_by_touch: 1,
  i_sdk_installShortcut_mode: 1,
  i_sdk_jumplist_mode: 1,
  i_sdk_moregame_mode: 1,
  i_sdk_moreWonderful_mode: 0,
  i_sdk_phone_vibrate: 0,
  i_sdk_support_open_url: 0,
  i_sdk_support_record_share: 1,
  i_sdk_share_mode: 0,
  i_sdk_pay_mode: 0,
  i_sdk_sdk_rank_mode: 0,
  t_customer_service_info: [''],
};

const REMOTE_CONFIGURATION = {
  /** "0" switches it off. */
  s_sdk_cop_game_id: '0',
  s_sdk_cop_channel_id: '0',
  s_sdk_cop_version: '0',
  t_sdk_cop_strategy_setting: {},
};

/** The SDK's own events in statistics. They also hold where a remote table leaves one out. */
export const EVENT_IDS = {
  open_share: '100',
  click_share: '101',
  add_subscrible: '102',
  click_subscrible: '103',
  click_more_game_icon_single: '104',
  click_more_game_icon_reward: '105',
  click_more_game_icon_list: '106',
  open_cdk: '107',
  click_more_game_channel_system_button: '108',
  weixin_toufang: '200',
};

const statistics = (gameId: string) => ({
  i_sdk_tallyhub_mode: 1,
  i_sdk_tallyhub_encrypt: 1,
  i_sdk_tallyhub_upload_span: 5000,
  s_sdk_tallyhub_server_type_id: gameId,
  s_sdk_tallyhub_server_jump_game_type_id: 'jumpabtest',
  s_sdk_tallyhub_close_table_type_ids: '',
  s_sdk_tallyhub_legacy_host: '',
  s_sdk_jump_game_statis_game_indexes: '',
  t_sdk_common_event_ids: { ...EVENT_IDS, open_cdk: gameId },
});

const ADS = {
  s_sdk_adv_info: {
    1: { group: ['1'], type: 'interstitial' },
    2: { group: ['2'], type: 'banner' },
    3: { group: ['3'], type: 'embedded' },
    4: { group: ['4'], type: 'video' },
    5: { group: ['5'], type: 'url' },
  },
  i_sdk_adv_type_interstitial_cd: 0,
  i_sdk_adv_type_interstitial_daily_limit: 0,
  i_sdk_adv_type_banner_cd: 0,
  i_sdk_adv_type_banner_daily_limit: 0,
  i_sdk_adv_type_embedded_cd: 0,
  i_sdk_adv_type_embedded_daily_limit: 0,
  i_sdk_adv_type_video_cd: 0,
  i_sdk_adv_type_video_daily_limit: 0,
  i_sdk_adv_type_url_cd: 0,
  i_sdk_adv_type_url_daily_limit: 0,
  i_sdk_adv_type_paster_cd: 0,
  i_sdk_adv_type_paster_daily_limit: 0,
  t_sdk_exempt_advType_limit_arrays: [],
  i_sdk_trim_adv_err_switch: 1,
  t_sdk_trim_adv_err_object: DEFAULT_FAILURE_TEXTS,
};

/** Ads that stay on the screen and are renewed there. Intervals are seconds. */
const STANDING_ADS = {
  i_sdk_banner_autoRefresh_mode: 0,
  i_sdk_banner_refresh_intervals: 30,
  i_sdk_adv_banner_cd: 0,
  i_sdk_adv_banner_valid_show_count: 2,
  t_sdk_adv_banner_tags_style_setting: {},
  i_sdk_custom_autoRefresh_mode: 0,
  i_sdk_custom_refresh_intervals: 30,
  i_sdk_adv_custom_valid_show_count: 2,
  t_sdk_adv_custom_args_style_setting: {},
  i_sdk_native_autoRefresh_mode: 0,
  i_sdk_native_autoRefresh_intervals: 30,
  i_sdk_native_valid_show_count: 2,
  i_sdk_adv_native_exposure_cd: 0,
  i_sdk_adv_native_life_time: 15000,
  t_sdk_show_native_banner_autoRefresh_tags: [],
  t_sdk_show_native_banner_autoRefresh_tags_style_setting: {},
};

export const defaultsFor = (gameId: string) => ({
  ...ADDRESSES,
  ...BUILD_ONLY,
  s_sdk_tallyhub_game_id: gameId,
  ...GENERAL,
  ...CHANNEL,
  ...REMOTE_CONFIGURATION,
  ...statistics(gameId),
  ...ADS,
  ...STANDING_ADS,
});
