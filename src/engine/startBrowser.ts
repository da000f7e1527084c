import { app } from './app';
import { assets } from './assets';
import { browserImages } from './assets/browserImages';
import { BrowserHost } from './browserHost';
import { setHost } from './host';
import { bindBrowserInput } from './input/browserInput';
import { Renderer } from './render/Renderer';
import { bindBrowserTextEntry } from './ui/browserTextEntry';

/*
 * The engine's second door, for the page alone: whatever comes through the first one runs without a browser, too.
 */

/**
 * Makes a browser's page run the program: it fills `frame`, an element with a size of its own.
 * Gives the canvas, on which touches arrive.
 * @param bRuns whether frames follow by themselves; else the caller ticks the program
 */
export async function startBrowser(frame: HTMLElement, bRuns = true): Promise<HTMLCanvasElement> {
  setHost(new BrowserHost(frame));
  const canvas = document.createElement('canvas');
  canvas.style.cssText = 'display:block;width:100%;height:100%;touch-action:none';
  const renderer = await Renderer.start(canvas);
  app.renderer = renderer;
  // Before its first frame it would be black.
  renderer.step();
  frame.append(canvas);
  bindBrowserInput(canvas);
  bindBrowserTextEntry(canvas);
  assets.register('image', browserImages);
  if (bRuns) runFrames();
  return canvas;
}

function runFrames(): void {
  let last = performance.now();
  const frame = (now: number) => {
    requestAnimationFrame(frame);
    const seconds = (now - last) / 1000;
    // Browsers that blur their clock may name the same moment twice; speeds are ways divided by this.
    if (seconds <= 0) return;
    last = now;
    app.tick(seconds);
  };
  requestAnimationFrame(frame);
}
