/*
 * Shows the title screen and decides which of its buttons can be seen. Once the resource is
 * loaded, the parts are filled from the managers, the entrance is played and the listeners are
 * registered; from then on a message runs again just the refresh method it concerns. Those methods
 * read the managers afresh, and the scene itself remembers little more than a successful share.
 * The entrance staggers the buttons that are active, so visibility has to be settled before it
 * starts. Taps open dialogs, call the SDK or lead to a chooser, for some kinds by way of an unlock
 * dialog.
 */
import { backOut, call, delay, Label, moveTo, type Node, scaleTo, seq } from '@/engine';
import {
  bind,
  CustomTween,
  type EventTouchEx,
  SceneBase,
  ScleableButton,
  StageType,
} from '@/framework';
import { mgrGame } from '@/level/mgrGame';
import { KINDS, openChooser } from '@/player/progress/kinds';
import { mgrStage } from '@/player/progress/mgrStage';
import { mgrAd } from '@/shell/ads/mgrAd';
import { mgrChannel } from '@/shell/bridge/mgrChannel';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { mgrVideoRecorder } from '@/shell/bridge/mgrVideoRecorder';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { createView } from '@/shell/frame/createView';
import { lightSky } from '@/shell/kit/lightSky';
import { mgrSound } from '@/shell/sound/mgrSound';
import { mgrCop } from '@/shell/tables/mgrCop';
import { closeGridOf, openGridFor } from '../gridAds';

const SOUND_MUSIC = 1;
/** What the start button opens; it shall stand at once. */
const CHOOSER = [
  ...['dialog/vStageChooseDialog', 'node/vStageChoosePage', 'node/vStageChooseItem'].map(
    (name) => ({ assetType: 'prefab', path: `view/${name}` }),
  ),
  ...[
    ...['background', 'ledge', 'page', 'stage', 'stageDone', 'stageLocked', 'stageNow'].map(
      (name) => `choose/${name}`,
    ),
    ...['choose/world', 'choose/worldOn', 'common/lock', 'common/plate', 'common/btnBack'],
  ].map((name) => ({ assetType: 'picture', path: `2d/ui/${name}` })),
];

/**
 * The same id as advId in vEnergyLimitlessDialog. The two have to agree, or the button would be
 * shown for a video that the dialog doesn't ask for.
 */
const LIMITLESS_VIDEO = 'video_vEnergyLimitlessDialog';

/** At the left there is room for so many buttons below each other. More stand in two columns. */
const SIDE_BUTTONS = 5;
/** Pixels of one column, and of two. */
const SIDE_WIDTHS = [84, 172];

/**
 * Just the number 1 switches a feature on; any other value leaves its button hidden.
 */
const isOn = (key: string) => mgrCop.getNumberValue(key) === 1;

/** The title screen: the way into every kind of stages, and to whatever else the channel has. */
export class vHubScene extends SceneBase {
  nodeLeftTop = bind();
  nodeLayoutLeft = bind();
  nodeRightBottom = bind();
  nodeLayoutRight = bind();

  buttonBegin = bind(ScleableButton, this.onTouchButtonBegin);
  buttonSetting = bind(ScleableButton, this.onTouchButtonSetting);
  buttonEnergyLimitless = bind(ScleableButton, this.onTouchButtonEnergyLimitless);
  buttonShare = bind(ScleableButton, this.onTouchButtonShare);
  buttonAddToDesk = bind(ScleableButton, this.onTouchButtonAddToDesk);
  buttonVideoRecord = bind(ScleableButton, this.onTouchButtonVideoRecord);
  buttonWelfare = bind(ScleableButton, this.onTouchButtonWelfare);
  buttonJumpLeisureSubject = bind(ScleableButton, this.onTouchButtonJumpLeisureSubject);
  buttonZQ = bind(ScleableButton, this.onTouchButtonZQ);
  buttonAdvActivity = bind(ScleableButton, this.onTouchButtonAdvActivity);
  buttonFollow = bind(ScleableButton, this.onTouchButtonFollow);
  buttonStageIWanner = bind(ScleableButton, this.onTouchButtonStageIWanner);
  buttonStageLine = bind(ScleableButton, this.onTouchButtonStageLine);
  buttonStagePointLine = bind(ScleableButton, this.onTouchButtonStagePointLine);
  buttonStageDFinder = bind(ScleableButton, this.onTouchButtonStageDFinder);
  buttonStagePFinder = bind(ScleableButton, this.onTouchButtonStagePFinder);
  buttonStagePuzzle = bind(ScleableButton, this.onTouchButtonStagePuzzle);
  buttonStageWordGame = bind(ScleableButton, this.onTouchButtonStageWordGame);

  /**
   * Visibility and entrance use different fields: _refreshKinds switches these nodes by active,
   * while slideHome moves the nodes of the button fields.
   */
  nodeBtnBegin = bind();
  nodeBtnEnergyLimitless = bind();
  nodeBtnStagePointLine = bind();
  nodeBtnStageIWanner = bind();
  nodeBtnStageLine = bind();
  nodeBtnStageDFinder = bind();
  nodeBtnStagePFinder = bind();
  nodeBtnStagePuzzle = bind();
  nodeBtnStageWordGame = bind();
  /**
   * These three have no button field and no handler here; _refreshKinds keeps them hidden.
   */
  nodeBtnStageGirl = bind();
  nodeBtnStageMonster = bind();
  nodeBtnStageDifficulty = bind();

  labelVideoRecord = bind(Label);
  labelZQ = bind(Label);
  nodeLogo = bind();
  nodeLogo1 = bind();
  nodeLogo2 = bind();
  nodeMoon = bind();
  nodeStar1 = bind();
  nodeStar2 = bind();
  nodeYanhua1 = bind();
  nodeYanhua2 = bind();
  nodeTitleBar = bind();
  nodeFollow = bind();
  nodeJumpOtherGame = bind();

  /** Once is enough for one visit. */
  _hadShare = false;

  override _getResourceName(): string {
    return 'scene/vHubScene';
  }

  /** Rests while a chooser covers it. */
  override isFullscreenView(): boolean {
    return true;
  }

  override onLoad(): void {
    super.onLoad();
    mgrGame.resetMap025Arr();
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    mgrSound.play(SOUND_MUSIC);
    // The answer comes as a message that runs refreshFollow. That method is also called directly
    // below, so the follow node has a definite state before any message arrives.
    mgrSdk.getFollowOfficialAccountState();
    this.refreshVideoRecord();
    this.refreshBtns();
    this.energyAbout();
    // Has to follow refreshBtns and energyAbout: uiFadeIn counts the active buttons to work out
    // its delays, and would give wrong ones to buttons switched afterwards.
    this.uiFadeIn();
    this.refreshLogo();
    this.refreshFollow();
    // Opened in the name of this scene; onDestroy closes it by the same key.
    openGridFor(this, 1, 0.01, 0.9, 'game_left_single');
    // Nothing waits for these, hence the empty callback. The list only spares the player a delay
    // at the first tap on the start button.
    mgrDirector.preloadRess(CHOOSER, () => {});
    // The methods are handed over unbound, yet they use this, so they rely on being called on the
    // scene. Several messages share one method, which is fine because each refresh can be repeated
    // without piling anything up.
    this.registerListeners({
      MSG_SDK_SHARE_RESULT: this.onMsgShareResult,
      MSG_VIDEO_RECORDER_STATE_CHANGE: this.refreshVideoRecord,
      MSG_SHORT_CUT_STATE_CHANGED: this.refreshBtns,
      MSG_SDK_INSTALL_SHORT_CUT_SUC: this.refreshBtns,
      MSG_SDK_CHANNEL_INFO_RESULT: this.refreshBtns,
      MSG_ENERGY_LIMITLESS_BEGIN: this.energyAbout,
      MSG_ENERGY_LIMITLESS_FINISH: this.energyAbout,
      MSG_SDK_BASE_CHANNEL_INFO_CHANGED: this.refreshLogo,
      GET_FOLLOW_OFFICIAL_ACCOUNT_STATE_SUC: this.refreshFollow,
      FOLLOW_OFFICIAL_ACCOUNT_SUC: this.refreshFollow,
    });
  }

  override onDestroy(): void {
    super.onDestroy();
    closeGridOf(this);
  }

  // --- what is offered

  refreshBtns(): void {
    // Visibility is worked out anew at each call, so this may run at any time and in answer to any
    // message.
    this._refreshOtherGame();
    this.buttonWelfare.node.active = mgrChannel.canGameWelware();
    this.buttonZQ.node.active = isOn('b_advanced_setting');
    this.labelZQ.text = mgrChannel.isChannelQQ() ? '用户与隐私' : '隐私政策';
    this.buttonAdvActivity.node.active = isOn('b_open_adv_activity');
    this.buttonVideoRecord.node.active = mgrChannel.canUseVideoRecord();
    this.buttonAddToDesk.node.active = mgrChannel.canInstallShortcut();
    this.buttonJumpLeisureSubject.node.active = mgrChannel._isJumpLeisureEnabled;
    this.buttonShare.node.active = mgrChannel.canShare() && !this._hadShare;
    // Counts active children, so it has to come after the assignments above.
    this._fitSide();
    this._refreshKinds();
  }

  private _fitSide(): void {
    // Hidden buttons take no room and don't count. With 5 active the width is 84; a sixth makes it
    // 172, enough for a second column.
    const count = this.nodeLayoutLeft.children.filter(({ active }) => active).length;
    this.nodeLayoutLeft.width = SIDE_WIDTHS[count > SIDE_BUTTONS ? 1 : 0];
  }

  private _refreshKinds(): void {
    this.nodeBtnStageGirl.active = false;
    this.nodeBtnStageMonster.active = false;
    this.nodeBtnStageDifficulty.active = false;
    // These three are shown whatever the ads say. A locked point_line kind is dealt with at the
    // tap, by enterKind.
    this.nodeBtnStageIWanner.active = true;
    this.nodeBtnStageLine.active = true;
    this.nodeBtnStagePointLine.active = true;
    // These four depend on their own videos, so each may come and go between two refreshes.
    this.nodeBtnStageDFinder.active = isOffered(StageType.dfinder);
    this.nodeBtnStagePFinder.active = isOffered(StageType.pfinder);
    this.nodeBtnStagePuzzle.active = isOffered(StageType.puzzle);
    this.nodeBtnStageWordGame.active = isOffered(StageType.word_game);
  }

  private _refreshOtherGame(): void {
    const holder = this.nodeJumpOtherGame;
    holder.active = mgrChannel.canGameInterPush1();
    // The icon is made once and kept: later refreshes only switch its holder. If createView gives
    // nothing, the holder stays empty and the next refresh tries again.
    if (!holder.active || holder.children.length) return;
    const icon = createView('vJumpOtherGame');
    if (icon) holder.addChild(icon);
  }

  energyAbout(): void {
    // The energy messages bring us here repeatedly; the check for children keeps a second title
    // bar from being added.
    if (!this.nodeTitleBar.children.length && mgrGame.isOpenEnergy()) {
      this.nodeTitleBar.addChild(createView('vTitleBar')!);
    }
    // Three things must hold: the feature is open, the limitless time isn't already running, and
    // its video can be had. So the button goes when the time begins and may return when it
    // finishes.
    this.nodeBtnEnergyLimitless.active =
      mgrGame.isOpenEnergyLimitless() &&
      !mgrGame.isEnergyLimitless() &&
      mgrAd.preCheckAdNoCd(LIMITLESS_VIDEO);
    // Called here too, because the energy messages reach this method without passing through
    // refreshBtns.
    this._fitSide();
  }

  refreshFollow(): void {
    this.nodeFollow.active = mgrChannel.canFollow();
  }

  refreshVideoRecord(): void {
    this.labelVideoRecord.text = mgrVideoRecorder.getButtonText();
  }

  refreshLogo(): void {
    // Without channel info the comparison is false and the first logo is shown, so exactly one
    // logo is active in either case.
    const bOtherName = mgrSdk.getBaseChannelInfo()?.gameName === 'Brindlecove';
    this.nodeLogo1.active = !bOtherName;
    this.nodeLogo2.active = bOtherName;
  }

  onMsgShareResult({ bSuccessful }: { bSuccessful: boolean }): void {
    // A failed or cancelled share changes nothing, and the button stays for another try.
    if (!bSuccessful) return;
    this._hadShare = true;
    this.refreshBtns();
  }

  // --- entrance

  uiFadeIn(): void {
    const { nodeLogo, nodeMoon, nodeStar1, nodeStar2, nodeYanhua1, nodeYanhua2 } = this;
    // Hidden by scale rather than by active, so that the later steps can grow them or switch them
    // off.
    for (const node of [nodeMoon, nodeStar1, nodeStar2, nodeYanhua1, nodeYanhua2]) node.scale = 0;
    this.nodeBtnBegin.scale = 0;
    this.nodeBtnEnergyLimitless.scale = 0;

    // Only buttons that are active now get a place in the row. One that is switched on later was
    // never shrunk here and so appears at its full size. The energy button is left out because
    // uiFadeIn1 pops it up; two runs would fight over its scale.
    const buttons = [this.nodeLayoutLeft, this.nodeLayoutRight]
      .flatMap(({ children }) => children)
      .filter((button) => button.active && button !== this.nodeBtnEnergyLimitless);
    // Left buttons come first, then the right ones, 0.2 seconds apart: three of them start at 0.5,
    // 0.7 and 0.9.
    for (const [i, button] of buttons.entries()) popUp(button, 0.5 + 0.2 * i);
    slideHome(this.buttonFollow.node, 150, 0.3);
    // Starts one step after the last popped button: with three of them at 0.5 + 0.2 * 3 = 1.1
    // seconds.
    slideHome(this.buttonStageIWanner.node, -250, 0.5 + 0.2 * buttons.length);
    slideHome(this.buttonStageDFinder.node, -250, 0.5 + 0.2 * buttons.length);
    // The pulse begins only when the slide has ended.
    const beckon = () => CustomTween.scaleForever(this.nodeBtnStagePointLine);
    slideHome(this.buttonStagePointLine.node, -250, 0.5, beckon);

    // The resting place is read before the logo is lifted by a full screen height; read
    // afterwards, it would make the logo land out of sight.
    const { x, y } = nodeLogo;
    nodeLogo.y = y + mgrDirector.fullHeight;
    const land = moveTo(0.3, x, y).ease(backOut);
    nodeLogo.runAction(
      seq(
        land,
        call(() => this.uiFadeIn1()),
      ),
    );
  }

  /** The logo has landed. */
  uiFadeIn1(): void {
    lightSky(this.nodeMoon, this.nodeStar1, this.nodeStar2);
    this.nodeYanhua1.active = false;
    this.nodeYanhua2.active = false;
    // Pulses only after it has reached full size, since both change the scale.
    popUp(this.nodeBtnBegin, 0.3, (button) => CustomTween.scaleForever(button, 0.7, 0.03));
    // Also while it is hidden: it may be offered later.
    popUp(this.nodeBtnEnergyLimitless, 0.5);
  }

  // --- buttons

  onTouchButtonBegin(event: EventTouchEx): void {
    // As in the other handlers below, touch events that aren't clicks pass without effect.
    if (event.isClick()) mgrDirector.openDialog('vStageChooseDialog');
  }

  onTouchButtonSetting(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vSettingDialog');
  }

  onTouchButtonEnergyLimitless(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vEnergyLimitlessDialog');
  }

  onTouchButtonShare(event: EventTouchEx): void {
    // Nothing is hidden yet: the result comes as MSG_SDK_SHARE_RESULT, and onMsgShareResult acts
    // on it.
    if (event.isClick()) mgrSdk.openShare();
  }

  onTouchButtonAddToDesk(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.installShortcut();
  }

  onTouchButtonVideoRecord(event: EventTouchEx): void {
    // The label isn't changed here; the recorder's state message runs refreshVideoRecord.
    if (event.isClick()) mgrVideoRecorder.onButtonTapped();
  }

  onTouchButtonWelfare(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vWelfareDialog');
  }

  onTouchButtonJumpLeisureSubject(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.openMoreWonderful();
  }

  onTouchButtonZQ(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.openAdvancedSetting();
  }

  onTouchButtonAdvActivity(event: EventTouchEx): void {
    if (event.isClick()) mgrDirector.openDialog('vAdvActivityDialog');
  }

  onTouchButtonFollow(event: EventTouchEx): void {
    if (event.isClick()) mgrSdk.followOfficialAccount();
  }

  onTouchButtonStageIWanner(event: EventTouchEx): void {
    // Goes straight to the chooser, as the line kind does, with no look at a lock.
    if (event.isClick()) openChooser(StageType.iwanner);
  }

  onTouchButtonStageLine(event: EventTouchEx): void {
    if (event.isClick()) openChooser(StageType.line);
  }

  onTouchButtonStagePointLine(event: EventTouchEx): void {
    // The button is shown even while the kind is locked, so enterKind has to choose between
    // chooser and unlock dialog.
    if (event.isClick()) enterKind(StageType.point_line);
  }

  onTouchButtonStageDFinder(event: EventTouchEx): void {
    if (event.isClick()) enterKind(StageType.dfinder);
  }

  onTouchButtonStagePFinder(event: EventTouchEx): void {
    if (event.isClick()) enterKind(StageType.pfinder);
  }

  onTouchButtonStagePuzzle(event: EventTouchEx): void {
    if (event.isClick()) enterKind(StageType.puzzle);
  }

  onTouchButtonStageWordGame(event: EventTouchEx): void {
    if (event.isClick()) enterKind(StageType.word_game);
  }
}

/** These kinds stand in the hub only while their video can be had. */
const isOffered = (stageType: StageType) => mgrAd.preCheckAdNoCd(KINDS[stageType].unlockVideo);

/**
 * The lock is read at the tap, so a kind unlocked since the last refresh opens at once. The unlock
 * dialog gets the kind as context, to know what it offers.
 */
function enterKind(stageType: StageType): void {
  if (mgrStage.isStageTypeUnlocked(stageType)) openChooser(stageType);
  else mgrDirector.openDialog('vStageSpecialUnlockDialog', { stageType });
}

/**
 * Shrinks the node at once, so it can't be seen during the wait, then grows it to 1 in 0.3
 * seconds; backOut shoots a little past that before settling. The optional step runs after the
 * growth.
 */
function popUp(node: Node, wait: number, then?: (node: Node) => void): void {
  node.scale = 0;
  node.runAction(
    seq(
      delay(wait),
      scaleTo(0.3, 1).ease(backOut),
      call(() => then?.(node)),
    ),
  );
}

/**
 * Puts the node at the given height at once and brings it to y = 0 after the wait. The target x is
 * read when this is called, not when the move starts, so the node should already stand in its
 * column.
 */
function slideHome(node: Node, from: number, wait: number, then = () => {}): void {
  node.y = from;
  node.runAction(seq(delay(wait), moveTo(0.3, node.x, 0).ease(backOut), call(then)));
}
