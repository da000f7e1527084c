import { type Action, BoxCollider, call, delay, type Node, seq } from '@/engine';
import { GameDragBody } from '@/level/components/GameDragBody';
import { vanish } from '@/level/kit/cutscene/steps';
import { splash } from '@/level/kit/sea/splash';
import { GROUND_Y } from '@/level/measures';

/** Seconds for which a crate goes down. */
const SINKS = 0.8;

/** Whether the player has put a crate of the `Camp` there and let go. */
export function isPutOnIce(crate: Node, ice: Node): boolean {
  const drag = crate.getComponent(GameDragBody)!;
  const isLoose = crate.active && drag.enabled && !drag._bDraged;
  return isLoose && Math.abs(crate.x - ice.x) < ice.width / 2 && crate.y <= GROUND_Y + 3;
}

/** A step: it goes down, behind whatever else is in the room, and is lost. */
export function drownCrate(crate: Node, room: Node): Action {
  const fall = () => {
    crate.getComponent(GameDragBody)!.enabled = false;
    crate.getComponent(BoxCollider)!.enabled = false;
    crate.moveInto(room);
    crate.zIndex = -1;
    splash(crate);
  };
  return seq(call(fall), delay(SINKS), vanish(crate));
}
