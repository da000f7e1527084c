import { Component, type Node } from '@/engine';
import { mgrSound } from './mgrSound';

/** Several nodes may make the same sound: it is heard once, until the last of them is quiet. */
const makers = new Set<LoopSound>();

/** A looping sound that is heard while its node is shown and doesn't rest, and never outlives it. */
export class LoopSound extends Component {
  soundId = 0;
  private _bShown = false;

  override onEnable(): void {
    this._bShown = true;
    this._refresh();
  }

  override onDisable(): void {
    this._bShown = false;
    this._refresh();
  }

  override onRest(): void {
    this._refresh();
  }

  override onWake(): void {
    this._refresh();
  }

  private _refresh(): void {
    const bHeard = this._bShown && !this.node.atRest;
    if (bHeard === makers.has(this)) return;
    makers.delete(this);
    if (![...makers].some((other) => other.soundId === this.soundId)) {
      if (bHeard) mgrSound.play(this.soundId);
      else mgrSound.stop(this.soundId);
    }
    if (bHeard) makers.add(this);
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
