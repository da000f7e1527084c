import { call, delay, moveBy, type Node, seq } from '@/engine';

/** Puts a thing just below the surface at a place, where the ground that is drawn after it hides it. */
export function bury(thing: Node, { x, y }: Node): void {
  thing.setPosition(x, y - thing.height);
  thing.active = true;
}

/** A thing rises out of the ground at a place, by its own height. */
export function growOut(thing: Node, place: Node, seconds: number, done?: () => void): void {
  bury(thing, place);
  const grown = call(() => done?.());
  thing.runAction(seq(moveBy(seconds, 0, thing.height), delay(0.2), grown));
}
