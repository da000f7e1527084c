import { getHost } from '@/engine';

/** Seconds since the epoch, with a fraction. */
export const time = (): number => getHost().clock.now();

export const dateOf = (seconds = time()): Date => new Date(seconds * 1000);

/** The local midnight with which that day began. */
export const timeDay = (seconds = time()): number => dateOf(seconds).setHours(0, 0, 0, 0) / 1000;

export const timeInDay = (): number => time() - timeDay();

/** Seconds since a moment. One that lies ahead, because the clock was set back, counts as long ago. */
export function secondsSince(moment = 0): number {
  const seconds = time() - moment;
  return seconds < 0 ? Number.POSITIVE_INFINITY : seconds;
}

/** "yyyy-MM-dd HH:mm:ss"; `q` is the quarter, `S` the milliseconds. One letter is the plain number, more are two digits. */
export function formatDate(date: Date, pattern: string): string {
  const parts = {
    M: date.getMonth() + 1,
    d: date.getDate(),
    H: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.floor((date.getMonth() + 3) / 3),
    S: date.getMilliseconds(),
  };
  let text = pattern.replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length));
  for (const [letter, value] of Object.entries(parts)) {
    const digits = (run: string) => (run.length === 1 ? String(value) : `0${value}`.slice(-2));
    text = text.replace(new RegExp(`${letter}+`), digits);
  }
  return text;
}
