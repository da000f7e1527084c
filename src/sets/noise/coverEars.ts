import type { mapBase } from '@/level/bases/mapBase';

/** In the noise the hero covers his ears, and can only back away. */
export function coverEars(level: mapBase): void {
  level.controls.lock('right', 'jump');
  level.controls.release('left');
  level._role.setPose({ idle: 'wuerduo', jump02: 'wuerduo' });
}

export function uncoverEars(level: mapBase): void {
  level.controls.unlock('right', 'jump');
  level._role.setPose(null);
}
