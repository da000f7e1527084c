import type { Node } from '@/engine';
import type { Surface } from '../Surface';

/** Darkens the screen and takes every touch, until it is closed. */
export class Blocker {
  translucentView: Node | null = null;

  constructor(private readonly _surface: Surface) {}

  show(): void {
    if (this.translucentView?.isValid) return;
    this.translucentView = this._surface.open('showTranslucentView', 'blocker');
    if (this.translucentView) this._surface.shade(this.translucentView);
  }

  close(): void {
    this.translucentView?.destroy();
    this.translucentView = null;
  }
}
