import { type Action, Component, call, later, type Node, RigidBody } from '@/engine';
import { dropPose, heroOf, strikePose } from './actor';
import { type Hop, hopTo } from './hopTo';

/** He hangs where he is, so that a script can move him. He still touches things. */
export function clearRolePhysic(who: Node): void {
  const body = who.getComponent(RigidBody);
  if (!body) return;
  body.linearVelocity = { x: 0, y: 0 };
  body.type = 'static';
}

/** He falls and stands again, at rest. */
export function recoverRolePhusic(who: Node): void {
  const body = who.getComponent(RigidBody);
  if (!body) return;
  body.type = 'dynamic';
  body.linearVelocity = { x: 0, y: 0 };
  body.jumpToNode();
}

/** Knows where he came from. */
class Seated extends Component {
  home: Node | null = null;
}

export const isSeated = (who: Node): boolean => who.getComponent(Seated) !== null;

/** He hops onto a seat, a bed or a vehicle, becomes its child and rides with it. The pads don't move him there. */
export const seat = (who: Node, place: Node, how: Hop & { pose?: string } = {}): Action =>
  later(() => {
    if (!isSeated(who)) who.addComponent(Seated, { home: who.parent });
    const hero = heroOf(who);
    if (hero) hero.bHelpless = true;
    clearRolePhysic(who);
    strikePose(who, 'jump02');
    return [hopTo(who, place, how), call(() => strikePose(who, how.pose ?? 'shafa_idle'))];
  });

/** He is free again: where he sits, or after a hop to an `x` and `y` of the layer that he came from. */
export const unseat = (who: Node, hop?: Hop): Action =>
  later(() => {
    const seated = who.getComponent(Seated);
    if (!seated) return null;
    const home = seated.home!;
    const here = home.convertToNodeSpaceAR(who.worldPosition);
    const free = () => {
      const hero = heroOf(who);
      if (hero) hero.bHelpless = false;
      recoverRolePhusic(who);
      dropPose(who);
    };
    seated.destroy();
    strikePose(who, 'jump02');
    return [hopTo(who, home, { ...here, ...(hop ?? { seconds: 0 }) }), call(free)];
  });
