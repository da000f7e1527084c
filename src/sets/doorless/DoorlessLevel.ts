/*
 * Runs a level whose exit is missing until a word of the title is bumped. The `map2` message
 * brings the word's node, which leaps to the place of the inactive exit and is hidden; only then
 * does the exit pop up. The sluice gate, the trigger before it, a touch on the word and the water
 * get nothing but remarks, while sowing and fertilizing each grow a flower.
 */
import { all, backOut, call, hide, jumpTo, rotateBy, Skeleton, scaleTo, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { GardenLevel } from '@/level/kit/garden/GardenLevel';
import { remark } from '@/level/kit/speech/remark';
import { TRIED } from '@/level/touch/AnswersTry';
import { mgrSound } from '@/shell/sound/mgrSound';

const SOUND = { gate: 103, door: 107 };
const LINES = {
  gate: '我是闸门，\n不算门~',
  word: '手指可进不了门',
  water: '这回怎么\n浇不出门了？',
};

/** A level on the `DoorlessFarm`: its door is a word of the title. Gardening brings flowers and nothing else. */
export class DoorlessLevel extends GardenLevel {
  nodeDoorEnd = bind();
  nodeMenWater = bind(Skeleton);
  nodeBubble = bind();

  /**
   * Has to agree with the animation shown last, since each click flips it and picks the next one
   * from it.
   */
  bMenClosed = true;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeDoorEnd.active = false;
    // The handler sits on the skeleton's parent, which is the node that has the gate's width and
    // height.
    registerTouchHandler(this.nodeMenWater.node.parent!, this.onTouchMen, this);
    this.find('doorLabelBody')!.on(TRIED, () => remark(this.nodeRole, LINES.word));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: () => remark(this.nodeBubble, LINES.gate),
      // Watering is answered by the hero, the gate's trigger by the gate's own bubble.
      [GameMsgStrs[GameMsgIds.water]]: () => remark(this.nodeRole, LINES.water),
    });
  }

  /** The word leaves the title and becomes what it says. */
  onMsgGameMap2(payload: TriggerPayload | undefined): void {
    // The message comes from the word's own collider, so its node is the word itself.
    const word = payload!.selfCollider!.node;
    // The exit is inactive here and serves as a mark: the word aims half its height above its
    // origin.
    const { x, y, height } = this.nodeDoorEnd;
    const leap = all(jumpTo(0.7, x, y + height / 2, 90), rotateBy(0.7, 360), scaleTo(0.7, 2));
    // The leap's three parts take 0.7 seconds each and end together. Hiding comes before the exit
    // appears, so the two are never seen at once.
    word.runAction(seq(leap, hide(), call(this._showDoor.bind(this))));
  }

  _showDoor(): void {
    const { nodeDoorEnd } = this;
    nodeDoorEnd.active = true;
    // Starts at half size and, with `backOut`, grows a little beyond full size before it settles.
    nodeDoorEnd.scale = 0.5;
    nodeDoorEnd.runAction(scaleTo(0.3, 1).ease(backOut));
    mgrSound.play(SOUND.door);
  }

  override _onSown(): void {
    this._growFlower1();
  }

  override _onFertilized(): void {
    this._growFlower2();
  }

  onTouchMen(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.bMenClosed = !this.bMenClosed;
    this.nodeMenWater.setAnimation(this.bMenClosed ? 'close' : 'open', false);
    // Closing ends here, so sound and remark come with opening only.
    if (this.bMenClosed) return;
    mgrSound.play(SOUND.gate);
    remark(this.nodeBubble, LINES.gate);
  }
}
