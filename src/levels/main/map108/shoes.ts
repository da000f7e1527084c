import { Node, Sprite } from '@/engine';
import { figureOf } from '@/level/kit';

/** In the order of their buttons. */
export const SHOES = [
  { kind: 'Speed', text: '速度之鞋' },
  { kind: 'Power', text: '力量之鞋' },
  { kind: 'Jump', text: '弹跳之鞋' },
] as const;

export type ShoeKind = (typeof SHOES)[number]['kind'];

export const pictureOf = (kind: ShoeKind) => `2d/map108/shoe${kind}`;

/** A shoe goes onto each of his feet, and steps with it. */
export function putOnShoes(who: Node, kind: ShoeKind): void {
  for (const foot of ['tui1', 'tui2']) {
    const shoe = hang(who, foot, pictureOf(kind));
    shoe.setPosition(3, -1);
    shoe.scale = 0.46;
  }
}

export function putOnGloves(who: Node): void {
  for (const hand of ['chegngan1', 'chegngan2']) hang(who, hand, '2d/map108/glove');
}

function hang(who: Node, bone: string, path: string): Node {
  const thing = figureOf(who)!.getAttachedNode(bone).addChild(new Node('worn'));
  thing.addComponent(Sprite, { path });
  return thing;
}
