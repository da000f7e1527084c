/*
 * Plays the map by script, to a win or to a chosen defeat. Each longer route first awaits the
 * shorter one, so a change in `toOrchard` reaches all the runs, and the losing ones branch off a
 * shared route to leave out a precaution. Ledges and traps are found by the names that the
 * sections give them.
 */
import { climb, type PlainRoute, SPARE } from '@/stages/climbing/play';

const toOrchard: PlainRoute = async ({ hop, over }) => {
  await hop('knoll', 'lawn');
  await over('spikes');
  await hop('orchard');
};

const toField: PlainRoute = async (climber) => {
  const { player, hop, walkTo, dodge } = climber;
  await toOrchard(climber);
  // 110 px is inside the notice of both trees, 200 and 120, so the apple falls while he stands
  // there. It is inactive after 0.92 s, hence the wait of 1.
  for (const apple of ['apple1', 'apple2']) {
    await walkTo(apple, -110);
    await player.wait(1);
  }
  // Ten px short of the wire at -360, so the big apple is still on its bough when he gets here.
  await walkTo('prizeApple', -370);
  await dodge(player.find('prizeApple').find('apple')!, 270);
  await hop('field');
};

/** Forward between two bees, and up on the spot while one passes. */
const pastBees: PlainRoute = async ({ player, hop }) => {
  const { hero, find, findAll, walk, until, jump, landed } = player;
  const isBeeWithin = (way: number) =>
    findAll('bee').some(({ x }) => x > hero.x && x < hero.x + way);
  const isAtHive = () => find('hive').x - hero.x < 180;
  // `isOver` ends the loop for a lost hero, who would otherwise never come nearer to the hive.
  while (!isAtHive() && !player.isOver()) {
    await walk('right', () => isAtHive() || isBeeWithin(200));
    await until(() => isBeeWithin(135), 'a bee comes');
    await jump();
    await landed();
  }
  await hop('hive');
};

const toBoulder: PlainRoute = async (climber) => {
  const { player, hop, over, walkTo, feint, dash } = climber;
  await toField(climber);
  await over('mole');
  // Jumps inside the overhead wire, -150 to -50, so that the spikes slide off before the real
  // jump.
  await feint('restless', -110);
  await over('restlessSpikes');

  await walkTo('restartPoint3');
  await walkTo('pier');
  await hop('raft', 'farBank');
  // Counted from the plant in the middle of the beat: the hedgehog strays 60 px from it, which
  // leaves 85 on either side.
  await over('hedgehogTrail1', -145, 145);
  await hop('terrace');
  await over('hedgehogTrail2', -155, 155);

  await walkTo('restartPoint5');
  await hop('cloud1');
  await feint();
  await hop('cloud2', 'cloud3', 'apiary');
  await pastBees(climber);
  await walkTo('hive', 110);
  await player.wait(0.5);

  await hop('sawmill');
  await dash('saw1', -100, 100);
  await dash('saw2', -100, 100);
  await over('sawRail', -160, 160);
  await hop('lastMeadow');
};

const toDoor: PlainRoute = async (climber) => {
  const { player, hop, over } = climber;
  await toBoulder(climber);
  await over('hurdle1');
  await over('hurdle2');
  await hop('goal');
  await player.walk('right');
};

export const win = climb(toDoor);
export const winJumpingEarly = climb(toDoor, -SPARE);
export const winJumpingLate = climb(toDoor, SPARE);

export const loseUnderTheApple = climb(async (climber) => {
  await toOrchard(climber);
  await climber.player.walk('right');
});

export const loseOnTheRestlessSpikes = climb(async (climber) => {
  await toField(climber);
  await climber.over('mole');
  await climber.over('restlessSpikes');
});

export const loseAtThePaintedDoor = climb(async (climber) => {
  await toBoulder(climber);
  await climber.walkTo('paintedDoor');
});
