/*
 * Plays two stages without a screen to pin down when `GoesUnder` takes a stroke for sunk. The
 * first stroke has to bring a splash and then a shark's thanks, in that order; the second has to
 * bring none, although it lies lower than the water.
 */
import { expect, test } from 'vitest';
import { startHeadless } from '@/app/headless';
import { lineOf } from '@/level/kit';
import { findStage } from '@/play/findStage';
import type { LevelPlayer } from '@/play/LevelPlayer';
import { currentScene } from '@/play/openStage';
import { tryPlay, whyFailed } from '@/play/tryPlay';
import { drawLine, drawNoMore } from '../line.play';

await startHeadless();

const splashes = () => !!currentScene()?._map?.find('splash');
const thanks = ({ find }: LevelPlayer) =>
  find('CC_nodeSharks').children.some((shark) => lineOf(shark) === '谢啦，正好剔牙！');

test('a stroke that sinks makes a splash, and a shark has a use for it', async () => {
  const outcome = await tryPlay(findStage('map3009'), async (player) => {
    await drawLine(player, [-40, -100], [90, -100]);
    await player.until(splashes, 'a splash', 3);
    await player.until(() => thanks(player), 'thanks', 2);
    await drawNoMore(player);
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
});

test('one that lies beside a full pool, lower than its water, stays dry', async () => {
  let bWet = false;
  const outcome = await tryPlay(findStage('map3028'), async (player) => {
    await player.drag('gutter', { x: 250, y: 20 });
    await player.tap('warerMaker');
    await player.until(() => player.find('CC_nodeWaterRoot').y > -86, 'the pool is full', 15);
    // At -100 to -120 the stroke is below the water, which has risen past -86, so only the check
    // of the pool's width keeps it dry.
    await drawLine(player, [420, -100], [490, -120]);
    // He walks into the pool, and makes one himself.
    await player.until(() => player.hero.x > -200 || splashes(), 'he is at the pool');
    // Read as soon as the wait ends, since his own splash would count later. A splash that ended
    // the wait gives true.
    bWet = splashes();
  });
  expect(whyFailed(outcome, 'lost')).toBe('');
  expect(bWet).toBe(false);
});
