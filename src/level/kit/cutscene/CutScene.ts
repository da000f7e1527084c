import { type Action, actionManager, Component, call, Node, seq } from '@/engine';

/** A list of steps that is being played. It has a node of its own, which goes when the last step is over. */
export class CutScene extends Component {
  private _bPlaying = true;

  /** Until the end of the list; what was started `meanwhile` may go on beyond it. */
  get isPlaying(): boolean {
    return this._bPlaying && this.isValid;
  }

  /** Walkers stand and speakers fall silent; all else stays where it is. */
  stop(): void {
    this.node.stopAllActions();
    this.node.destroy();
  }

  pause(): void {
    actionManager.setPaused(this.node, true);
  }

  resume(): void {
    actionManager.setPaused(this.node, false);
  }

  override update(): void {
    if (!actionManager.isRunning(this.node)) this.node.destroy();
  }

  /** @internal */
  _play(steps: Action[]): void {
    const end = call(() => void (this._bPlaying = false));
    this.node.runAction(seq(...steps, end));
  }
}

/** Plays the steps one after another. They end with their owner, which is mostly the level. */
export function cutScene(owner: Node, ...steps: Action[]): CutScene {
  const node = owner.addChild(new Node('cutScene'));
  node.transient = true;
  const scene = node.addComponent(CutScene);
  scene._play(steps);
  return scene;
}
