/*
 * A guest is one node sized by `scale`, 54 by 80 at 1 and 81 by 120 at 1.5, with its origin at the
 * feet, so `y` is the height he stands on. His body is kinematic, so contact doesn't push him.
 */
import { BoxCollider, type Node, RigidBody } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { Figure } from '@/level/kit/things/Figure';
import type { ThingProps } from '@/level/kit/things/ThingProps';
import { GROUND_Y } from '@/level/measures';
import { mgrGame } from '@/level/mgrGame';

/** Somebody who waits in line. He is solid, and sends `map1` when the hero touches him. */
export const Customer = ({
  who,
  y = GROUND_Y,
  scale = 1,
  children,
  ...at
}: ThingProps & { who: string }) => (
  <node {...at} y={y} width={54 * scale} height={80 * scale} anchorY={0}>
    <RigidBody type="kinematic" />
    <BoxCollider friction={0} />
    <GameBodyMsg msgId={GameMsgIds.map1} />
    <Figure name="nodeSpine" who={who} y={0} scale={scale} />
    {children}
  </node>
);

/**
 * The hero goes first in this call, the reverse of the parameters here.
 */
export const isStoodOn = (customer: Node, hero: Node): boolean =>
  mgrGame.isAtBottom(hero, customer);
