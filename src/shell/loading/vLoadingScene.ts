import {
  backOut,
  call,
  delay,
  fadeIn,
  fadeOut,
  forever,
  getHost,
  Label,
  moveTo,
  physics,
  seq,
} from '@/engine';
import {
  bind,
  DialogBase,
  type EventTouchEx,
  type PreloadEntry,
  registerTouchHandler,
  SceneBase,
  ScleableButton,
  services,
  Timer,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { above } from '../above';
import type { BaseChannelInfo } from '../bridge/ChannelInfo';
import { mgrChannel } from '../bridge/mgrChannel';
import { mgrNative } from '../bridge/mgrNative';
import { mgrSdk } from '../bridge/mgrSdk';
import { mgrDirector } from '../director/mgrDirector';
import { lightSky } from '../kit/lightSky';
import { mgrSound } from '../sound/mgrSound';
import type { DownloadProgress, UpdaterMessage } from '../updater/PatchInfo';
import { hideLoadingTip, showLoadingTip } from '../widgets/loadingTip';
import { loadGame } from './loadGame';

/** Seconds in which the hero crosses the screen. */
const CROSSING = 2.4;
const SOUND_MUSIC = 1;
const SOUND_CLICK = 101;
/** Jump, door, win and loss. */
const OFTEN_HEARD = [SOUND_CLICK, 102, 103, 104, 105];
const AGE_NOTICE = 'vAgeTipDialog';

/** What the player reads while a native build brings itself up to date. */
const UPDATER_CAPTIONS: Partial<Record<UpdaterMessage, string>> = {
  UPDATER_UI_MSG_GET_VERSION: '准备中...',
  UPDATER_UI_MSG_DOWNLOAD_PROGRESS: '舞台建设中...',
  UPDATER_UI_MSG_DOWNLOAD_SUCCESS: '准备完成',
};

/** Shows the title while the game loads, then leads into the hub, or into the first level on the first launch. */
export class vLoadingScene extends SceneBase {
  nodeLogo = bind();
  nodeLogo1 = bind();
  nodeLogo2 = bind();
  buttonAgeTip = bind(ScleableButton, this.onTouchButtonAgeTip);
  nodeMask = bind();
  nodeInformation = bind(Label);
  labelProgress = bind(Label);
  nodeProgress = bind();
  nodeMoon = bind();
  nodeStar1 = bind();
  nodeStar2 = bind();
  nodeYanhua1 = bind();
  nodeYanhua2 = bind();
  nodeWordTip = bind();

  /** The crossing and the loading: when both have ended the game begins. */
  private _bFinishCount = 0;
  private _bStartedGame = false;
  /** There is something to tell; a game that may not begin yet has nothing. */
  private _bBusy = false;
  beginTime = 0;
  private _permission: Timer | null = null;

  override _getResourceName(): string {
    return 'scene/vLoadingScene';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      MSG_SDK_BASE_CHANNEL_INFO_CHANGED: this.onMsgBaseChannelInfo,
      MSG_DIALOG_CLOSE: this._tryStartGame,
    });
    this.nodeMask.active = false;
    this._playIntro();
    this._showChannel(mgrSdk.getBaseChannelInfo());
  }

  // --- intro

  private _playIntro(): void {
    const sky = [this.nodeMoon, this.nodeStar1, this.nodeStar2, this.nodeYanhua1, this.nodeYanhua2];
    for (const node of sky) node.scale = 0;
    this.nodeProgress.x = -this._outside;
    const { x, y } = this.nodeLogo;
    this.nodeLogo.y = y + services.screen.fullHeight;
    const land = moveTo(0.3, x, y).ease(backOut);
    this.nodeLogo.runAction(
      seq(
        land,
        call(() => this._onLogoLanded()),
      ),
    );
  }

  private _onLogoLanded(): void {
    lightSky(this.nodeMoon, this.nodeStar1, this.nodeStar2);
    this.labelProgress.node.active = false;
    this._awaitPermission();
    const cross = moveTo(CROSSING, this._outside, this.nodeProgress.y);
    this.nodeProgress.runAction(
      seq(
        cross,
        call(() => this._onCrossed()),
      ),
    );
  }

  /** The hero keeps the player company as long as he can; after that only the truth helps. */
  private _onCrossed(): void {
    this.labelProgress.node.active = this._bBusy;
    this._countFinish();
  }

  private _tellProgress(): void {
    this._bBusy = true;
    if (this._bFinishCount > 0) this.labelProgress.node.active = true;
  }

  /** Where the hero is just out of sight. */
  private get _outside(): number {
    return (services.screen.fullWidth + this.nodeProgress.width) / 2;
  }

  // --- loading

  /** Once, whoever asks for it. */
  private _awaitPermission(): void {
    const ask = (timer: Timer) => {
      if (!mgrNative.isAllowStartGame()) return;
      timer.stop();
      this._load();
    };
    this._permission ??= Timer.callLoop(0.05, ask, this);
  }

  private _load(): void {
    this.beginTime = Tools.time();
    this._tellProgress();
    loadGame(() => {
      showLoadingTip('vloadingScene', null, 0);
      mgrDirector.preloadRess(
        preloads(),
        () => this._onLoaded(),
        (done, total) => this._showProgress(done / total),
      );
    });
  }

  private _showProgress(share: number): void {
    if (this.isValid) this.labelProgress.text = `${Math.floor(100 * share)}%`;
  }

  private _onLoaded(): void {
    hideLoadingTip('vloadingScene');
    if (!this.isValid) return;
    ScleableButton.setSoundPlayHandler(() => mgrSound.play(SOUND_CLICK));
    // A sound is made when it is first asked for, and comes late that once.
    for (const soundId of OFTEN_HEARD) mgrSound.preload(soundId);
    const milliseconds = Math.round(1000 * (Tools.time() - this.beginTime));
    getHost().log('log', `loading finish, 用时 ${milliseconds} ms`);
    mgrSdk.onLoadingComplete();
    this._countFinish();
  }

  // --- into the game

  private _countFinish(): void {
    this._bFinishCount++;
    this._tryStartGame();
  }

  /** Whoever reads the notice is not interrupted. */
  private _tryStartGame(): void {
    if (this._bStartedGame || this._bFinishCount < 2 || DialogBase.CUR_VIEWS[AGE_NOTICE]) return;
    this._bStartedGame = true;
    this.labelProgress.node.active = false;
    if (isOnHuawei()) this._awaitTap();
    else this._enterGame();
  }

  private _awaitTap(): void {
    this.nodeMask.active = true;
    const blink = seq(delay(1), fadeOut(0.5), fadeIn(0.5), delay(2));
    this.nodeWordTip.runAction(forever(blink));
    registerTouchHandler(this.nodeMask, (event) => {
      if (event.name !== 'ended') return;
      unregisterTouchHandler(this.nodeMask);
      this.nodeMask.active = false;
      this._enterGame();
    });
  }

  private _enterGame(): void {
    mgrSdk.getShortcutState();
    physics.enabled = true;
    if (above.game.isEnterHub()) {
      mgrDirector.warpSceneWithEffect('vHubScene', { bFromLoadingScene: true });
    } else {
      mgrDirector.warpSceneWithEffect('vGameScene', { stageId: above.stage.getCurStageId() });
      above.game.setEnterHub();
    }
    mgrSound.play(SOUND_MUSIC);
  }

  // --- the updater of native builds

  onUiMsg(message: UpdaterMessage, data?: DownloadProgress): void {
    if (message === 'UPDATER_UI_MSG_PLAY_LOGO_BEGIN') this.nodeResource.active = false;
    if (message === 'UPDATER_UI_MSG_PLAY_LOGO_END') this.nodeResource.active = true;
    if (message === 'UPDATER_UI_MSG_ENTER_NEXT_SCENE') this._awaitPermission();
    if (message === 'UPDATER_UI_MSG_DOWNLOAD_PROGRESS' && !data) return;
    const caption = UPDATER_CAPTIONS[message];
    if (!caption) return;
    this.labelProgress.text = caption;
    this._tellProgress();
  }

  // --- channel

  onTouchButtonAgeTip(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog(AGE_NOTICE);
  }

  onMsgBaseChannelInfo({ baseChannelInfo }: { baseChannelInfo: BaseChannelInfo }): void {
    this._showChannel(baseChannelInfo);
  }

  private _showChannel(info: BaseChannelInfo | null): void {
    const bOtherName = info?.gameName === 'Brindlecove';
    this.nodeLogo1.active = !bOtherName;
    this.nodeLogo2.active = bOtherName;
    this.buttonAgeTip.node.active = !!info?.isShowAgeLevelInfo;
    this.nodeInformation.node.active = !!info?.isShowLicenceInfo;
    this.nodeInformation.text = info?.licenceInfo ?? '';
  }
}

/** The channel's own name is told after the loading, which may be too late; what the SDK says at first has it, too. */
function isOnHuawei(): boolean {
  const appName = mgrSdk.getBaseChannelInfo()?.appName.toLowerCase();
  return appName === 'huawei' || mgrChannel.isChannelHuawei();
}

/** What the first screens need. */
function preloads(): PreloadEntry[] {
  const level = above.stage.getCurMapName();
  const list = [
    ['clip', '2d/animation/defaultDialogOpen'],
    ['clip', '2d/animation/defaultDialogClose'],
    ['prefab', 'view/node/vNativeBanner'],
    ['spine', 'quibbet'],
    ['spine', 'men'],
    ['spine', 'ui_qiaomen'],
    ['prefab', 'view/scene/vHubScene'],
    ['prefab', 'view/scene/vGameScene'],
    ['picture', '2d/ui/ad/a02'],
    ['picture', '2d/ui/ad/a03'],
  ];
  if (level) list.push(['code', level], ['prefab', `view/map/${level}`]);
  return list.map(([assetType, path]) => ({ assetType, path }));
}
