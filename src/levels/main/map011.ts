import {
  all,
  backOut,
  call,
  fadeOut,
  hide,
  jumpTo,
  rotateBy,
  Skeleton,
  scaleTo,
  seq,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { GameWaterMaker1 } from '@/level/components/GameWaterMaker1';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { changeLook, growOut, popOut, popOutTo, Speech } from '@/level/kit';
import { mapBase } from '@/level/mapBase';
import { mgrSound } from '@/shell/mgrSound';

const SOUND = { gate: 103, door: 107 };

/** 这关没门吗？ It has one, in its title. Gardening, which helped before, brings flowers and nothing else. */
export class map011 extends mapBase {
  node1 = bind();
  node2 = bind();
  node3 = bind();
  nodeDoorEnd = bind();
  nodeFlower1 = bind();
  nodeFlower2 = bind();
  nodeMenWater = bind(Skeleton);
  nodeTarget = bind();
  nodeBubble = bind(Speech);

  /** Bumps of the block. */
  _count = 0;
  bMenClosed = true;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeDoorEnd.active = false;
    registerTouchHandler(this.nodeMenWater.node.parent!, this.onTouchMen, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  /** The word leaves the title and becomes what it says. */
  onMsgGameMap2(payload: TriggerPayload | undefined): void {
    const word = payload!.selfCollider!.node;
    const { x, y, height } = this.nodeDoorEnd;
    const leap = all(jumpTo(0.7, x, y + height / 2, 90), rotateBy(0.7, 360), scaleTo(0.7, 2));
    word.runAction(seq(leap, hide(), call(this._showDoor.bind(this))));
  }

  private _showDoor(): void {
    const { nodeDoorEnd } = this;
    nodeDoorEnd.active = true;
    nodeDoorEnd.scale = 0.5;
    nodeDoorEnd.runAction(scaleTo(0.3, 1).ease(backOut));
    mgrSound.play(SOUND.door);
  }

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const block = payload!.selfCollider!.node;
    this._count++;
    if (this._count === 1)
      popOutTo(block, this.node1, this.nodeTarget, { done: () => this._growFlower1() });
    if (this._count === 2)
      popOutTo(block, this.node2, this.nodeTarget, { done: () => this._growFlower2() });
    if (this._count !== 3) return;
    changeLook(block);
    popOut(block, this.node3);
    this.node3.getComponent(GameWaterMaker1)!.bOpend = true;
  }

  private _growFlower1(): void {
    growOut(this.nodeFlower1, this.nodeTarget, 0.3);
  }

  private _growFlower2(): void {
    this.nodeFlower1.runAction(seq(fadeOut(0.2), hide()));
    growOut(this.nodeFlower2, this.nodeTarget, 0.4);
  }

  onTouchMen(event: EventTouchEx): void {
    if (!event.isClick()) return;
    this.bMenClosed = !this.bMenClosed;
    this.nodeMenWater.setAnimation(this.bMenClosed ? 'close' : 'open', false);
    if (this.bMenClosed) return;
    mgrSound.play(SOUND.gate);
    this.nodeBubble.say();
  }
}
