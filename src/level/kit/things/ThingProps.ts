/*
 * Props that several prefab pieces share, each with its own defaults.
 */
import type { PrefabChild } from '@/engine';

export interface ThingProps {
  name?: string;
  x?: number;
  /** Of its foot. */
  y?: number;
  scale?: number;
  active?: boolean;
  children?: PrefabChild;
}
