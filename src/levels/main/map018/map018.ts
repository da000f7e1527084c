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
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { rattle } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { showLevelTip } from '@/level/showLevelTip';
import { mgrSound } from '@/shell/sound/mgrSound';

const OPENING_HOUR = 9;
/** What the clock shows at first: 01:10:50. */
const BEGIN = { hours: 1, minutes: 10, seconds: 50 };
const BUMP_SOUND = 108;

/** 商店9点开门营业 Nobody waits until nine: the hero butts the clock on, and the block slides under the hours. */
export class map018 extends mapBase {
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
  bDoorOpened = false;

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

  private get _exit(): BoxCollider {
    return this.nodeDoorEnd.getComponent(BoxCollider)!;
  }

  refreshTime(): void {
    const seconds = this._timeCount + BEGIN.seconds + this._count3;
    const minutes = BEGIN.minutes + this._count2 + Math.floor(seconds / 60);
    const hours = (BEGIN.hours + this._count1 + Math.floor(minutes / 60)) % 24;
    this.labelTime1.text = Tools.prefixInteger(hours, 2);
    this.labelTime2.text = Tools.prefixInteger(minutes % 60, 2);
    this.labelTime3.text = Tools.prefixInteger(seconds % 60, 2);
    if (hours === OPENING_HOUR && !this.bDoorOpened) this._openShop();
  }

  private _openShop(): void {
    this.bDoorOpened = true;
    this.nodeDoorLock.active = false;
    this._exit.enabled = true;
    showLevelTip('9点开门了');
    this.sendMsg(GameMsgStrs[GameMsgIds.openDoor]);
  }

  /** The hero comes too early. */
  onMsgClosed(): void {
    if (!this.bDoorOpened) rattle(this.nodeDoorLock, undefined, 8);
  }

  /** A bump turns what is nearest above the block. */
  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    if (!mgrGame.isAtBottom(this.nodeTimeParent, block)) return;
    const labels = [this.labelTime1.node, this.labelTime2.node, this.labelTime3.node];
    const ways = labels.map((label) => Tools.pDistance(label.worldPosition, block.worldPosition));
    const nearest = ways.indexOf(Math.min(...ways));
    if (nearest === 0) this._count1++;
    else if (nearest === 1) this._count2++;
    else this._count3++;
    this._playAddNum(labels[nearest]);
    mgrSound.play(BUMP_SOUND);
    this.refreshTime();
  }

  private _playAddNum(label: Node): void {
    const layer = this.nodeTimeParent.parent!;
    const { x, y } = layer.convertToNodeSpaceAR(label.worldPosition);
    const plusOne = layer.addChild(clone(this.nodeAddNum));
    plusOne.zIndex = -1;
    plusOne.setPosition(x, y + 40);
    plusOne.active = true;
    plusOne.runAction(seq(all(moveBy(1, 0, 60), seq(delay(0.5), fadeOut(0.5))), destroySelf()));
  }
}
