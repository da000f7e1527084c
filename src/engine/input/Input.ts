import { app, type FrameSystem } from '../app';
import { screenToWorld } from '../draw/cameraSpace';
import type { Vec2 } from '../scene/geometry';
import type { Node } from '../scene/Node';
import { hitTest, isUnder, takesTouches } from './hitTest';
import { KeyEvent } from './KeyInput';
import { MouseEvent, type MouseInput } from './MouseInput';
import {
  NodeTouch,
  NodeTouchCapture,
  ScreenTouch,
  TOUCH_MISSED,
  TouchEvent,
  type TouchPhase,
} from './TouchEvent';

interface Touch {
  readonly id: number;
  readonly start: Vec2;
  at: Vec2;
  /** Way since the last event. */
  delta: Readonly<Vec2>;
  /** The topmost node under the finger when it came down, and the point of that node, in its own space. */
  readonly touched: Node;
  readonly grip: Vec2;
  /** From the touched node up, as they stood then. Whoever is here hears the touch until its end. */
  path: Node[];
  /** How many nodes of the path hear more than the capture phase. */
  reach: number;
}

const NO_WAY: Readonly<Vec2> = { x: 0, y: 0 };

const takesMouse = (node: Node) => takesTouches(node) || node.hasListener(MouseEvent.wheel);

/**
 * The one door for fingers, mouse and keys. What arrives waits for the next frame, so that the browser,
 * a test and a playthrough are all heard at the same moment of a frame.
 */
export class Input implements FrameSystem {
  private _waiting: (() => void)[] = [];
  private _touches = new Map<number, Touch>();
  private _mouse: Vec2 = { x: 0, y: 0 };
  private _keys = new Set<string>();

  touchBegan(id: number, x: number, y: number): void {
    this._waiting.push(() => this._begin(id, { x, y }));
  }

  touchMoved(id: number, x: number, y: number): void {
    this._waiting.push(() => this._move(id, { x, y }));
  }

  touchEnded(id: number, x: number, y: number): void {
    this._waiting.push(() => this._end(id, { x, y }));
  }

  /** The system took the touch away. */
  touchCancelled(id: number): void {
    this._waiting.push(() => this._finish(id, 'cancel'));
  }

  mouseDown(button: number, x: number, y: number): void {
    this._waiting.push(() => this._tellMouse(MouseEvent.down, { x, y }, button));
  }

  mouseMoved(x: number, y: number): void {
    this._waiting.push(() => this._tellMouse(MouseEvent.move, { x, y }));
  }

  mouseUp(button: number, x: number, y: number): void {
    this._waiting.push(() => this._tellMouse(MouseEvent.up, { x, y }, button));
  }

  /** @param steps positive when the wheel rolls away from the player */
  mouseWheel(steps: number, x: number, y: number): void {
    this._waiting.push(() => this._tellMouse(MouseEvent.wheel, { x, y }, -1, steps));
  }

  keyDown(key: string): void {
    this._waiting.push(() => {
      this._keys.add(key);
      app.events.emit(KeyEvent.down, { key });
    });
  }

  keyUp(key: string): void {
    this._waiting.push(() => this._releaseKey(key));
  }

  /** Nobody will say any more when fingers and keys are lifted: the window has lost them. */
  releaseAll(): void {
    this._waiting.push(() => {
      for (const id of [...this._touches.keys()]) this._finish(id, 'cancel');
      for (const key of [...this._keys]) this._releaseKey(key);
    });
  }

  /** What fingers hold now hears nothing more from them; whoever calls what this gives lets go of it. */
  numbTouches(): () => void {
    const numb = [...this._touches.values()];
    this._touches.clear();
    return () => {
      for (const touch of numb) this._tell(touch, 'cancel');
    };
  }

  isKeyDown(key: string): boolean {
    return this._keys.has(key);
  }

  step(): void {
    for (const touch of this._touches.values()) this._dropLostNodes(touch);
    if (this._waiting.length === 0) return;
    const waiting = this._waiting;
    this._waiting = [];
    for (const happen of waiting) happen();
  }

  reset(): void {
    this._waiting = [];
    this._touches.clear();
    this._keys.clear();
  }

  private _begin(id: number, at: Vec2): void {
    this._finish(id, 'cancel');
    const touched = hitTest(app.scene, at, takesTouches);
    // After the search: what this opens is not touched by the same finger.
    app.events.emit(ScreenTouch.start, at);
    if (!touched) {
      app.events.emit(TOUCH_MISSED, at);
      return;
    }
    const path: Node[] = [];
    for (let node: Node | null = touched; node; node = node.parent) path.push(node);
    const grip = touched.convertToNodeSpaceAR(screenToWorld(touched, at));
    const reach = path.length;
    const touch = { id, start: at, at, delta: NO_WAY, touched, grip, path, reach };
    this._touches.set(id, touch);
    this._tell(touch, 'start');
  }

  private _move(id: number, at: Vec2): void {
    const touch = this._touches.get(id);
    if (!touch || (at.x === touch.at.x && at.y === touch.at.y)) return;
    goTo(touch, at);
    this._tell(touch, 'move');
  }

  private _end(id: number, at: Vec2): void {
    app.events.emit(ScreenTouch.end, at);
    const touch = this._touches.get(id);
    if (!touch) return;
    this._dropLostNodes(touch);
    goTo(touch, at);
    this._finish(id, isOver(touch) ? 'end' : 'cancel');
  }

  private _finish(id: number, phase: 'end' | 'cancel'): void {
    const touch = this._touches.get(id);
    if (!touch) return;
    this._touches.delete(id);
    this._tell(touch, phase);
  }

  /** Down to the touched node, then up again. */
  private _tell(touch: Touch, phase: TouchPhase): void {
    this._dropLostNodes(touch);
    const path = [...touch.path];
    if (!path.length) return;
    const event = new TouchEvent(phase, touch, touch.touched);
    for (let i = path.length - 1; i >= 0; i--) send(path[i], NodeTouchCapture[phase], event);
    if (event._takenBy) this._handOver(touch, event._takenBy);
    for (let i = 0; i < touch.reach; i++) {
      const node = touch.path[i];
      send(node, NodeTouch[phase], event);
      if (phase === 'start' && event._stopped) touch.reach = i + 1;
    }
    touch.delta = NO_WAY;
  }

  private _handOver(touch: Touch, owner: Node): void {
    const count = touch.path.indexOf(owner);
    for (const node of touch.path.slice(0, count)) this._cancelFor(touch, node);
  }

  /** A node that was hidden or destroyed has lost its touch; those around it keep theirs. */
  private _dropLostNodes(touch: Touch): void {
    for (const node of [...touch.path]) if (!node.activeInScene) this._cancelFor(touch, node);
    if (!touch.path.length) this._touches.delete(touch.id);
  }

  private _cancelFor(touch: Touch, node: Node): void {
    const index = touch.path.indexOf(node);
    if (index < 0) return;
    const heard = index < touch.reach;
    touch.path.splice(index, 1);
    if (heard) touch.reach--;
    const event = new TouchEvent('cancel', touch, touch.touched);
    send(node, NodeTouchCapture.cancel, event);
    if (heard) send(node, NodeTouch.cancel, event);
  }

  private _tellMouse(event: string, at: Vec2, button = -1, wheel = 0): void {
    const delta = { x: at.x - this._mouse.x, y: at.y - this._mouse.y };
    this._mouse = at;
    const mouse: MouseInput = { at, delta, button, wheel };
    app.events.emit(event, mouse);
    if (event !== MouseEvent.wheel) return;
    let node = hitTest(app.scene, at, takesMouse);
    while (node && !node.hasListener(event)) node = node.parent;
    node?.emit(event, mouse);
  }

  private _releaseKey(key: string): void {
    if (!this._keys.delete(key)) return;
    app.events.emit(KeyEvent.up, { key });
  }
}

/**
 * Whether the finger is on its node, or would be if the node hadn't moved: a bee that flies on
 * under a resting finger has been tapped all the same.
 */
function isOver(touch: Touch): boolean {
  const node = touch.path[0];
  if (!node) return false;
  if (isUnder(node, touch.at)) return true;
  if (node !== touch.touched) return false;
  const grip = node.convertToWorldSpaceAR(touch.grip);
  const from = screenToWorld(node, touch.start);
  const to = screenToWorld(node, touch.at);
  return node.containsWorldPoint({ x: grip.x + to.x - from.x, y: grip.y + to.y - from.y });
}

function goTo(touch: Touch, at: Vec2): void {
  touch.delta = { x: at.x - touch.at.x, y: at.y - touch.at.y };
  touch.at = at;
}

function send(node: Node, name: string, event: TouchEvent): void {
  event.target = node;
  node.emit(name, event);
}

export const input = new Input();
app.input = input;
