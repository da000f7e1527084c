/** Pixels that the finger must have gone one way for its turn to count. */
const SHORTEST_RUN = 50;

/** Counts how often a finger turns round after a good run sideways. */
export class PotSwings {
  _turnBodyCount = 0;
  private _lastDir: -1 | 0 | 1 = 0;
  /** Pixels of the run that is under way. */
  private _lastMaxX = 0;

  /** Whether this move of the finger completes a swing. */
  handleRoleMove(dx: number): boolean {
    const direction = dx >= 0 ? 1 : -1;
    const bTurns = direction === -this._lastDir;
    const bSwung = bTurns && this._lastMaxX >= SHORTEST_RUN;
    this._lastDir = direction;
    this._lastMaxX = bTurns ? 0 : this._lastMaxX + Math.abs(dx);
    if (bSwung) this._turnBodyCount++;
    return bSwung;
  }
}
