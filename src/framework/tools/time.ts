import { getHost } from '@/engine';
import { prefixInteger } from './text';

const WEEK = 604800;

let _debugTime: number | null = null;

/** From now on this is what `time` says; null gives the clock back. */
export function _setDebugTime(t: number | null): void {
  _debugTime = t;
}

/** Seconds since the epoch, with fractions. */
export function time(): number {
  return _debugTime ?? getHost().clock.now();
}

/**
 * Seconds since a moment, for pauses and cool-downs. A moment that lies ahead comes from a clock that was set back
 * since, and counts as long ago: nobody shall wait until the clock has caught up.
 */
export function timeSince(moment: number): number {
  const passed = time() - moment;
  return passed < 0 ? Number.POSITIVE_INFINITY : passed;
}

/** Whether two moments, in epoch seconds, fall on the same local day. */
export function isOneDay(t1: number, t2: number): boolean {
  return dateOf(t1).toDateString() === dateOf(t2).toDateString();
}

/** Whether `t2` lies in the week of `t1`, which runs from Monday's midnight to the next, both included. */
export function isOneWeek(t1: number, t2: number): boolean {
  const date = dateOf(t1);
  const weekday = date.getDay() || 7;
  const sinceMidnight = 3600 * date.getHours() + 60 * date.getMinutes() + date.getSeconds();
  const monday = Math.floor(t1) - 86400 * (weekday - 1) - sinceMidnight;
  return t2 >= monday && t2 <= monday + WEEK;
}

/** A span: `%h` hours, `%m` minutes, `%s` seconds; in capitals with two digits. */
export function formatTime(seconds: number, format: string): string {
  const whole = Math.floor(seconds);
  return fill(format, {
    h: Math.floor(whole / 3600),
    m: Math.floor(whole / 60) % 60,
    s: whole % 60,
  });
}

/** A local moment: `%y`, `%m` month, `%d`, `%h`, `%tm` minute, `%s`; in capitals with two digits. */
export function formatFullTime(epochMilliseconds: number, format: string): string {
  const date = new Date(epochMilliseconds);
  return fill(format.replace('%y', String(date.getFullYear())), {
    m: date.getMonth() + 1,
    d: date.getDate(),
    h: date.getHours(),
    tm: date.getMinutes(),
    s: date.getSeconds(),
  });
}

/** Replaces the first place of each sign. */
function fill(format: string, values: Record<string, number>): string {
  let text = format;
  for (const [sign, value] of Object.entries(values)) {
    text = text
      .replace(`%${sign}`, String(value))
      .replace(`%${sign.toUpperCase()}`, prefixInteger(value, 2));
  }
  return text;
}

const dateOf = (epochSeconds: number) => new Date(epochSeconds * 1000);
