/*
 * Proves that a visit notices faults, by planting one in a running level and matching the findings
 * against a pattern. The first row plants nothing and expects no findings at all, which guards
 * against false alarms.
 */
import { expect, test } from 'vitest';
import { app, type Node, RigidBody } from '@/engine';
import { Timer } from '@/framework';
import { Dice } from '@/play/Dice';
import { findStage } from '@/play/findStage';
import { newGame } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import { enter } from '@/play/playStage';
import { addCurtain } from '@/shell/frame/curtain';
import { mgrSound, SOUND_TYPE_MUSIC } from '@/shell/sound/mgrSound';
import { mgrCfg } from '@/shell/tables/mgrCfg';
import { Visit } from './Visit';

function playLoop(): void {
  // Music is left out because the census passes over the music that is playing.
  mgrCfg.forDb('sound_db', (id) => {
    const { bLoop, type } = mgrCfg.get_from_sound_db(id)!;
    if (bLoop && type !== SOUND_TYPE_MUSIC) mgrSound.play(id);
  });
}

const FAULTS: [string, (hero: Node) => unknown, RegExp][] = [
  ['nothing in a sound level', () => {}, /^$/],
  ['a swallowed exception', (hero) => Timer.callLater(0, () => JSON.parse('oops'), hero), /oops/],
  ['NaN', (hero) => (hero.children[0].angle = Number.NaN), /not a number/],
  ['a hero who is gone', (hero) => (hero.parent!.x += 3000), /out of sight/],
  ['a curtain that stays', () => addCurtain(0), /no input leads on/],
  ['a timer without a node', () => Timer.callLoop(1, () => {}, true), /a timer .* outlives/],
  ['a listener that stays', () => app.events.on('GAME_MAP1', () => {}), /GAME_MAP1 .* outlives/],
  ['a body that stays', () => app.scene.addComponent(RigidBody), /body .*outlives/],
  ['a sound that goes on', playLoop, /the sound .* outlives/],
];

test.each(FAULTS)('the monkey finds %s', async (_, spoil, finding) => {
  // Made before the level is entered, so that the level's own timers, listeners and bodies count
  // as newcomers if they stay. The fixed dice give the same gestures in every run.
  const visit = new Visit(await newGame(), new Dice(1), () => {});
  await enter(findStage('map002'), visit.frame);
  spoil(currentScene()!.find('CC_nodeRole')!);
  // The loss of the hero is looked for only here, after a gesture; leftovers show only in leave().
  await visit.romp(3);
  await visit.checkWayOn();
  await visit.leave();
  // Comes before the expectation, so that a failed match can't leave the timer hook in place for
  // the next row.
  visit.end();
  expect([...visit.findings].join('\n')).toMatch(finding);
});
