import {
  all,
  BoxCollider,
  call,
  clone,
  delay,
  destroySelf,
  fadeOut,
  forever,
  Label,
  moveBy,
  type Node,
  seq,
  type Vec2,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { rattle } from '@/level/kit/doors/rattle';
import { HudLevel } from '@/level/kit/hud/HudLevel';
import { mgrGame } from '@/level/mgrGame';
import { mgrSound } from '@/shell/sound/mgrSound';

/** What the clock shows at first: 01:10:50. */
const BEGIN = { hours: 1, minutes: 10, seconds: 50 };
const BUMP_SOUND = 108;
/** Pixels above its cause at which a "+1" appears. */
export const HEAD_START = 40;

/** A level with a `ClockShop`: the clock runs, and a bump adds one to the figure above the block. */
export abstract class ClockLevel extends HudLevel {
  labelTime1 = bind(Label);
  labelTime2 = bind(Label);
  labelTime3 = bind(Label);
  nodeAddNum = bind();
  nodeDoorEnd = bind();
  nodeDoorLock = bind();
  nodeTimeParent = bind();

  /** Bumps under the hours, the minutes and the seconds. */
  _count1 = 0;
  _count2 = 0;
  _count3 = 0;
  /** Seconds that went by themselves. */
  _timeCount = 0;
  private _hours = BEGIN.hours;

  /** The clock has come to another hour, from 0 to 23. */
  abstract _onHour(hours: number): void;

  /** The block was bumped where the clock isn't above it. */
  _onBumpElsewhere(_block: Node): void {}

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._exit.enabled = false;
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgClosed,
    });
    const tick = call(() => {
      this._timeCount++;
      this.refreshTime();
    });
    this.nodeResource.runAction(forever(seq(tick, delay(1))));
  }

  get _exit(): BoxCollider {
    return this.nodeDoorEnd.getComponent(BoxCollider)!;
  }

  refreshTime(): void {
    const seconds = this._timeCount + BEGIN.seconds + this._count3;
    const minutes = BEGIN.minutes + this._count2 + Math.floor(seconds / 60);
    const hours = (BEGIN.hours + this._count1 + Math.floor(minutes / 60)) % 24;
    this.labelTime1.text = Tools.prefixInteger(hours, 2);
    this.labelTime2.text = Tools.prefixInteger(minutes % 60, 2);
    this.labelTime3.text = Tools.prefixInteger(seconds % 60, 2);
    if (hours === this._hours) return;
    this._hours = hours;
    this._onHour(hours);
  }

  /** The hero comes too early. */
  onMsgClosed(): void {
    if (this.nodeDoorLock.active) rattle(this.nodeDoorLock, undefined, 8);
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    if (mgrGame.isAtBottom(this.nodeTimeParent, block)) this._bumpClock(block);
    else this._onBumpElsewhere(block);
  }

  /** A bump turns what is nearest above the block. */
  private _bumpClock(block: Node): void {
    const labels = [this.labelTime1.node, this.labelTime2.node, this.labelTime3.node];
    const ways = labels.map((label) => Tools.pDistance(label.worldPosition, block.worldPosition));
    const nearest = ways.indexOf(Math.min(...ways));
    if (nearest === 0) this._count1++;
    else if (nearest === 1) this._count2++;
    else this._count3++;
    this._playAddNum(labels[nearest].worldPosition, { x: 0, y: 60 });
    this.refreshTime();
  }

  /** A "+1" comes out from behind a place of the world, and fades within the second that it takes for its way. */
  _playAddNum(from: Vec2, way: Vec2): void {
    const layer = this.nodeTimeParent.parent!;
    const { x, y } = layer.convertToNodeSpaceAR(from);
    const plusOne = layer.addChild(clone(this.nodeAddNum));
    plusOne.zIndex = -1;
    plusOne.setPosition(x, y + HEAD_START);
    plusOne.active = true;
    const fade = seq(delay(0.5), fadeOut(0.5));
    plusOne.runAction(seq(all(moveBy(1, way.x, way.y), fade), destroySelf()));
    mgrSound.play(BUMP_SOUND);
  }
}
