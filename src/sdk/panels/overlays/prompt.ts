/*
 * Shows a dialog with a title, a text and a row of buttons, and brings it back through a timer
 * when it can't open or is lost. Each retry calls showPrompt anew with the same arguments, so
 * nothing is kept between tries.
 */
import { color } from '@/engine';
import { QVTimer } from '../../core/services/QVTimer';
import type { ButtonCallback } from '../IMCPanel';
import { addBox, addLabel, guard } from '../nodes';
import type { Surface } from '../Surface';
import { addButtonRow, swell } from './buttonRow';

/** Seconds until it tries again. */
const RETRY = 0.1;
const BUTTONS_Y = -110;
export const TITLE_STYLE = { fontSize: 32, color: color(38, 38, 38) };

/** A question that must be answered: it waits for a canvas, and follows the player from scene to scene. */
export function showPrompt(
  surface: Surface,
  title: string,
  text: string,
  buttons: string[],
  callbacks: ButtonCallback[],
): void {
  const again = () =>
    QVTimer.callLater(RETRY, () => showPrompt(surface, title, text, buttons, callbacks));
  const root = surface.open('showPromptDialog');
  if (!root) {
    again();
    return;
  }
  const { prompt, shade, bComesBack } = surface.variant;
  // Going through `close` ends the prompt for good; the callback handles a root that was destroyed
  // otherwise, and reopens only where the variant has bComesBack.
  const close = guard(root, () => {
    if (!bComesBack) return;
    surface.warn('showPromptDialog', 'nodeShadow被意外销毁，0.1秒后尝试重新创建提示');
    again();
  });
  surface.shade(root, shade);

  const dialog = addBox(root, 'dialog', { width: 460, height: 320 });
  surface.frame(dialog, 'bg_01');
  addLabel(dialog, title || '标题', TITLE_STYLE, { y: prompt.titleY, width: 450, height: 40 });
  const style = { fontSize: 24, color: color(96, 96, 96), overflow: prompt.textOverflow };
  addLabel(dialog, text || prompt.noText, style, { y: prompt.textY, width: 410, height: 160 });

  const names = buttons.map((name, index) => name || `按钮${index + 1}`);
  for (const [index, button] of addButtonRow(surface, dialog, BUTTONS_Y, names).entries()) {
    // A callback that returns something truthy keeps the prompt open. One that is missing, null or
    // returns nothing lets it close.
    surface.onClick(button, () => callbacks[index]?.() || close(), swell(button));
  }
}
