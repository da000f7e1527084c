/*
 * Tries the costumes on the doorkeeper. passIn turns a list of node names into a play that taps
 * them in turn and then walks right. The last costume decides: the runs that end with the door
 * win, the others lose.
 */
import type { Play } from '@/play/play';

const passIn =
  (...costumes: string[]): Play =>
  async ({ tap, wait, walk }) => {
    for (const costume of costumes) {
      await tap(costume);
      await wait(0.4);
    }
    await walk('right');
  };

export const win = passIn('CC_nodeHangDoor');
export const winAfterChanging = passIn('CC_nodeHangLittleMonster', 'CC_nodeHangDoor');
/**
 * With an empty list the loop is skipped, and he walks up undisguised.
 */
export const loseAsHimself = passIn();
/**
 * The door comes first and the box replaces it, so having worn the right costume earlier doesn't
 * help.
 */
export const loseAsAParcel = passIn('CC_nodeHangDoor', 'CC_nodeHang1');
export const loseAsABush = passIn('CC_nodeHang2');
export const loseAsTheKeepersSon = passIn('CC_nodeHangLittleMonster');

/** A costume that is let go elsewhere comes back; one that is brought to him he puts on. */
export const winDressedByHand: Play = async ({ drag, wait, until, find, walk, hero }) => {
  const box = find('CC_nodeHang1');
  // Copied before the drag, because box.x and box.y change with it and the check below needs the
  // old place.
  const { x, y } = box;
  await drag(box, { x: -100, y: 100 });
  await until(() => Math.hypot(box.x - x, box.y - y) < 1, 'the box is back', 1);
  await drag('CC_nodeHangDoor', hero);
  await wait(0.4);
  await walk('right');
};
