import {
  type Action,
  all,
  call,
  fadeIn,
  fadeOut,
  later,
  type Node,
  on,
  put,
  scaleTo,
  seq,
} from '@/engine';
import type { GameDoor } from '@/level/components/GameDoor';
import { figureOf } from '../actors/actor';

/** Seconds in which he goes in, and in which he comes out. */
const STEP = 0.3;

/** A step: he fades into one door and grows out of another. Each opens for him and closes behind him. */
export const throughDoor = (who: Node, from: GameDoor, to: GameDoor): Action =>
  seq(
    call(() => from.doOpen()),
    on(who, fadeOut(STEP)),
    later(() => {
      // Only his figure grows: his body has to stand on the ground meanwhile.
      const figure = figureOf(who)!.node;
      const grow = scaleTo(STEP, figure.scaleX, figure.scaleY);
      from.doClose();
      to.doOpen();
      who.worldPosition = to.node.worldPosition;
      return all(on(who, fadeIn(STEP)), on(figure, put({ scale: 0 }), grow));
    }),
    call(() => to.doClose()),
  );
