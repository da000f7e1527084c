import { Component, type Node, screenBoxOf } from '@/engine';

/** Pixels that a bubble keeps from the sides. */
const MARGIN = 6;

/** On a picture within the scene: who speaks in it keeps his words between its sides. */
export class SpeechFrame extends Component {
  /** The frame that a node is in, if any. */
  static around(node: Node): SpeechFrame | null {
    for (let at = node.parent; at; at = at.parent) {
      const frame = at.getComponent(SpeechFrame);
      if (frame) return frame;
    }
    return null;
  }

  /** On the screen. */
  get sides(): { left: number; right: number } {
    const { xMin, xMax } = screenBoxOf(this.node);
    return { left: xMin + MARGIN, right: xMax - MARGIN };
  }
}
