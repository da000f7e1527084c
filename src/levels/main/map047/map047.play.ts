import type { Play } from '@/dev/play/play';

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
export const loseAsHimself = passIn();
export const loseAsAParcel = passIn('CC_nodeHangDoor', 'CC_nodeHang1');
export const loseAsABush = passIn('CC_nodeHang2');
export const loseAsTheKeepersSon = passIn('CC_nodeHangLittleMonster');
