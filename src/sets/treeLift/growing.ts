import { all, call, delay, fadeOut, hide, moveBy, type Node, rotateBy, seq, show } from '@/engine';
import { registerTouchHandler, Tools, unregisterTouchHandler } from '@/framework';
import { remark } from '@/level/kit/speech/remark';
import { hush } from '@/level/kit/speech/say';
import { wobble } from '@/level/motion/wobble';

/** Pixels of a pull that a seedling doesn't survive. */
const TOO_FAR = 5;
/** Pixels by which it stretches at most while it is being pulled. */
const GIVES = 25;

/** A seedling comes out of its bed. */
export function sprout(seedling: Node, bed: Node, done: () => void): void {
  const { height } = seedling;
  seedling.setPosition(bed.x, bed.y - height);
  seedling.runAction(seq(show(), moveBy(0.3, 0, height + 5), delay(0.2), call(done)));
}

/** From now on it dies when a finger pulls at it. */
export function onPulledOut(seedling: Node, pulled: () => void): void {
  registerTouchHandler(seedling, (event) => {
    const pull = event.getLocationY() - event.getStartLocation().y;
    const bHeld = event.name === 'began' || event.name === 'moved';
    seedling.scaleY = bHeld ? 1 + Tools.clampf(pull, 0, GIVES) / seedling.height : 1;
    if (bHeld) return;
    if (pull <= TOO_FAR) {
      wobble(seedling);
      remark(seedling, '人家还小，\n别碰我！');
      return;
    }
    unregisterTouchHandler(seedling);
    const wilt = seq(delay(0.3), fadeOut(0.2), hide());
    seedling.runAction(all(hush(seedling), moveBy(0.5, 20, 20), rotateBy(0.5, -20), wilt));
    pulled();
  });
}

/** The tree takes the seedling's place. */
export function growTree(tree: Node, seedling: Node, bed: Node, done: () => void): void {
  unregisterTouchHandler(seedling);
  seedling.runAction(seq(hush(seedling), fadeOut(0.2), hide()));
  tree.setPosition(bed.x, bed.y - 220);
  tree.runAction(seq(show(), moveBy(0.4, 0, 215), call(done)));
}
