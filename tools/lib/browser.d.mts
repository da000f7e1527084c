import type { Browser, Page } from 'playwright-core';

interface Served {
  url: string;
  close(): Promise<void>;
}

export function launchBrowser(): Promise<Browser>;
export function serveSources(): Promise<Served>;
export function serveBuild(kind?: 'game' | 'developer', policy?: string): Promise<Served>;
/** `onFault` hears of errors, as objects or as messages of the console. */
export function openStillPage(
  browser: Browser,
  url: string,
  onFault: (fault: unknown) => void,
): Promise<Page>;
export function openPage(
  browser: Browser,
  url: string,
  size?: { width?: number; height?: number },
): Promise<Page & { faults: string[] }>;
