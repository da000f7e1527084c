/*
 * Gathers the functions of the neighbouring modules and some of the framework's in one object, so
 * that callers need a single import.
 */
import { Base64, qv, Tools } from '@/framework';
import { QVConfig } from '../config/QVConfig';
import { _hack_console_print_method } from '../debug/consoleHook';
import {
  _close_console_print_LAN,
  _start_console_print_LAN,
  lanConsole,
} from '../debug/lanConsole';
import { parseUrl } from './addresses';
import * as ids from './ids';
import * as numbers from './numbers';
import { recordVideoTimeLimit } from './recordVideoTimeLimit';
import * as requests from './requests';
import * as text from './text';
import * as time from './time';
import { toArray } from './values';

/**
 * Gives back a function, so the configuration is read at each call. A plain comparison would keep
 * the value from when the module was loaded.
 */
const isVariant = (name: string) => () => QVConfig.getText('s_sdk_panel') === name;

/** The small operations that the SDK's parts need. Where the rule is the game's own, so is the code. */
export const QVTools = {
  ...time,
  ...numbers,
  ...ids,
  ...text,
  ...requests,
  parseUrl,
  toArray,
  recordVideoTimeLimit,
  _hack_console_print_method,
  _start_console_print_LAN,
  _close_console_print_LAN,
  // A getter, because the socket may change: a copied property would stay at what it was on
  // loading.
  get socketingWS() {
    return lanConsole().socketingWS;
  },

  format: qv.format,
  clone: qv.clone,
  random: Tools.random,
  forEachMap: Tools.forEachMap,
  getObjSize: Tools.getObjSize,
  calcWheelTarget: Tools.calcWheelTarget,
  bubbleSort: Tools.bubbleSort,
  sortArrayByField: Tools.sortArrayByField,
  isOneDay: Tools.isOneDay,

  // Which kind of panels the build has chosen.
  isEngine2x: isVariant('2x'),
  isEngine3x: isVariant('3x'),
  isAltEngine: isVariant('alt'),
};

export const QVBase64 = Base64;
