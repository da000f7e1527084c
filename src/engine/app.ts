import { actionManager } from './actions/actionManager';
import { getHost } from './host';
import { Emitter } from './scene/Emitter';
import { Node } from './scene/Node';
import { scheduler } from './scene/scheduler';

/** Longest stretch of time that one frame may stand for, in seconds: no level may explode because a tab slept. */
const LONGEST_FRAME = 4 / 60;

/** Names on the program-wide event target that come from the machine, not from the game. */
export const AppEvent = {
  shown: 'app-shown',
  hidden: 'app-hidden',
  resized: 'app-resized',
  /** Once for every new scene, which runs by then. */
  sceneLaunched: 'app-scene-launched',
} as const;

/** Something that takes part in every frame: input, physics, drawing. */
export interface FrameSystem {
  step(dt: number): void;
  /** Around the components' `update`. */
  beforeUpdate?(): void;
  afterUpdate?(): void;
  reset?(): void;
}

/** The running program: one scene, one clock, one event target. */
class App {
  /** All messages of the program travel here. */
  readonly events = new Emitter();
  /** Seconds of frame time since the start. */
  time = 0;
  frame = 0;
  /** Nobody sees the page. */
  bHidden = false;
  scene: Node = new Node('scene');

  input: FrameSystem | null = null;
  physics: FrameSystem | null = null;
  renderer: FrameSystem | null = null;

  private readonly _persistent = new WeakSet<Node>();

  constructor() {
    this._watchPage();
  }

  /** Puts a node at the top level of the scene, and takes it along to every later one. */
  addPersistentRoot(node: Node): Node {
    this._persistent.add(node);
    return this.scene.addChild(node);
  }

  /** Replaces the running scene; the old one is destroyed. */
  runScene(scene: Node): void {
    if (scene === this.scene) return;
    for (const node of [...this.scene.children]) {
      if (this._persistent.has(node)) scene.addChild(node);
    }
    this.scene.destroy();
    this.scene = scene;
    scene.runAsScene();
    this.events.emit(AppEvent.sceneLaunched);
  }

  /** One frame. */
  tick(seconds: number): void {
    const dt = Math.min(seconds, LONGEST_FRAME);
    this.frame++;
    this.time += dt;
    this._run('input', dt);
    scheduler.startNew();
    this.physics?.beforeUpdate?.();
    scheduler.update(dt);
    this.physics?.afterUpdate?.();
    actionManager.update(dt);
    scheduler.lateUpdate(dt);
    this._run('physics', dt);
    this._run('renderer', dt);
  }

  /** Back to an empty program, for the next test. */
  reset(): void {
    this.scene.destroy();
    this.events.removeAllListeners();
    this._watchPage();
    actionManager.reset();
    scheduler.reset();
    this.input?.reset?.();
    this.physics?.reset?.();
    this.time = 0;
    this.frame = 0;
    this.scene = new Node('scene');
    this.scene.runAsScene();
  }

  private _watchPage(): void {
    this.bHidden = false;
    this.events.on(AppEvent.hidden, () => void (this.bHidden = true));
    this.events.on(AppEvent.shown, () => void (this.bHidden = false));
  }

  private _run(system: 'input' | 'physics' | 'renderer', dt: number): void {
    try {
      this[system]?.step(dt);
    } catch (error) {
      getHost().log('error', `${system} failed`, error);
    }
  }
}

export const app = new App();
app.scene.runAsScene();
