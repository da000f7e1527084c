import { Label, Sprite } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';
import { mgrAd } from '../ads/mgrAd';

interface PromptContext {
  title?: string;
  content?: string;
  /** Up to two. One alone stands on the second button. */
  btnTexts?: readonly string[];
  /** One for each text; some may be missing. */
  callbacks?: readonly ((() => void) | null | undefined)[];
  /** A video comes before what the second button promises. */
  bAd?: boolean;
}

/** Asks or tells the player something. */
export class vPromptDialog extends DialogBase<PromptContext> {
  button1 = bind(ScleableButton, this.onTouchButton1);
  button2 = bind(ScleableButton, this.onTouchButton2);
  labelBtn1 = bind(Label);
  labelBtn2 = bind(Label);
  labelContent = bind(Label);
  nodeBtns = bind();
  spriteAd = bind(Sprite);

  override _getResourceName(): string {
    return 'dialog/vPromptDialog';
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { content = '内容', btnTexts = [], bAd = false } = this.context;
    this.labelContent.text = content;
    this.spriteAd.node.active = bAd;
    this.spriteAd.path = mgrAd.getAdIconSpr();
    this.button1.node.active = btnTexts.length > 1;
    this.button2.node.active = btnTexts.length > 0;
    this.labelBtn1.text = btnTexts[0] ?? '';
    this.labelBtn2.text = btnTexts[this._secondIndex] ?? '';
  }

  onTouchButton1(event: EventTouchEx): void {
    if (event.isClick()) this._answer(0);
  }

  onTouchButton2(event: EventTouchEx): void {
    if (event.isClick()) this._answer(this._secondIndex);
  }

  private get _secondIndex(): number {
    return (this.context.btnTexts?.length ?? 0) > 1 ? 1 : 0;
  }

  private _answer(index: number): void {
    if (this.bClosing) return;
    this.context.callbacks?.[index]?.();
    this.closeDialog();
  }
}
