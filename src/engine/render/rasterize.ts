import { penOf } from './penOf';

/** Longest side of a drawn picture in pixels; older phones take no more. */
const LONGEST_SIDE = 4096;
/** What every browser can draw. */
const EMPTY = '<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"/>';

/** Draws an SVG text of a known size; `resolution` says how many pixels make one of its units. */
export async function rasterize(
  svg: string,
  width: number,
  height: number,
  resolution: number,
): Promise<HTMLCanvasElement> {
  const scale = Math.min(resolution, LONGEST_SIDE / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(width * scale));
  canvas.height = Math.max(1, Math.round(height * scale));
  const image = await loadImage(sized(svg, width, height, canvas));
  penOf(canvas).drawImage(image, 0, 0, canvas.width, canvas.height);
  return canvas;
}

/** Some browsers draw an SVG at its own size first and stretch that: so it is told the final size. */
function sized(svg: string, width: number, height: number, canvas: HTMLCanvasElement): string {
  return svg.replace(/<svg\b([^>]*)>/, (_, attributes: string) => {
    const kept = attributes.replace(/\s(width|height|preserveAspectRatio)="[^"]*"/g, '');
    const box = /\sviewBox=/.test(kept) ? '' : ` viewBox="0 0 ${width} ${height}"`;
    return `<svg${kept}${box} width="${canvas.width}" height="${canvas.height}" preserveAspectRatio="none">`;
  });
}

/**
 * From when a player leaves the page until he comes back to it, WebKit draws no pictures, and gives up those that it
 * has begun.
 */
async function loadImage(svg: string, tries = 3): Promise<HTMLImageElement> {
  try {
    return await decode(svg);
  } catch (fault) {
    if (tries === 1) throw fault;
    while (!(await canDraw())) await new Promise((next) => setTimeout(next, 200));
    return loadImage(svg, tries - 1);
  }
}

const canDraw = () =>
  decode(EMPTY).then(
    () => true,
    () => false,
  );

async function decode(svg: string): Promise<HTMLImageElement> {
  const url = URL.createObjectURL(new Blob([svg], { type: 'image/svg+xml' }));
  try {
    const image = new Image();
    image.src = url;
    await image.decode();
    return image;
  } finally {
    URL.revokeObjectURL(url);
  }
}

/** Takes the colours out of what is on a canvas and keeps its shape. */
export function takeColors(canvas: HTMLCanvasElement): void {
  const context = penOf(canvas);
  const shape = document.createElement('canvas');
  shape.width = canvas.width;
  shape.height = canvas.height;
  penOf(shape).drawImage(canvas, 0, 0);
  context.globalCompositeOperation = 'saturation';
  context.fillStyle = '#808080';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.globalCompositeOperation = 'destination-in';
  context.drawImage(shape, 0, 0);
  context.globalCompositeOperation = 'source-over';
}

/** Turns what is more opaque than `threshold` (0 to 1) white and the rest clear, with a soft edge between. */
export function keepOpaque(canvas: HTMLCanvasElement, threshold: number): void {
  const context = penOf(canvas);
  const pixels = context.getImageData(0, 0, canvas.width, canvas.height);
  const { data } = pixels;
  const steepness = Math.max(4, 1 / (1 - threshold));
  for (let i = 0; i < data.length; i += 4) {
    const above = data[i + 3]! / 255 - threshold;
    data.fill(255, i, i + 3);
    data[i + 3] = above > 0 ? above * steepness * 255 : 0;
  }
  context.putImageData(pixels, 0, 0);
}
