/** Pixels that the finger must have gone one way for its turn to count. */
const SHORTEST_RUN = 50;

/** Counts how often a finger turns round after a good run sideways. */
export class Swings {
  count = 0;
  private _lastDir: -1 | 0 | 1 = 0;
  private _run = 0;

  /** Whether this move of the finger completes a swing. */
  handleRoleMove(dx: number): boolean {
    const direction = dx >= 0 ? 1 : -1;
    const bTurns = direction === -this._lastDir;
    const bSwung = bTurns && this._run >= SHORTEST_RUN;
    this._lastDir = direction;
    this._run = bTurns ? 0 : this._run + Math.abs(dx);
    if (bSwung) this.count++;
    return bSwung;
  }
}
