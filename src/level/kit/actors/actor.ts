import { cameraOf, type Node, RigidBody, Skeleton, type Vec2 } from '@/engine';
import { ViewBase } from '@/framework';
import { GameHero } from '@/level/hero/GameHero';

/*
 * An actor is a node: the hero's, a `Figure`, a node with a figure inside, or a mere picture. What is here treats
 * them all alike, and happens at once.
 */

export type Side = 'left' | 'right';

/** Of somebody whose node has no size. */
const USUAL_HEIGHT = 88;

export const heroOf = (who: Node): GameHero | null => who.getComponent(GameHero);

export const figureOf = (who: Node): Skeleton | null => who.getComponentInChildren(Skeleton);

/** The level in which it plays; in the workshop, the layer that the camera shows. */
export function stageOf(node: Node): Node {
  const layer = cameraOf(node)?.layer;
  let at = node;
  while (at.parent && at !== layer && !(at instanceof ViewBase)) at = at.parent;
  return at;
}

/** Several movements follow each other, and the last one repeats. */
export function animate(who: Node, ...names: string[]): void {
  const figure = figureOf(who);
  for (const [i, name] of names.entries()) {
    if (i === 0) figure?.setAnimation(name);
    else figure?.addAnimation(name);
  }
}

/** The same, but the hero keeps it up through steps and landings. */
export function strikePose(who: Node, ...names: string[]): void {
  const hero = heroOf(who);
  if (hero) hero.holdPose(names);
  else animate(who, ...names);
}

/** He stands again; the hero moves as he likes. */
export function dropPose(who: Node): void {
  const hero = heroOf(who);
  if (hero) hero.dropPose();
  else animate(who, 'idle');
}

/** Where he looks on the screen: 1 right, -1 left. */
export function facingOf(who: Node): 1 | -1 {
  const { a, b, c, d } = (figureOf(who)?.node ?? who).worldTransform;
  return a * d - b * c < 0 ? -1 : 1;
}

export function turnTo(who: Node, facing: 1 | -1): void {
  if (facingOf(who) === facing) return;
  const hero = heroOf(who);
  if (hero) hero.face(hero.spineRef.scaleX < 0 ? 1 : -1);
  else (figureOf(who)?.node ?? who).scaleX *= -1;
}

/** Pixels from his origin up to the top of his head, in his own space. */
export const headOf = (who: Node): number => (1 - who.anchorY) * who.height || USUAL_HEIGHT;

/** The middle of his body, in the world. */
export const middleOf = (who: Node): Vec2 =>
  who.convertToWorldSpaceAR({ x: 0, y: (0.5 - who.anchorY) * who.height });

/** What is out of the physics touches nothing and doesn't fall. */
export function setBodily(node: Node, bBodily: boolean): void {
  const body = node.getComponent(RigidBody);
  if (body) body.enabled = bBodily;
}
