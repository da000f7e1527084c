import { Component, delay, meanwhile, type Node, on, put, scaleTo } from '@/engine';
import { appear, type CutScene, cutScene, play, popOpen, popShut, vanish } from '@/level/kit';

/** Comes out of the lamp with his offer, and goes when something is chosen. */
export class Genie extends Component {
  nodeShopDialog2: Node = null!;

  private bHuOpen = false;
  private _scene: CutScene | null = null;

  get isOut(): boolean {
    return this.bHuOpen;
  }

  showDialog2(): void {
    const { node } = this;
    this.bHuOpen = true;
    this._scene?.stop();
    this._scene = cutScene(
      node.parent!,
      appear(node),
      on(node, put({ scale: 1 })),
      play(node, 'come', 'idle'),
      delay(0.5),
      popOpen(this.nodeShopDialog2),
    );
  }

  hideDialog2(): void {
    const { node } = this;
    if (!this.bHuOpen) return;
    this.bHuOpen = false;
    this._scene?.stop();
    this._scene = cutScene(
      node.parent!,
      meanwhile(popShut(this.nodeShopDialog2)),
      play(node, 'skill'),
      delay(0.7),
      on(node, scaleTo(0.3, 0)),
      vanish(node),
    );
  }
}
