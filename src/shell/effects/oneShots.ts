import { Node, type Vec2 } from '@/engine';
import { type Particle, SPINE_COMPLETE } from '@/framework';
import { getTipRootNode } from '../frame/tipRoots';
import { mgrPool } from './mgrPool';

/*
 * Effects that play once at a place of the world and clean up after themselves. Their parent is the tip root
 * unless they shall lie between the layers of a level.
 */

export function playSpineOnce(
  id: string,
  x: number,
  y: number,
  scale?: number | null,
  parent: Node = getTipRootNode(),
  animation = 'mov_1',
): void {
  const spine = mgrPool.get('spine', id);
  if (!spine) return;
  placeAt(spine, parent, { x, y });
  if (scale !== undefined && scale !== null) spine.scale = scale;
  spine.play(animation, false);
  spine.registerEventCallback((event) => {
    if (event.name === SPINE_COMPLETE) mgrPool.put(spine);
  });
}

/** @param angle degrees clockwise */
export function playAnimNodeOnce(
  id: string,
  x: number,
  y: number,
  scaleX = 1,
  scaleY = 1,
  parent: Node = getTipRootNode(),
  angle = 0,
): void {
  const animNode = mgrPool.get('animNode', id);
  if (!animNode) return;
  const holder = new Node(id);
  placeAt(holder, parent, { x, y });
  holder.setScale(scaleX || 1, scaleY || 1);
  holder.angle = -angle;
  holder.addChild(animNode);
  animNode.registerEventCallback((event) => {
    if (event.name !== 'finished') return;
    mgrPool.put(animNode);
    holder.destroy();
  });
  animNode.play();
}

export function playParticleOnce(
  id: string,
  x: number,
  y: number,
  scale?: number | null,
  parent: Node = getTipRootNode(),
): Particle | null {
  const particle = mgrPool.get('particle', id);
  if (!particle) return null;
  placeAt(particle, parent, { x, y });
  if (scale !== undefined && scale !== null) particle.scale = scale;
  particle.setAutoRemoveOnFinish(true);
  return particle;
}

function placeAt(node: Node, parent: Node, world: Vec2): void {
  node.position = parent.convertToNodeSpaceAR(world);
  parent.addChild(node);
}
