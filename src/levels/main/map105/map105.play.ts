import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';

const FAN = 'CC_nodeMonster2';

async function goToBed({ walk, sees }: LevelPlayer): Promise<void> {
  await walk('left', () => sees('CC_nodeQuiltSmall'));
}

/** Each monster has to be fled anew. */
async function flee({ level, letGo, hold, until }: LevelPlayer): Promise<void> {
  await letGo('left');
  await until(() => !level.controls.isHeld, 'a monster comes');
  await hold('left');
}

async function fleeUntilTheFanComes(player: LevelPlayer): Promise<void> {
  await flee(player);
  await player.until(() => player.sees(FAN), 'the fan comes');
  await flee(player);
}

export const win: Play = async (player) => {
  await goToBed(player);
  await fleeUntilTheFanComes(player);
  await player.drag(FAN, 'CC_nodeMonsterCorrectArea');
};

/** Caught in the first dream; in the second he lets the fan go, outruns all three, and wakes up all the same. */
export const winInTheThirdDream: Play = async (player) => {
  const { until, hero, drag, letGo, wait } = player;
  const awake = async () => {
    await until(() => hero.parent !== player.find('CC_nodeRoleBedParent'), 'he wakes up', 30);
    await letGo('left');
    await wait(0.5);
  };
  await goToBed(player);
  await awake();
  await goToBed(player);
  await fleeUntilTheFanComes(player);
  await drag(FAN, { x: 0, y: -160 });
  await until(() => player.sees('CC_nodeMonster3'), 'the saw comes');
  await flee(player);
  await awake();
  await win(player);
};
