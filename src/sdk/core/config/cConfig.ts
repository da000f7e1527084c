import { readJson } from '@/framework';
import { perRun } from '../run';
import { type Fields, isTable, numberOf } from '../tools/values';
import { defaultCop } from './defaultCop';
import { defaultsFor } from './defaults';

type Settings = Record<string, string | undefined>;

/**
 * A developers' build never keeps its errors to itself, and takes further settings from the page: tests learn their
 * servers' ports only after the build.
 */
function buildSettings(): Settings {
  const bOpen = import.meta.env.DEV || import.meta.env.VITE_DEVELOPER === '1';
  if (!bOpen) return import.meta.env;
  const fromPage = Reflect.get(globalThis, 'zanburySettings');
  return { VITE_SDK_DEBUG_MODE: '1', ...import.meta.env, ...fromPage };
}

/** `s_sdk_cop_addr` is set by `VITE_SDK_COP_ADDR`. */
const settingOf = (key: string) => `VITE_${key.replace(/^[ist]?_/, '').toUpperCase()}`;

function readLike(usual: unknown, setting: string | undefined): unknown {
  if (!setting) return usual;
  if (typeof usual === 'number') return numberOf(setting, usual);
  return isTable(usual) ? (readJson(setting) ?? usual) : setting;
}

/** The configuration of this build: the defaults, with its settings laid over them. */
export const cConfig = perRun((): Fields => {
  const settings = buildSettings();
  const defaults = {
    ...defaultsFor(settings.VITE_GAME_ID || '0'),
    t_sdk_cop_default_cop: defaultCop(settings.VITE_PLAIN_PAGE_VIDEO_RATIO || '100'),
  };
  return Object.fromEntries(
    Object.entries(defaults).map(([key, usual]) => [
      key,
      readLike(usual, settings[settingOf(key)]),
    ]),
  );
});
