import type { PrefabChild } from '@/engine';

export interface DoorProps {
  name?: string;
  x?: number;
  /** Of its foot. */
  y?: number;
  active?: boolean;
  children?: PrefabChild;
}
