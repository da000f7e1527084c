import { beforeEach, expect, test, vi } from 'vitest';
import { app, assets, Component, input, Label, Node, setHost, TestHost } from '@/engine';
import {
  type BindingConfig,
  bind,
  bindOptional,
  bindSeries,
  checkBindings,
  type EventTouchEx,
  getViewClass,
  loadView,
  provideServices,
  registerLazyViews,
  ScleableButton,
  SyncMonitor,
  services,
  UITools,
  ViewBase,
} from '..';

let host: TestHost;
const reported: string[] = [];
const defaults = { ...services };

class Probe extends Component {
  _loadedAt = 0;
  override onLoad() {
    this._loadedAt = this.node.x;
  }
}

const prefabs = {
  'view/node/vRoom': (
    <node name="vRoom" x={7}>
      <node name="CC_nodeTwin" />
      <node name="inner">
        <node name="CC_nodeTwin" x={5} />
      </node>
      <node name="CC_LL_nodeLeft" x={10} y={20}>
        <Probe />
      </node>
      <node name="CC_LRT_buttonGo" x={300} y={100} width={80} height={40}>
        <ScleableButton />
      </node>
      <node name="CC_labelTitle" />
      <node name="CC_nodeKey1" />
      <node name="CC_nodeKey2" x={-200} width={40} height={40} />
    </node>
  ),
};

assets.register('prefab', (path) => {
  const prefab = prefabs[path as keyof typeof prefabs];
  return prefab ? async () => prefab : null;
});

class vRoom extends ViewBase<{ stageId?: number }> {
  nodeTwin = bind();
  nodeLeft = bind(Probe);
  labelTitle = bind(Label);
  nodeKey = bindSeries(Node, this.onTouchNodeKey);
  nodeTips = bindOptional();
  buttonGo = bind(ScleableButton, this.onTouchButtonGo);
  heard: string[] = [];

  override _getResourceName() {
    return 'node/vRoom';
  }

  onTouchButtonGo(event: EventTouchEx) {
    this.heard.push(event.isClick() ? 'tap' : event.name);
  }

  onTouchNodeKey(event: EventTouchEx) {
    if (event.isClick()) this.heard.push(`key ${this.nodeKey.indexOf(event.target) + 1}`);
  }

  @ViewBase.requireResourceLoaded
  fillData(text: string) {
    this.labelTitle.text += text;
  }
}

beforeEach(() => {
  host = new TestHost();
  setHost(host);
  app.reset();
  assets.release('view/node/vRoom', 'prefab');
  reported.length = 0;
  provideServices({
    ...defaults,
    screen: { width: 1152, height: 576, fullWidth: 1152, fullHeight: 576 },
  });
});

test('members are null, then bound; edges are kept before the components load', async () => {
  const room = new vRoom();
  room.fillData('a');
  room.fillData('b');
  expect(room.isResourceLoaded()).toBe(false);
  app.scene.addChild(room);
  expect(room.nodeTwin).toBeNull();

  await assets.whenIdle();
  expect(room.nodeResource.position).toEqual({ x: 0, y: 0 });
  expect(room.nodeTwin.x).toBe(5);
  expect(room.nodeLeft._loadedAt).toBe(10 - 64);
  expect(room.buttonGo.node.position).toEqual({ x: 364, y: 100 });
  expect(room.nodeKey).toHaveLength(2);
  expect(room.nodeTips).toBeNull();
  expect(room.labelTitle.text).toBe('ab');
  const done = vi.fn();
  room.waitResourceLoaded(done);
  expect(done).toHaveBeenCalledOnce();
  expect(host.complaints).toEqual([]);
});

test('a view may also list its members by the names of their nodes', async () => {
  class vListed extends ViewBase {
    buttonGo: ScleableButton | null = null;
    labelTitle: Label | null = null;
    onTouchButtonGo = vi.fn();

    override _getResourceName() {
      return 'node/vRoom';
    }
    override _getResourceBindingConfig(): BindingConfig {
      return { CC_LRT_buttonGo: [ScleableButton, 'onTouchButtonGo'], CC_labelTitle: [Label] };
    }
  }
  const room = app.scene.addChild(new vListed());
  await assets.whenIdle();
  expect(room.labelTitle?.isValid).toBe(true);
  const { x, y } = room.buttonGo!.node.worldPosition;
  input.touchBegan(1, x, y);
  app.tick(1 / 60);
  expect(room.onTouchButtonGo).toHaveBeenCalledOnce();
  const declared = app.scene.addChild(new vRoom())._getResourceBindingConfig();
  expect(declared.CC_buttonGo).toEqual([ScleableButton, 'onTouchButtonGo']);
});

test('placed again, on another screen or at another edge, a node does not wander', () => {
  const node = new Node();
  node.setPosition(10, 20);
  UITools.widgetLeftMC(node);
  UITools.widgetLeftMC(node);
  UITools.widgetTopMC(node);
  expect(node.position).toEqual({ x: -54, y: 20 });
  provideServices({ screen: { width: 1024, height: 768, fullWidth: 1024, fullHeight: 768 } });
  UITools.widgetLeftTopMC(node);
  expect(node.position).toEqual({ x: 10, y: 116 });
});

test('a member without a node is named, at run time and by the check', async () => {
  class vLost extends vRoom {
    nodeLost = bind();
    nodeGate = bindSeries();
  }
  const lost = app.scene.addChild(new vLost());
  await assets.whenIdle();
  expect(lost.nodeTwin.isValid).toBe(true);
  expect(lost.nodeLost).toBeNull();
  expect(host.complaints).toHaveLength(2);
  expect(checkBindings(vLost, prefabs['view/node/vRoom'])).toEqual(['CC_nodeLost', 'CC_nodeGate1']);
});

test('a tap reports its event before the handler hears it; a drag reports nothing', async () => {
  const rows = [
    { parentViewName: 'other', selfPointEventId: '1' },
    { parentViewName: 'hall', selfPointEventId: '2' },
  ];
  const hall = app.scene.addChild(new Node('hall'));
  const room = hall.addChild(new vRoom({ stageId: 12 }));
  provideServices({
    getTableRow: (table) =>
      table === 'ui_button_click_point_event_db'
        ? rows
        : { pointEventId: 'room', followContextFiled1: 'stageId', followContextFiled2: 'nothing' },
    statistics: {
      bShowStatisticsInfo: false,
      statisOnStageStart: (...event) => reported.push(`start ${event}`),
      statisOnStageEnd: (...event) => reported.push(`end ${event}`),
      statisCommonEvent: (id) => reported.push(`tap ${id} after ${room.heard}`),
    },
  });
  await assets.whenIdle();
  const drag = (node: Node, dx: number) => {
    const { x, y } = node.worldPosition;
    for (const step of [
      () => input.touchBegan(1, x, y),
      () => input.touchMoved(1, x + dx, y),
      () => input.touchEnded(1, x + dx, y),
    ]) {
      step();
      app.tick(1 / 60);
    }
  };
  drag(room.buttonGo.node, 25);
  drag(room.buttonGo.node, 15);
  drag(room.nodeKey[1], 5);
  expect(room.heard).toEqual(['began', 'moved', 'ended', 'began', 'moved', 'tap', 'key 2']);
  hall.destroy();
  expect(reported).toEqual([
    'start room,1_12_0',
    'tap 2 after began,moved,ended,began,moved',
    'end room,1,1_12_0',
  ]);
});

test('whoever waits for a view is told, also when its prefab is missing', async () => {
  class vMissing extends vRoom {
    override _getResourceName() {
      return 'node/vMissing';
    }
  }
  const curtain = vi.fn();
  const all = vi.fn();
  const hall = app.scene.addChild(new ViewBase());
  hall.addChild(new vMissing({ fOnLoadFinished: curtain }));
  hall.addChild(new vRoom()).active = false;
  hall.waitAllChildrenLoadingFinished(all);
  await assets.whenIdle();
  host.clock.advance(0.1);
  expect(curtain).toHaveBeenCalledOnce();
  expect(all).toHaveBeenCalledOnce();
});

test('who waits for a value is told once, also when hearing it changes it', () => {
  const monitor = new SyncMonitor();
  const heard: unknown[] = [];
  const hear = (value: unknown) => heard.push(value);
  monitor.monitorAsyncValueExists('level', (value) => {
    if (value === 1) monitor.registerAsyncValue('level', 2);
  });
  monitor.monitorAsyncValueExists('level', hear);
  monitor.monitorAsyncValueExists('level', hear);
  monitor.monitorAsyncValue('level', '3', hear);
  monitor.registerAsyncValue('level', 1);
  expect(heard).toEqual([2]);
  monitor.registerAsyncValue('level', 3);
  expect(heard).toEqual([2, 3]);
});

test('a prefab that arrives after its view is gone is let go', async () => {
  const room = app.scene.addChild(new vRoom());
  room.destroy();
  await assets.whenIdle();
  expect(room.isResourceLoaded()).toBe(false);
  expect(room.children).toHaveLength(0);
});

test('view classes are found by file name once they are loaded', async () => {
  registerLazyViews({ './levels/vRoom.ts': async () => ({ vRoom }) });
  expect(getViewClass('vRoom')).toBeNull();
  expect(await loadView('vRoom')).toBe(vRoom);
  expect(getViewClass('vRoom')).toBe(vRoom);
  expect(await loadView('vNowhere')).toBeNull();
});
