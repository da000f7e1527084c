import type { Play } from '@/play/play';

type Player = Parameters<Play>[0];

/** He stops where the view swings over, and is sent on. */
async function crossOffice({ walk, wait, hero }: Player, side: 'left' | 'right') {
  await walk(side, () => (side === 'left' ? hero.x < 480 : hero.x > 480));
  await wait(0.5);
}

async function goOut({ walk, hero }: Player) {
  await walk('right', () => hero.x > 4000);
}

async function actAt({ walk, act, wait, hero, find }: Player, place: string) {
  await walk(find(place).x > hero.x ? 'right' : 'left', place);
  await act();
  await wait(0.6);
}

const borrow =
  (thing: string): Play =>
  async (player) => {
    await player.wait(1.7);
    await player.walk('left', 910);
    await player.wait(0.4);
    await player.tap(thing);
    await player.wait(0.5);
    await goOut(player);
    await player.wait(8);
  };

export const win: Play = async (player) => {
  const { wait, walk, hero } = player;
  await wait(1.7);
  await crossOffice(player, 'left');
  await walk('left', () => hero.x > 2000);
  await wait(1.1);
  await actAt(player, 'CC_nodeFeiZhuozi');
  await walk('right', () => hero.x < 0);
  await wait(1.1);
  await crossOffice(player, 'right');
  await goOut(player);
  await wait(6);
};

/** With empty hands he is sent back. So he is with the firm's computer, and then there is only a new start. */
export const winAfterBeingSentBack: Play = async (player) => {
  const { wait, until, hero, drag, startOver } = player;
  const comeBack = async () => {
    await goOut(player);
    await until(() => hero.x < 1500, 'he is back in the office');
    await wait(1.1);
  };
  await wait(1.7);
  await comeBack();
  await crossOffice(player, 'left');
  await player.walk('left', 0);
  await drag('CC_nodeFurniture', { x: hero.x, y: 190 });
  await until(() => player.find('CC_nodeFurniture').isDescendantOf(hero), 'he has caught it', 2);
  await wait(0.3);
  await crossOffice(player, 'right');
  await comeBack();
  await startOver();
  await win(player);
};

export const loseWithTheParasol = borrow('CC_nodeProp1');

export const loseWithTheHat = borrow('CC_nodeProp2');

export const loseWithTheUmbrella: Play = async (player) => {
  await player.wait(1.7);
  await actAt(player, 'CC_nodeLaJiTong');
  await goOut(player);
  await player.wait(6);
};

export const loseUnderTheBin: Play = async (player) => {
  await player.wait(1.7);
  await player.drag('CC_nodeYuSan', 'forecast');
  await actAt(player, 'CC_nodeLaJiTong');
  await goOut(player);
  await player.wait(5);
};
