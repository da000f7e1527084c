import type { Play } from '@/play/play';
import { drawHint } from '@/stages/line/line.play';

export { lose } from '@/stages/line/line.play';

const crossIn =
  (...costumes: string[]): Play =>
  async (player) => {
    for (const costume of costumes) {
      await player.tap(costume);
      await player.wait(0.4);
    }
    await drawHint(player);
  };

export const win = crossIn('CC_nodeHangDoor');
export const loseAsHimself = crossIn();
export const loseAsAParcel = crossIn('CC_nodeHangDoor', 'CC_nodeHang1');
export const loseAsTheKeepersSon = crossIn('CC_nodeHangLittleMonster');
