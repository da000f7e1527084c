import type { Node } from '@/engine';
import { addLabel, type TextStyle } from '../nodes';
import type { Surface } from '../Surface';

const PROSE = { fontSize: 18, lineHeight: 26, horizontalAlign: 'left', overflow: 'wrap' } as const;

export interface Passage extends Pick<TextStyle, 'color' | 'outline'> {
  text: string;
  onClick?(): void;
}

/** Fills a node with text that scrolls. Each paragraph is a label of its own: a very long one would blur. */
export function fillWithText(surface: Surface, area: Node, passages: Passage[]): void {
  surface.list(area, (content) => {
    let depth = 0;
    for (const { text, onClick, ...look } of passages) {
      for (const paragraph of text.split(/\r?\n/)) {
        const box = { y: -depth, width: content.width, anchorX: 0, anchorY: 1 };
        const { node } = addLabel(content, paragraph, { ...PROSE, ...look }, box);
        if (onClick) surface.onClick(node, onClick);
        depth += node.height;
      }
    }
    return depth;
  });
}
