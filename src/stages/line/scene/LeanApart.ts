import { Component, type Node, screenBoxOf } from '@/engine';
import { Speech } from '@/level/kit';
import { Bubble } from '@/level/kit/speech/Bubble';
import { isStartOver } from '@/level/kit/speech/Line';

/** Pixels that two bubbles may share: their corners are round. */
const TOUCH = 6;

/**
 * On the layer of the words: of two who speak at once each leans away from the other. Where that isn't enough, who has
 * spoken longer falls silent, but never who sends the player to the restart button.
 */
export class LeanApart extends Component {
  override lateUpdate(): void {
    const bubbles = this.node.children;
    for (let i = 1; i < bubbles.length; i++) {
      for (let j = 0; j < i; j++)
        if (cover(bubbles[i], bubbles[j])) this._part(bubbles[j], bubbles[i]);
    }
  }

  private _part(older: Node, newer: Node): void {
    const speakers = [older, newer].map((bubble) => this._speakerOf(bubble));
    const [first, second] = speakers;
    if (!first || !second) return;
    const [left, right] = older.x < newer.x ? [first, second] : [second, first];
    if (left.cornered && left.side === 'right' && right.cornered && right.side === 'left') {
      const silent = first.line && isStartOver(first.line) ? second : first;
      silent.hush();
    }
    Object.assign(left, { cornered: true, side: 'right' });
    Object.assign(right, { cornered: true, side: 'left' });
  }

  private _speakerOf(bubble: Node): Speech | undefined {
    const { line } = bubble.getComponent(Bubble)!;
    const speakers = this.node.parent!.getComponentsInChildren(Speech);
    return speakers.find((speaker) => speaker.line === line);
  }
}

function cover(one: Node, other: Node): boolean {
  if (one.opacity === 0 || other.opacity === 0) return false;
  const [a, b] = [one, other].map((bubble) => screenBoxOf(bubble.find('bubble')!));
  const across = Math.min(a.xMax, b.xMax) - Math.max(a.xMin, b.xMin);
  return across > TOUCH && Math.min(a.yMax, b.yMax) - Math.max(a.yMin, b.yMin) > TOUCH;
}
