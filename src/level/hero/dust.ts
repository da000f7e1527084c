/*
 * Spawns two sprites beside the feet's node, mirrored left and right, which drift outward, grow,
 * fade and then remove themselves.
 */
import { all, destroySelf, fadeTo, moveBy, Node, quadOut, Sprite, scaleTo, seq } from '@/engine';

const TIME = 0.4;

/** Two small clouds run apart from the feet of who has landed. */
export function kickUpDust(feet: Node): void {
  for (const side of [-1, 1]) {
    const dust = new Node('dust');
    dust.transient = true;
    dust.addComponent(Sprite, { path: '2d/game/effect/dust' });
    dust.setPosition(feet.x + 30 * side, feet.y + 6);
    dust.setScale(0.25 * side, 0.25);
    const spread = moveBy(TIME, 26 * side, 6).ease(quadOut);
    // The sign stays in the target too: the left cloud grows from -0.25 to -0.6, never flipping.
    const grow = scaleTo(TIME, 0.6 * side, 0.6).ease(quadOut);
    dust.runAction(seq(all(spread, grow, fadeTo(TIME, 0)), destroySelf()));
    feet.parent!.addChild(dust, feet.zIndex);
  }
}
