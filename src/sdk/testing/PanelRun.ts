import { vi } from 'vitest';
import { app, EditBox, input, Label, Node, NodeTouch, setDesignView, type Vec2 } from '@/engine';
import { sdk } from '../core/run';
// Compiled ahead, so that no test's time goes on it.
import '../panels/createPanel';
import { SdkRun, type Settings } from './SdkRun';

export const VARIANTS = ['2x', '3x', 'alt'] as const;

const [WIDTH, HEIGHT] = [1024, 576];

/** The SDK over a game that only counts the touches that reach it, and a tester in front of both. */
export class PanelRun extends SdkRun {
  gameTouches = 0;

  constructor(variant: string, settings: Settings = {}) {
    super({ SDK_PANEL: variant, SDK_PANEL_CODE: 'rrlrrlrr', ...settings });
    this.send('/c/setVersion');
    setDesignView(WIDTH, HEIGHT);
    this.newScene();
  }

  get panels() {
    return sdk().moduleCheckerManager;
  }

  /** Waits for the panels' code. */
  async ready(): Promise<this> {
    await new Promise((done) => this.panels.getOrCreatePanel(done));
    return this;
  }

  newScene(): void {
    const scene = new Node('main');
    const canvas = scene.addChild(new Node('Canvas'));
    canvas.setPosition(WIDTH / 2, HEIGHT / 2);
    canvas.setContentSize(WIDTH, HEIGHT);
    const game = canvas.addChild(new Node('game'));
    game.setContentSize(2 * WIDTH, 2 * HEIGHT);
    game.on(NodeTouch.start, () => this.gameTouches++);
    app.runScene(scene);
  }

  // --- eyes

  texts(): string[] {
    return this._labels().map(({ text }) => text);
  }

  sees(text: string): boolean {
    return this.texts().includes(text);
  }

  see(text: string): Promise<Node> {
    return vi.waitFor(() => this.find(text), { timeout: 60_000, interval: 5 });
  }

  /** The latest label with this text, or else the node of this name. */
  find(what: string): Node {
    const node = this._labels().findLast(({ text }) => text === what)?.node ?? app.scene.find(what);
    if (!node) throw new Error(`There is no "${what}" among ${this.texts().join(' | ')}`);
    return node;
  }

  private _labels(): Label[] {
    return app.scene.getComponentsInChildren(Label).filter(({ node }) => node.activeInScene);
  }

  // --- hands

  placeOf(what: string): Vec2 {
    const { x, y, width, height } = this.find(what).getOwnBoxToWorld();
    return { x: x + width / 2, y: y + height / 2 };
  }

  /** The finger is lifted `slip` to the side of where it came down. */
  tap(what: string | Vec2, slip: Partial<Vec2> = {}): void {
    const from = typeof what === 'string' ? this.placeOf(what) : what;
    const to = { x: from.x + (slip.x ?? 0), y: from.y + (slip.y ?? 0) };
    input.touchBegan(0, from.x, from.y);
    input.touchMoved(0, to.x, to.y);
    input.touchEnded(0, to.x, to.y);
    app.tick(0);
  }

  tapCode(code: string): void {
    for (const side of code) this.tap({ x: side === 'l' ? 100 : WIDTH - 100, y: HEIGHT - 200 });
  }

  /** Brings a thing of the debug panel to the middle of the screen, and taps it. */
  press(what: string): void {
    this.find('content').y += HEIGHT / 2 - this.placeOf(what).y;
    this.tap(what);
  }

  write(into: string, text: string): void {
    const box = this.find(into).getComponentInChildren(EditBox)!;
    box.focus();
    box.type(text);
    box.blur();
  }

  /** Frames and the clock together. */
  wait(seconds: number): void {
    for (let frame = 0; frame < seconds * 60; frame++) {
      this.pass(1 / 60);
      app.tick(1 / 60);
    }
  }
}
