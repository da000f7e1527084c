import type { Node, Vec2 } from '@/engine';

/** Where a dragged thing may be let go. */
export interface DropTarget {
  at: Node;
  when?: () => unknown;
  /** The part of the thing that counts, such as a knife's blade; otherwise all of it. */
  by?: Node;
  /** All of the thing has to lie within it; otherwise touching it is enough. */
  inside?: boolean;
  /** The thing first glides onto the target's anchor, or to this point of the target, in 0.3 s. */
  snap?: boolean | Vec2;
  /** The thing can be dragged again; otherwise it is the target's for good, and weighs nothing. */
  again?: boolean;
  onDrop?: () => void;
}

export interface DragRules {
  /** Asked when the finger comes down. */
  when?: () => unknown;
  /** Asked as long as the finger is on it: it may come early, and the thing follows once this is so. */
  ready?: () => unknown;
  /** Pixels that the finger goes before the thing comes along; without, 0, or 6 beside `onTap`. */
  threshold?: number;
  /** It moves one way only, and only that way counts for the threshold; "either" is the one that gets there first. */
  axis?: 'x' | 'y' | 'either';
  /** Between which its anchor stays, in its parent's space. */
  bounds?: { left?: number; right?: number; bottom?: number; top?: number };
  /** Its body pushes others while it is carried; otherwise it passes through them and only reports them. */
  solid?: boolean;
  /** The first that fits takes it. */
  targets?: DropTarget[];
  /** Let go anywhere else it glides back, falls (by its body, or without one to `floor`), or stays. */
  miss?: 'home' | 'fall' | 'stay';
  /** Seconds of the way home; 0.3 without. */
  homeIn?: number;
  /** Height in the level of what it falls on; let go below that, it comes up again. */
  floor?: number;
  /** A touch that stayed short of the threshold. */
  onTap?: () => void;
  onStart?: () => void;
  onMove?: () => void;
  onMiss?: () => void;
}
