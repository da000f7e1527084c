/*
 * Measures what the engine costs beside plain pixi.js and planck. `buildScene` and `buildBare` set
 * up the same 300 falling crates and 300 still pictures, taking places and sizes from shared
 * constants. `measure` then runs both side by side, frame by frame, and the averages, their ratio
 * and the contact counts end up in `window.bench`. A change to one scene must be made in the other
 * too, or the ratio compares different work.
 */
import '@/plugins';
import { Application, Assets, Sprite as PixiSprite, type Texture } from 'pixi.js';
import { Box, Vec2, World } from 'planck';
import { app, BoxCollider, Node, physics, RigidBody, renderSettings, Sprite } from '@/engine';
import { loadPictureText } from '@/engine/assets/pictures';
import { startBrowser } from '@/engine/startBrowser';

/** The same scene twice: falling crates and still pictures, once in the engine, once by hand. */
const BODIES = 300;
const SPRITES = 600;
const PICTURE = '2d/game/common/crate';
const SIZE = 20;
/**
 * Pixels to a metre.
 */
const SCALE = 32;
/** Metres by which the engine builds boxes smaller, so that they rest edge to edge. */
const SKIN = 0.0075;
const FRAMES = 300;
/**
 * Rounds that run before the clock counts.
 */
const WARM_UP = 60;

/** Crates rain down in columns; every other picture stands still behind them. */
const crateAt = (i: number) => ({
  x: 40 + (i % 30) * 32 + (i % 7),
  y: 80 + Math.floor(i / 30) * 40,
});
const stillAt = (i: number) => ({ x: 20 + (i % 40) * 25, y: 300 + Math.floor(i / 40) * 30 });

function buildScene(): void {
  physics.enabled = true;
  const floor = app.scene.addChild(new Node('floor'));
  // The floor's upper edge lies at y = 20, in both scenes.
  floor.setContentSize(1024, 20);
  floor.setPosition(512, 10);
  floor.addComponent(RigidBody, { type: 'static' });
  floor.addComponent(BoxCollider);
  for (let i = 0; i < SPRITES; i++) {
    const node = new Node();
    node.setContentSize(SIZE, SIZE);
    node.position = i < BODIES ? crateAt(i) : stillAt(i - BODIES);
    app.scene.addChild(node);
    node.addComponent(Sprite, { path: PICTURE });
    if (i >= BODIES) continue;
    // Asleep they would cost nothing, and never at the same time in both worlds.
    node.addComponent(RigidBody, { allowSleep: false });
    node.addComponent(BoxCollider);
  }
}

interface Bare {
  world: World;
  frame(): void;
}

/** What somebody would write who needed just this scene. */
async function buildBare(): Promise<Bare> {
  const pixi = new Application();
  const { antialias } = renderSettings;
  // With `autoStart` off, pixi draws just when `frame` tells it to, inside the measured time.
  await pixi.init({ width: 1024, height: 576, antialias, autoStart: false, preference: 'webgl' });
  document.getElementById('bare')!.append(pixi.canvas);
  // The picture comes as SVG text and goes to pixi as a data URL; the encoding keeps characters
  // such as '#' from cutting it short.
  const svg = await loadPictureText(PICTURE);
  const texture = await Assets.load<Texture>({
    src: `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`,
    parser: 'loadSvg',
  });
  const world = new World({ gravity: new Vec2(0, -10), allowSleep: false });
  // 20 / 2 / 32 - 0.0075 = 0.305 metres from the middle to a side.
  const half = SIZE / 2 / SCALE - SKIN;
  world
    .createBody({ position: new Vec2(512 / SCALE, 10 / SCALE) })
    .createFixture({ shape: new Box(512 / SCALE - SKIN, 10 / SCALE - SKIN), friction: 0.2 });
  // Still pictures leave null here, since no body moves them.
  const pairs = Array.from({ length: SPRITES }, (_, i) => {
    const sprite = new PixiSprite(texture);
    sprite.anchor.set(0.5);
    sprite.setSize(SIZE, SIZE);
    pixi.stage.addChild(sprite);
    const { x, y } = i < BODIES ? crateAt(i) : stillAt(i - BODIES);
    // Pixi counts y downwards and the scene upwards, hence 576 - y; angles change their sign for
    // the same reason.
    sprite.position.set(x, 576 - y);
    if (i >= BODIES) return null;
    const body = world.createBody({ type: 'dynamic', position: new Vec2(x / SCALE, y / SCALE) });
    body.createFixture({ shape: new Box(half, half), density: 1, friction: 0.2 });
    return { sprite, body };
  });
  const frame = () => {
    world.step(1 / 60, 8, 3);
    for (const pair of pairs) {
      if (!pair) continue;
      const { x, y } = pair.body.getPosition();
      pair.sprite.position.set(x * SCALE, 576 - y * SCALE);
      pair.sprite.rotation = -pair.body.getAngle();
    }
    pixi.render();
  };
  return { world, frame };
}

/**
 * The contact list also holds pairs whose bounds merely overlap, so each contact is asked.
 */
function countTouching(world: World): number {
  let count = 0;
  for (let contact = world.getContactList(); contact; contact = contact.getNext()) {
    if (contact.isTouching()) count++;
  }
  return count;
}

/** Lets both draw in turns, so that whatever slows the machine slows both. */
async function measure(bare: Bare) {
  // Summed over the warm-up too. Similar sums show that both worlds had similar collisions to
  // solve.
  const contacts = { engine: 0, bare: 0 };
  const spent = { engine: 0, bare: 0 };
  // Takes the time of the script alone; what the graphics card does later is not in it.
  const timed = (name: keyof typeof spent, frame: () => void, counts: boolean) => {
    const before = performance.now();
    frame();
    if (counts) spent[name] += performance.now() - before;
  };
  for (let i = 0; i < FRAMES + WARM_UP; i++) {
    const counts = i >= WARM_UP;
    const turns = [
      () => timed('engine', () => app.tick(1 / 60), counts),
      () => timed('bare', bare.frame, counts),
    ];
    // Odd rounds begin with the bare scene, so that neither side always profits from going first.
    if (i % 2) turns.reverse();
    for (const turn of turns) turn();
    contacts.engine += countTouching(physics.world);
    contacts.bare += countTouching(bare.world);
    Object.assign(window, { frames: i });
    // Gives the browser a turn between rounds.
    await new Promise((resolve) => setTimeout(resolve));
  }
  const engine = spent.engine / FRAMES;
  const plain = spent.bare / FRAMES;
  // A ratio of 1.5 means that the engine takes half as much time again as the bare scene.
  return { engine, bare: plain, ratio: engine / plain, contacts };
}

await startBrowser(document.getElementById('engine')!, false);
buildScene();
const bare = await buildBare();
// Set once the measuring is over, so its presence tells that the numbers are final.
Object.assign(window, { bench: await measure(bare) });
