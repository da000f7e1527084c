import { type Node, type Vec2, worldToScreen } from '@/engine';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';

const POP_SOUND = 107;

/** Something bursts or comes to blows at this point of the world, among the things around `near`. */
export function puff(near: Node, world: Vec2, soundId: number | null = POP_SOUND, scale = 1): void {
  const { x, y } = worldToScreen(near, world);
  playSpineOnce('ui_qiaomen', x, y, scale, undefined, 'qiqiu');
  if (soundId !== null) mgrSound.play(soundId);
}
