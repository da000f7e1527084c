import { bind, ViewBase } from '@/framework';
import type { Cell } from './cells';

/** `NORMAL` and `GREEN` are also the values of cells in the data files. */
export const GRID_STATE = {
  /** A free cell of the board. */
  NORMAL: 0,
  /** Painted in an editor. */
  GREEN: 1,
  /** The held piece would land here. */
  MAP_PRE_FILL: 2,
  MAP_FILL: 3,
  /** Of a piece that rests in the tray. */
  TEX_NORMAL: 4,
  /** Of a piece that is held or packed. */
  EMPTY: 5,
  MAP_BLOCK: 6,
} as const;
export type GridState = (typeof GRID_STATE)[keyof typeof GRID_STATE];

export const OFF_BOARD: Cell = [-1, -1];

/** One square of a board or of a piece. */
export class vGrid extends ViewBase {
  nodeState0 = bind();
  nodeState1 = bind();
  nodeState2 = bind();
  nodeState3 = bind();
  nodeState4 = bind();
  nodeState5 = bind();
  nodeState6 = bind();
  nodePaddingTop = bind();
  nodePaddingBottom = bind();
  nodePaddingLeft = bind();
  nodePaddingRight = bind();

  xy = OFF_BOARD;
  state: GridState = GRID_STATE.NORMAL;
  /** Of the piece that it belongs to, or that covers it. */
  itemId: number | null = null;

  override _getResourceName(): string {
    return 'node/vGrid';
  }

  setXY(a: number, b: number): void {
    this.xy = [a, b];
  }

  getXY(): Cell {
    return this.xy;
  }

  getState(): GridState {
    return this.state;
  }

  @ViewBase.requireResourceLoaded
  setState(state: GridState): void {
    this[`nodeState${this.state}`].active = false;
    this[`nodeState${state}`].active = true;
    this.state = state;
  }

  @ViewBase.requireResourceLoaded
  setPadding(top: boolean, bottom: boolean, left: boolean, right: boolean): void {
    this.nodePaddingTop.active = top;
    this.nodePaddingBottom.active = bottom;
    this.nodePaddingLeft.active = left;
    this.nodePaddingRight.active = right;
  }

  @ViewBase.requireResourceLoaded
  setSize(width: number, height: number): void {
    this.nodeResource.setContentSize(width, height);
  }
}
