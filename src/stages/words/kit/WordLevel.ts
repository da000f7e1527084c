import { mapBase, type WinView } from '@/level/bases/mapBase';

/** A page of the exercise book. Its node "card" is in the middle of what the card of the win shows, and as wide. */
export abstract class WordLevel extends mapBase {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.init();
  }

  protected abstract init(): void;

  override get winView(): WinView {
    const card = this.find('card')!;
    return { at: card, above: 0, width: card.width };
  }
}
