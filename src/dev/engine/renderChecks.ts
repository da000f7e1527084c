// Each draws a small scene and looks at the pixels.
import {
  app,
  Camera,
  color,
  designView,
  Graphics,
  getHost,
  Label,
  Mask,
  Node,
  Rect,
  RenderTexture,
  Skeleton,
  Sprite,
  setDesignView,
} from '@/engine';

const BOX = '2d/ui/common/singleColor';

/**
 * Resolves after that many animation frames; with 0 it resolves at once.
 */
const frames = (count: number) =>
  new Promise<void>((resolve) => {
    const next = () => (count-- > 0 ? requestAnimationFrame(next) : resolve());
    next();
  });

/** A new scene whose design area has 400 x 300 pixels. */
function stage(): Node {
  // The readers below count on this size, so a check has to begin with `stage`.
  setDesignView(400, 300);
  const scene = new Node('check');
  app.runScene(scene);
  return scene;
}

/**
 * Adds a one-coloured square, placed by its middle in the parent's space.
 */
function box(parent: Node, x: number, y: number, size: number, tint = '#ffffff'): Node {
  const node = parent.addChild(new Node());
  node.setPosition(x, y);
  node.setContentSize(size, size);
  node.color = color(tint);
  node.addComponent(Sprite, { path: BOX });
  return node;
}

type Reader = (x: number, y: number) => string;

async function look(): Promise<Reader> {
  // Gives changes two frames to reach the screen before the reading.
  await frames(2);
  return lookNow();
}

/** Draws a frame and gives a way to read it: colours as '#rrggbb' by world place. */
function lookNow(): Reader {
  const screen = document.querySelector('canvas')!;
  const copy = document.createElement('canvas');
  copy.width = 400;
  copy.height = 300;
  const context = copy.getContext('2d', { willReadFrequently: true })!;
  // The design area sits centred in the canvas at the largest scale that fits. A canvas of 800 x
  // 300 gives scale 1, left 200 and top 0.
  const scale = Math.min(screen.width / 400, screen.height / 300);
  const left = (screen.width - 400 * scale) / 2;
  const top = (screen.height - 300 * scale) / 2;
  // The picture can be read only in the same turn in which it was drawn.
  app.scene.opacity = 254;
  app.scene.opacity = 255;
  // Draws without letting time pass, so animations stay where they are.
  app.tick(0);
  context.drawImage(screen, left, top, 400 * scale, 300 * scale, 0, 0, 400, 300);
  return (x, y) => {
    // World y counts upwards and rows count downwards: y = 0 is row 299.
    const [r, g, b] = context.getImageData(Math.round(x), Math.round(299 - y), 1, 1).data;
    // The padding keeps leading zeros: pure blue is 'ff' as a number and has to become '0000ff'.
    return `#${((r! << 16) | (g! << 8) | b!).toString(16).padStart(6, '0')}`;
  };
}

/** What shows before anything has been drawn. */
export function isBlack(screen: HTMLCanvasElement): boolean {
  const context = document.createElement('canvas').getContext('2d')!;
  context.drawImage(screen, 0, 0);
  // One pixel is enough. The alpha of 255 tells painted black from an empty canvas, which reads
  // 0,0,0,0.
  return context.getImageData(0, 0, 1, 1).data.join() === '0,0,0,255';
}

/** Waits until a place shows a colour. */
async function expectAt(x: number, y: number, wanted: string): Promise<void> {
  let seen = '';
  // Pictures load in their own time, so the place is read up to 100 times, at least two frames
  // apart, before the check fails with the last colour seen.
  for (let i = 0; i < 100; i++) {
    seen = (await look())(x, y);
    if (near(seen, wanted)) return;
  }
  throw new Error(`At ${x}, ${y} stands ${seen} instead of ${wanted}`);
}

/**
 * Each channel may be off by up to 5, which leaves room for rounding in blending: '#7f0000' passes
 * for '#800000'.
 */
const near = (a: string, b: string) =>
  [1, 3, 5].every((i) => Math.abs(byte(a, i) - byte(b, i)) < 6);
const byte = (hex: string, at: number) => Number.parseInt(hex.slice(at, at + 2), 16);

/**
 * A check passes by resolving; a wrong colour rejects it with the message from `expectAt`.
 */
export const renderChecks: Record<string, () => Promise<void>> = {
  async 'sprites stand in place, opacity passes down and colour does not'() {
    const scene = stage();
    // The red square reaches from x = 70 to 130. The white child has its middle at 140, and stays
    // white although its parent is red.
    const red = box(scene, 100, 200, 60, '#ff0000');
    box(red, 40, 0, 40);
    // Lies behind its parent because of the negative zIndex: red covers it at 80, and it looks out
    // at 65.
    box(red, -20, 0, 40, '#0000ff').zIndex = -1;
    await expectAt(140, 200, '#ffffff');
    await expectAt(80, 200, '#ff0000');
    await expectAt(65, 200, '#0000ff');
    box(scene, 300, 200, 60, '#000000');
    const faded = box(scene, 300, 200, 60, '#ff0000');
    // 128 of 255 over black halves the red, to '#80'.
    faded.opacity = 128;
    await expectAt(300, 200, '#800000');
  },

  async 'a sprite that changes shows its old picture until the new one is drawn'() {
    const scene = stage();
    const node = box(scene, 200, 150, 60, '#ff0000');
    await expectAt(200, 150, '#ff0000');
    node.getComponent(Sprite)!.path = '2d/game/common/stoneBlock';
    // Read in the same turn as the change of path, before the new picture can be there.
    const between = lookNow()(200, 150);
    if (!near(between, '#ff0000')) throw new Error(`Meanwhile there was ${between}.`);
    // White leaves the picture's own colours as they are; the red tint would spoil the comparison.
    node.color = color('#ffffff');
    await expectAt(180, 140, '#b4bccb');
  },

  async 'masks clip, inverted ones cut holes, and switched off they show everything'() {
    const scene = stage();
    box(scene, 200, 150, 400, '#000000');
    const window = scene.addChild(new Node());
    // The window spans 80 to 120 and the green square 50 to 150, so x = 130 is inside the green
    // but outside the window.
    window.setPosition(100, 100);
    window.setContentSize(40, 40);
    const mask = window.addComponent(Mask);
    box(window, 0, 0, 100, '#00ff00');
    await expectAt(100, 100, '#00ff00');
    await expectAt(130, 100, '#000000');
    mask.inverted = true;
    await expectAt(100, 100, '#000000');
    await expectAt(130, 100, '#00ff00');
    // The mask is still inverted, so what is drawn becomes a hole. The first circle cuts one at
    // world x = 130, the second adds one at the middle.
    mask.type = 'graphics';
    mask.graphics.circle(30, 0, 10);
    mask.graphics.fill();
    await expectAt(100, 100, '#00ff00');
    await expectAt(130, 100, '#000000');
    mask.graphics.circle(0, 0, 10);
    mask.graphics.fill();
    await expectAt(100, 100, '#000000');
    mask.enabled = false;
    await expectAt(100, 100, '#00ff00');
    await expectAt(130, 100, '#00ff00');
  },

  async 'a camera moves its layer only, and a snapshot holds what the screen shows'() {
    const scene = stage();
    const level = scene.addChild(new Node());
    box(level, 200, 100, 40, '#ff0000');
    box(scene, 200, 250, 40, '#00ff00');
    const camera = scene.addChild(new Node()).addComponent(Camera, { layer: level });
    // Moving the camera by (100, -50) shifts the layer the other way, so red goes from (200, 100)
    // to (100, 150). Green is not in the layer and stays.
    camera.node.setPosition(100, -50);
    await expectAt(100, 150, '#ff0000');
    await expectAt(200, 250, '#00ff00');
    const { width, height } = getHost().view;
    // The view's size in design units, so the snapshot covers the whole screen, margins included.
    const texture = new RenderTexture(width / designView.scale, height / designView.scale);
    const photographer = scene.addChild(new Node()).addComponent(Camera);
    photographer.targetTexture = texture;
    photographer.render();
    // Without the camera the level falls back to its own place. Red at (100, 150) can then come
    // from the snapshot alone.
    camera.node.active = false;
    const print = scene.addChild(new Node());
    print.setPosition(200, 150);
    print.addComponent(Sprite, { frame: texture.frame() });
    await expectAt(100, 150, '#ff0000');
    await expectAt(200, 250, '#00ff00');
    texture.destroy();
  },

  async 'a film shows a part of the screen as it goes on, larger, and as the camera sees it'() {
    const scene = stage();
    const place = scene.addChild(new Node());
    const level = place.addChild(new Node());
    const ball = box(level, 200, 100, 20, '#ff0000');
    const camera = scene.addChild(new Node()).addComponent(Camera, { layer: level });
    camera.node.setPosition(100, 0);
    await expectAt(100, 100, '#ff0000');
    const texture = new RenderTexture(100, 100);
    const print = scene.addChild(new Node());
    print.setPosition(300, 200);
    print.addComponent(Sprite, { frame: texture.frame() });
    // 50 units fill 100 pixels, so the film doubles. The camera puts the ball at (100, 100), which
    // is (20, 20) in the cut and (40, 40) in the texture. The print's lower left corner is at
    // (250, 150), hence the red at (290, 190).
    texture.film(place, new Rect(80, 80, 50, 50));
    await expectAt(290, 190, '#ff0000');
    ball.x += 20;
    texture.film(place, new Rect(80, 80, 50, 50));
    await expectAt(330, 190, '#ff0000');
    // The ball has moved on by 40 in the print, and filming again must leave no trace of the frame
    // before.
    await expectAt(290, 190, '#2b2340');
    texture.destroy();
  },

  async 'a texture takes subtrees from beyond the edge, with holes erased, and may go while it is shown'() {
    const scene = stage();
    const panel = box(scene, -900, 0, 60, '#ff0000');
    const hole = box(scene, -900, 0, 20);
    hole.getComponent(Sprite)!.blend = 'erase';
    const print = scene.addChild(new Node());
    print.setPosition(200, 150);
    const texture = new RenderTexture(100, 100);
    print.addComponent(Sprite, { frame: texture.frame() });
    box(scene, 300, 150, 10, '#00ff00');
    // Waits until the squares' picture is loaded, for `draw` below happens once and could not make
    // up for a missing one.
    await expectAt(300, 150, '#00ff00');
    for (const [node, x] of [
      [panel, 0],
      [hole, 20],
    ] as const) {
      // Each is moved in just for its drawing and back at once, so neither shows on the stage. The
      // second drawing adds to the first, which lets the hole erase part of the panel.
      node.x = x;
      texture.draw(node);
      node.x = -900;
    }
    await expectAt(200, 150, '#ff0000');
    await expectAt(220, 150, '#2b2340');
    // The sprite still holds a frame of the texture; its place must turn empty without an error.
    texture.destroy();
    await expectAt(200, 150, '#2b2340');
  },

  async 'a figure comes back after its picture was freed'() {
    const scene = stage();
    box(scene, 200, 150, 400, '#00ff00');
    // The second visit needs a picture that was let go after the first.
    for (let visit = 0; visit < 2; visit++) {
      const figure = scene.addChild(new Node());
      figure.addComponent(Skeleton, { path: 'skeleton/men' });
      figure.setPosition(200, 100);
      figure.color = color('#000000');
      // In the very frame in which it appears there is no picture yet.
      lookNow();
      await expectAt(200, 150, '#000000');
      figure.destroy();
      await expectAt(200, 150, '#00ff00');
      // Leaps ahead in the engine's time, so that the unused picture grows old enough to be freed
      // in the frames that follow.
      app.time += 100;
      await look();
    }
  },

  async 'texts, drawings and figures appear, and what is gone leaves nothing behind'() {
    const scene = stage();
    box(scene, 200, 150, 400, '#000000');
    const text = scene.addChild(new Node());
    text.setPosition(100, 150);
    // This sign is a single stroke across the middle, so the point read at the label's centre hits
    // ink.
    text.addComponent(Label, { text: '一', fontSize: 150, bold: true });
    const drawing = scene.addChild(new Node()).addComponent(Graphics, { lineWidth: 20 });
    drawing.strokeColor = color('#ff0000');
    drawing.moveTo(200, 50);
    drawing.lineTo(300, 50);
    drawing.stroke();
    await expectAt(100, 150, '#ffffff');
    await expectAt(250, 55, '#ff0000');
    const figure = scene.addChild(new Node()).addComponent(Skeleton, { path: 'skeleton/quibbet' });
    figure.node.setPosition(320, 150);
    figure.node.color = color('#000000');
    const backdrop = box(scene, 320, 180, 20, '#00ff00');
    // Puts the green square right after the black one and thus behind the figure, which has to
    // hide it first.
    backdrop.setSiblingIndex(1);
    await expectAt(320, 180, '#000000');
    // Three ways of vanishing: destroyed, switched off and cleared. Afterwards each place has to
    // show what lay behind.
    figure.node.destroy();
    text.active = false;
    drawing.clear();
    await expectAt(320, 180, '#00ff00');
    await expectAt(100, 150, '#000000');
    await expectAt(250, 55, '#000000');
  },
};
