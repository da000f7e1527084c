import { type Node, RigidBody } from '@/engine';
import { stageTime } from '@/level/kit';
import type { LineLevel } from './LineLevel';
import { PhysicLine } from './PhysicLine';

/** Pixels by which somebody may rock to and fro without getting anywhere. */
const ROCKS = 4;
/** Seconds after which nothing is to be expected any more. */
const STILL = 2.5;
/** px/s from which a stroke may still change something, and pixels that it falls before it is out of sight. */
const STIRS = 15;
const FALLEN = 500;

/** A condition for `until`: for so many seconds nobody who has to arrive somewhere has got any further. */
export function rested(level: LineLevel, seconds: number): () => boolean {
  const { travellers } = level;
  const placeOf = ({ worldPosition: { x, y } }: Node) => ({ x, y });
  const places = travellers.map(placeOf);
  let since = stageTime(level);
  return () => {
    for (const [i, node] of travellers.entries()) {
      const { x, y } = placeOf(node);
      if (Math.hypot(x - places[i].x, y - places[i].y) <= ROCKS) continue;
      places[i] = { x, y };
      since = stageTime(level);
    }
    return stageTime(level) - since >= seconds;
  };
}

/** A condition for `until`: all strokes that the hint shows are drawn, and nobody moves any more, nor does a stroke or a pen. */
export function standstill(level: LineLevel): () => boolean {
  const bRested = rested(level, STILL);
  const { gameSceneRef: scene } = level.context;
  const isOnItsWay = ({ node, bCrumb, bEnd, points }: PhysicLine) => {
    if (!bEnd) return points.length > 0;
    const { x = 0, y = 0 } = node.getComponent(RigidBody)?.linearVelocity ?? {};
    return !bCrumb && node.y > -FALLEN && Math.hypot(x, y) > STIRS;
  };
  return () =>
    bRested() &&
    level.drawedCount >= level.tipsCount &&
    !scene.getComponentsInChildren(PhysicLine).some(isOnItsWay);
}
