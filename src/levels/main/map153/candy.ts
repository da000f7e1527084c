import { all, delay, destroySelf, jumpBy, Node, rotateBy, Sprite, seq, type Vec2 } from '@/engine';
import { Tools } from '@/framework';

const SHOWER = { pieces: 36, spread: [-900, 120], height: [260, 520], seconds: 1.8 };

export const anyCandy = () => `2d/map153/candy${Tools.random(3)}`;

/** All that the monsters have ever stolen flies up, and rains down on the street. */
export function showerCandy(layer: Node, from: Vec2): void {
  const { pieces, spread, height, seconds } = SHOWER;
  for (let i = 0; i < pieces; i++) {
    const candy = layer.addChild(new Node('candy'));
    const flight = jumpBy(
      seconds,
      Tools.random(spread[0], spread[1]),
      -360,
      Tools.random(height[0], height[1]),
    );
    candy.position = from;
    candy.addComponent(Sprite, { path: anyCandy() });
    candy.runAction(seq(delay(i * 0.015), all(flight, rotateBy(seconds, 540)), destroySelf()));
  }
}
