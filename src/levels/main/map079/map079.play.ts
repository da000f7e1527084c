import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

async function getOnTheShow({ drag, wait, walk, until, sees }: LevelPlayer) {
  await drag('CC_nodeSlider', { x: 240, y: -180 });
  await wait(0.8);
  await walk('right', -190);
  await until(() => sees('CC_button1'), 'he is asked');
  await wait(0.6);
}

export const win: Play = async (player) => {
  await getOnTheShow(player);
  await player.tap('CC_nodeCage2', 2.2);
  await player.tap('CC_buttonCageHide2');
  await player.walk('right');
};

const answer =
  (button: string): Play =>
  async (player) => {
    await getOnTheShow(player);
    await player.tap(button);
    await player.until(() => false, 'the floor opens');
  };

export const loseWithRock = answer('CC_button1');
export const loseWithScissors = answer('CC_button2');

/** Half a slide unlocks nothing, and two short holds are not a long one. */
export const loseWithPaper: Play = async (player) => {
  await player.drag('CC_nodeSlider', { x: 150, y: -180 });
  await player.until(() => player.find('CC_nodeSlider').x === -170, 'the knob is back', 1);
  await getOnTheShow(player);
  await player.tap('CC_nodeCage2', 1.9);
  await player.tap('CC_nodeCage2', 1.9);
  await player.tap('CC_button3');
  await player.until(() => false, 'the floor opens');
};
