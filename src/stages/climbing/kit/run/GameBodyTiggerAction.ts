import { Animation, type AnimationClip, type Node } from '@/engine';
import { Timer } from '@/framework';
import { CountedTrigger } from '@/level/components/CountedTrigger';

/** A trap: something begins to move when the hero arrives. */
export class GameBodyTiggerAction extends CountedTrigger {
  /** What moves, and how. */
  tagetNode: Node | null = null;
  animClips: AnimationClip | null = null;
  /** Seconds from the touch to the movement. */
  delayTime = 0;
  override count = 1;

  override _answer(): void {
    this.tryPlayAction();
  }

  tryPlayAction(): void {
    const { tagetNode, animClips } = this;
    if (!tagetNode || !animClips) return;
    const animation = tagetNode.getComponent(Animation) ?? tagetNode.addComponent(Animation);
    animation.addClip(animClips);
    Timer.callLater(this.delayTime, () => void animation.play(animClips.name), this.node);
  }
}
