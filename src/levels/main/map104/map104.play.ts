import type { Node } from '@/engine';
import type { LevelPlayer } from '@/play/LevelPlayer';
import type { Play } from '@/play/play';
import { Claw } from './Claw';

async function takeRemote({ leap, walk, sees, wait }: LevelPlayer): Promise<void> {
  await leap('right', 0.6);
  await wait(0.7);
  if (!sees('CC_buttonClaw')) await walk('right', () => sees('CC_buttonClaw'));
}

/** In short pushes, since the claw gathers speed. */
async function grab(player: LevelPlayer, prize: Node): Promise<void> {
  const { find, hold, letGo, wait, until, act } = player;
  const claw = find('CC_nodeClaw');
  const way = () => prize.worldPosition.x - claw.worldPosition.x;
  while (Math.abs(way()) > 14 && !player.isOver()) {
    const side = way() > 0 ? 'right' : 'left';
    const [from, far] = [way(), Math.abs(way())];
    await hold(side);
    await until(() => Math.abs(way() - from) > far * 0.4, 'the claw comes closer');
    await letGo(side);
  }
  await act();
  await wait(0.2);
  await until(() => !claw.getComponent(Claw)!.bAction, 'the claw is back');
}

/** With a run-up from the far wall. */
async function breakTheWall({ walk, find, sees }: LevelPlayer): Promise<void> {
  await walk('right', () => find('CC_nodeClaw').x > 200);
  await walk('left', () => sees('CC_nodeMachineBad'));
}

export const win: Play = async (player) => {
  await takeRemote(player);
  await grab(player, player.find('ball_key'));
  await breakTheWall(player);
  await grab(player, player.hero);
  await player.walk('right', 'CC_nodeKey');
  await player.wait(1.2);
  await player.walk('right');
};

/** Won before the key, he takes the remote up again, and drops it for joy. */
export const winHimselfFirst: Play = async (player) => {
  const { walk, sees, until, wait } = player;
  await takeRemote(player);
  await breakTheWall(player);
  await grab(player, player.hero);
  await walk('right', () => sees('CC_buttonClaw'));
  await grab(player, player.find('ball_bear'));
  await grab(player, player.find('ball_key'));
  await until(() => !sees('CC_buttonClaw'), 'he lets go of the remote');
  await walk('right', 'CC_nodeKey');
  await wait(1.2);
  await walk('right');
};
