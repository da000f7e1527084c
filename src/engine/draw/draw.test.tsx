/*
 * Checks without a screen how nodes get their size from pictures and texts, how text is broken,
 * shrunk and laid out in rows, and how cameras, skeletons, drawn lines and particles behave. The
 * tests hang nodes under the scene of a freshly reset app and read the results back from the nodes
 * or from the layouts and lists of their components. Figures and particles are moved on by calls
 * of app.tick, so their expected places follow from the number of ticks.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  app,
  Camera,
  clone,
  color,
  Graphics,
  instantiate,
  Label,
  Node,
  type ParticleFile,
  ParticlePosition,
  ParticleSystem,
  pictureSize,
  RichText,
  ScreenFixed,
  Skeleton,
  Sprite,
  screenToWorld,
  setHost,
  TestHost,
  worldToScreen,
} from '..';
import { SkeletonData } from '../skeleton';
import { textWidth } from './textWidth';

const COIN = '2d/game/common/coin';
const PANEL = '2d/ui/common/panel';

let host: TestHost;

// A new host starts with an empty list of complaints, so a count in one test can't include those
// of another.
beforeEach(() => {
  host = new TestHost();
  setHost(host);
  app.reset();
});

/**
 * The default is evaluated at each call, so it is the scene as it stands after the reset.
 */
const put = (parent = app.scene) => parent.addChild(new Node());
/**
 * Reduces a node to a plain object, because toEqual would otherwise compare everything else that
 * it holds.
 */
const sizeOf = ({ width, height }: { width: number; height: number }) => ({ width, height });

test('a node without a size follows its pictures, a node with one keeps it, and so do their copies', () => {
  const free = put();
  const sprite = free.addComponent(Sprite, { path: COIN });
  expect(sizeOf(free)).toEqual(pictureSize(COIN));
  sprite.path = PANEL;
  expect(sizeOf(free)).toEqual(pictureSize(PANEL));

  const box = instantiate(
    <node width={80} height={30}>
      <Sprite path={COIN} />
    </node>,
  );
  box.getComponent(Sprite)!.path = PANEL;
  expect(sizeOf(box)).toEqual({ width: 80, height: 30 });

  // Only the height is given here. The copy has to remember that, and keep 30 even when its
  // picture changes.
  const spring = clone(free);
  spring.height = 30;
  const springCopy = clone(spring);
  springCopy.getComponent(Sprite)!.path = COIN;
  expect(springCopy.height).toBe(30);
  const freeCopy = clone(free);
  freeCopy.getComponent(Sprite)!.path = COIN;
  expect(sizeOf(freeCopy)).toEqual(pictureSize(COIN));

  // The same missing picture is named twice, with an empty path between so that the second time is
  // a real change. It may be complained about once, and the empty path not at all.
  sprite.path = '2d/no/such/picture';
  sprite.path = '';
  sprite.path = '2d/no/such/picture';
  expect(host.complaints).toHaveLength(1);
});

test('a label has its size at once, whatever the order of its properties', () => {
  const node = put();
  const label = node.addComponent(Label, { text: '第 5 关', fontSize: 30 });
  const { width, height } = node;
  expect(width).toBeCloseTo(textWidth('第 5 关', 30));
  // The second line is narrower than the first, so the width stays and only the height doubles.
  label.text = '第 5 关\n门';
  expect(node.width).toBeCloseTo(width);
  expect(node.height).toBeCloseTo(2 * height);

  const text = '小蛋人走进门里，却发现门不见了！';
  for (const props of [
    { text, overflow: 'wrap', fontSize: 20 },
    { overflow: 'wrap', fontSize: 20, text },
  ] as const) {
    // Sixteen characters of 0.92 × 20 = 18.4 pixels take 294.4. Six of them fit into 120, which
    // makes three lines of 20 × 1.25 = 25 pixels, 75 in all; at a width of 400 one line is enough.
    const box = put();
    box.setContentSize(120, 10);
    box.addComponent(Label, props);
    expect(sizeOf(box)).toEqual({ width: 120, height: 75 });
    box.width = 400;
    expect(box.height).toBe(25);
    expect(sizeOf(clone(box))).toEqual({ width: 400, height: 25 });
  }
});

test('shrinking finds the largest font that fits', () => {
  const node = put();
  node.setContentSize(150, 60);
  const label = node.addComponent(Label, { overflow: 'shrink', fontSize: 40, text: '门' });
  expect(label._layout.fontSize).toBe(40);
  label.text = '小蛋人走进门里，却发现门不见了！';
  const { fontSize, width, height } = label._layout;
  expect(width).toBeLessThanOrEqual(150);
  expect(height).toBeLessThanOrEqual(60);
  // Three lines of 1.25 times the font size fit into 60 pixels only up to size 16, while two lines
  // of eight characters fit into 150 up to about 20.3. A size above 17 therefore proves that the
  // search has found the two-line solution.
  expect(fontSize).toBeGreaterThan(17);
  expect(sizeOf(node)).toEqual({ width: 150, height: 60 });
});

test('lines break anywhere but before closing and after opening marks, and words stay whole', () => {
  const text = '“咦？”他说：（door 3.5 米高）……《小蛋人》走进门里，却发现门不见了！你好，world！';
  // The widest unbreakable piece is the quoted word at the start, with 4 × 18.4 = 73.6 pixels.
  // From 90 up no piece has to fall apart into characters, so words must stay whole at these
  // widths.
  for (let width = 90; width < 600; width += 7) {
    const node = put();
    node.setContentSize(width, 10);
    const label = node.addComponent(Label, { overflow: 'wrap', fontSize: 20, text });
    const { lines, widths } = label._layout;
    expect(Math.max(...widths)).toBeLessThanOrEqual(width);
    // Blanks are left out of the comparison since those at a break are dropped. Nothing else may
    // be lost or doubled.
    expect(lines.join('').replaceAll(' ', '')).toBe(text.replaceAll(' ', ''));
    expect(lines.join('|')).toMatch(/door.*3\.5.*world/);
    for (const line of lines) {
      expect(line).not.toMatch(/^[，。！？：”）》…]|[“（《]$/);
    }
  }
});

test('a rich text is a row of nodes that scripts may count after each rebuild', () => {
  const counts: number[] = [];
  class Counted extends RichText {
    /**
     * Counts right after the inherited rebuild, so the new children must already be in place when
     * it returns.
     */
    override _updateRichText() {
      super._updateRichText();
      counts.push(this.node.children.length);
    }
  }
  const node = put();
  const rich = node.addComponent(Counted, { fontSize: 20, lineHeight: 30 });
  rich.text = `得到<color=#ff0000>3 < 5</color><img=${COIN}/>个<size=40><b>金币</b></size>`;
  // Five runs: plain text, red text, picture, plain text, and the large bold text. The lone
  // less-than sign opens no tag and stays in the red one.
  expect(counts.at(-1)).toBe(5);
  expect(node.children[1]!.color).toEqual(color('#ff0000'));
  expect(node.children[1]!.getComponent(Label)!.text).toBe('3 < 5');
  expect(node.children[4]!.getComponent(Label)!.fontSize).toBe(40);
  // Too narrow for one row but enough for two, hence a height of 2 × 30.
  rich.maxWidth = node.width * 0.6;
  expect(node.height).toBe(60);
  for (const child of node.children) {
    expect(Math.abs(child.x + child.width / 2)).toBeLessThan(rich.maxWidth / 2);
  }
  // A copy that took over the built children and then built its own would have twice as many.
  expect(clone(node).children).toHaveLength(node.children.length);
});

test('the player touches what he sees: moved layers, and what stands still in them', () => {
  const canvas = put();
  canvas.setPosition(512, 288);
  const level = put(canvas);
  const button = put(level);
  button.addComponent(ScreenFixed);
  const camera = put(canvas);
  camera.addComponent(Camera, { layer: level });
  // The canvas is neither turned nor scaled, so the layer is shown shifted by exactly this much:
  // 512 + 100 = 612 and 288 − 30 = 258. The canvas's own position doesn't count.
  camera.setPosition(100, -30);
  expect(screenToWorld(level, { x: 512, y: 288 })).toEqual({ x: 612, y: 258 });
  expect(screenToWorld(put(level), { x: 532, y: 288 })).toEqual({ x: 632, y: 258 });
  expect(worldToScreen(level, { x: 632, y: 258 })).toEqual({ x: 532, y: 288 });
  // The search for a camera goes up from the node and meets the fixed button before the layer, so
  // the point comes back unchanged.
  expect(screenToWorld(put(button), { x: 5, y: 6 })).toEqual({ x: 5, y: 6 });
  camera.active = false;
  expect(screenToWorld(level, { x: 5, y: 6 })).toEqual({ x: 5, y: 6 });
});

/**
 * The arm stands 10 from the root, turned by 90 degrees, and wave carries it 20 further along x
 * within one second.
 */
const figure = new SkeletonData(
  ['figure'],
  [
    {
      bones: [{ name: 'root' }, { name: 'arm', parent: 'root', x: 10, rotation: 90 }],
      slots: [{ name: 'arm' }],
      animations: {
        wave: {
          duration: 1,
          bones: {
            arm: {
              x: [
                [0, 0],
                [1, 20],
              ],
            },
          },
        },
        rest: { duration: 0.5 },
      },
    },
  ],
);

test('what hangs on a bone follows it, and what was asked for before the figure came still happens', () => {
  const skeleton = put().addComponent(Skeleton);
  const done: string[] = [];
  skeleton.setCompleteListener((name) => done.push(name));
  skeleton.setAnimation('wave', false);
  skeleton.addAnimation('rest', false);
  // Asked for before there is any data. The node must be the same one that the bare bone name
  // gives later, or the sword would hang on a forgotten one.
  const hand = skeleton.getAttachedNode('body/arm');
  const sword = put(hand);
  sword.setPosition(5, 0);
  skeleton.setData(figure);
  expect(skeleton.getAttachedNode('arm')).toBe(hand);
  // The hand's quarter turn carries the sword's 5 along x into 5 upwards, from the arm's place at
  // 10.
  expect(sword.worldPosition).toEqual({ x: expect.closeTo(10), y: expect.closeTo(5) });
  // Half a second is half of wave: 10 + 20 / 2 = 20.
  for (let i = 0; i < 30; i++) app.tick(1 / 60);
  expect(hand.x).toBeCloseTo(20);
  skeleton.paused = true;
  app.tick(1 / 60);
  expect(hand.x).toBeCloseTo(20);
  skeleton.paused = false;
  // With the 30 before the pause this makes 100 running ticks, about 1.67 seconds, more than the
  // 1.5 that both animations take.
  for (let i = 0; i < 70; i++) app.tick(1 / 60);
  expect(done).toEqual(['wave', 'rest']);
  expect(clone(skeleton.node).children).toHaveLength(0);
});

test('a line stroked after each piece stays one line; a new one begins with moveTo', () => {
  const graphics = put().addComponent(Graphics);
  graphics.moveTo(0, 0);
  for (let i = 1; i < 9; i++) {
    graphics.lineTo(i, i);
    graphics.stroke();
  }
  expect(graphics._paintings).toHaveLength(1);
  // One starting point and eight line ends.
  expect(graphics._paintings[0]!.length).toBe(9);
  graphics.moveTo(0, 5);
  graphics.lineTo(5, 5);
  graphics.strokeColor = color('#ff0000');
  graphics.stroke();
  // Stroke and fill of the same two points are separate paintings, which gives the last two
  // entries.
  graphics.fill();
  expect(graphics._paintings.map(({ length }) => length)).toEqual([9, 2, 2]);
  expect(clone(graphics.node).getComponent(Graphics)!._paintings).toEqual([]);
  expect(clone(graphics.node).getComponent(Graphics)!.strokeColor).toEqual(color('#ff0000'));
});

test('particles stay behind, ride along and take their node away when all is over', () => {
  const file: ParticleFile = { picture: COIN, burst: 3, duration: 0.1, life: 0.5, size: 10 };
  const far = Object.values(ParticlePosition).map((positionType) => {
    const node = put();
    const system = node.addComponent(ParticleSystem, { positionType, autoRemoveOnFinish: true });
    system.setData(file);
    app.tick(1 / 60);
    // Moved after the particles were born: one that stays behind is then at −50 as seen from the
    // node, one that rides along still at 0.
    node.x += 50;
    app.tick(1 / 60);
    const { x } = system._particles!.list[0]!;
    // A full second outlasts the 0.1 of emission and the 0.5 that a particle lives.
    for (let i = 0; i < 60; i++) app.tick(1 / 60);
    expect(node.isValid).toBe(false);
    return x;
  });
  expect(far).toEqual([-50, -50, 0]);
});
