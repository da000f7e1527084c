/*
 * Runs the engine's nodes, components and actions against a fresh host and an emptied app for each
 * test. A test builds a tree by hand or from a prefab, attaches it to `app.scene` so that it goes
 * live, then drives time itself with `app.tick(1 / 60)`, so 6 ticks make 0.1 seconds. Results are
 * read from node state, from the shared `heard` log that `Watcher` writes to, and from
 * `host.complaints`, where caught errors and refused calls end up.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  all,
  app,
  Component,
  call,
  clone,
  delay,
  forever,
  instantiate,
  jumpBy,
  jumpTo,
  moveBy,
  Node,
  ref,
  seq,
  setHost,
  TestHost,
} from '..';

let heard: string[];
let host: TestHost;

class Watcher extends Component {
  label = 'watcher';
  door: Node | null = null;
  friends: Watcher[] = [];
  /**
   * Counts updates, so a test can tell how many ticks reached this component.
   */
  _state = 0;

  override onLoad() {
    heard.push(`load ${this.node.name}`);
  }
  override start() {
    heard.push(`start ${this.node.name}`);
  }
  override update() {
    this._state++;
  }
  override onDisable() {
    heard.push(`off ${this.node.name}`);
  }
}

/**
 * Shared by several tests as a template. The first `ref` yields the door node, the second the
 * `Watcher` on it, though the door is declared only after the component that points to it.
 */
const room = (
  <node name="room" x={10} angle={90}>
    <Watcher door={ref('door')} friends={[ref('door', Watcher)]} />
    <node name="door" x={100} y={20} width={40} height={20}>
      <Watcher label="oak" />
    </node>
  </node>
);

// `heard` is emptied after the reset, so nothing logged while the old scene is cleared can reach
// the next test.
beforeEach(() => {
  setHost((host = new TestHost()));
  app.reset();
  heard = [];
});

test('a prefab lives from the moment it has a living parent, parents first, references set', () => {
  const tree = instantiate(room);
  expect(heard).toEqual([]);
  app.scene.addChild(tree);
  expect(heard).toEqual(['load room', 'load door']);
  app.tick(1 / 60);
  // The slice skips the two load entries. Start waits for the first tick and comes before that
  // tick's update, which is why `_state` is already 1 below.
  expect(heard.slice(2)).toEqual(['start room', 'start door']);
  const watcher = tree.getComponent(Watcher)!;
  expect(watcher.door).toBe(tree.find('door'));
  expect(watcher.friends[0].label).toBe('oak');
  expect(watcher._state).toBe(1);
});

test('what a script does to the properties of one instance stays there', () => {
  class Hook extends Component {
    anchor = { x: 0, y: 0 };
  }
  const hook = (
    <node>
      <Hook anchor={{ x: 5, y: 5 }} />
    </node>
  );
  // Writes into the object given in the template's props; if instances shared it, the second one
  // would read 99 instead of 5.
  instantiate(hook).getComponent(Hook)!.anchor.x = 99;
  expect(instantiate(hook).getComponent(Hook)!.anchor.x).toBe(5);
});

test('a copy takes properties over, starts its state anew and points into itself', () => {
  const tree = app.scene.addChild(instantiate(room));
  app.tick(1 / 60);
  tree.getComponent(Watcher)!.label = 'changed';
  const copy = clone(tree);
  const watcher = copy.getComponent(Watcher)!;
  // The original has `_state` 1 after its tick, so the 0 shows that the count was not carried
  // over, while the changed label was.
  expect(watcher).toMatchObject({ label: 'changed', _state: 0 });
  expect(watcher.door).toBe(copy.find('door'));
  expect(watcher.friends[0].node).toBe(copy.find('door'));
  expect(copy.parent).toBeNull();
});

test('places go through parents both ways, also when something is squeezed to nothing', () => {
  const tree = app.scene.addChild(instantiate(room));
  const door = tree.find('door')!;
  // The room's quarter turn takes (100, 20) to (-20, 100), and its x of 10 shifts that to (-10,
  // 100). The same turn swaps the door's 40 by 20 box to 20 by 40.
  expect(door.worldPosition.x).toBeCloseTo(-10);
  expect(door.worldPosition.y).toBeCloseTo(100);
  expect(door.getOwnBoxToWorld()).toMatchObject({
    width: expect.closeTo(20),
    height: expect.closeTo(40),
  });
  door.worldPosition = { x: 3, y: 4 };
  expect(door.worldPosition.x).toBeCloseTo(3);
  tree.scale = 0;
  // Scale 0 on the room makes the door's world matrix singular, so the inverse answers with the
  // origin instead of dividing by zero.
  expect(door.convertToNodeSpaceAR({ x: 5, y: 5 })).toEqual({ x: 0, y: 0 });
});

test('nodes may vanish while their frame runs', () => {
  class Reaper extends Component {
    override update() {
      // The first Reaper to update takes its siblings and itself away; a node already detached has
      // a null parent, hence the `?.`.
      this.node.parent?.destroyAllChildren();
    }
  }
  const group = app.scene.addChild(new Node('group'));
  for (let i = 0; i < 3; i++) group.addChild(new Node(`n${i}`)).addComponent(Reaper);
  const other = app.scene.addChild(new Node('other'));
  const watcher = other.addComponent(Watcher);
  app.tick(1 / 60);
  app.tick(1 / 60);
  expect(group.children).toHaveLength(0);
  // Two ticks, two updates: the removals in the first tick did not make the loop skip the node
  // after the group.
  expect(watcher._state).toBe(2);
});

test('a component that fails at its start harms no other', () => {
  class Broken extends Component {
    override onLoad() {
      throw new Error('on purpose');
    }
    override start() {
      throw new Error('on purpose');
    }
  }
  const tree = instantiate(
    <node name="broken">
      <Broken />
      <Watcher />
    </node>,
  );
  app.scene.addChild(tree);
  app.tick(1 / 60);
  expect(heard).toEqual(['load broken', 'start broken']);
  expect(host.complaints).toHaveLength(2);
});

test('what goes, goes as a whole, also when parts of it fail or ask to go once more', () => {
  class Stubborn extends Component {
    override onDisable() {
      throw new Error('on purpose');
    }
    override onDestroy() {
      throw new Error('on purpose');
    }
  }
  class View extends Node {
    protected override _onPreDestroy() {
      heard.push('leaves');
      // Returns at once, because `_leaving` is set before this hook is called; otherwise it would
      // recurse.
      this.destroy();
      throw new Error('on purpose');
    }
  }
  const view = app.scene.addChild(new View());
  view.addComponent(Stubborn);
  const child = view.addChild(new Node('child'));
  child.addComponent(Watcher);
  view.destroy();
  // Detaching ends the live state first, so the child is switched off while `destroy` is still in
  // `removeFromParent`, before the hook logs its entry.
  expect(heard).toEqual(['load child', 'off child', 'leaves']);
  // The three complaints come from `onDisable`, `_onPreDestroy` and `onDestroy`, one each.
  expect([view.isValid, child.isValid, host.complaints.length]).toEqual([false, false, 3]);
});

test('a node stays out of what it holds itself', () => {
  const outer = app.scene.addChild(new Node('outer'));
  const inner = outer.addChild(new Node('inner'));
  // Tries outer inside itself, then inside its own child; both are refused with a warning and
  // leave the tree as it was.
  for (const parent of [outer, inner]) parent.addChild(outer);
  expect(outer.parent).toBe(app.scene);
  expect(host.complaints).toHaveLength(2);
});

test('an action that stops its node runs no further step, neither after it nor beside it', () => {
  const node = app.scene.addChild(new Node());
  const steps: string[] = [];
  const stop = call(() => node.stopAllActions());
  const late = call(() => steps.push('late'));
  node.runAction(seq(delay(0.1), all(stop, late), late));
  for (let i = 0; i < 20; i++) app.tick(1 / 60);
  expect(steps).toEqual([]);
});

test('an action may be started anew by one of its own steps, and none runs on a destroyed node', () => {
  const node = app.scene.addChild(new Node());
  let rounds = 0;
  const again = call(() => {
    if (++rounds === 3) node.destroy();
    else node.stopAllActions();
    // Reading `way` before its declaration works because this callback runs only once the sequence
    // is under way. In the third round the node is already destroyed, so this call must start
    // nothing.
    node.runAction(way);
  });
  const way = seq(moveBy(0.1, 10, 0), again);
  node.runAction(way);
  for (let i = 0; i < 60; i++) app.tick(1 / 60);
  expect(rounds).toBe(3);
  expect(node.x).toBeCloseTo(30);
});

test('copies of an action move one node each, and stop by its tag', () => {
  const way = forever(seq(moveBy(0.1, 10, 0), delay(0))).withTag(7);
  const nodes = [way, way.clone()].map((action) => {
    const node = app.scene.addChild(new Node());
    node.runAction(action);
    return node;
  });
  for (let i = 0; i < 6; i++) app.tick(1 / 60);
  nodes[1].stopActionByTag(7);
  for (let i = 0; i < 6; i++) app.tick(1 / 60);
  // Each 6 ticks move a node by 10; the second was stopped halfway, which also shows that the
  // clone kept tag 7.
  expect(nodes.map(({ x }) => Math.round(x))).toEqual([20, 10]);
  expect(host.complaints).toEqual([]);
  nodes[1].runAction(way);
  // `way` is still running on the first node, so starting it on another one draws a complaint.
  expect(host.complaints).toHaveLength(1);
});

test('who is sent up again in the air comes down to where he stood', () => {
  const node = app.scene.addChild(new Node());
  node.y = 40;
  // A jump lasts 24 frames, so the second and third begin while earlier ones are in the air. Their
  // x shares add up to 30, and y must return to 40 rather than to the height of a later take-off.
  for (const frames of [8, 8, 40]) {
    node.runAction(jumpBy(0.4, 10, 0, 30));
    for (let i = 0; i < frames; i++) app.tick(1 / 60);
  }
  expect([node.x, node.y]).toEqual([expect.closeTo(30), expect.closeTo(40)]);
});

test('moves add up, jumps end above their goal when a hop is left unfinished', () => {
  const node = app.scene.addChild(new Node());
  node.runAction(forever(moveBy(0.5, 30, 0)));
  node.runAction(moveBy(1, 0, 50));
  for (let i = 0; i < 60; i++) app.tick(1 / 60);
  expect(node.x).toBeCloseTo(60, 5);
  expect(node.y).toBeCloseTo(50, 5);
  node.stopAllActions();
  node.runAction(jumpTo(0.1, 0, 0, 100, 0.6));
  for (let i = 0; i < 10; i++) app.tick(1 / 60);
  // With 0.6 of a hop the end lies on the arc, not on the ground: 4 × 100 × 0.6 × 0.4 = 96 above
  // the goal's y of 0.
  expect(node.y).toBeCloseTo(96);
});
