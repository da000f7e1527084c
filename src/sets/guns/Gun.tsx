import { type Action, call, delay, type Node, type PrefabChild, Sprite, seq } from '@/engine';
import { animate, facingOf, heroOf } from '@/level/kit/actors/actor';
import { soundUntilWon } from '@/level/kit/cutscene/steps';
import { AnswersTry } from '@/level/touch/AnswersTry';
import { type Flight, launch } from './Shot';

export const SHOT_SOUND = 121;
/** From his feet. The recoil throws the barrel up, but the shot has left by then. */
const MUZZLE = { x: 72, y: 46 };

/** A gun that points right, with its grip at the origin. `<OnBone bone="chegngan2" />` puts it into a hand. */
export const Gun = ({
  name = 'gun',
  children,
  ...at
}: {
  name?: string;
  x?: number;
  y?: number;
  active?: boolean;
  children?: PrefabChild;
}) => (
  <node name={name} {...at}>
    <node x={18} y={7}>
      <Sprite path="2d/game/guns/gun" />
      <AnswersTry />
    </node>
    {children}
  </node>
);

/** A shot leaves him at the height of a levelled gun, to where he looks unless the flight has a side. */
export function launchFrom(who: Node, layer: Node, flight: Flight): Node {
  const side = flight.side ?? facingOf(who);
  const { x, y } = who.worldPosition;
  return launch(layer, { x: x + side * MUZZLE.x, y: y + MUZZLE.y }, { ...flight, side });
}

/** He pulls the trigger, and `lag` seconds later the shot leaves. */
export const shoot = (who: Node, layer: Node, flight: Flight, lag = 0.1): Action =>
  seq(
    soundUntilWon(SHOT_SOUND),
    call(() => animate(who, 'kaiqiang', heroOf(who)?.posed('idle') ?? 'qiang_idle')),
    delay(lag),
    call(() => launchFrom(who, layer, flight)),
  );
