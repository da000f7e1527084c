import { Node, Rect, Sprite } from '@/engine';
import type { Patch } from './Secrets';

/** A soft copy of a patch of the canvas, laid exactly over the original. */
export function cutOut(canvas: Node, [x, y, width, height]: Patch): Node {
  const { frame } = canvas.getComponent(Sprite)!;
  const whole = new Rect(0, 0, canvas.width, canvas.height);
  const patch = new Rect(x - width / 2, y - height / 2, width, height).intersection(whole);
  const cutting = canvas.addChild(new Node('cutting'));
  cutting.addComponent(Sprite, { type: 'soft', frame: frame!.cut(patch) });
  const middle = { x: patch.x + patch.width / 2, y: patch.y + patch.height / 2 };
  cutting.setPosition(middle.x - canvas.width / 2, canvas.height / 2 - middle.y);
  return cutting;
}
