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
  const mark = level.find('CC_nodeTargetDao')!;
  await hands.drag('CC_nodeDao', { x: mark.x - 95, y: mark.y });
  await pass(1);
  expect(mark.active).toBe(true);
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
  await tapAll('把家');
  expect([level.currStr, level.currWordCount, isOver()]).toEqual(['101381102', 11, false]);
  await tapAll('热');
  expect([level.currStr, level.currWordCount]).toEqual(['10381102', 10]);
});

test('a word on its way home leaves room for another one at once, and the row is judged without it', async () => {
  const { level, hands, pass, tapAll, isOver } = await enter(14);
  await tapAll('龟壳 上的 小兔子 居然嫌 乌龟');
  await hands.tap('小兔子');
  await pass(0.3);
  await hands.tap('小蜗牛');
  await pass(1.1);
  expect([level.currStr, isOver()]).toEqual(['012567814', false]);
});

test('a word that is taken back while it rests goes home as soon as it can; a double tap is one', async () => {
  const { level, hands, pass } = await enter(10);
  const tapTwice = async (gap: number) => {
    await hands.tap('莓');
    await pass(gap);
    await hands.tap('莓');
    await pass(2.2);
    return level.currStr;
  };
  expect([await tapTwice(0.6), await tapTwice(0.1)]).toEqual(['', '0']);
});

test('a wrong row is not judged before the word has left that was taken back while it rests', async () => {
  const { level, hands, pass, tapAll, isOver } = await enter(14);
  await tapAll('龟壳 上的 小蜗牛 居然嫌');
  await hands.tap('乌龟');
  await pass(0.15);
  await hands.tap('慢');
  await pass(0.45);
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

test('a word dragged into the row, or within it, stands where it is let go', async () => {
  const { level, hands, pass, tapAll } = await enter(13);
  await tapAll('画 里 孩 的');
  await hands.drag('的', '孩');
  await pass(1.1);
  await hands.drag('男', '孩');
  await pass(1.1);
  expect(level.currStr).toBe('12345');
});

test('words tapped anew one after another keep that order, though the first still rests', async () => {
  const { level, hands, pass, tapAll } = await enter(13);
  await tapAll('画 里 的');
  await hands.tap('里');
  await pass(0.65);
  await hands.tap('里');
  await hands.tap('男');
  await pass(2);
  expect(level.currStr).toBe('1324');
  await hands.tap('男');
  await pass(0.55);
  await hands.tap('男');
  await hands.tap('画');
  await pass(2);
  expect(level.currStr).toBe('324');
});

test('a ninth word that comes in while the dog is at work is judged after it', async () => {
  const { level, hands, pass, tapAll } = await enter(13);
  await tapAll('画 里 的 孩 男 不 见 了');
  const finger = await hands.touch('dog');
  await finger.moveTo('CC_nodeBoyBox');
  await hands.tap('来');
  await finger.lift();
  await pass(7);
  expect(currentScene()!._map).not.toBe(level);
});

test('eight wrong words are answered, also where the dog sits on the ninth square', async () => {
  const { level, hands, pass, tapAll } = await enter(13);
  await hands.drag('dog', 'CC_nodeBoyBox');
  await pass(2.7);
  await hands.drag('dog', 'CC_nodeText');
  await pass(1);
  expect(lineOf(level.nodeSpeaker)).toContain('坐好');
  await tapAll('画 里 的 孩 男 不 见 了');
  await pass(0.5);
  expect(lineOf(level.nodeSpeaker)).toContain('顺序');
});

test.each([
  [10, '莓 你 了 不 活', '顺序'],
  [10, '蒜 你 不 活 了', '卖菜'],
  [14, '乌龟 居然嫌 龟壳 上的 小蜗牛 重', '两克'],
])('in page %i the answer to %s is its own', async (page, words, answer) => {
  const { tapAll, pass } = await enter(page);
  await tapAll(words);
  await pass(0.4);
  const said = app.scene.getComponentsInChildren(Label).map(({ text }) => text);
  expect(said.join()).toContain(answer);
});

test('after a loss the right beginning still stands in the row, and may be taken out of it', async () => {
  const { tapAll, pass, hands } = await enter(14);
  await tapAll('龟壳 上的 小蜗牛 居然嫌 乌龟 慢');
  await pass(3);
  const next = currentScene()!._map as unknown as SentenceLevel;
  expect([next.currStr, next.currWordCount]).toEqual(['012145678', 12]);
  await tapAll('乌龟');
  expect([next.currStr, next.find('乌龟')!.parent!.name]).toEqual(['0121456', 'CC_nodeWords']);
  await hands.tap('CC_buttonRestart');
  await pass(2);
  expect((currentScene()!._map as unknown as SentenceLevel).currStr).toBe('');
});

test('the word that was tapped too early may be the last one, and gets the answer to the sentence', async () => {
  const { tapAll, pass, hands } = await enter(14);
  await tapAll('龟壳 上的 小蜗牛 居然嫌 乌龟 慢');
  await hands.tap('快');
  await pass(2.2);
  const { nodeSpeaker } = currentScene()!._map as unknown as SentenceLevel;
  expect(lineOf(nodeSpeaker)).toBe('师傅，超速啦！');
});

test('who has been chased off stays away from the next attempt, which lacks at least one word', async () => {
  const { hands, tapAll, pass, isOver } = await enter(13);
  await hands.drag('dog', 'CC_nodeBoyBox');
  await pass(2.7);
  await tapAll('画 里 的 男 孩 不 见 了 来');
  await pass(3);
  expect(hands.sees('CC_nodeBoy')).toBe(false);
  await tapAll('了');
  await pass(1);
  expect(isOver()).toBe(true);
});

test('a written dog frightens the boy only for a moment', async () => {
  const { level, tapAll, pass } = await enter(13);
  const boy = level.find('CC_nodeBoy')!;
  await tapAll('dog 来 了');
  expect(lineOf(boy)).toContain('在哪儿');
  await pass(2);
  expect(lineOf(boy)).toContain('吓唬谁');
});

test('while the dog is at work no word comes in, but one may leave', async () => {
  const { level, hands, tapAll } = await enter(13);
  await tapAll('画 里');
  await hands.drag('dog', 'CC_nodeBoyBox');
  await tapAll('里 的');
  expect(level.currStr).toBe('1');
});

test('a word tapped while the cross is up goes into the row of the next attempt', async () => {
  const { hands, level, pass, tapAll } = await enter(14);
  await tapAll('龟壳 上的 小蜗牛 居然嫌 乌龟 慢');
  await hands.tap('快');
  const waiting = level.find('快')!;
  const home = waiting.y;
  await pass(0.2);
  expect(waiting.y).toBeGreaterThan(home + 5);
  await pass(2);
  const next = currentScene()!._map as unknown as SentenceLevel;
  expect(next).not.toBe(level);
  expect(next.currStr).toBe(level.winStr);
});
