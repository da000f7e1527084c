import { EditBox, EditBoxEvent, Label, Node, Widget } from '@/engine';
import { bind, type EventTouchEx, ViewBase } from '@/framework';

declare module '@/engine' {
  interface Node {
    /** The number box that fills this node. */
    inputBox?: vEditorInputBox;
  }
}

export interface InputBoxContext {
  title?: string;
  value?: number;
  /** One step of the arrows. */
  interval?: number;
  /** Hears what the user does, not `setValue`. */
  onValueChanged?: (value: number) => void;
}

/** Pixels of a drag for each step. */
const STEP_WAY = 6;

/** A number with a title. Type it, tap the upper or the lower arrow, or drag the arrows up and down. */
export class vEditorInputBox extends ViewBase<InputBoxContext> {
  editbox = bind(EditBox);
  label = bind(Label);
  spriteArrow = bind(Node, this.onTouchArrow);

  value: number | null = this.context.value ?? null;
  private _valueAtTouch = 0;
  private _bDragged = false;

  override _getResourceName(): string {
    return 'node/vEditorInputBox';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // Unless its user has given it a size, it has that of its prefab.
    if (!this.width) this.setContentSize(this.nodeResource.width, this.nodeResource.height);
    this.nodeResource.addComponent(Widget, { left: 0, right: 0 });
    this.label.text = this.context.title ?? this.label.text;
    this.editbox.node.on(EditBoxEvent.changed, this.onTextChanged, this);
    this.editbox.node.on(EditBoxEvent.ended, this._show, this);
    this._show();
  }

  setValue(value: number): void {
    this.value = value;
    // What is being typed stays as it is: "1." is on its way to "1.5".
    if (this.isResourceLoaded() && !this.editbox.isFocused) this._show();
  }

  onTextChanged({ text }: EditBox): void {
    if (text.trim() && Number.isFinite(Number(text))) this._change(Number(text));
  }

  onTouchArrow(event: EventTouchEx): void {
    if (event.name === 'began') {
      this.editbox.blur();
      this._valueAtTouch = this.value ?? 0;
      this._bDragged = false;
    }
    const dragged = Math.trunc((event.getLocationY() - event.getStartLocation().y) / STEP_WAY);
    this._bDragged ||= dragged !== 0;
    if (this._bDragged && event.name === 'moved') this._step(dragged);
    if (!this._bDragged && event.isClick()) {
      this._step(event.getLocationIn(this.spriteArrow).y < 0 ? -1 : 1);
    }
  }

  private _step(steps: number): void {
    this._change(tidy(this._valueAtTouch + steps * (this.context.interval ?? 1)));
  }

  private _change(value: number): void {
    if (value === this.value) return;
    this.setValue(value);
    this.context.onValueChanged?.(value);
  }

  private _show(): void {
    if (this.editbox.isValid) this.editbox.text = String(tidy(this.value ?? 0));
  }
}

/** 0.1 and 0.2 make 0.3. */
const tidy = (value: number) => Number(value.toFixed(4));

export function addInputBox(holder: Node, context: InputBoxContext): vEditorInputBox {
  holder.inputBox = new vEditorInputBox(context);
  holder.inputBox.setContentSize(holder.width, holder.height);
  return holder.addChild(holder.inputBox);
}
