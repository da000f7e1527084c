/*
 * Checks the scene mirror against the node tree without drawing anything. The first test applies
 * random changes, updates the mirror and compares the visible display objects with a stacking
 * order worked out from the nodes alone, then compares one node's matrix. The second checks where
 * nodes that hang on bones land among a figure's slots. Both use one mirror, created once, while
 * host and app are reset before each test.
 */
import type { Container } from 'pixi.js';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { app, Graphics, Mask, Node, Skeleton, setHost, TestHost } from '..';
import { SkeletonData } from '../skeleton';
import type { NodeView } from './NodeView';
import type { SceneMirror } from './SceneMirror';
import type { Stage } from './Stage';

let mirror: SceneMirror;
let host: TestHost;

/**
 * The steps handed to animate are dropped, so no picture's step runs here. That is why a skeleton
 * picture gets by without sees and without the parts of a sheet.
 */
const stage = {
  resolution: 1,
  touch() {},
  rescaled() {},
  animate: () => () => {},
  figureOf: () => ({ join() {}, leave() {}, want() {} }),
} as unknown as Stage;

beforeAll(async () => {
  // The drawing library asks what browser it runs in.
  vi.stubGlobal('navigator', { userAgent: '' });
  // Static imports are evaluated before this hook runs. Loading the module here makes sure that
  // navigator is set first; the type imports from the same file vanish at run time.
  const module = await import('./SceneMirror');
  mirror = new module.SceneMirror(stage);
});

beforeEach(() => {
  host = new TestHost();
  setHost(host);
  app.reset();
});

const isDrawn = (node: Node) => node.getComponents(Graphics).length > 0;

/** Names of all nodes with a drawing, in the order in which a player sees them stacked. */
function expected(node: Node): string[] {
  if (!node.active) return [];
  // The copy keeps sort from reordering the node's own children. Sorting is stable, so siblings
  // with the same zIndex keep their order.
  const children = [...node.children].sort((a, b) => a.zIndex - b.zIndex);
  // Children below zero lie behind the node's own drawing, the others in front. With children at
  // 1, -1 and 0 the order is -1, the node itself, 0, 1.
  return [
    ...children.filter((child) => child.zIndex < 0).flatMap(expected),
    ...(isDrawn(node) ? [node.name] : []),
    ...children.filter((child) => child.zIndex >= 0).flatMap(expected),
  ];
}

/**
 * Reaches into the view's private list. The result is undefined as long as the node has no view,
 * as with one that has not been shown yet.
 */
function pictureOf(node: Node): Container | undefined {
  const view = node._display as NodeView | null;
  return (view as unknown as { _pictures: { object: Container }[] } | null)?._pictures[0]?.object;
}

function shown(): string[] {
  const names = new Map<Container, string>();
  app.scene.walk((node) => {
    const picture = isDrawn(node) && pictureOf(node);
    if (picture) names.set(picture, node.name);
  });
  const found: string[] = [];
  const visit = (object: Container) => {
    // A hidden object ends the walk for its whole branch, just as an inactive node does in
    // expected.
    if (!object.visible) return;
    const name = names.get(object);
    if (name) found.push(name);
    object.children.forEach(visit);
  };
  visit(mirror.root);
  return found;
}

test('whatever happens to the tree, the screen shows it in order and in place', () => {
  const nodes: Node[] = [app.scene];
  const any = () => nodes[Math.floor(host.random() * nodes.length)]!;
  const steps: ((node: Node) => void)[] = [
    (node) => node.addChild(made()),
    (node) => (node.addChild(made()).active = false),
    (node) => node.addChild(made(), Math.floor(host.random() * 5) - 2),
    (node) => {
      const other = any();
      // A node must not move under itself or its own descendants, which would close a loop, and
      // the scene has to stay the root.
      if (node !== other && !other.isDescendantOf(node) && node !== app.scene) other.addChild(node);
    },
    (node) => node !== app.scene && node.removeFromParent(),
    (node) => node !== app.scene && host.random() < 0.3 && node.destroy(),
    (node) => node !== app.scene && (node.active = !node.active),
    (node) => (node.zIndex = Math.floor(host.random() * 5) - 2),
    (node) => node.setPosition(host.random() * 100, host.random() * 100),
    (node) => (node.angle = host.random() * 360),
    (node) => (node[host.random() < 0.5 ? 'skewX' : 'skewY'] = host.random() * 60 - 30),
    (node) => node.setScale(1 + host.random(), -1 - host.random()),
    (node) => node.setSiblingIndex(0),
    (node) => {
      if (isDrawn(node)) node.removeComponent(Graphics);
      else node.addComponent(Graphics);
    },
    (node) => {
      const mask = node.getComponent(Mask);
      if (mask) mask.enabled = !mask.enabled;
      else node.addComponent(Mask);
    },
  ];
  let count = 0;
  // The running number makes each name unique, so equal lists of names mean equal nodes. About a
  // third get no drawing, so that bare nodes occur between drawn ones.
  const made = () => {
    const node = new Node(`n${count++}`);
    if (host.random() < 0.7) node.addComponent(Graphics);
    nodes.push(node);
    return node;
  };

  for (let round = 0; round < 600; round++) {
    // Several changes are gathered before each update, so that they can meet on the same node or
    // on a parent and its child.
    for (let i = 0; i < 5; i++) steps[Math.floor(host.random() * steps.length)]!(any());
    // Goes backwards because splice shifts whatever comes after. Nodes that were only removed from
    // their parent stay in the list and can be put back later; the scene is never destroyed, so
    // any() always finds a node.
    for (let i = nodes.length - 1; i >= 0; i--) if (!nodes[i]!.isValid) nodes.splice(i, 1);
    mirror.update();
    expect(shown()).toEqual(expected(app.scene));
    const node = any();
    if (!node.activeInScene || !isDrawn(node)) continue;
    const at = pictureOf(node)!.getGlobalTransform();
    const { a, b, c, d, tx, ty } = node.worldTransform;
    // The tolerance grows with the numbers compared: a and d of 2, tx of 100 and ty of 50 allow
    // 0.000155.
    const size = 1e-6 * (1 + Math.abs(a) + Math.abs(d) + Math.abs(tx) + Math.abs(ty));
    // The scene's y points up and that of PixiJS down, so b, c and ty change sign. The mirror's
    // root is left unscaled here, which lets the two matrices be compared directly.
    for (const [is, be] of [
      [at.a, a],
      [at.b, -b],
      [at.c, -c],
      [at.d, d],
      [at.tx, tx],
      [at.ty, -ty],
    ]) {
      expect(Math.abs(is! - be!)).toBeLessThan(size);
    }
  }
  // Guards against a run that hardly builds a tree. Three of the 15 kinds of step add a node, so
  // 3000 evenly spread steps make about 600.
  expect(count).toBeGreaterThan(100);
});

test('what hangs on a bone is drawn between the slots of the figure', () => {
  const data = new SkeletonData(
    ['figure'],
    [
      {
        bones: [{ name: 'root' }, { name: 'hand', parent: 'root', x: 10 }, { name: 'bare' }],
        slots: [{ name: 'body', bone: 'root' }, { name: 'hand' }, { name: 'face', bone: 'root' }],
      },
    ],
  );
  const skeleton = app.scene.addChild(new Node()).addComponent(Skeleton);
  skeleton.setData(data);
  const sword = skeleton.getAttachedNode('hand');
  const halo = skeleton.getAttachedNode('bare');
  mirror.update();
  const { children } = pictureOf(skeleton.node)!;
  // The expected order is body, hand, sword, face, halo. The sword follows the last slot on its
  // bone, which puts it at 2; the halo's bone has no slot, so it goes to the end, at 4.
  const placeOf = (node: Node) => children.indexOf((node._display as NodeView).object);
  expect([placeOf(sword), placeOf(halo)]).toEqual([2, 4]);
});
