import type { Node } from '@/engine';
import { ComponentBase } from '@/framework';
import { Link } from './Link';

/** A ball of yarn. It owns the links that begin at it. */
export class GameLinePoint extends ComponentBase {
  /** The far ends of its links. */
  otherPoints: (Node | null | undefined)[] = [];
  /** Where the links are drawn. */
  lineParent: Node | null = null;

  allLineData: Link[] = [];

  /** Ties the links; one to a ball that doesn't exist is left out. */
  init(): void {
    this.allLineData = this.otherPoints.flatMap((other) =>
      other ? new Link(this.node, other, this.lineParent!) : [],
    );
    this.drawLine();
  }

  drawLine(): void {
    for (const link of this.allLineData) link.drawLine();
  }

  getAllLineData(): readonly Link[] {
    return this.allLineData;
  }
}
