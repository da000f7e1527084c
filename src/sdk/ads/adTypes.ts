/** A record whose every member is its own name. */
const namesOf = <const Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [N in Name]: N };

export const typeExp = namesOf(
  'all',
  'splash',
  'inter',
  'video',
  'custom',
  'interVideo',
  'banner',
  'embed',
  'url',
  'paster',
);
/** Older names of three types, which some keys of the configuration still bear. */
export const oldTypeExp = namesOf('interstitial', 'embedded', 'fullscreen');
export const rewardType = namesOf('show', 'click');
/** What is counted: requests, shows, clicks, failures, closes by hand. */
export const countExp = namesOf('rc', 'sc', 'cc', 'fc', 'mcc');
export const cdExp = namesOf('rcd', 'scd', 'ecd');
/** Periods of counting: none, day, week, month, year. */
export const dataExp = namesOf('nil', 'd', 'w', 'm', 'y');
export const openResult = namesOf(
  'totalAdvRequest',
  'branchAdvRequest',
  'success',
  'failed',
  'clicked',
  'playStart',
  'playCompletion',
  'loadAdvRequest',
  'close',
  'hide',
);

const RENAMED: [old: string, now: string][] = [
  [oldTypeExp.embedded, typeExp.embed],
  [oldTypeExp.interstitial, typeExp.inter],
  [oldTypeExp.fullscreen, typeExp.interVideo],
];

export const getNewAdvTypeByOld = (name = '') => RENAMED.find(([old]) => old === name)?.[1] ?? name;
export const geOldAdvTypeByNew = (name = '') =>
  RENAMED.find(([, now]) => now === name)?.[0] ?? name;

/** What the game asks for. The same record travels to the ad and comes back in its reports. */
export interface ShowData {
  /** The slot. The game writes it as a text or as a number. */
  advId?: string | number;
  /** The game's own; it gets it back untouched. */
  userData?: unknown;
  tag?: string;
  layout?: unknown;
  nativeType?: unknown;
  /** These two are written when the template has been drawn. */
  type?: string;
  rewardType?: string;
}

/** Without a code it is the SDK's own, and its text reaches the game as it is. */
export interface AdError {
  code: string | number;
  msg: string;
  errCode?: string | number;
  errMsg?: string;
}

export const ownError = (msg: string): AdError => ({ code: '', msg });
