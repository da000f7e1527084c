import { type Action, BoxCollider, call, delay, type Node, seq } from '@/engine';
import { GameDragBody } from '@/level/components/GameDragBody';
import { vanish } from '@/level/kit/cutscene/steps';
import { splash } from '@/level/kit/sea/splash';
import { GROUND_Y } from '@/level/measures';

/** Seconds for which a crate goes down. */
const SINKS = 0.8;

/**
 * Whether the player has put a crate of the `Camp` there and let go.
 * @param overhang pixels beyond the far end, where there is nothing else for it to lie on
 */
export function isPutOnIce(crate: Node, ice: Node, overhang = 0): boolean {
  const drag = crate.getComponent(GameDragBody)!;
  const isLoose = crate.active && drag.enabled && !drag._bDraged;
  const [from, to] = [ice.x - ice.width / 2, ice.x + ice.width / 2 + overhang];
  return isLoose && crate.x > from && crate.x < to && crate.y <= GROUND_Y + 3;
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
