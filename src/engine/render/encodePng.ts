import type { Size } from '../draw/SpriteFrame';

/** Pixels as the graphics card has them: four bytes each, the colours multiplied by the opacity. */
interface Pixels extends Size {
  pixels: Uint8ClampedArray;
}

/** A `data:` address of the pixels, brought to the given size. */
export function encodePng({ pixels, width, height }: Pixels, size: Size): string {
  const image = new ImageData(width, height);
  for (let i = 0; i < pixels.length; i++) {
    const alpha = pixels[i | 3];
    image.data[i] = i % 4 === 3 ? alpha : (255 * pixels[i]) / (alpha || 1);
  }
  const sharp = paperOf(image);
  sharp.putImageData(image, 0, 0);
  const fitted = paperOf(size);
  fitted.drawImage(sharp.canvas, 0, 0, size.width, size.height);
  return fitted.canvas.toDataURL('image/png');
}

const paperOf = ({ width, height }: Size) =>
  Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
