import { beforeEach, expect, test } from 'vitest';
import { app, Node, setHost, TestHost } from '@/engine';
import { ComponentBase, Manager, MsgHandler } from '..';

let heard: string[];
let host: TestHost;
const hear = (text: string) => () => void heard.push(text);

beforeEach(() => {
  heard = [];
  host = new TestHost();
  setHost(host);
  app.reset();
});

function started(listeners: Record<string, () => void>): MsgHandler {
  const handler = new MsgHandler();
  handler.startProcMsg();
  handler.registerListeners(listeners);
  return handler;
}

test('hearers run at once, in the order of starting; nested messages finish first', () => {
  const first = started({ GAME_A: hear('first') });
  started({
    GAME_A() {
      first.sendMsg('GAME_B');
      heard.push('second');
    },
  });
  const idle = new MsgHandler();
  idle.registerListeners({ GAME_A: hear('never started') });
  started({ GAME_B: hear('nested') });
  first.sendMsg('GAME_A');
  expect(heard).toEqual(['first', 'nested', 'second']);

  heard = [];
  first.stopProcMsg();
  first.startProcMsg();
  first.sendMsg('GAME_A');
  expect(heard).toEqual(['nested', 'second', 'first']);
});

test('who is stopped during a delivery hears nothing more, who starts then hears the next one', () => {
  const sender = started({
    GAME_A() {
      last.stopProcMsg();
      late.startProcMsg();
    },
  });
  const last = started({ GAME_A: hear('last') });
  const late = new MsgHandler();
  late.registerListeners({ GAME_A: hear('late') });
  sender.sendMsg('GAME_A');
  expect(heard).toEqual([]);
  sender.sendMsg('GAME_A');
  expect(heard).toEqual(['late']);
});

test('a listener that throws leaves the others and the sender alone', () => {
  const sender = started({
    GAME_A() {
      throw new Error('broken');
    },
  });
  started({ GAME_A: hear('after') });
  sender.sendMsg('GAME_A');
  expect(heard).toEqual(['after']);
  expect(host.complaints).toEqual([expect.stringContaining('MsgHandler.listener has error!')]);
});

test('a name registered again is reported and takes over at the next start', () => {
  const handler = started({ GAME_A: hear('old') });
  handler.registerListeners({ GAME_A: hear('new'), GAME_B: null });
  handler.sendMsg('GAME_A');
  handler.stopProcMsg();
  handler.startProcMsg();
  handler.sendMsg('GAME_A');
  expect(heard).toEqual(['old', 'new']);
  expect(host.complaints).toEqual([expect.stringContaining('GAME_A')]);
});

test('a component hears with itself as `this` for as long as its node lives', () => {
  class Ear extends ComponentBase {
    _count = 0;
    override onLoad() {
      super.onLoad();
      this.registerListeners({ GAME_A: this.onGameA });
    }
    onGameA() {
      this._count++;
    }
  }
  const node = new Node();
  const ear = node.addComponent(Ear);
  ear.sendMsg('GAME_A');
  app.scene.addChild(node);
  ear.sendMsg('GAME_A');
  node.destroy();
  ear.sendMsg('GAME_A');
  expect(ear._count).toBe(1);
});

test('managers load in order past a broken one, and read the record anew when it is reset', () => {
  class mgrBroken extends Manager {
    static override onLoad() {
      throw new Error('broken');
    }
  }
  class mgrCoins extends Manager {
    static coins = 0;
    static override onLoad() {
      super.onLoad();
      this.loadRecord();
    }
    static override loadRecord() {
      this.coins++;
    }
    static override onRegisterNetworkResponseListeners() {
      heard.push(`network of ${this.name}`);
    }
  }
  class mgrGems extends mgrCoins {}
  for (const manager of [mgrBroken, mgrCoins, mgrGems]) manager.init();
  mgrBroken.sendMsg('MSG_RECORD_RESET');
  expect(mgrCoins.coins).toBe(0);

  Manager.loadAllManagers();
  mgrBroken.sendMsg('MSG_RECORD_RESET');
  expect([mgrCoins.coins, mgrGems.coins]).toEqual([2, 3]);
  expect(heard).toEqual(['network of mgrCoins', 'network of mgrGems']);
  expect(host.complaints).toEqual([expect.stringContaining('Manager.loadAllManager has error')]);
});
