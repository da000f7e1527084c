import { expect, test } from 'vitest';
import { app, Label } from '@/engine';
import { StageType } from '@/framework';
import { lineOf } from '@/level/kit';
import { Hands } from '@/play/Hands';
import { newGame } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import { mgrDirector } from '@/shell/director/mgrDirector';
import type { SentenceLevel } from './kit/sentence';
import { GameTouchWord } from './kit/sentence/GameTouchWord';

async function enter(stageId: number) {
  const { pass, nextFrame } = await newGame();
  mgrDirector.enterScene('vGameScene', { stageId, stageType: StageType.word_game });
  await pass(0.8);
  const level = currentScene()!._map as unknown as SentenceLevel;
  const hands = new Hands(nextFrame, currentScene);
  const tapAll = async (words: string) => {
    for (const word of words.split(' ')) await hands.tap(word);
    await pass(1.1);
  };
  return { level, hands, pass, tapAll, isOver: () => currentScene()!._bEnd };
}

test('a character left on the other one’s square still spoils the sign', async () => {
  const { hands, pass, isOver } = await enter(1);
  await hands.drag('CC_nodeWordZe', { x: 250, y: -80 });
  await hands.drag('CC_nodeWordShi', 'CC_nodeTargetZe');
  await hands.drag('CC_nodeWordTu', 'CC_nodeTargetTu');
  await pass(0.6);
  await hands.drag('CC_nodeWordMo', 'CC_nodeTargetMo');
  await pass(0.6);
  expect(isOver()).toBe(false);
  await hands.drag('CC_nodeWordShi', { x: -350, y: -170 });
  await pass(0.1);
  expect(isOver()).toBe(true);
});

test('only the blade of the knife cuts', async () => {
  const { hands, level, pass } = await enter(2);
  const [mark, tail] = ['CC_nodeTargetDao', 'CC_node1'].map((name) => level.find(name)!);
  const { position } = tail;
  await hands.drag('CC_nodeDao', { x: mark.x - 95, y: mark.y });
  await pass(1.5);
  expect(tail.position).toEqual(position);
});

test('fire and moon wait while a dialog is open', async () => {
  const { hands, level, pass } = await enter(3);
  const night = () => [level.find('CC_nodeFire')!.scale, level.find('CC_nodeMoon')!.x];
  await pass(1);
  await hands.tap('CC_buttonStop');
  await pass(0.5);
  const paused = night();
  await pass(10);
  expect(night()).toEqual(paused);
});

test('a tan takes two seconds without a break', async () => {
  const { hands, level, pass } = await enter(9);
  const finger = await hands.touch('CC_nodeEgg');
  for (let visit = 0; visit < 2; visit++) {
    await finger.moveTo('CC_nodeSun');
    await pass(1.3);
    await finger.moveTo({ x: 100, y: 100 });
  }
  expect(level.find('CC_nodeHei')!.active).toBe(false);
});

test.each([10, 11, 12, 13, 14, 15])(
  'sentence %i is spelled in one way, which fits its row',
  async (stageId) => {
    const { level } = await enter(stageId);
    const tiles = level.getComponentsInChildren(GameTouchWord);
    const spellings = (rest: string, free: GameTouchWord[]): GameTouchWord[][] =>
      rest === ''
        ? [[]]
        : free
            .filter((tile) => rest.startsWith(`${tile.worIid}`))
            .flatMap((tile) => {
              const others = free.filter((other) => other !== tile);
              return spellings(rest.slice(`${tile.worIid}`.length), others).map((more) => [
                tile,
                ...more,
              ]);
            });
    const ways = spellings(level.winStr, tiles);
    expect(ways).toHaveLength(1);
    expect(ways[0].reduce((sum, tile) => sum + tile.wordCount, 0)).toBeLessThanOrEqual(
      level.maxWordCount,
    );
    expect(level.find('CC_nodeSquares')!.children).toHaveLength(level.maxWordCount);
  },
);

test('a word that is too long stays at home, and one taken out leaves the others as they were', async () => {
  const { level, tapAll, isOver } = await enter(15);
  await tapAll('烤箱 热 企鹅 冰箱 雪人 怕 的');
  await tapAll('出了');
  expect([level.currStr, level.currWordCount, isOver()]).toEqual(['101381102', 11, false]);
  await tapAll('热');
  expect([level.currStr, level.currWordCount]).toEqual(['10381102', 10]);
});

test('a word reacts once within a second', async () => {
  const { level, hands, pass } = await enter(10);
  const tapTwice = async (gap: number) => {
    await hands.tap('莓');
    await pass(gap);
    await hands.tap('莓');
    await pass(2.2);
    return level.currStr;
  };
  expect([await tapTwice(0.55), await tapTwice(1.1)]).toEqual(['0', '0']);
});

test('a full row is not judged before a word that was taken out has left', async () => {
  const { level, hands, pass, tapAll, isOver } = await enter(14);
  await tapAll('龟壳 上的 小蜗牛 居然嫌 乌龟');
  await hands.tap('慢');
  await pass(0.15);
  await hands.tap('乌龟');
  await pass(3);
  expect([level.currStr, isOver()]).toEqual(['01214563', false]);
});

test('a word can also be dragged to the row, and out of it', async () => {
  const { level, hands, pass } = await enter(10);
  const carry = async (to: string) => {
    await hands.drag('莓', to);
    await pass(1.1);
    return level.currStr;
  };
  expect([await carry('CC_nodeText'), await carry('CC_nodeSpeaker')]).toEqual(['0', '']);
});

test('once the boy is gone, a sentence that is still being written is not called wrong', async () => {
  const { level, hands, pass, isOver } = await enter(13);
  await hands.drag('dog', 'CC_nodeBoyBox');
  await pass(4);
  for (const word of '画 里 的 男 孩 不 见 了'.split(' ')) {
    await hands.tap(word);
    expect(lineOf(level.nodeSpeaker)).toBeNull();
    await pass(0.3);
  }
  await pass(0.2);
  expect(lineOf(level.nodeSpeaker)).toBeNull();
  await pass(1.5);
  expect(isOver()).toBe(true);
});

test.each([
  [10, '莓 你 了 不 活', '顺序'],
  [10, '蒜 你 不 活 了', '卖菜'],
  [14, '龟壳 上的 小蜗牛 居然嫌 乌龟 慢', '吐'],
])('in page %i the answer to %s is its own', async (page, words, answer) => {
  const { tapAll, pass } = await enter(page);
  await tapAll(words);
  await pass(0.4);
  const said = app.scene.getComponentsInChildren(Label).map(({ text }) => text);
  expect(said.join()).toContain(answer);
});

test('after a loss the row is empty, and who was chased off is back', async () => {
  const { level, hands, tapAll, pass } = await enter(13);
  await hands.drag('dog', 'CC_nodeBoyBox');
  await pass(2.7);
  await tapAll('画 里 的 男 孩 不 见 了 来');
  await hands.tap('女');
  await pass(3);
  const next = currentScene()!._map as unknown as SentenceLevel;
  expect(next).not.toBe(level);
  expect([next.currStr, hands.sees('CC_nodeBoy')]).toEqual(['', true]);
});

test('while the dog is at work no word comes in, but one may leave', async () => {
  const { level, hands, tapAll } = await enter(13);
  await tapAll('画 里');
  await hands.drag('dog', 'CC_nodeBoyBox');
  await tapAll('里 的');
  expect(level.currStr).toBe('1');
});
