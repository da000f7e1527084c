/*
 * Wins the level by tapping its three finds in one picture.
 */
import type { Play } from '@/play/play';

const winIn =
  (n: 1 | 2): Play =>
  async ({ tap, until, find }) => {
    await tap(`CC_nodeBox${n}`);
    await tap(`CC_nodeYun${2 * n - 1}`);
    // Waiting for 0 first puts the tap early in the boy's second outside.
    await until(() => find('CC_nodeBoy1').angle === 0, 'the boy hides');
    await until(() => find('CC_nodeBoy1').angle === 45, 'he looks out');
    await tap(`CC_nodeBoy${n}`);
  };

export const win = winIn(1);
export const winAtTheRight = winIn(2);
