import type { EventTouchEx } from '@/framework';
import { registerTouchHandler } from '@/framework';
import { GameWaterMaker1 } from '@/level/components/GameWaterMaker1';
import { TRIED } from '@/level/kit';
import { DoorlessLevel } from '@/sets/doorless';

/** Pixels beside and above the flower's foot within which the can is held over it. */
const OVER_FLOWER = { x: 130, y: 360 };

/** 这关没门吗？ It has one, in its title. Gardening, which helped before, brings flowers and nothing else. */
export class map011 extends DoorlessLevel {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.node3, this.onTouchCan, this);
  }

  /** Brought to the flower, it pours by itself. */
  onTouchCan(event: EventTouchEx): void {
    const { node3: can, nodeFlower2: flower } = this;
    if (event.name !== 'ended' || !flower.active) return;
    const isNear = Math.abs(can.x - flower.x) < OVER_FLOWER.x && can.y < flower.y + OVER_FLOWER.y;
    if (!isNear) return;
    if (event.isPull()) can.getComponent(GameWaterMaker1)!.generate();
    flower.emit(TRIED);
  }
}
