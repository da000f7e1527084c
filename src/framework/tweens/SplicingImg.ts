import { assets, getHost, Layout, Node, Sprite } from '@/engine';

/** Pictures on top of each other, the first one uppermost: one that is too long for a single file. */
export class SplicingImg extends Node {
  constructor(paths: readonly string[]) {
    super('SplicingImg');
    const layout = this.addComponent(Layout, { type: 'column', fitToChildren: true });
    const parts = paths.map((path) => ({ path, kind: 'picture' as const }));
    assets.loadAll(parts, null, (error) => {
      if (error) getHost().log('warn', 'SplicingImg', error.message);
      if (!this.isValid) return;
      for (const path of paths) this.addChild(new Node(path)).addComponent(Sprite, { path });
      layout.updateLayout();
    });
  }
}
