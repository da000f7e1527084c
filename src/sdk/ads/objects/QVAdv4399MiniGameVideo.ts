import { h5api } from '@/portal/h5api';
import { myAD } from '@/portal/myAD';
import { QVConsts } from '../../core/consts/QVConsts';
import { sdk } from '../../core/run';
import { attempt, QVLog } from '../../core/services/QVLog';
import { QVTimer } from '../../core/services/QVTimer';
import { ownError, type ShowData, typeExp } from '../adTypes';
import { QVAdv4399MiniGame } from './QVAdv4399MiniGame';
import { QVAdvObjectBase } from './QVAdvObjectBase';
import { QVAdvTimeOut } from './QVAdvTimeOut';

const NAME = 'QVAdv4399MiniGameVideo';
/** Keeps the channel's information back until the portal is there. */
const FLAG = '4399_adv_valid_count';
/** Seconds between two looks for the portal. */
const PORTAL_POLL = 0.1;
/** Milliseconds of silence after which a video counts as failed; the usual 30 s would cut real ones short. */
const LONGEST_VIDEO = 90_000;

/** The rewarded video, played by the publishing kit. It loads when it is shown. */
export class QVAdv4399MiniGameVideo extends QVAdvObjectBase {
  readonly className = NAME;

  constructor(arg: string) {
    super(arg, typeExp.video, `${NAME}_${arg}`);
    this.statisticsAdvertiser = QVAdv4399MiniGame.NORMAL_ADVERTISER;
    this.setSupportLoadType = [QVConsts.ADV_LOAD_TYPE_UNPRELOAD];
    this.setLoadType = QVConsts.ADV_LOAD_TYPE_UNPRELOAD;
  }

  protected getMainClassName(): string {
    return QVAdv4399MiniGame.NAME;
  }

  protected initAdv(): void {
    if (!this.getSupportLoadType.includes(this.getLoadType!)) {
      QVLog.console.log(`${NAME}-initAdv-当前加载类型${this.getLoadType}模块不支持`);
    }
    this.preLoadState = QVConsts.ADV_PRELOAD_STATE_READY;
    if (h5api()) return;
    sdk().channelInfo.addPreparationFlag(FLAG);
    QVTimer.callLoop(PORTAL_POLL, (timer) => {
      if (!h5api() && !this.isDispose) return;
      timer.stop();
      this.requestAdvValidCount();
    });
  }

  /** The portal has no count of videos to tell, so there is nothing more to wait for. */
  requestAdvValidCount(): void {
    QVLog.console.log('requestAdvValidCount');
    sdk().channelInfo.removePreparationFlag(FLAG);
  }

  /** Whoever has watched to the end is rewarded, once, even after the video was given up on. */
  showAdv(showData: ShowData): void {
    this.showData = showData;
    const { advKey } = this;
    const { advManager } = sdk();
    let state: 'playing' | 'failed' | 'watched' = 'playing';
    const timeOut = new QVAdvTimeOut(() => fail(QVConsts.ADV_FAIL_TIP_NOAD), LONGEST_VIDEO);
    const fail = (msg: string) => {
      if (state !== 'playing') return;
      state = 'failed';
      timeOut.destroyTimeOutTask();
      advManager.onAdvObjectLifeCycleFail(advKey, ownError(msg), showData);
    };
    const finish = () => {
      if (state === 'watched') return;
      state = 'watched';
      timeOut.destroyTimeOutTask();
      advManager.onAdvObjectLifeCycleShow(advKey, QVConsts.ADV_RESULT_MSG_SUCCESS, showData);
      advManager.onAdvObjectLifeCycleClose(advKey, showData);
    };
    const play = () => {
      const bPlays = myAD.showVideo(finish, () => fail(QVConsts.ADV_VIDEO_PLAY_FAIL_MSG));
      if (!bPlays) fail(QVConsts.ADV_FAIL_TIP_BUSY);
    };
    timeOut.createTimeOutTask();
    if (!attempt('myAD.showVideo has exception!', play)) fail(QVConsts.ADV_FAIL_TIP_NOAD);
  }
}
