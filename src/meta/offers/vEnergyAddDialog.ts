import { Const } from '@/framework';
import { mgrPlayer } from '@/player/items/mgrPlayer';
import { VideoOffer } from './VideoOffer';

declare module '@/framework' {
  interface Messages {
    /** The player had no energy and has some now: what he wanted to do can go on. */
    MSG_ENERGY_ADD: undefined;
  }
}

const REFILL = 10;

/** Energy for a video. */
export class vEnergyAddDialog extends VideoOffer {
  protected override readonly advId = 'video_vEnergyAddDialog';

  override _getResourceName(): string {
    return 'dialog/vEnergyAddDialog';
  }

  protected override grant(): void {
    mgrPlayer.addItemAmount(Const.ITEM_ID_ENERGY, REFILL, '视频补充体力');
    this.sendMsg('MSG_ENERGY_ADD');
  }
}
