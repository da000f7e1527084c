import { color, fadeTo, forever, type Node, seq } from '@/engine';
import { addLabel } from '../nodes';
import type { Surface } from '../Surface';

const STYLE = { fontSize: 24, color: color(255, 0, 0), overflow: 'wrap' } as const;

/** Red lines that hang from the middle of the screen, so that no tester forgets what he has switched on. */
export class DebugInfoLabel {
  debugInfoRenderNode: Node | null = null;

  constructor(private readonly _surface: Surface) {}

  refresh(text = ''): void {
    this.debugInfoRenderNode?.destroy();
    const root = text ? this._surface.open('refreshDebugInfo') : null;
    this.debugInfoRenderNode = root;
    if (!root) return;
    addLabel(root, text, STYLE, { width: root.width - 10, anchorY: 1 });
    const { bDebugInfoBlinks } = this._surface.variant;
    if (bDebugInfoBlinks) root.runAction(forever(seq(fadeTo(1, 63), fadeTo(1, 255))));
  }
}
