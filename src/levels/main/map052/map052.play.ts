/*
 * Scripts two wins for map052: across the platforms into the false door, then behind the dialog's
 * panel to the key and the true door.
 */
import type { Play } from '@/play/play';

const enterFalseDoor: Play = async ({ walk, wait, sees }) => {
  await walk('right', () => sees('CC_nodeDialog'));
  await wait(0.6);
};

const crossOver: Play = async (player) => {
  await player.walk('right', -270);
  await player.leap('right', 1.05);
  await player.landed();
  await enterFalseDoor(player);
};

const goBehind: Play = async ({ drag, wait, walk, until, find }) => {
  // A rise of 90 px is well above the 30 at which the panel gives way.
  await drag('CC_nodeDialogDrag', { x: 0, y: 90 });
  await wait(0.4);
  await walk('right', 'CC_nodeKey');
  await until(() => find('CC_nodeDoorEnd').active, 'the true door is unlocked', 2);
  await walk('right');
};

export const win: Play = async (player) => {
  await crossOver(player);
  await goBehind(player);
};

/** The painted button leads nowhere, the cross only back; and the dialog stays shut until he comes in anew. */
export const winAfterClosingIt: Play = async (player) => {
  const { tap, wait, until, sees, walk } = player;
  await crossOver(player);
  await tap('goOn');
  await tap('CC_buttonClose');
  await wait(2);
  await until(() => !sees('CC_nodeDialog'), 'it stays shut', 0.1);
  // The door's sensor is 36 px wide around x = 400. At 300 he has left it, so his next entry
  // counts as a new one.
  await walk('left', 300);
  await enterFalseDoor(player);
  await goBehind(player);
};
