/*
 * Plays the engine's interface components through the same door as a player: node trees are built
 * from markup and put into `app.scene`, touches and wheel turns go in through `input`, and
 * `app.tick` runs the frames. The results are read back from positions, sizes and the events that
 * were heard. Places of touches are scene pixels with y upwards, so a parent at 500, 300 has its
 * children around that point. Time passes only through ticks, so a glide or a roll stands still
 * until a test asks for more frames.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  app,
  EditBox,
  EditBoxEvent,
  input,
  instantiate,
  Label,
  Layout,
  Mask,
  Node,
  NodeTouch,
  ProgressBar,
  ref,
  ScrollEvent,
  ScrollView,
  Slider,
  SliderEvent,
  Sprite,
  setHost,
  TestHost,
  Toggle,
  ToggleEvent,
  type TouchEvent,
  Widget,
} from '..';

// `app` is one object for all tests, so what a test leaves in the scene has to go before the next
// begins.
beforeEach(() => {
  setHost(new TestHost());
  app.reset();
});

/**
 * Each tick is a sixtieth of a second, whatever the clock says: 60 frames are one second of
 * gliding or rolling.
 */
const frames = (count: number) => {
  for (let i = 0; i < count; i++) app.tick(1 / 60);
};

/** A finger that goes from one place to another, 60 steps a second. */
function drag(from: [number, number], to: [number, number], steps = 10): void {
  // The finger stays down at the end, so that a test can look at the list in mid-drag; `lift` lets
  // go.
  input.touchBegan(1, ...from);
  frames(1);
  for (let i = 1; i <= steps; i++) {
    const share = i / steps;
    input.touchMoved(1, from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share);
    // The scroll view measures a drag's speed in its update, so each step needs a frame of its own
    // for the list to roll on afterwards.
    frames(1);
  }
}

const lift = (x: number, y: number) => {
  input.touchEnded(1, x, y);
  frames(1);
};

function tap(x: number, y: number): void {
  // Both ends of the touch come before a single frame, at the same place, so it cannot become a
  // drag.
  input.touchBegan(1, x, y);
  lift(x, y);
}

/** A list of ten rows, 100 high each, in a window of 300, whose rows keep their touches from it. */
function makeList(props: Partial<ScrollView> = {}) {
  const node = instantiate(
    <node name="list" x={500} y={300} width={200} height={300}>
      <Mask />
      <ScrollView content={ref('content')} horizontal={false} />
      <node name="content" anchorX={0.5} anchorY={1} width={200} height={1000} />
    </node>,
  );
  const view = node.getComponent(ScrollView)!;
  Object.assign(view, props);
  const heard: string[] = [];
  for (let i = 0; i < 10; i++) {
    const row = view.content!.addChild(new Node(`row${i}`));
    row.setContentSize(200, 100);
    // Measured from the content's upper edge, as its anchor is there: row 0 has its middle at -50
    // and row 9 at -950.
    row.y = -50 - i * 100;
    for (const [phase, event] of Object.entries(NodeTouch)) {
      row.on(event, (touch: TouchEvent) => {
        heard.push(`${row.name} ${phase}`);
        // Nothing bubbles up from a row. The list still follows because it listens in the capture
        // phase.
        touch.stopPropagation();
      });
    }
  }
  app.scene.addChild(node);
  frames(1);
  return { node, view, content: view.content!, heard };
}

/**
 * Exact equality over one frame: even a slow rest of rolling would show.
 */
function expectRest(view: ScrollView): void {
  const before = view.getScrollOffset();
  frames(1);
  expect(view.getScrollOffset()).toEqual(before);
}

test('a list starts at its top, follows the finger, rolls on, and springs back from its ends', () => {
  const { view, content } = makeList();
  // The content was made with y 0. Measuring puts its upper edge at the window's, half of 300
  // above the middle.
  expect(content.y).toBe(150);
  let moves = 0;
  view.node.on(ScrollEvent.scrolling, () => moves++);
  drag([500, 200], [500, 400]);
  const dragged = view.getScrollOffset().y;
  expect(dragged).toBeGreaterThan(150);
  lift(500, 400);
  frames(240);
  expect(view.getScrollOffset().y).toBeGreaterThan(dragged + 50);
  // The drag has ten steps, so more than 20 moves means that rolling is reported too.
  expect(moves).toBeGreaterThan(20);
  expectRest(view);
  view.scrollToOffset({ x: 0, y: 0 });
  drag([500, 400], [500, 200]);
  // Pulled downwards from the top, the content goes past its end, where the offset is negative.
  expect(view.getScrollOffset().y).toBeLessThan(-20);
  lift(500, 200);
  frames(60);
  expect(view.getScrollOffset().y).toBeCloseTo(0);
});

test('a drag is taken from the row under the finger, or shared with it', () => {
  const taken = makeList();
  drag([500, 400], [500, 440]);
  lift(500, 440);
  // Steps are 4 pixels. After two the way is 8, which is not yet more than the 8 that start a
  // drag; the third, at 12, takes the touch away.
  expect(taken.heard).toEqual(['row0 start', 'row0 move', 'row0 move', 'row0 cancel']);
  taken.node.destroy();
  const shared = makeList({ cancelInnerEvents: false });
  drag([500, 400], [500, 440]);
  expect(shared.view.getScrollOffset().y).toBeGreaterThan(20);
  lift(500, 440);
  expect(shared.heard.at(-1)).toBe('row0 end');
  // Otherwise the list would still roll from the last drag and spoil the comparison below.
  shared.view.stopAutoScroll();
  shared.view.touchEnabled = false;
  const before = shared.view.getScrollOffset();
  drag([500, 400], [500, 300]);
  expect(shared.view.getScrollOffset()).toEqual(before);
});

test('a list goes on under the finger when its row is thrown away', () => {
  const { view, content } = makeList({ cancelInnerEvents: false });
  drag([500, 300], [500, 340]);
  // The finger is still down and the row under it goes, while the list has to keep following.
  content.destroyAllChildren();
  const before = view.getScrollOffset().y;
  input.touchMoved(1, 500, 380);
  frames(1);
  expect(view.getScrollOffset().y).toBeCloseTo(before + 40);
  lift(500, 380);
  frames(240);
  expectRest(view);
});

test('code and wheel scroll to a place, and a content that fits or shrinks lies at the top', () => {
  const { view, content } = makeList();
  view.scrollToOffset({ x: 0, y: 700 }, 0.3);
  // Nine frames are half of the 0.3 seconds. An even glide would be at 350 of 700, a slowing one
  // is farther.
  frames(9);
  expect(view.getScrollOffset().y).toBeGreaterThan(350);
  frames(12);
  expect(view.getScrollOffset()).toEqual({ x: 0, y: 700 });
  input.mouseWheel(2, 500, 300);
  frames(20);
  // Two steps of 90 pixels back from 700. The glide takes 0.15 seconds, nine frames.
  expect(view.getScrollOffset().y).toBeCloseTo(520);
  content.height = 400;
  frames(1);
  // 400 high in a window of 300 leaves a way of 100, so 520 is drawn back to it.
  expect(view.getScrollOffset().y).toBe(100);
  content.height = -10;
  frames(1);
  // A height below zero counts as none, and there is no way left.
  expect(view.getScrollOffset().y).toBe(0);
  const page = view.node.addChild(new Node('page'));
  page.setContentSize(200, 300);
  page.y = -150;
  view.content = page;
  frames(1);
  expect(page.y).toBe(0);
});

test('a row closes up when a child is hidden, comes, goes or changes its place', () => {
  const row = app.scene.addChild(
    instantiate(
      <node width={10} height={50}>
        <Layout fitToChildren gapX={10} />
        <node name="a" width={100} height={50} />
        <node name="helper" />
        <node name="b" width={60} height={50} anchorX={0} scale={0} />
      </node>,
    ),
  );
  const [a, , b] = row.children;
  // 100 + 10 + 60: the helper without a size adds no gap, and b keeps its 60 although its scale is
  // 0. From the left edge at -85, a's middle is at -35 and b, anchored at its left, at 25.
  expect([row.width, a.x, b.x]).toEqual([170, -35, 25]);
  a.active = false;
  frames(1);
  expect([row.width, b.x]).toEqual([60, -30]);
  a.active = true;
  b.setSiblingIndex(0);
  frames(1);
  expect([row.width, b.x, a.x]).toEqual([170, -85, 35]);
  row.destroyAllChildren();
  const c = row.addChild(new Node('c'));
  c.setContentSize(40, 40);
  // Called directly, the layout is right without waiting for a frame.
  row.getComponent(Layout)!.updateLayout();
  expect([row.width, c.x]).toEqual([40, 0]);
});

test('columns run downwards and nest, grids break their rows', () => {
  const grid = app.scene.addChild(
    instantiate(
      <node width={250} height={10}>
        <Layout type="column" fitToChildren padding={5} />
        <node name="cells" width={240} height={10}>
          <Layout type="grid" fitToChildren gap={10} />
          {[0, 1, 2, 3].map(() => (
            <node width={70} height={30} />
          ))}
        </node>
      </node>,
    ),
  );
  const cells = grid.children[0];
  // Three cells take 230 of the 240, a fourth would need 310, so there are two rows: 30 + 10 + 30.
  // The column adds its padding of 5 twice, which needs the inner height to be settled first.
  expect([grid.height, cells.height]).toEqual([80, 70]);
  expect(cells.children.map(({ x, y }) => [x, y])).toEqual([
    [-85, 20],
    [-5, 20],
    [75, 20],
    [-85, -20],
  ]);
});

test('a widget holds its edges while the parent grows', () => {
  const frame = app.scene.addChild(
    instantiate(
      <node width={1000} height={500}>
        <node name="corner" width={100} height={50} anchorX={1}>
          <Widget right={10} top={-20} />
        </node>
        <node name="strip" width={1} height={20}>
          <Widget left={100} right={-50} verticalCenter={30} />
        </node>
      </node>,
    ),
  );
  const [corner, strip] = frame.children;
  // The right edge is at 500 - 10, where the node's anchor lies. A top of -20 lets it stick out:
  // 250 + 20 - 25.
  expect(corner.position).toEqual({ x: 490, y: 245 });
  frame.setContentSize(1200, 600);
  frames(1);
  expect(corner.position).toEqual({ x: 590, y: 295 });
  // 1200 - 100 + 50 is the length; its middle is 100 + 575 from the left edge, 75 right of the
  // parent's middle.
  expect(strip).toMatchObject({ width: 1150, x: 75, y: 30 });
});

test('boxes to tick, sliders and edit boxes answer the player', () => {
  const heard: unknown[] = [];
  const panel = app.scene.addChild(
    instantiate(
      <node x={500} y={300}>
        <node name="toggle" x={-100} width={50} height={50}>
          <Toggle mark={ref('mark')} />
          <node name="mark" />
        </node>
        <node name="slider" x={100} width={200} height={40}>
          <Slider handle={ref('handle')} />
          <node name="handle" width={40} height={40} />
        </node>
        <node name="edit" x={350} width={200} height={40}>
          <EditBox placeholder="请输入密码" maxLength={4} />
        </node>
      </node>,
    ),
  );
  const [toggle, slider, edit] = panel.children;
  toggle.on(ToggleEvent.toggle, (box: Toggle) => heard.push(box.isChecked));
  slider.on(SliderEvent.slide, (bar: Slider) => heard.push(bar.progress));
  edit.on(EditBoxEvent.changed, (box: EditBox) => heard.push(box.text));

  expect(toggle.find('mark')!.active).toBe(false);
  tap(400, 300);
  // The slider reaches from 500 to 700. The touch at 550 gives 0.25, and the move to 900 would
  // give 2 but is held at 1.
  drag([550, 300], [900, 300], 1);
  lift(900, 300);
  tap(850, 300);
  EditBox.focused!.type('12345');
  EditBox.focused!.blur();
  expect(heard).toEqual([true, 0.25, 1, '1234']);
  expect(slider.find('handle')!.x).toBe(100);
  expect(EditBox.focused).toBeNull();
  // Only the label with the text may be active, not the one with the placeholder.
  const shown = edit.getComponentsInChildren(Label).filter((label) => label.node.active);
  expect(shown.map((label) => label.text)).toEqual(['1234']);
});

test('a bar grows from its anchor, a ring is uncovered', () => {
  const bars = app.scene.addChild(
    instantiate(
      <node>
        <node>
          <ProgressBar progress={0.25} />
          <node width={80} height={10} anchorX={0}>
            <Sprite type="sliced" />
          </node>
        </node>
        <node width={50} height={50}>
          <Sprite type="filled" fillType="radial" />
          <ProgressBar progress={0.5} reverse />
        </node>
      </node>,
    ),
  );
  const [straight, ring] = bars.children;
  expect(straight.children[0].width).toBe(20);
  straight.getComponent(ProgressBar)!.progress = 2;
  // The bar was 20 wide just before, so its full length of 80 must be remembered, and 2 counts as
  // 1.
  expect(straight.children[0].width).toBe(80);
  expect(ring.getComponent(Sprite)!.fillRange).toBe(-0.5);
});
