import { beforeEach, expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { type Action, Node, screenBoxOf } from '@/engine';
import { hush, lineOf, say } from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import type { vGameScene } from '@/level/scene/vGameScene';
import { TRIED } from '@/level/touch/AnswersTry';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { cutScene } from '../cutscene/CutScene';
import { Remarks } from './Remarks';
import { Retort } from './Retort';
import { remark } from './remark';
import { Speech } from './Speech';
import { StaysInSight } from './StaysInSight';

let host: Awaited<ReturnType<typeof startHeadless>>;

beforeEach(async () => {
  host = await startHeadless();
});

async function enter(stageId: number, scene = 'vGameScene') {
  mgrDirector.enterScene(scene, { stageId });
  await play(host, 1.2);
  return (mgrDirector.getSceneRoot().children[0] as vGameScene)._map;
}

const bodyOf = (stage: Node) => screenBoxOf(stage.find('speech')!.find('bubble')!);

test('whoever speaks under the title leaves it in sight, also when he has come there while speaking', async () => {
  const level = await enter(16);
  const title = screenBoxOf(level.find('labelDesc')!);
  const hero = level.nodeRole;
  level._role._body.type = 'static';
  hero.setPosition(0, -120);
  cutScene(level, say(hero, '虽然看不见，但是确实有', { hold: 5 }));
  await play(host, 0.5);
  const { y } = bodyOf(level);
  expect(y).toBeGreaterThan(screenBoxOf(hero).yMax);
  for (const height of [20, 40, 60, 80]) {
    hero.y = height;
    await play(host, 0.5);
    expect(bodyOf(level).intersects(title)).toBe(false);
  }
});

test('words under a thing keep clear of the pads, and of who stands on it where only the place above is left', async () => {
  const level = await enter(16);
  const raft = level.addChild(new Node('raft'));
  raft.setContentSize(160, 40);
  const sailor = raft.addChild(new Node('sailor'));
  sailor.setContentSize(60, 90);
  sailor.setPosition(0, 65);
  const speakAt = async (x: number) => {
    raft.setPosition(x, -100);
    cutScene(level, say(raft, '轻点踩！', { hold: 1, below: true }));
    await play(host, 0.5);
    const box = bodyOf(level);
    const inSight = [sailor, ...sceneOf(level).pads.all];
    const isHidden = inSight.some((it) => screenBoxOf(it).intersects(box));
    const isBelow = box.y < screenBoxOf(raft).y;
    await play(host, 1.5);
    return { isHidden, isBelow };
  };
  expect(await speakAt(0)).toEqual({ isHidden: false, isBelow: true });
  expect(await speakAt(430)).toEqual({ isHidden: false, isBelow: true });
  expect(await speakAt(-430)).toEqual({ isHidden: false, isBelow: false });
});

test('words under a ball keep clear of it, however it has rolled', async () => {
  const level = await enter(16);
  const ball = level.addChild(new Node('ball'));
  ball.setContentSize(60, 60);
  ball.angle = 180;
  cutScene(level, say(ball, '我晕了……', { hold: 1, below: true }));
  await play(host, 0.5);
  expect(bodyOf(level).intersects(screenBoxOf(ball))).toBe(false);
});

test.each([
  { scene: 'vGameScene', bNear: false },
  { scene: 'vGameLineScene', bNear: true },
])('a low speaker has his words near him where no pads are: $scene', async ({ scene, bNear }) => {
  const level = await enter(16, scene);
  const frog = level.addChild(new Node('frog'));
  frog.setContentSize(60, 40);
  frog.setPosition(-430, -240);
  cutScene(level, say(frog, '呱', { hold: 1 }));
  await play(host, 0.5);
  const rise = bodyOf(mgrDirector.getSceneRoot()).y - screenBoxOf(frog).yMax;
  expect(rise < 40).toBe(bNear);
});

test('no sign comes between anybody and his words', async () => {
  const level = await enter(16);
  const frog = level.addChild(new Node('frog'));
  frog.setContentSize(60, 40);
  frog.y = -110;
  const sign = level.addChild(new Node('sign'));
  sign.setContentSize(400, 40);
  sign.y = -40;
  sign.addComponent(StaysInSight);
  cutScene(level, say(frog, '呱', { hold: 1 }));
  await play(host, 0.5);
  expect(bodyOf(level).yMax).toBeLessThan(screenBoxOf(frog).y);
});

test('what hangs on somebody stays in sight of all words but his own', async () => {
  const level = await enter(116);
  const { nodeRole: hero } = level;
  const girl = level.find('CC_nodeRoleGirl')!;
  const hidesWish = async (who: Node) => {
    cutScene(level, say(who, '葡萄', { hold: 1 }));
    await play(host, 0.5);
    const isHidden = bodyOf(level).intersects(screenBoxOf(level.find('CC_labelWord')!));
    await play(host, 1.5);
    return isHidden;
  };
  hero.x = girl.x;
  expect([await hidesWish(hero), await hidesWish(girl)]).toEqual([false, true]);
});

test('words that stay leave the screen with who has flown off, and come back with him', async () => {
  const level = await enter(9);
  const { nodeRole: hero } = level;
  level._role._body.type = 'static';
  cutScene(level, say(hero, '抓不到~', { stays: true }));
  await play(host, 0.5);
  const shownAt = async (y: number) => {
    hero.y = y;
    await play(host, 0.1);
    return level.find('speech')!.opacity > 0;
  };
  expect([await shownAt(100), await shownAt(600), await shownAt(0)]).toEqual([true, false, true]);
});

test('two who speak at once keep off each other, and where there is no room the later one is read', async () => {
  const level = await enter(16);
  const { nodeRole: hero } = level;
  const door = level.find('CC_nodeDoorEnd')!;
  const seen = () => {
    const bubbles = level.children.filter(({ name, opacity }) => name === 'speech' && opacity > 0);
    return bubbles.map((each) => screenBoxOf(each.find('bubble')!));
  };
  level._role._body.type = 'static';
  hero.setPosition(door.x - 120, door.y);
  cutScene(level, say(hero, '这扇门真会说话吗', { hold: 5 }));
  await play(host, 0.5);
  cutScene(level, say(door, '当然会说话', { hold: 5 }));
  await play(host, 0.5);
  const [first, second] = seen();
  expect(first.intersects(second)).toBe(false);

  hero.x = door.x;
  cutScene(level, say(hero, '别挤我呀'.repeat(12), { hold: 1 }));
  await play(host, 0.6);
  expect(seen()).toHaveLength(1);
});

test('nobody makes room for the words of who has been hushed', async () => {
  const level = await enter(16);
  const { nodeRole: hero } = level;
  const door = level.find('CC_nodeDoorEnd')!;
  level._role._body.type = 'static';
  hero.setPosition(door.x - 60, door.y);
  const heightBeside = async (...steps: Action[]) => {
    cutScene(level, say(hero, '这扇门真会说话吗', { hold: 5 }));
    await play(host, 0.5);
    cutScene(level, ...steps, say(door, '当然会说话', { hold: 0.5 }));
    await play(host, 0.5);
    const { y } = screenBoxOf(level.children.at(-1)!.find('bubble')!);
    await play(host, 1);
    return y;
  };
  const risen = await heightBeside();
  expect(await heightBeside(hush(hero))).toBeLessThan(risen);
});

test('whoever goes on poking hears one retort after another', async () => {
  const level = await enter(16);
  const vase = level.addChild(new Node('vase'));
  vase.addComponent(Retort, { line: ['别碰', '还碰', '碎给你看'] });
  const heard = [];
  for (let poke = 0; poke < 3; poke++) {
    vase.emit(TRIED);
    await play(host, 0.8);
    heard.push(lineOf(vase));
  }
  expect(heard).toEqual(['别碰', '还碰', '碎给你看']);
});

test('the sharper line is for who has heard the first', async () => {
  const level = await enter(16);
  const { nodeRole: hero } = level;
  const remarks = new Remarks(['太高了', '垫一本书试试']);
  cutScene(level, say(hero, '让我想想', { hold: 1 }));
  await play(host, 0.3);
  remarks.by(hero);
  await play(host, 2.5);
  remark(hero, '哎呀');
  remarks.by(hero);
  const heard = [];
  for (let slip = 0; slip < 2; slip++) {
    await play(host, 2.5);
    remarks.by(hero);
    await play(host, 0.1);
    heard.push(lineOf(hero));
  }
  expect(heard).toEqual(['太高了', '垫一本书试试']);
});

test('who is asked the same again says it again as soon as his bubble closes', async () => {
  const { nodeRole: hero } = await enter(16);
  const isOpening = async () => {
    remark(hero, '锁着呢', 1);
    await play(host, 0.05);
    const before = hero.getComponent(Speech)!.bFading;
    await play(host, 0.15);
    return !before && lineOf(hero) !== null;
  };
  expect(await isOpening()).toBe(true);
  await play(host, 1.15);
  expect(hero.getComponent(Speech)!.bFading).toBe(true);
  expect(await isOpening()).toBe(true);
});

test('the hero giggles when he is poked, unless he has an answer of the level, and makes way for any other try', async () => {
  const { nodeRole: hero } = await enter(16);
  const poke = async (thing: Node) => {
    thing.emit(TRIED);
    await play(host, 0.3);
    return lineOf(hero);
  };
  const vase = hero.parent!.addChild(new Node('vase'));
  vase.addComponent(Retort, { line: '花瓶', by: hero });
  expect([await poke(hero), await poke(vase)]).toEqual([expect.any(String), '花瓶']);
  await play(host, 3);
  hero.addComponent(Retort, { line: '手不够长' });
  expect(await poke(hero)).toBe('手不够长');
});

test('of several things that one answers for, the last one tried gets its word', async () => {
  const level = await enter(16);
  const things = ['花瓶', '画', '灯'].map((line) => {
    const thing = level.addChild(new Node(line));
    thing.addComponent(Retort, { line, by: level.nodeRole });
    return thing;
  });
  for (const thing of things) {
    thing.emit(TRIED);
    await play(host, 0.2);
  }
  expect(lineOf(level.nodeRole)).toBe('灯');
});
