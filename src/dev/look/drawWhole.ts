import type { Renderer } from '@/engine/render/Renderer';

/** Draws a frame once all its pictures and letters are there: they are fetched when they are first to be drawn. */
export async function drawWhole(renderer: Renderer): Promise<void> {
  do {
    renderer.prepare();
    await document.fonts.ready;
    await new Promise((resolve) => setTimeout(resolve, 5));
  } while (renderer.isDrawing);
  renderer.touch();
  renderer.step();
}
