import { expectPortal, H5API_SUCCESS, type H5api, h5api, type RankEntry } from '@/portal/h5api';
import { QVAdv4399MiniGame } from '../../ads/objects/QVAdv4399MiniGame';
import { QVAdv4399MiniGameShare } from '../../ads/objects/QVAdv4399MiniGameShare';
import { QVAdv4399MiniGameVideo } from '../../ads/objects/QVAdv4399MiniGameVideo';
import type { QVAdvObjectBase } from '../../ads/objects/QVAdvObjectBase';
import type { QVEvent } from '../bus/QVEvent';
import { bus, serveCommand } from '../bus/QVEventDispatcher';
import { QVConfig } from '../config/QVConfig';
import { QVConsts } from '../consts/QVConsts';
import { sdk } from '../run';
import { QVLog } from '../services/QVLog';
import { QVTimer } from '../services/QVTimer';
import { isSafeAddress } from '../tools/addresses';
import { QVTools } from '../tools/QVTools';
import { type Fields, integerOf, isTable, numberOf, textOf, toArray } from '../tools/values';
import { QVChannelModuleWebmobileBase } from './QVChannelModuleWebmobileBase';
import { withPortal } from './withPortal';

const CHANNEL = '4399minigame';
const SCRIPT_PATH = '/h5mini-2.0/h5api-interface.php';
/** Seconds between two looks for the portal's script, and how many looks a login is worth. */
const LOGIN_POLL = 0.1;
const LOGIN_LOOKS = 30;
const BOARD_LENGTH = 200;

/** Answers one command, once: the portal may call back twice, or throw after it has called back. */
function answerTo(result: string): (data: Fields) => void {
  let bAnswered = false;
  return (data) => {
    if (!bAnswered) sdk().response(result, data);
    bAnswered = true;
  };
}

const AD_CLASSES = new Map<string, new (arg: string) => QVAdvObjectBase>([
  ['QVAdv4399MiniGameShare', QVAdv4399MiniGameShare],
  ['QVAdv4399MiniGameVideo', QVAdv4399MiniGameVideo],
]);

/** The portal: its login, its sharing, its board and its ads. Without its host, a plain page stands in. */
export class QVModule4399MiniGame extends QVChannelModuleWebmobileBase {
  /** The portal's id of the player, once he has logged in. */
  channelUserId: string | null = null;

  override init(): void {
    super.init();
    this.initSdk();
    const priority = QVConsts.PRIORITY_NONE;
    serveCommand(QVConsts.CMD_USER_LOGIN, priority, (event) => this.onCmdUserLogin(event));
    serveCommand(QVConsts.CMD_USER_IS_LOGIN, priority, () => this.onCmdUserIsLogin());
    serveCommand(QVConsts.CMD_OPEN_SHARE, priority, (event) => this.onCmdOpenShare(event));
    serveCommand(QVConsts.CMD_GET_RANK_DATA, priority, () => this.onCmdGetRankData());
    serveCommand(QVConsts.CMD_SAVE_RANK_DATA, priority, (event) => this.onCmdSaveRankData(event));
  }

  initSdk(): void {
    const { getNumber, getText } = QVConfig;
    const host = getText('s_sdk_portal_host');
    expectPortal(!!host);
    if (host) loadPortalScript(host);
    Object.assign(sdk().channelInfo, {
      channelName: CHANNEL,
      appName: CHANNEL,
      uuid: this.sdkUserId,
      isShareEnabled: getNumber('i_sdk_share_mode') !== 0,
      isPayEnabled: getNumber('i_sdk_pay_mode') !== 0,
      isUseSdkRank: getNumber('i_sdk_sdk_rank_mode') !== 0,
      copChannelId: getText('s_sdk_cop_channel_id'),
      is4399Watermark: !!host,
    });
  }

  // --- ads

  override getSubAdModuleClassName(): string[] {
    return [...AD_CLASSES.keys()];
  }

  override getAdMainClassName(): string {
    return QVAdv4399MiniGame.NAME;
  }

  override createSubAdObj(className: string, arg: string): QVAdvObjectBase | null {
    const AdClass = AD_CLASSES.get(className);
    if (!AdClass) return null;
    const object = new AdClass(arg);
    sdk().advManager.updateAdvKeyObjMap(object.advKey, object);
    return object;
  }

  override createMainAdObj(): QVAdv4399MiniGame {
    return new QVAdv4399MiniGame();
  }

  // --- login and sharing

  onCmdUserLogin({ data: { userData = '' } }: QVEvent): void {
    const answer = answerTo(QVConsts.CMD_USER_LOGIN_RESULT);
    withPortal(
      (portal) =>
        this._login(portal, () => {
          answer({ code: this.channelUserId || portal.isLogin() ? 1 : 0, userData });
        }),
      () => answer({ code: 0, userData }),
    );
  }

  private _login(portal: H5api, then: () => void): void {
    portal.login((user) => {
      this.channelUserId = textOf(user?.uId) || null;
      then();
    });
  }

  onCmdUserIsLogin(): void {
    const answer = answerTo(QVConsts.CMD_USER_IS_LOGIN_RESULT);
    QVTimer.callLoop(LOGIN_POLL, (timer) => {
      if (!h5api() && timer.count < LOGIN_LOOKS) return;
      timer.stop();
      withPortal(
        (portal) => answer({ code: portal.isLogin() ? 1 : 0 }),
        () => answer({ code: 0 }),
      );
    });
  }

  /** The portal does not tell how a share has ended. */
  onCmdOpenShare({ data: { userData = '' } }: QVEvent): void {
    const answer = answerTo(QVConsts.CMD_SHARE_RESULT);
    const share = (portal: H5api) => {
      const eventId = QVConfig.get('s_sdk_miniplay_user_open_share_event_id');
      bus().dispatch(QVConsts.CMD_SDK_CHANNEL_TALLYHUB_POST, [eventId]);
      portal.share();
      answer({ code: 1, msg: '分享成功！', userData });
      sdk().statisManager.reportShareSuccess(0);
    };
    withPortal(share, (msg) => answer({ code: 0, msg, userData }));
  }

  // --- the board

  onCmdGetRankData(): void {
    const answer = answerTo(QVConsts.CMD_GET_RANK_DATA_RESULT);
    const ask = () => this.requestRankData(answer);
    withPortal(
      (portal) => {
        if (!this.channelUserId && portal.isLogin()) this._login(portal, ask);
        else ask();
      },
      (msg) => answer(noBoard(msg)),
    );
  }

  requestRankData(answer = answerTo(QVConsts.CMD_GET_RANK_DATA_RESULT)): void {
    const fail = (msg: string) => answer(noBoard(msg));
    const ask = (portal: H5api) =>
      portal.getRanking(
        (board) => {
          if (board?.code !== H5API_SUCCESS) fail(`获取排行数据失败 ${integerOf(board?.code)}`);
          else withPortal(() => answer(this._boardOf(portal, board.data?.list)), fail);
        },
        1,
        BOARD_LENGTH,
      );
    withPortal(ask, fail);
  }

  private _boardOf(portal: H5api, entries?: RankEntry[]): Fields {
    const list: Record<number, string> = {};
    for (const { rank, uId, userName, score } of toArray(entries).filter(isTable)) {
      if (integerOf(rank) === -1) {
        QVLog.console.log('当前用户没有进入排行榜跳过.....');
        continue;
      }
      list[integerOf(rank)] = JSON.stringify({
        headUrl: portal.getUserAvatar(uId as string) || '',
        nickName: userName || '',
        userId: uId || 0,
        score: score || 0,
        selfFlag: textOf(uId) === this.channelUserId,
      });
    }
    return { code: 1, msg: '获取排行数据成功', list };
  }

  onCmdSaveRankData({ data }: QVEvent): void {
    const answer = answerTo(QVConsts.CMD_SAVE_RANK_DATA_RESULT);
    const submit = (portal: H5api) =>
      portal.submitRanking(numberOf(data.score), (result) => {
        if (result?.code === H5API_SUCCESS) answer({ code: 1, msg: '上传排行榜数据成功' });
        else answer({ code: 0, msg: '上传排行榜数据失败' });
      });
    withPortal(submit, (msg) => answer({ code: 0, msg }));
  }
}

const noBoard = (msg: string): Fields => ({ code: 0, msg, list: {} });

/** Nothing waits for it. A portal on this very machine, as tests have one, needs no encryption. */
function loadPortalScript(host: string): void {
  const scheme = isSafeAddress(`http://${host}`) ? 'http' : 'https';
  const onLoad = () => QVLog.console.log('QVModule4399MiniGame: h5api has loaded');
  const integrity = QVConfig.getText('s_sdk_portal_integrity');
  QVTools.loadJs(`${scheme}://${host}${SCRIPT_PATH}`, onLoad, false, integrity);
}
