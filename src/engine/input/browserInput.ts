import { input } from './Input';
import { keyName } from './keyNames';
import { fromPage } from './pagePlace';

/** Pixels, lines and pages that the browser counts as one step of the wheel. */
const WHEEL_STEPS = [100, 3, 1];

/** Keys by which the browser would scroll the page or leave it. */
const OWN_KEYS = new Set(['left', 'right', 'up', 'down', 'space', 'backspace']);

/** Feeds `input` from a canvas and its window. */
export function bindBrowserInput(canvas: HTMLCanvasElement): void {
  keepPageStill(canvas);
  bindPointers(canvas);
  bindKeys();
  window.addEventListener('blur', () => input.releaseAll());
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) input.releaseAll();
  });
}

/** A swipe in the game must not scroll, zoom or select anything on the page. */
function keepPageStill(canvas: HTMLCanvasElement): void {
  Object.assign(canvas.style, { touchAction: 'none', userSelect: 'none', outline: 'none' });
  canvas.style.setProperty('-webkit-user-select', 'none');
  canvas.style.setProperty('-webkit-touch-callout', 'none');
  canvas.style.setProperty('-webkit-tap-highlight-color', 'transparent');
  const stop = (event: Event) => event.preventDefault();
  for (const type of ['contextmenu', 'selectstart', 'dragstart', 'touchstart', 'gesturestart']) {
    canvas.addEventListener(type, stop, { passive: false });
  }
}

function bindPointers(canvas: HTMLCanvasElement): void {
  const down = new Set<number>();
  const at = (event: MouseEvent): [number, number] => {
    const point = fromPage(canvas, event);
    return [point.x, point.y];
  };
  const on = (type: string, listener: (event: PointerEvent) => void) =>
    canvas.addEventListener(type, listener as EventListener);

  // A mouse that presses a second button sends no second "pointerdown", so its buttons are heard apart.
  canvas.addEventListener('mousedown', (event) => input.mouseDown(event.button, ...at(event)));
  window.addEventListener('mouseup', (event) => input.mouseUp(event.button, ...at(event)));
  on('pointerdown', (event) => {
    if (event.button !== 0) return;
    // The finger stays ours when it slides off the canvas.
    canvas.setPointerCapture(event.pointerId);
    down.add(event.pointerId);
    input.touchBegan(event.pointerId, ...at(event));
  });
  on('pointermove', (event) => {
    if (event.pointerType === 'mouse') input.mouseMoved(...at(event));
    if (down.has(event.pointerId)) input.touchMoved(event.pointerId, ...at(event));
  });
  on('pointerup', (event) => {
    if (down.delete(event.pointerId)) input.touchEnded(event.pointerId, ...at(event));
  });
  for (const type of ['pointercancel', 'lostpointercapture']) {
    on(type, (event) => {
      if (down.delete(event.pointerId)) input.touchCancelled(event.pointerId);
    });
  }
  canvas.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      input.mouseWheel(-event.deltaY / WHEEL_STEPS[event.deltaMode], ...at(event));
    },
    { passive: false },
  );
}

function bindKeys(): void {
  const isTyping = (event: KeyboardEvent) => (event.target as Element).matches?.('input, textarea');
  window.addEventListener('keydown', (event) => {
    // With the command key held, a Mac never says that the other key was let go.
    if (isTyping(event) || event.metaKey) return;
    const key = keyName(event.code);
    if (OWN_KEYS.has(key)) event.preventDefault();
    input.keyDown(key);
  });
  window.addEventListener('keyup', (event) => input.keyUp(keyName(event.code)));
}
