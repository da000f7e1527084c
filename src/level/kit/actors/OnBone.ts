import { Component, type Node } from '@/engine';
import { figureOf } from './actor';
import type { Bone } from './wear';

/** Its node is worn from the start, at the same place on the bone as the prefab gives it in its parent. */
export class OnBone extends Component {
  bone: Bone = 'maozi';
  /** Who wears it, if not its parent: the hero keeps no children. */
  of: Node | null = null;

  private _home: Node = null!;

  override onLoad(): void {
    this._home ??= this.node.parent!;
  }

  override start(): void {
    // A finger in the very first frame has taken it off already.
    if (this.node.parent !== this._home) return;
    this.node.parent = figureOf(this.of ?? this._home)!.getAttachedNode(this.bone);
  }
}
