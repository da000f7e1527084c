import { Component, Node } from '@/engine';
import { figureOf } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

/** In the order of their buttons. */
export const SHOES = [
  { kind: 'Speed', text: '速度之鞋' },
  { kind: 'Power', text: '力量之鞋' },
  { kind: 'Jump', text: '弹跳之鞋' },
] as const;

export type ShoeKind = (typeof SHOES)[number]['kind'];

export const pictureOf = (kind: ShoeKind) => `2d/map108/shoe${kind}`;

/** Steps with a foot, but in front of the body: what hangs on the bone itself is hidden by his belly. */
class OnFoot extends Component {
  foot: Node = null!;

  override lateUpdate(): void {
    this.node.position = this.foot.position;
    this.node.angle = this.foot.angle;
  }
}

export function putOnShoes(who: Node, kind: ShoeKind): void {
  const figure = figureOf(who)!;
  for (const bone of ['tui1', 'tui2']) {
    const holder = figure.node.addChild(new Node('shoe'));
    holder.addComponent(OnFoot, { foot: figure.getAttachedNode(bone) });
    const shoe = holder.addChild(mgrDirector.createSpriteNode(pictureOf(kind)));
    shoe.setPosition(bone === 'tui1' ? 6 : -2, 0);
    shoe.scale = 0.5;
  }
}

export function putOnGloves(who: Node): void {
  for (const hand of ['chegngan1', 'chegngan2']) {
    const glove = mgrDirector.createSpriteNode('2d/game/common/glove');
    figureOf(who)!.getAttachedNode(hand).addChild(glove);
  }
}
