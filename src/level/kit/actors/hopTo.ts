import { type Action, all, call, jumpTo, later, type Node, on, seq, tweenTo } from '@/engine';
import { setBodily } from './actor';

export interface Hop {
  /** Where it lands, in its new parent. */
  x?: number;
  y?: number;
  seconds?: number;
  height?: number;
  /** Of the thing when it has landed. Without them it stands upright, and has the size that it had. */
  angle?: number;
  scale?: number;
  /** It looks where its new parent looks; otherwise where it did before. */
  bTurnsAlong?: boolean;
}

/** A thing goes over to another parent, in a hop from where it is. Whatever it was doing ends. */
export const hopTo = (thing: Node, parent: Node, hop: Hop = {}): Action =>
  later(() => {
    const { x = 0, y = 0, seconds = 0.3, height = 50, angle = 0 } = hop;
    const width = hop.scale ?? Math.abs(thing.scaleX);
    const scaleY = hop.scale ?? Math.abs(thing.scaleY);
    thing.stopAllActions();
    thing.moveInto(parent);
    const scaleX = thing.scaleX < 0 && !hop.bTurnsAlong ? -width : width;
    return on(
      thing,
      all(jumpTo(seconds, x, y, height), tweenTo(seconds, { angle, scaleX, scaleY })),
    );
  });

/** The same for what was carried or worn: when it has landed, its body counts again. */
export const putDown = (thing: Node, parent: Node, hop: Hop = {}): Action =>
  seq(
    hopTo(thing, parent, hop),
    call(() => setBodily(thing, true)),
  );

/** Pixels from the foot of a thing up to its origin. */
export const footOf = (thing: Node): number =>
  thing.anchorY * thing.height * Math.abs(thing.scaleY);
