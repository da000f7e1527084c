/*
 * Keeps two lists in step, the records and the children of the layer, so that one index finds both
 * the data and the node of a point. Changes go through the methods here, which write to both
 * sides. Points are added at the end and removed only all together, which keeps the ids free of
 * gaps. The layer must hold nothing but points.
 */
import { clone, type Graphics, Label, type Node } from '@/engine';
import { type EventTouchEx, Tools } from '@/framework';
import type { PointRecord } from '@/shell/debug/mgrDebug';

export interface PointParts {
  layer: Node;
  point: Node;
  lock: Node;
}

/** A map that is being edited: its records, and a node for each. A point goes by its id, which is its index. */
export class PointSheet {
  records: PointRecord[] = [];

  constructor(
    private readonly _parts: PointParts,
    private readonly _onTouch: (id: number, event: EventTouchEx) => void,
  ) {}

  /**
   * An id without a point gives undefined, which drawLinks relies on.
   */
  nodeOf(id: number): Node {
    return this._parts.layer.children[id];
  }

  clear(): void {
    this.records = [];
    this._parts.layer.destroyAllChildren();
  }

  /** It gets the next id. The sheet keeps a copy: the game may be playing the original. */
  add({ startPosX = 0, startPosY = 0, locked, allTargetPointId = [] }: Partial<PointRecord> = {}) {
    const { layer, point } = this._parts;
    // The count before the push: in a sheet of four points the new one is 4, whatever id the given
    // record had.
    const pointId = this.records.length;
    const links = [...allTargetPointId];
    // Locked starts at 0 even for a locked point, because toggleLock below sets the flag and adds
    // the picture together.
    this.records.push({ pointId, startPosX, startPosY, locked: 0, allTargetPointId: links });
    const node = layer.addChild(clone(point), 0, `point${pointId}`);
    node.active = true;
    node.getComponentInChildren(Label)!.text = String(pointId);
    Tools.registerTouchHandler(node, (event) => this._onTouch(pointId, event));
    this.move(pointId, Math.round(startPosX), Math.round(startPosY));
    if (locked === 1) this.toggleLock(pointId);
  }

  move(id: number, x: number, y: number): void {
    this.nodeOf(id).setPosition(x, y);
    // The node keeps fractions and only the record is rounded: three moves by 0.4 from 0 give 1.2
    // and 1, so slow drags lose nothing.
    Object.assign(this.records[id], { startPosX: Math.round(x), startPosY: Math.round(y) });
  }

  swap(a: number, b: number): void {
    // Both places are read before the first move overwrites one.
    const [first, second] = [this.nodeOf(a).position, this.nodeOf(b).position];
    this.move(a, second.x, second.y);
    this.move(b, first.x, first.y);
  }

  /** Only the places that there are change hands. */
  shuffle(): void {
    const last = this.records.length - 1;
    for (const id of this.records.keys()) this.swap(id, Tools.random(0, last));
  }

  /**
   * A link is stored at its first point only, and repeating it changes nothing. The way back is a
   * link of its own.
   */
  link(from: number, to: number): void {
    const links = this.records[from].allTargetPointId;
    if (!links.includes(to)) links.push(to);
  }

  toggleLock(id: number): void {
    const record = this.records[id];
    record.locked = record.locked ? 0 : 1;
    const node = this.nodeOf(id);
    if (record.locked) node.addChild(clone(this._parts.lock), 0, 'lock').active = true;
    else node.getChildByName('lock')?.destroy();
  }

  drawLinks(pen: Graphics): void {
    pen.clear();
    for (const { pointId, allTargetPointId } of this.records) {
      const from = this.nodeOf(pointId);
      // A link to an id that has no node is left out instead of breaking the drawing.
      for (const to of allTargetPointId.flatMap((id) => this.nodeOf(id) ?? [])) {
        pen.moveTo(from.x, from.y);
        pen.lineTo(to.x, to.y);
      }
    }
    pen.stroke();
  }
}
