import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const heIsFree = ({ until, level }: LevelPlayer) =>
  until(() => !level.controls.isLocked('right'), 'he may move');

async function breakBulb({ tap, wait }: LevelPlayer) {
  for (let taps = 0; taps < 3; taps++) {
    await tap('CC_nodeBulb');
    await wait(0.3);
  }
  await wait(0.8);
}

async function pullHoodOver({ drag, placeOf, wait }: LevelPlayer, seat: string) {
  const { x } = placeOf(seat);
  const hood = placeOf('shade');
  await drag(hood, { x: x + Math.sign(x - hood.x) * 20, y: hood.y });
  await wait(0.3);
  await drag(placeOf('shade'), { x, y: -130 });
}

async function sitDown({ walk, act, wait }: LevelPlayer) {
  await walk('right', 'CC_nodeChair');
  await act();
  await wait(1.8);
}

export const win: Play = async (player) => {
  await heIsFree(player);
  await breakBulb(player);
  await pullHoodOver(player, 'CC_nodeSofa');
  await player.wait(2);
  await player.walk('right');
};

/** The hood hangs over the sofa before she gets there, and she sits down under it. */
export const winBeforeSheSits: Play = async (player) => {
  await breakBulb(player);
  await pullHoodOver(player, 'CC_nodeSofa');
  await heIsFree(player);
  await player.walk('right');
};

/** He is caught at the door, has his hair cut and then permed, all in vain. */
export const winAfterAllElse: Play = async (player) => {
  await heIsFree(player);
  await player.walk('right', () => player.level.controls.isLocked('right'));
  await heIsFree(player);
  await sitDown(player);
  await player.tap('CC_buttonPlayer2');
  await heIsFree(player);
  await breakBulb(player);
  await sitDown(player);
  await pullHoodOver(player, 'CC_nodeChair');
  await heIsFree(player);
  await pullHoodOver(player, 'CC_nodeSofa');
  await player.walk('right');
};

/** The barber drops his scissors for her, and the pads come back. */
export const winInTheMiddleOfACut: Play = async (player) => {
  await heIsFree(player);
  await breakBulb(player);
  await sitDown(player);
  await player.tap('CC_buttonPlayer1');
  await pullHoodOver(player, 'CC_nodeSofa');
  await player.wait(1.5);
  await player.walk('right');
};
