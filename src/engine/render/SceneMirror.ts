import { Container } from 'pixi.js';
import { app } from '../app';
import { Change, changeList } from '../scene/changes';
import type { Node } from '../scene/Node';
import { NodeView, viewOf } from './NodeView';
import type { Stage } from './Stage';

/** Keeps the display objects in line with the running scene, change by change. */
export class SceneMirror {
  /** Holds the scene's picture; its origin is that of the world. */
  readonly root = new Container();
  private _scene: Node | null = null;

  constructor(private readonly _stage: Stage) {
    changeList.watched = true;
  }

  /** True when anything has changed since the last call. */
  update(): boolean {
    const switched = app.scene !== this._scene;
    if (switched) this._show(app.scene);
    const nodes = changeList.take();
    for (const node of nodes) {
      const changes = node._changes;
      node._changes = 0;
      this._apply(node, changes);
    }
    return switched || nodes.length > 0;
  }

  /** Looks everywhere whether pictures are still sharp enough. */
  sharpen(): void {
    viewOf(this._scene)?.sharpen();
  }

  private _show(scene: Node): void {
    this._scene = scene;
    const view = viewOf(scene) ?? new NodeView(scene, this._stage);
    this.root.removeChildren();
    this.root.addChild(view.object);
  }

  private _apply(node: Node, changes: number): void {
    const view = viewOf(node);
    if (!node.isValid || (!node.parent && node !== this._scene)) {
      view?.destroy();
      return;
    }
    if (!view) {
      // A hidden node gets its view when it is first shown.
      if (node.active && changes & Change.look) viewOf(node.parent)?.arrange();
      return;
    }
    if (changes & Change.content) view.refresh();
    if (changes & Change.children) view.arrange();
    if (changes & Change.transform) view.place();
    if (changes & Change.look) view.relook();
  }
}
