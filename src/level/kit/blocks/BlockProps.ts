/*
 * Optional placement, name, active state and children shared by the block components.
 */
import type { PrefabChild } from '@/engine';

export interface BlockProps {
  name?: string;
  x?: number;
  y?: number;
  active?: boolean;
  children?: PrefabChild;
}
