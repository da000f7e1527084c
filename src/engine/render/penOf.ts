/** To draw on a canvas whose pixels stay when the browser loses the graphics card, and with it all that lay there. */
export function penOf(canvas: HTMLCanvasElement): CanvasRenderingContext2D {
  return canvas.getContext('2d', { willReadFrequently: true })!;
}
