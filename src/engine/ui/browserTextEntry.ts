import { AppEvent, app } from '../app';
import { worldToScreen } from '../draw/cameraSpace';
import { designView } from '../draw/designView';
import { FONT_FAMILY } from '../draw/Label';
import { hitTest, takesTouches } from '../input/hitTest';
import { fromPage } from '../input/pagePlace';
import { EditBox, EditBoxEvent } from './EditBox';
import { type TextEntry, textEntry } from './textEntry';

/** The code of keys that an input method takes. Safari says by nothing else that Enter chose characters. */
const FOR_INPUT_METHOD = 229;

/** Lets players type with whatever keyboard or input method their machine has. */
export function bindBrowserTextEntry(canvas: HTMLCanvasElement): void {
  textEntry.current = new BrowserTextEntry(canvas);
  canvas.addEventListener('pointerdown', () => EditBox.focused?.blur());
  // Phones open their keyboard only from within the event itself, which the next frame would miss.
  canvas.addEventListener('pointerup', (event) => {
    hitTest(app.scene, fromPage(canvas, event), takesTouches)?.getComponent(EditBox)?.focus();
  });
}

class BrowserTextEntry implements TextEntry {
  constructor(private readonly _canvas: HTMLCanvasElement) {}

  open(box: EditBox): () => void {
    const field = document.createElement('input');
    field.type = box.password ? 'password' : 'text';
    field.value = box.text;
    field.placeholder = box.placeholder;
    field.autocomplete = 'off';
    field.spellcheck = false;
    this._place(field, box);
    listen(field, box);
    // Beside the canvas it turns with it when a phone is held upright.
    this._canvas.after(field);
    field.focus();
    const follow = () => this._place(field, box);
    app.events.on(AppEvent.resized, follow);
    return () => {
      app.events.off(AppEvent.resized, follow);
      field.remove();
      // Some phones push the page up to show the field above the keyboard, and leave it there.
      scrollTo(0, 0);
    };
  }

  private _place(field: HTMLInputElement, box: EditBox): void {
    const { node } = box;
    const rect = node.getOwnBoxToWorld();
    const from = designView.toWindow(worldToScreen(node, { x: rect.xMin, y: rect.yMax }));
    const to = designView.toWindow(worldToScreen(node, { x: rect.xMax, y: rect.yMin }));
    const scale = (to.y - from.y) / (node.height || 1);
    const { r, g, b } = box.fontColor;
    Object.assign(field.style, {
      position: 'absolute',
      boxSizing: 'border-box',
      left: `${from.x}px`,
      top: `${from.y}px`,
      width: `${to.x - from.x}px`,
      height: `${to.y - from.y}px`,
      padding: `0 ${8 * scale}px`,
      border: 'none',
      outline: 'none',
      background: 'transparent',
      color: `rgb(${r} ${g} ${b})`,
      font: `${box.fontSize * scale}px "${FONT_FAMILY}", sans-serif`,
      textAlign: box.horizontalAlign,
    });
  }
}

function listen(field: HTMLInputElement, box: EditBox): void {
  const take = () => {
    box.type(field.value);
    if (field.value !== box.text) field.value = box.text;
  };
  field.addEventListener('input', (event) => {
    // An input method is still putting characters together; cutting them short would confuse it.
    if (!(event as InputEvent).isComposing) take();
  });
  field.addEventListener('compositionend', take);
  field.addEventListener('keydown', ({ key, keyCode }) => {
    if (keyCode !== FOR_INPUT_METHOD && (key === 'Enter' || key === 'Escape')) box.blur();
  });
  field.addEventListener('keyup', () => box.node.emit(EditBoxEvent.keyReleased, box));
  field.addEventListener('blur', () => {
    take();
    box.blur();
  });
}
