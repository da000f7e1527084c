import { call, jumpTo, type Node, scaleTo, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { Retort } from '@/level/kit/speech/Retort';
import { AnswersTry, passTap } from '@/level/touch/AnswersTry';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { pointAt, rock } from './handling';
import { Wheel } from './Wheel';

const SOUND = { bump: 108, prize: 116 };

/** What people get who did not hope for it, and how large. */
const GIFTS = [
  ['b01', 0.7],
  ['b06', 1],
  ['b08', 1],
  ['b10', 1],
  ['b15', 1],
  ['b16', 1],
  ['b17', 1],
  ['b18', 1],
  ['b21', 1],
  ['b24', 0.5],
] as const;

/** A lever from this length on gives way by fewer degrees. */
const LONG_LEVER = { width: 100, angle: -3 };

/** Half the height of a key. */
const KEY_MIDDLE = 19;

/** A level with a `LuckyWheel`: the quarter on top gives odds and ends, all the rest the key to the exit. */
export abstract class WheelLevel extends mapBase {
  nodeGroud = bind();
  nodeItems = bind();
  nodeKey = bind();
  nodeWheel = bind(Wheel);
  nodeWheelHand = bind();
  nodeWheelItemGift = bind();
  nodeWheelItemKey = bind();
  nodeWheelPoint = bind();
  nodeWheelTrigger = bind();
  nodeWheelTriggerBox = bind();

  _bTurning = false;
  _bShowKey = false;
  private _boxY = 0;

  /** The angle at which the next spin ends. */
  abstract _target(): number;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._boxY = this.nodeWheelTriggerBox.y;
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2 });
    registerTouchHandler(this.nodeWheelPoint, this.onTouchWheelPoint, this);
  }

  /** The hand follows the finger, and shakes where it points there already. */
  onTouchWheelPoint(event: EventTouchEx): void {
    if (this._bTurning) return;
    pointAt(this.nodeWheelHand, event.getLocation());
    passTap(event);
  }

  onMsgGameMap2(): void {
    if (this._bTurning) return;
    this._bTurning = true;
    mgrSound.play(SOUND.bump);
    const { nodeWheelTrigger: lever, nodeWheelTriggerBox: block } = this;
    const deepest = lever.width >= LONG_LEVER.width ? LONG_LEVER.angle : undefined;
    rock(lever, block, this._boxY, () => this.doTurn(), deepest);
  }

  doTurn(): void {
    this.nodeWheel.spinTo(this._target(), () => this.turnFinish());
  }

  turnFinish(): void {
    const isGift = this.nodeWheel.isTopUnder(this.nodeWheelHand);
    const prize = isGift ? this.nodeWheelItemGift : this.nodeWheelItemKey;
    const won = call(() => {
      this._bTurning = false;
      mgrSound.play(SOUND.prize);
      if (isGift) this._giveGift();
      else this._giveKey();
    });
    prize.runAction(seq(scaleTo(0.2, isGift ? 1.2 : 1.1), scaleTo(0.2, 1), won));
  }

  /** It stays where it falls. */
  private _giveGift(): void {
    const [picture, size] = Tools.randomArr(GIFTS)!;
    const scale = size * (1 + Tools.random(-20, 20) / 100);
    const gift = this._throwOut(picture, this.nodeWheelItemGift, Tools.random(90, 150), -2);
    gift.addComponent(AnswersTry);
    gift.addComponent(Retort, { line: '钥匙？\n我没兜……' });
    gift.scale = scale / 2;
    gift.runAction(scaleTo(0.5, scale));
  }

  private _giveKey(): void {
    const key = this._throwOut('b02', this.nodeWheelItemKey, Tools.random(60, 90), 0, () => {
      if (!this._bShowKey) this._showKey(key);
      key.destroy();
    });
  }

  private _showKey(key: Node): void {
    const { x, y } = key.worldPosition;
    this._bShowKey = true;
    this.nodeKey.worldPosition = { x, y: y + KEY_MIDDLE };
    this.nodeKey.active = true;
  }

  /** A picture jumps off the wheel, to the left or right of its place there, and down to the floor. */
  private _throwOut(
    picture: string,
    from: Node,
    far: number,
    lower: number,
    landed = () => {},
  ): Node {
    const layer = this.nodeItems;
    const prize = layer.addChild(mgrDirector.createSpriteNode(`2d/ui/map/${picture}`));
    prize.anchorY = 0;
    prize.worldPosition = from.worldPosition;
    const floor = layer.convertToNodeSpaceAR(this.nodeGroud.worldPosition).y + lower;
    const x = prize.x + Tools.randomArr([-far, far])!;
    prize.runAction(seq(jumpTo(0.5, x, floor, 30), call(landed)));
    return prize;
  }
}
