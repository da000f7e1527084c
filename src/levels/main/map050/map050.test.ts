/*
 * Checks the volumes that map050 leaves behind: it is entered with given volumes, silenced and
 * left for the next level, where both volumes are read again.
 */
import { expect, test } from 'vitest';
import { play, startHeadless } from '@/app/headless';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';

const volumes = () => [mgrSound.getMusicVolmue(), mgrSound.getEffectVolume()];

function setVolumes(volume: number): void {
  mgrSound.setMusicVomue(volume);
  mgrSound.setEffectVolume(volume);
}

test.each([
  { comes: 0.6, leaves: 0.6, why: 'whoever has solved it by silence hears the next level again' },
  { comes: 0, leaves: 0, why: 'who plays without sound goes on without' },
])('$why', async ({ comes, leaves }) => {
  const host = await startHeadless();
  setVolumes(comes);
  mgrDirector.enterScene('vGameScene', { stageId: 50 });
  await play(host, 1);
  // Whoever comes in silence must hear this level too, or there would be no noise to end.
  expect(mgrSound.getMusicVolmue()).toBeGreaterThan(0);
  // Does directly what the player does through the settings to solve the level.
  setVolumes(0);
  mgrDirector.enterScene('vGameScene', { stageId: 51 });
  await play(host, 1);
  expect(volumes()).toEqual([leaves, leaves]);
});
