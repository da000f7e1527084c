import { Component } from '../scene/Component';
import { Change, changeList } from '../scene/changes';

/** A component that shows something. It tells the renderer when it has to look again. */
export abstract class Drawable extends Component {
  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(value: boolean) {
    if (value === super.enabled) return;
    super.enabled = value;
    this._changed();
  }

  protected _changed(): void {
    if (this.node) changeList.note(this.node, Change.content);
  }
}
