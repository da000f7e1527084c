/*
 * Joins the separate overlays into the one IMCPanel object that callers use. The overlays that can
 * be closed, changed or asked later are objects made once per call of panelOn, and the returned
 * methods close over them, so a show and its close reach the same object. Picker, prompt, tip and
 * mark are plain functions that get the surface with each call. The methods don't use `this`, so
 * they also work when passed on alone.
 */
import type { IMCPanel } from './IMCPanel';
import { Blocker } from './overlays/Blocker';
import { showCompanyMark } from './overlays/companyMark';
import { DebugInfoLabel } from './overlays/DebugInfoLabel';
import { DebugSheet } from './overlays/DebugSheet';
import { NationView } from './overlays/NationView';
import { drawBanner, drawEmbedded, drawInterstitial } from './overlays/nationDrawings';
import { PrivacyDialog } from './overlays/PrivacyDialog';
import { showPicker } from './overlays/picker';
import { showPrompt } from './overlays/prompt';
import { ReferenceRects } from './overlays/ReferenceRects';
import { TovikView } from './overlays/TovikView';
import { showTip } from './overlays/tip';
import { WebView } from './overlays/WebView';
import type { Surface } from './Surface';

/** All overlays, on one surface. */
export function panelOn(surface: Surface): IMCPanel {
  const sheet = new DebugSheet(surface);
  const webView = new WebView(surface);
  // The dialog gets the same web view that showWebView and closeWebView use, so closeWebView also
  // reaches a policy opened through it.
  const privacy = new PrivacyDialog(surface, webView);
  const rectangles = new ReferenceRects(surface);
  // One view for each kind of ad, so closing the banner doesn't touch the other two.
  const banner = new NationView(surface, 'showNationBanner', 'banner');
  const inter = new NationView(surface, 'showNationInter', 'inter', 'interstitial');
  const embedded = new NationView(surface, 'showNationEmbedded', surface.variant.ads.embedded);
  const blocker = new Blocker(surface);
  const form = new TovikView(surface);
  const debugInfo = new DebugInfoLabel(surface);
  return {
    show: (items) => sheet.show(items),
    close: () => sheet.close(),
    getItemText: (name) => sheet.getItemText(name),
    setItemText: (name, text) => sheet.setItemText(name, text),

    showMsgTip: (text) => showTip(surface, text),
    showPickerDialog: (...args) => showPicker(surface, ...args),
    showPromptDialog: (...args) => showPrompt(surface, ...args),

    showWebView: (title, url) => webView.show(title, url),
    closeWebView: () => webView.close(),
    // The same call as showWebView: a policy and a web page share one view.
    showPrivacyContent: (title, url) => webView.show(title, url),
    showPrivacyDialog: (...args) => privacy.show(...args),

    showReferenceRect: (...args) => rectangles.show(...args),
    showReferenceRectFromViewPoint: (...args) => rectangles.showFromViewPoint(...args),
    showReferenceRectFromScale: (...args) => rectangles.showFromScale(...args),
    hideReferenceRect: (name) => rectangles.hide(name),
    hideAllReferenceRects: () => rectangles.hideAll(),

    // The style is bound here, so the view only needs a function that takes a sketch.
    // drawInterstitial has no style and is handed over as it is.
    showNationBanner: (ad, style) => banner.show(ad, (sketch) => drawBanner(sketch, style)),
    closeNationBanner: (bManual) => banner.close(bManual),
    showNationInter: (ad) => inter.show(ad, drawInterstitial),
    closeNationInter: (bManual) => inter.close(bManual),
    showNationEmbedded: (ad, style) => embedded.show(ad, (sketch) => drawEmbedded(sketch, style)),
    closeNationEmbedded: (bManual) => embedded.close(bManual),

    showCompanyMark: (art) => showCompanyMark(surface, art),
    showTranslucentView: () => blocker.show(),
    closeTranslucentView: () => blocker.close(),
    showTovikConfigView: (...args) => form.show(...args),
    closeTovikConfigView: () => form.close(),
    refreshDebugInfo: (text) => debugInfo.refresh(text),
  };
}
