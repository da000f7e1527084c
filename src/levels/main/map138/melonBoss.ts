/*
 * Builds the revenge scene that `_chop` plays after the melon has been split: the owner walks up,
 * the knife hits him, and his shell bursts and explodes around the man inside.
 */
import { type Action, call, delay, meanwhile, moveBy, type Node, on, seq } from '@/engine';
import { appear, face, figureOf, hush, play, say, sound, vanish, walkTo } from '@/level/kit';
import type { Merchant } from './Merchant';

const STANDS_AT = 160;
const SOUND = { startled: 146, explosion: 250 };

/** He comes to avenge his melon, and fares no better. */
export function avengeMelon(boss: Node, merchant: Merchant): Action {
  // Relies on the order of the children in the prefab.
  const [shell, core, explosion] = boss.children;
  // Only built here; `throwAt` runs it when the knife has arrived, while it flies back.
  const burst = seq(
    hush(boss),
    call(() => figureOf(shell)!.setAnimation('break', false)),
    sound(SOUND.startled),
    appear(core),
  );
  return seq(
    appear(boss),
    meanwhile(say(boss, '你劈我瓜是吧！', { stays: true })),
    walkTo(boss, STANDS_AT, { seconds: 2 }),
    face(merchant.node, 'right'),
    merchant.throwAt(boss, burst),
    face(merchant.node, 'left'),
    sound(SOUND.explosion),
    appear(explosion),
    delay(0.4),
    vanish(explosion),
    play(core, 'daodi2'),
    on(core, moveBy(0.1, 50, 0)),
  );
}
