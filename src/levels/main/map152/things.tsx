import {
  type Action,
  BoxCollider,
  call,
  type Node,
  on,
  put,
  RigidBody,
  rotateTo,
  seq,
} from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import { appear, LetHeroPass, Picture, setBodily, sound, vanish } from '@/level/kit';

const GLASS_SOUND = 390;

interface LooseProps {
  name: string;
  path: string;
  x: number;
  y: number;
  /** Pixels from its middle down to its foot. */
  rests: number;
  /** It stays where it is until it is first moved. */
  hangs?: boolean;
}

/** Something that lies about, falls when it is let go, and sends `map3` when he walks into it. */
export const Loose = ({ rests, hangs, ...thing }: LooseProps) => (
  <Picture {...thing} zIndex={2}>
    <RigidBody type={hangs ? 'kinematic' : 'dynamic'} gravityScale={2} fixedRotation />
    <BoxCollider width={44} height={2 * rests} friction={1} />
    <LetHeroPass />
    <GameBodyMsg msgId={GameMsgIds.map3} />
  </Picture>
);

/** The hammer swings, the pane breaks, and the hammer drops. */
export const smash = (hammer: Node, pane: Node, broken: () => void): Action =>
  seq(
    call(() => setBodily(hammer, false)),
    on(hammer, put({ x: pane.x + 25, y: pane.y - 15 }), rotateTo(0.35, -50), rotateTo(0.15, 45)),
    sound(GLASS_SOUND),
    vanish(pane.children[0]),
    appear(pane.children[1]),
    call(broken),
    on(hammer, rotateTo(0.5, 0)),
    call(() => setBodily(hammer, true)),
  );
