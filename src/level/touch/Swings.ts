/** Counts how often something that is carried to and fro turns round, wherever it is and however fast it goes. */
export class Swings {
  count = 0;

  private _isRight = true;
  /** The farthest point of the swing that is under way. */
  private _farthest: number | null = null;

  /** @param _reach pixels that it has to come back for a turn */
  constructor(private readonly _reach: number) {}

  /** Tell it each x; true when that is a turn. */
  turnsAt(x: number): boolean {
    const back = ((this._farthest ?? x) - x) * (this._isRight ? 1 : -1);
    const hasTurned = back > this._reach;
    if (back <= 0 || hasTurned) this._farthest = x;
    if (!hasTurned) return false;
    this._isRight = !this._isRight;
    this.count++;
    return true;
  }
}
