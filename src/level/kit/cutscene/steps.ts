import {
  type Action,
  call,
  delay,
  forever,
  ifStopped,
  later,
  type Node,
  seq,
  until,
} from '@/engine';
import { MsgHandler } from '@/framework';
import { levelOf } from '@/level/bases/levelOf';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import type { Harm } from '@/level/harms';
import { startLoop, stopLoop } from '@/shell/sound/LoopSound';
import { mgrSound } from '@/shell/sound/mgrSound';

const voice = new MsgHandler();

/** The level is won, so many seconds from here. */
export const win = (after = 0): Action =>
  seq(
    delay(after),
    call(() => voice.sendMsg(GameMsgStrs[GameMsgIds.end])),
  );

/** The level is lost, so many seconds from here. With a `harm` the hero shows that, whatever he did before. */
export const lose = (after = 0, harm?: Harm): Action =>
  seq(
    delay(after),
    call(() => voice.sendMsg(GameMsgStrs[GameMsgIds.dead], { harm })),
  );

export const sound = (soundId: number | null): Action =>
  call(() => {
    if (soundId !== null) mgrSound.play(soundId);
  });

/** For what never ends: nothing is heard of it any more when the card of the win has opened. */
export const soundUntilWon = (soundId: number): Action =>
  later((node) => sound(levelOf(node).bCelebrated ? null : soundId));

/** A looping sound for as long as these steps take. */
export const withLoop = (soundId: number, ...steps: Action[]): Action =>
  later((node) => {
    const stop = () => stopLoop(node, soundId);
    startLoop(node, soundId);
    return [ifStopped(seq(...steps), stop), call(stop)];
  });

/** These steps, each time that something begins to be so. It never ends. */
export const whenever = (isSo: () => boolean, ...steps: Action[]): Action =>
  forever(
    seq(
      until(isSo),
      ...steps,
      until(() => !isSo()),
    ),
  );

export const appear = (...nodes: Node[]): Action => setActive(nodes, true);

export const vanish = (...nodes: Node[]): Action => setActive(nodes, false);

const setActive = (nodes: Node[], active: boolean) =>
  call(() => {
    for (const node of nodes) node.active = active;
  });
