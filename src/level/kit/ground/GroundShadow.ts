import { Component, Node, physics, Skeleton, Sprite } from '@/engine';
import { GameHero } from '@/level/hero/GameHero';

/** Height above the ground at which a shadow has gone. */
const LOST = 260;

/** A soft shadow on whatever lies below its node, smaller the higher the node is. */
export class GroundShadow extends Component {
  /** Of the shadow of a thing that stands; 0 takes it from the node. */
  width = 0;
  private _shadow: Node | null = null;

  override onLoad(): void {
    const shadow = new Node('shadow');
    shadow.transient = true;
    shadow.zIndex = -1;
    const width = this.width || this.node.width * 1.1;
    shadow.setContentSize(width, Math.min(20, width * 0.18));
    shadow.addComponent(Sprite, { path: '2d/ui/common/shadow' });
    this._shadow = this.node.addChild(shadow);
    // Figures are drawn with a shadow at their feet, which would fly with them.
    this.node.getComponent(Skeleton)?.setAttachment('shadow', null);
  }

  /** What loses its shadow, such as a thing that is taken in hand, keeps none of it. */
  override onDestroy(): void {
    this._shadow?.destroy();
  }

  override lateUpdate(): void {
    const shadow = this._shadow!;
    const { node } = this;
    const foot = node.convertToWorldSpaceAR({ x: 0, y: 4 - node.anchorY * node.height });
    const height = this._heightAbove(foot.x, foot.y);
    const share = 1 - height / LOST;
    shadow.active = share > 0;
    if (!shadow.active) return;
    shadow.worldPosition = { x: foot.x, y: foot.y - height };
    shadow.angle = -node.angle;
    shadow.scale = 0.5 + 0.5 * share;
    shadow.opacity = 255 * share;
  }

  private _heightAbove(x: number, y: number): number {
    const below = physics
      .rayCast({ x, y }, { x, y: y - LOST })
      .find(({ collider }) => !collider.sensor && this._lies(collider.node));
    return below ? y - below.point.y : LOST;
  }

  private _lies(other: Node): boolean {
    return other !== this.node && !other.getComponent(GameHero);
  }
}
