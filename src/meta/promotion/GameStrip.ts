import { call, delay, Layout, moveTo, type Node, seq } from '@/engine';
import { bind, type EventTouchEx, Tools, ViewBase } from '@/framework';
import type { JumpEntry } from '@/shell/bridge/ChannelInfo';
import { mgrSdk } from '@/shell/bridge/mgrSdk';
import { requestGames } from './requestGames';
import { vGuessYouLikeItem } from './vGuessYouLikeItem';

/** px/s */
const SPEED = 60;
/** Seconds: at rest at each end, and back from beyond an end. */
const REST = 0.5;
const SNAP = 0.2;

/**
 * Icons of other games that roll to and fro by themselves, or under the finger. A tap opens the game. Without any the
 * strip is hidden.
 */
export abstract class GameStrip<Context extends object = object> extends ViewBase<Context> {
  nodeMask = bind();
  nodeBg = bind();
  layoutBox = bind(Layout);

  protected abstract readonly axis: 'x' | 'y';

  _items: vGuessYouLikeItem[] = [];
  _bFilled = false;
  /** Towards the high end. */
  _bDirRight = true;
  _bFirstStroll = true;

  protected _open(): void {
    this.registerListeners({ MSG_SDK_OPEN_JUMP_RESULT: this.onMsgOpenJumpResult });
    Tools.registerTouchHandler(this._box, this.onTouchBox, this);
    this.nodeResource.active = false;
    requestGames('list');
  }

  private get _box(): Node {
    return this.layoutBox.node;
  }

  onMsgOpenJumpResult({ type, jumpInfo }: { type?: string; jumpInfo?: JumpEntry[] }): void {
    if (type === 'list') this.fillInfo(jumpInfo ?? []);
  }

  fillInfo(games: readonly JumpEntry[]): void {
    for (const item of this._items) item.destroy();
    this._items = games.map((info) => this._box.addChild(new vGuessYouLikeItem({ info })));
    this._bFilled = games.length > 0;
    this.nodeResource.active = this._bFilled;
    this.layoutBox.updateLayout();
    this.startRoll();
  }

  // --- rolling

  startRoll(): void {
    const length = this.axis === 'x' ? 'width' : 'height';
    const room = this.nodeMask[length];
    const content = this._box[length];
    this._box.stopAllActions();
    if (!this._bFilled || content === room) return;
    const end = Math.abs(room - content) / 2;
    if (this._bFirstStroll) this._putAtStart(content > room ? end : -end);
    const at = this._box[this.axis];
    if (Math.abs(at) > end) {
      this._bDirRight = at < 0;
      this._roll(Math.sign(at) * end, SNAP);
      return;
    }
    const target = this._bDirRight ? end : -end;
    this._roll(target, Math.abs(target - at) / SPEED, REST);
  }

  private _putAtStart(at: number): void {
    this._bFirstStroll = false;
    this._bDirRight = at < 0;
    this._box[this.axis] = at;
  }

  private _roll(target: number, seconds: number, rest = 0): void {
    const [x, y] = this.axis === 'x' ? [target, 0] : [0, target];
    const goOn = call(() => {
      if (rest) this._bDirRight = !this._bDirRight;
      this.startRoll();
    });
    this._box.runAction(seq(delay(rest), moveTo(seconds, x, y), delay(rest), goOn));
  }

  // --- touches

  onTouchBox(event: EventTouchEx): void {
    if (event.name === 'began') this._box.stopAllActions();
    else if (event.name === 'moved') this._box[this.axis] += event.getDelta()[this.axis];
    else this.startRoll();
    if (event.isClick()) this._openGameAt(event);
  }

  private _openGameAt(event: EventTouchEx): void {
    const at = event.getLocation();
    const item = this._items.find((icon) => icon.getTouchRect()?.contains(at));
    mgrSdk.jumpOtherGame(item?.context.info?.index, 'list');
  }
}
