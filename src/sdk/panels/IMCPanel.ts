/** One thing in the debug panel, which sets them like words in a paragraph. */
export interface PanelItem {
  /** Without one it is a new line. */
  type?: 'newLine' | 'label' | 'labelArea' | 'button' | 'inputBox';
  /** For `getItemText` and `setItemText`. */
  name?: string;
  text?: string;
  width?: number;
  height?: number;
  onClick?(): void;
  onTextChanged?(text: string): void;
}

export interface PickerRow<Value = unknown> {
  text: string;
  value: Value;
}

/** Answers true to keep its dialog open. */
export type ButtonCallback = (() => unknown) | null;

/** What a channel delivers of an ad that others draw. `icon` and `url` are the addresses of pictures. */
export interface QVAdvNativeData {
  title?: string;
  desc?: string;
  icon?: string;
  url?: string;
  targetTitle?: string;
}

/** An ad for the SDK to draw, and who wants to know what becomes of it. */
export interface NationAd {
  nationData: QVAdvNativeData;
  onShow(): void;
  onError(text: string): void;
  onClick(): void;
  onClose(bManual: boolean): void;
}

/** Fractions of the screen. */
export interface AdStyle {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface PolicyLink {
  name?: string;
  url?: string;
}

export interface FormField {
  name: string;
  value?: string;
}

export interface FormButton {
  name: string;
  action?(fields: FormField[]): void;
}

/** Place, size and anchor; the operation says in which units. */
export type Rectangle = [
  x: number,
  y: number,
  width: number,
  height: number,
  anchorX?: number,
  anchorY?: number,
];

/** Everything that the SDK draws by itself, over the game. */
export interface IMCPanel {
  show(items: PanelItem[]): void;
  close(): void;
  getItemText(name: string): string;
  setItemText(name: string, text: string): void;

  showMsgTip(text: string): void;
  showPickerDialog(
    title: string,
    rows: PickerRow[],
    onPick: (value: unknown) => void,
    bKeepOpen?: boolean,
  ): void;
  showPromptDialog(
    title: string,
    text: string,
    buttons: string[],
    callbacks: ButtonCallback[],
  ): void;

  showWebView(title: string, url: string): void;
  closeWebView(): void;
  showPrivacyContent(title: string, url: string): void;
  showPrivacyDialog(
    title: string,
    links: PolicyLink[],
    buttons: string[],
    callbacks: ButtonCallback[],
  ): void;

  showReferenceRect(name: string, ...rectangle: Rectangle): void;
  showReferenceRectFromViewPoint(name: string, ...rectangle: Rectangle): void;
  showReferenceRectFromScale(name: string, ...rectangle: Rectangle): void;
  hideReferenceRect(name: string): void;
  hideAllReferenceRects(): void;

  showNationBanner(ad: NationAd, style: Omit<AdStyle, 'height'>): void;
  closeNationBanner(bManual?: boolean): void;
  showNationInter(ad: NationAd): void;
  closeNationInter(bManual?: boolean): void;
  showNationEmbedded(ad: NationAd, style: AdStyle): void;
  closeNationEmbedded(bManual?: boolean): void;

  showCompanyMark(text: string): void;
  showTranslucentView(): void;
  closeTranslucentView(): void;
  showTovikConfigView(
    title: string,
    fields: FormField[],
    buttons: FormButton[],
    onCancel?: () => void,
  ): void;
  closeTovikConfigView(): void;
  /** Without a text the label goes. */
  refreshDebugInfo(text?: string): void;
}
