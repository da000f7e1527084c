/*
 * Gives the SDK's other parts one place to ask for dialogs, ads, marks and the debug panel,
 * without caring whether the panels' code is there yet. Calls that open something go through
 * `_opens` and fetch the panels if needed; calls that close or change something go through
 * `_changes` and are dropped when no panels exist or are on their way. Both use the queue of
 * `PanelQueue`, so requests made during the fetch run in the order they were made. Tap codes lead
 * to the debug panel and the mark.
 */
import { AppEvent, app } from '@/engine';
import { BANNER_STYLE, EMBEDDED_STYLE, styleOf } from '../panels/adStyle';
import type { ButtonCallback, IMCPanel, NationAd, PanelItem, PickerRow } from '../panels/IMCPanel';
import { bus } from './bus/QVEventDispatcher';
import { QVConfig } from './config/QVConfig';
import { QVConsts } from './consts/QVConsts';
import { panelFrame } from './debug/panelFrame';
import { TapCodes } from './debug/TapCodes';
import { lend } from './lend';
import { PanelQueue } from './PanelQueue';
import { attempt } from './services/QVLog';
import { clampf } from './tools/numbers';
import { QVBase64 } from './tools/QVTools';
import { toArray } from './tools/values';

type Operation = keyof IMCPanel;

/**
 * Keeps a fraction within the screen: 1.5 becomes 1 and -0.2 becomes 0.
 */
const onScreen = (fraction: number) => clampf(fraction, 0, 1);
/**
 * Asks over the bus for the items of other parts. The cast checks nothing, so those who answer
 * must supply proper panel items.
 */
const collect = (type: string) => toArray(bus().dispatchWithReturn(type, {})) as PanelItem[];

/** The door through which the SDK's parts reach its panels. */
export class QVModuleCheckerManager extends PanelQueue {
  /** Lines on the screen that tell a tester what he has switched on, by who wrote them. */
  readonly debugInfos = new Map<string, string>();

  /**
   * Must be set before the two lent members below, which take their methods from it.
   */
  readonly tapCodes = new TapCodes({
    s_sdk_panel_code: () => this._showSections(),
    s_sdk_mark_code: () => this._showMark(),
  });

  readonly registerTouchListener = lend(this.tapCodes, 'registerTouchListener');
  readonly onTouchSpecialArea = lend(this.tapCodes, 'onTouchSpecialArea');

  init(): void {
    this.registerTouchListener();
    this.refreshDebugInfo();
    // The lines are shown anew whenever a scene has been launched.
    app.events.on(AppEvent.sceneLaunched, () => this.refreshDebugInfo());
  }

  // --- passed on as they are

  readonly showMsgTip = this._opens('showMsgTip');
  readonly _alertPrompt = this._opens('showPromptDialog');
  readonly alertPrivacy = this._opens('showPrivacyDialog');
  readonly showPrivacyContent = this._opens('showPrivacyContent');
  readonly showReferenceRect = this._opens('showReferenceRect');
  readonly showReferenceRectFromViewPoint = this._opens('showReferenceRectFromViewPoint');
  readonly showReferenceRectFromScale = this._opens('showReferenceRectFromScale');
  readonly showCompanyMark = this._opens('showCompanyMark');
  readonly showTranslucentView = this._opens('showTranslucentView');
  readonly showTovikConfigView = this._opens('showTovikConfigView');

  readonly closePanel = this._changes('close');
  readonly setItemText = this._changes('setItemText');
  readonly hideReferenceRect = this._changes('hideReferenceRect');
  readonly hideAllReferenceRects = this._changes('hideAllReferenceRects');
  readonly closeTranslucentView = this._changes('closeTranslucentView');
  readonly closeTovikConfigView = this._changes('closeTovikConfigView');
  readonly closeNationBanner = this._changes('closeNationBanner');
  readonly closeNationInter = this._changes('closeNationInter');
  readonly closeNationEmbedded = this._changes('closeNationEmbedded');

  /**
   * Makes a forwarder with the parameters of the named panel method; `Reflect.apply` keeps the
   * panel as its `this`. The forwarder returns nothing, as the call may run later. If the fetch
   * fails the call is lost, with no word to the caller.
   */
  private _opens<Name extends Operation>(name: Name) {
    return (...args: Parameters<IMCPanel[Name]>) =>
      this.getOrCreatePanel((panel) => Reflect.apply(panel[name], panel, args));
  }

  /**
   * While a fetch is running the call still waits its turn: a show followed by a close is carried
   * out as both, in that order.
   */
  private _changes<Name extends Operation>(name: Name) {
    return (...args: Parameters<IMCPanel[Name]>) =>
      this._ifPanel((panel) => Reflect.apply(panel[name], panel, args));
  }

  // --- dialogs

  alertPrompt(title: string, text: string, button: string, callback: ButtonCallback = null): void {
    this._alertPrompt(title, text, [button], [callback]);
  }

  alertPrompt2(
    title: string,
    text: string,
    firstButton: string,
    secondButton: string,
    firstCallback: ButtonCallback,
    secondCallback: ButtonCallback,
  ): void {
    // Buttons and callbacks are matched by position, so the two lists must keep the same order.
    this._alertPrompt(title, text, [firstButton, secondButton], [firstCallback, secondCallback]);
  }

  showPickerDialog<Value>(
    title: string,
    rows: PickerRow<Value>[],
    onPick: (value: Value) => void,
    bKeepOpen = false,
  ): void {
    // The panel handles values of unknown type; the cast relies on its handing back a value from
    // `rows`.
    this._opens('showPickerDialog')(title, rows, (value) => onPick(value as Value), bKeepOpen);
  }

  /** A text that is too long for a prompt, in rows of `pieceLength` characters. */
  showBigTextWithPickerDialog(title: string, text: string, pieceLength: number): void {
    // The `s` flag lets a piece run across line breaks, and `u` counts whole code points, so no
    // surrogate pair is cut. 25 characters with a `pieceLength` of 10 give rows of 10, 10 and 5.
    // An empty text matches nothing and gives no rows. `pieceLength` must be a whole number of at
    // least 1, or the pattern is invalid or matches wrongly.
    const pieces = text.match(new RegExp(`.{1,${pieceLength}}`, 'gsu')) ?? [];
    const rows = pieces.map((piece) => ({ text: piece, value: piece }));
    this.showPickerDialog(
      title,
      rows,
      (piece) => this.alertPrompt('完整内容', piece, '好的'),
      true,
    );
  }

  // --- ads that the SDK draws

  showNationBanner(ad: NationAd, style?: unknown): void {
    // Just the place and the width are passed on to the banner, whatever else the style holds.
    const { x, y, width } = styleOf(style, BANNER_STYLE, onScreen);
    this._showAd(ad, (panel) => panel.showNationBanner(ad, { x, y, width }));
  }

  showNationInter(ad: NationAd): void {
    this._showAd(ad, (panel) => panel.showNationInter(ad));
  }

  showNationEmbedded(ad: NationAd, style?: unknown): void {
    const place = styleOf(style, EMBEDDED_STYLE, onScreen);
    this._showAd(ad, (panel) => panel.showNationEmbedded(ad, place));
  }

  /** The game waits for an answer, also when there is nothing to draw with. */
  private _showAd(ad: NationAd, draw: (panel: IMCPanel) => void): void {
    // With the panels at hand the ad is drawn at once. When they can't be had, `onError` answers
    // for this ad, and a later ad tries the fetch again.
    this.getOrCreatePanel(draw, () => ad.onError(QVConsts.ADV_FAIL_TIP_NOAD));
  }

  // --- the debug panel

  showPanel(items: PanelItem[] = []): void {
    // Closing comes first, so an open panel is replaced; during a fetch the close is queued ahead
    // of the show.
    this.closePanel();
    this._opens('show')(panelFrame(items));
  }

  /** The sections come with the panels' code, so they are collected only then. */
  private _showSections(): void {
    // By the time this callback runs the panel is set, so `showPanel` acts at once instead of
    // queueing again.
    this.getOrCreatePanel(() =>
      this.showPanel([...this.moreGameAbTestConfig(), ...this.collectionConfig()]),
    );
  }

  private _showMark(): void {
    attempt('QVModuleCheckerManager: the mark is no Base64', () =>
      this.showCompanyMark(QVBase64.decode(QVConfig.getText('s_sdk_common_copyright_str'))),
    );
  }

  collectionConfig(): PanelItem[] {
    return collect(QVConsts.CMD_SDK_COLLECTION_MODULE_CHECKER_CONFIG);
  }

  moreGameAbTestConfig(): PanelItem[] {
    return collect(QVConsts.CMD_SDK_COLLECTION_MODULE_CHECKER_MORE_GAME_AB_TEST_CONFIG);
  }

  /**
   * The answer is needed at once and can't wait in the queue, so it is undefined until the panels
   * are there.
   */
  getItemText(name: string): string | undefined {
    return this.panel?.getItemText(name);
  }

  addDebugInfo(key: string, text: string): void {
    // A key that is already present gets the new text but keeps its line's position.
    this.debugInfos.set(key, text);
    this.refreshDebugInfo();
  }

  removeDebugInfo(key: string): void {
    this.debugInfos.delete(key);
    this.refreshDebugInfo();
  }

  /** Runs at every start, so without lines it must not fetch the panels. */
  refreshDebugInfo(): void {
    // Lines stand in the order in which their keys were first added. When the last one is removed
    // the text is empty, and panels that exist are refreshed without a text.
    const text = [...this.debugInfos.values()].join('\n');
    if (text) this._opens('refreshDebugInfo')(text);
    else this._changes('refreshDebugInfo')();
  }
}
