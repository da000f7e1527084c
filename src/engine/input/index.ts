export { BlockTouches } from './BlockTouches';
export { hitTest } from './hitTest';
export { input } from './Input';
export { KeyEvent, type KeyInput } from './KeyInput';
export { MouseEvent, type MouseInput } from './MouseInput';
export {
  NodeTouch,
  NodeTouchCapture,
  ScreenTouch,
  TOUCH_MISSED,
  TouchEvent,
  type TouchPhase,
} from './TouchEvent';
