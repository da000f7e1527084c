// Each asks for sounds and listens.
import { WebAudioOutput } from '@/engine';

/** How loud a click is that was asked for so many milliseconds before a phone call ended. */
async function clickAfterCall(milliseconds: number): Promise<number> {
  // Until it renders it keeps silent, whoever wakes it.
  const context = new OfflineAudioContext(1, 10_000, 32_000);
  context.resume = () => new Promise(() => {});
  Object.assign(window, { AudioContext: new Proxy(AudioContext, { construct: () => context }) });
  const output = new WebAudioOutput();
  const player = output.createPlayer();
  player.clip = await output.load('snd/sfx/click');
  window.dispatchEvent(new Event('pointerdown'));
  player.play();
  await new Promise((next) => setTimeout(next, milliseconds));
  const heard = await context.startRendering();
  return Math.max(...heard.getChannelData(0));
}

export const soundChecks: Record<string, () => Promise<void>> = {
  async 'after a phone call nothing is heard that was asked for long ago'() {
    const late = await clickAfterCall(500);
    if (late > 0) throw new Error('An old click was heard.');
    const fresh = await clickAfterCall(0);
    if (fresh === 0) throw new Error('A new click was not heard.');
  },
};
