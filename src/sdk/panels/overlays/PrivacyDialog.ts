/*
 * Shows a framed notice with a title, a scrolled text whose links open in the web view, and a row
 * of buttons. `show` calls itself again through a timer, with the same arguments, while there is
 * no canvas or, if the variant wants it, after the node was destroyed from outside. The buttons
 * close it through the function that `guard` returns, which marks the end as intended and so
 * prevents a return.
 */
import { color, type Node, WHITE } from '@/engine';
import { QVTimer } from '../../core/services/QVTimer';
import type { ButtonCallback, PolicyLink } from '../IMCPanel';
import { addBox, addLabel, guard } from '../nodes';
import type { Surface } from '../Surface';
import { fillWithText, type Passage } from './paragraphs';
import { INTRO, noticeBody } from './privacyNotice';
import type { WebView } from './WebView';

/** Seconds until it looks for a canvas again, and until it comes back after it was lost. */
const RETRY = 0.1;
const COME_BACK = 1 / 60;
/** From the frame's edge to the middle of the title, and of the buttons. */
const RIM = 40;
const PALE = color(230, 230, 230);
const YES = { paint: color(100, 149, 237), caption: { color: WHITE } };
const NO = { paint: PALE, caption: { color: color(156, 176, 222), outline: PALE } };

/** The notice about the player's data. There is one at most, and only its buttons close it. */
export class PrivacyDialog {
  showPrivacyNode: Node | null = null;

  constructor(
    private readonly _surface: Surface,
    private readonly _webView: WebView,
  ) {}

  show(title: string, links: PolicyLink[], buttons: string[], callbacks: ButtonCallback[]): void {
    // The node is not set to null on closing, so its validity tells whether a dialog is open. This
    // also makes a late retry harmless when another call has opened one meanwhile.
    if (this.showPrivacyNode?.isValid) return;
    const surface = this._surface;
    const again = (seconds: number) =>
      QVTimer.callLater(seconds, () => this.show(title, links, buttons, callbacks));
    const root = surface.open('showPrivacyDialog');
    if (!root) {
      again(RETRY);
      return;
    }
    this.showPrivacyNode = root;
    const { privacy, noTitle, bComesBack } = surface.variant;
    // The loss is reported from within `onDestroy`, so the new dialog is opened by a timer and not
    // in the midst of that destruction.
    const close = guard(root, () => bComesBack && again(COME_BACK));
    surface.shade(root);

    const { side, color } = privacy;
    const frame = addBox(root, 'dialog', { width: side, height: side });
    surface.frame(frame, 'bg_01');
    const titleBox = { y: side / 2 - RIM, width: side - 10, height: 40 };
    addLabel(frame, privacy.title ?? (title || noTitle), { fontSize: 32, color }, titleBox);
    const area = addBox(frame, 'list', { y: privacy.areaY, width: side - 50, height: side - 140 });
    fillWithText(surface, area, [
      { text: INTRO, color },
      ...this._linkLines(links),
      { text: noticeBody(), color },
    ]);
    for (const index of buttons.keys()) {
      const callback = callbacks[index];
      // A callback that returns something truthy keeps the dialog open. One that returns nothing,
      // or is missing, lets it close.
      const onClick = () => (typeof callback === 'function' && callback()) || close();
      surface.onClick(this._addButton(frame, buttons, index), onClick);
    }
  }

  /** Of two links with one name the later address holds. */
  private _linkLines(links: PolicyLink[]): Passage[] {
    const urls = new Map(links.map(({ name = '', url = '' }) => [name, url]));
    return links.map(({ name = '' }) => ({
      text: `《${name}》`,
      ...this._surface.variant.privacy.link,
      // The map was built from the same links with the same default name, so an address is found
      // for each. Two links named "A" give two lines that both open the later address.
      onClick: () => this._webView.show(name, urls.get(name)!),
    }));
  }

  private _addButton(frame: Node, names: string[], index: number): Node {
    // On a frame 620 wide two buttons get slots of 300, with middles at -150 and 150, and are 120
    // wide, as 0.8 of a slot would be 240.
    const slot = (frame.width - 20) / names.length;
    const button = addBox(frame, 'button', {
      x: (index + 0.5 - names.length / 2) * slot,
      y: RIM - frame.height / 2,
      width: Math.min(0.8 * slot, 120),
      height: 40,
    });
    // A single button is blue; of several, the second, fourth and so on are, and the others pale.
    const { paint, caption } = names.length === 1 || index % 2 ? YES : NO;
    addLabel(this._surface.fill(button, paint), names[index], { fontSize: 22, ...caption });
    return button;
  }
}
