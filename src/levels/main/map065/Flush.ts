import { Component, Node, Skeleton } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';

/** Lets the hero turn red by degrees: his red-hot twin lies over him, and does all that he does. */
export class Flush extends Component {
  /** From 0 to 1. */
  heat = 0;

  private _twin: Skeleton = null!;

  override onLoad(): void {
    const twin = this.node.addChild(new Node('nodeRoleTempSpine2'));
    twin.opacity = 0;
    this._twin = twin.addComponent(Skeleton, { path: 'skeleton/quibbet', skin: 'normal1' });
    this._twin.setAttachment('shadow', null);
  }

  override lateUpdate(): void {
    const { spineRef } = this.node.getComponent(GameHero)!;
    const [own, twin] = [spineRef.skeleton, this._twin];
    if (twin.currentAnimation !== own.currentAnimation) twin.setAnimation(own.currentAnimation);
    twin.setTime(own.getTime());
    twin.stretch = own.stretch;
    twin.node.x = spineRef.x;
    twin.node.scaleX = spineRef.scaleX;
    twin.node.opacity = 255 * this.heat;
  }
}
