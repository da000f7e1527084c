import { Component, type Node } from '@/engine';
import { mgrSound } from './mgrSound';

/** Several nodes may make the same sound: it is heard once, until the last of them is quiet. */
const makers = new Set<LoopSound>();

/** A looping sound that is heard while its node is shown, and never outlives it. */
export class LoopSound extends Component {
  soundId = 0;

  override onEnable(): void {
    if (!this._isMadeByOthers()) mgrSound.play(this.soundId);
    makers.add(this);
  }

  override onDisable(): void {
    makers.delete(this);
    if (!this._isMadeByOthers()) mgrSound.stop(this.soundId);
  }

  private _isMadeByOthers(): boolean {
    return [...makers].some((other) => other.soundId === this.soundId);
  }
}

const loopOf = (node: Node, soundId: number) =>
  node.getComponents(LoopSound).find((loop) => loop.soundId === soundId);

/** Starts a looping sound that ends with this node, at the latest. */
export function startLoop(node: Node, soundId: number): void {
  if (!loopOf(node, soundId)) node.addComponent(LoopSound, { soundId });
}

export function stopLoop(node: Node, soundId: number): void {
  loopOf(node, soundId)?.destroy();
}
