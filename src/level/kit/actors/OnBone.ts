import { Component, type Node } from '@/engine';
import { AnswersTry, TRIED } from '@/level/touch/AnswersTry';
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
    const figure = figureOf(this.of ?? this._home)!;
    const place = figure.getAttachedNode(this.bone);
    this.node.parent = place;
    if (!this.node.getComponent(AnswersTry)) this.node.addComponent(AnswersTry);
    // Who is poked at his hat answers as if it had been himself.
    this.node.on(TRIED, () => {
      if (this.node.parent === place) figure.node.emit(TRIED);
    });
  }
}
