import { assets, findModule } from '@/engine';
import { ViewBase } from './ViewBase';

// biome-ignore lint/suspicious/noExplicitAny: what a view wants in its context is between it and its opener
export type ViewClass = new (context?: any) => ViewBase<any>;

const loaded = new Map<string, ViewClass>();

/** Makes views known by the names of their classes, from modules that are there (`import.meta.glob` with `eager`). */
export function registerViews(modules: Record<string, unknown>): void {
  for (const module of Object.values(modules)) {
    for (const [name, value] of Object.entries(module as object)) {
      if (value?.prototype instanceof ViewBase) loaded.set(name, value);
    }
  }
}

/** The same for modules that load when they are needed; a view's file bears its name. */
export function registerLazyViews(modules: Record<string, () => Promise<unknown>>): void {
  assets.register('code', findModule(modules));
}

/** Null for a view that does not exist or has yet to be loaded. */
export function getViewClass(name: string): ViewClass | null {
  return loaded.get(name) ?? (assets.peek(name, 'code') as ViewClass | null);
}

/** Gives null when there is no such view or it can't be had. */
export async function loadView(name: string): Promise<ViewClass | null> {
  return (
    getViewClass(name) ??
    new Promise((resolve) => {
      assets.load(name, 'code', (_error, view) => resolve(view as ViewClass | null));
    })
  );
}
