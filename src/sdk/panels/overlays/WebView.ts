/*
 * Opens a framed dialog at once and fills its text area when the request succeeds. A click on the
 * shade closes it, and a new `show` replaces the one before, so a reply may come when its area is
 * already gone.
 */
import type { Node } from '@/engine';
import { readJson } from '@/framework';
import { QVLog } from '../../core/services/QVLog';
import { httpGet } from '../../core/tools/requests';
import { fieldsOf, textOf } from '../../core/tools/values';
import { addBox, addLabel } from '../nodes';
import type { Surface } from '../Surface';
import { fillWithText } from './paragraphs';
import { TITLE_STYLE } from './prompt';

/** Of the canvas's sides, and at most so many pixels along the longer and the shorter one. */
const SHARE = 0.8;
const [LONG, SHORT] = [800, 500];
/** Milliseconds. */
const TIME_OUT = 5000;

/** Shows a text from the web, such as a policy, as plain text. */
export class WebView {
  showWebViewNode: Node | null = null;

  constructor(private readonly _surface: Surface) {}

  show(title: string, url: string): void {
    this.close();
    const surface = this._surface;
    const root = surface.open('showWebView');
    if (!root) return;
    QVLog.console.log(`showWebView title:${title} url:${url}`);
    this.showWebViewNode = root;
    surface.shade(root, undefined, () => this.close());

    const { webView, noTitle } = surface.variant;
    const bLandscape = root.width > root.height;
    const width = Math.min(SHARE * root.width, bLandscape ? LONG : SHORT);
    // A canvas of 1280 by 720 gives 800 by 500, as both shares, 1024 and 576, exceed the limits.
    // Upright, the limits change places.
    const height = Math.min(SHARE * root.height, bLandscape ? SHORT : LONG);
    const frame = addBox(root, 'dialog', { width, height });
    surface.frame(frame, 'bg_01');
    const titleBox = { y: height / 2 - 40, width: width - 10, height: 40 };
    addLabel(frame, title || noTitle, TITLE_STYLE, titleBox);
    const box = { y: webView.areaY, width: width - 50, height: height - webView.areaInset };
    const area = addBox(frame, 'list', box);
    // Keeps a click on the text from reaching the shade, which would close the dialog.
    surface.onClick(area);
    const success = (body: string) => this._fill(area, body);
    // After a failure the dialog stays, with its title and an empty area, until it is closed.
    httpGet({ url, timeoutMillisecond: TIME_OUT, success, fail() {} });
  }

  close(): void {
    this.showWebViewNode?.destroy();
    this.showWebViewNode = null;
  }

  private _fill(area: Node, body: string): void {
    // Each call fills the area it made, so a late reply cannot write into a newer dialog.
    if (!area.isValid) return;
    const { color, bJsonOnly } = this._surface.variant.webView;
    // A body without `policyText` is shown whole, or as no text if the variant takes only JSON.
    const text = textOf(fieldsOf(readJson(body)).policyText ?? (bJsonOnly ? '' : body));
    fillWithText(this._surface, area, [{ text, color }]);
  }
}
