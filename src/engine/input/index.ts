export { BlockTouches } from './BlockTouches';
export { bindBrowserInput } from './browserInput';
export { hitTest } from './hitTest';
export { type Input, input } from './Input';
export { KeyEvent, type KeyInput } from './KeyInput';
export { MouseEvent, type MouseInput } from './MouseInput';
export { NodeTouch, NodeTouchCapture, TouchEvent, type TouchPhase } from './TouchEvent';
