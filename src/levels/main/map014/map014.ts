import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';

/** Between the middles of two rafts that touch, and how far from the middle of the screen one can float. */
const LENGTH = 198;
const FAR = 410;

/** 相对运动 Whether the hero comes to the door or the door to the hero is all the same: both rafts can be drawn. */
export class map014 extends mapBase {
  nodeDoorEnd = bind();
  nodeRaftHero = bind();
  nodeRaftDoor = bind();

  /** One raft pushes the other. */
  override update(dt: number): void {
    super.update(dt);
    const { nodeRaftHero: left, nodeRaftDoor: right } = this;
    left.x = Math.min(left.x, FAR - LENGTH);
    right.x = Math.min(Math.max(right.x, left.x + LENGTH), FAR);
  }
}
