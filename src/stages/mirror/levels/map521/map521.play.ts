import { Label } from '@/engine';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function bumpAt({ drag, walk, jump, landed, hero }: LevelPlayer, x: number, times = 1) {
  await drag('box', { x, y: 6 });
  await walk(hero.x < x ? 'right' : 'left', 'box');
  for (let bump = 0; bump < times; bump++) {
    await jump();
    await landed();
  }
}

export const win: Play = async (player) => {
  await bumpAt(player, player.placeOf('CC_nodeLv').x);
};

/** Nine o'clock wins in the main line. Here the dial goes round, and the title runs ahead. */
export const winAfterADay: Play = async (player) => {
  const { until, walk, find } = player;
  const shows = (name: string, text: string) =>
    until(() => find(name).getComponent(Label)!.text === text, `${name} shows ${text}`, 2);
  await bumpAt(player, -210, 8);
  await shows('CC_labelTime1', '09');
  await walk('right', 340);
  await bumpAt(player, -210, 15);
  await shows('CC_labelTime1', '00');
  await bumpAt(player, 104);
  await shows('CC_labelDesc', '26');
  await win(player);
};
