import type { Node, Vec2 } from '@/engine';
import type { EventTouchEx } from '@/framework';
import { registerTouchHandler } from '@/framework';
import { GameWaterMaker1 } from '@/level/components/GameWaterMaker1';
import { remark, TRIED } from '@/level/kit';
import { DoorlessLevel } from '@/sets/doorless';

/** Pixels beside and above the flower's foot within which the can is held over it. */
const OVER_FLOWER = { x: 130, y: 360 };
/** The same for the word, from its middle. */
const OVER_WORD = { x: 100, y: 120 };
const WATERED_WORD = ['浇字？\n它又不会发芽', '浇了没动静，\n敲敲看？'];

/** 这关没门吗？ It has one, in its title. Gardening, which helped before, brings flowers and nothing else. */
export class map011 extends DoorlessLevel {
  private _wateredWord = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.node3, this.onTouchCan, this);
  }

  /** Brought to the flower, or to the word for a door, it pours by itself. */
  onTouchCan(event: EventTouchEx): void {
    if (event.name !== 'ended') return;
    const { node3: can, nodeFlower2: flower } = this;
    const word = this.find('doorLabelBody')!;
    const isOver = (thing: Node, { x, y }: Vec2) =>
      thing.active && Math.abs(can.x - thing.x) < x && can.y < thing.y + y;
    const bOverWord = isOver(word, OVER_WORD) && can.y > word.y - OVER_WORD.y;
    if (!bOverWord && !isOver(flower, OVER_FLOWER)) return;
    if (event.isPull()) can.getComponent(GameWaterMaker1)!.generate();
    if (!bOverWord) flower.emit(TRIED);
    else if (remark(this.nodeRole, WATERED_WORD[this._wateredWord])) this._wateredWord = 1;
  }
}
