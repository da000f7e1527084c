/*
 * Shows a part just received and offers to wear it or to visit its shop. The part is looked up
 * from the context's id, and its class picks the words and the shop from WORDS. The dialog doesn't
 * give the part: whoever opens it has added it to the player's items beforehand.
 */
import { Label, Sprite } from '@/engine';
import { bind, DialogBase, type EventTouchEx, ScleableButton } from '@/framework';
import { iconScaleOf, PartClass, partClassOf, partOf, putOn } from '@/player/outfit/parts';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

interface GotPartContext {
  partId: number;
  /** The shop is open below. */
  bFromShop?: boolean;
}

/** A chest opens. */
const PRIZE_SOUND = 208;

/** What each class of parts is called, and where more of them are found. */
const WORDS: Record<number, { desc: string; wear: string; shop: string }> = {
  [PartClass.worn]: { desc: '获得了新的礼物！', wear: '穿上', shop: 'vShopPartDialog' },
  [PartClass.pen]: { desc: '获得了新的画笔！', wear: '使用', shop: 'vShopPenDialog' },
};

/** A part that the player has just received. */
export class vGotPartDialog extends DialogBase<GotPartContext> {
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  buttonJump = bind(ScleableButton, this.onTouchButtonJump);
  buttonWear = bind(ScleableButton, this.onTouchButtonWear);
  labelWear = bind(Label);
  labelDesc = bind(Label);
  labelName = bind(Label);
  spriteIcon = bind(Sprite);

  override _getResourceName(): string {
    return 'dialog/vGotPartDialog';
  }

  override playOpenDialogSound(): void {
    mgrSound.play(PRIZE_SOUND);
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const part = this._part;
    // An unknown id leaves nothing to show, so the dialog closes before any node is filled.
    if (!part) {
      this.closeDialog(true);
      return;
    }
    this.spriteIcon.path = part.icon;
    this.spriteIcon.node.scale = iconScaleOf(part);
    this.labelName.text = part.name;
    this.labelDesc.text = this._words?.desc ?? '';
    this.labelWear.text = this._words?.wear ?? '';
    // The way to the shop is pointless when the shop lies right below.
    this.buttonJump.node.active = !this.context.bFromShop;
  }

  private get _part() {
    return partOf(this.context.partId);
  }

  /**
   * Undefined for an unknown part or a class missing from WORDS; then the labels stay empty and
   * the jump opens no shop. A pen gives '使用' and 'vShopPenDialog'.
   */
  private get _words() {
    return this._part && WORDS[partClassOf(this._part)];
  }

  onTouchButtonWear(event: EventTouchEx): void {
    // Clicks during closing are dropped, or a second one would dress and close again.
    if (!event.isClick() || this.bClosing) return;
    if (this._part) putOn(this._part);
    this.closeDialog();
  }

  onTouchButtonJump(event: EventTouchEx): void {
    if (!event.isClick() || this.bClosing) return;
    // bClosing matters here as well: a double click would open the shop twice.
    if (this._words) mgrDirector.openDialog(this._words.shop);
    this.closeDialog();
  }
}
