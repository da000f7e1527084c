/*
 * Marks the channel as started while it is constructed and tells its registered ad objects.
 */
import { sdk } from '../../core/run';
import { QVAdvBase } from './QVAdvBase';

/** The portal's ads need no start: they are ready at once. */
export class QVAdv4399MiniGame extends QVAdvBase {
  static readonly NAME = 'QVAdv4399MiniGame';
  static readonly NORMAL_ADVERTISER = QVAdv4399MiniGame.NAME;

  readonly className = QVAdv4399MiniGame.NAME;

  protected onInitModule(): void {
    this.initState = true;
    this.notifyInitState(true);
  }

  notifyInitState(ok: boolean): void {
    // Uses the static name because the first call comes from the base constructor, before
    // className is set.
    const objects = sdk().advManager.getAdvObjectsByName(QVAdv4399MiniGame.NAME);
    for (const object of objects) object.receiveMainClassInitState(ok);
  }
}
