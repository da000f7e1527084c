import type { DesignFit } from '@/engine';
import type { ResolutionRange } from '@/framework';

export interface DesignSize {
  /** Of the area in which everything is laid out, in design pixels. */
  readonly width: number;
  readonly height: number;
  /** Of all that is seen, the area included. */
  readonly fullWidth: number;
  readonly fullHeight: number;
  readonly fit: DesignFit;
  /** How the frame's shape is called in the log. */
  readonly shape: '超高' | '高' | '超宽' | '宽';
}

/** The design area follows the frame's shape as far as the range allows; beyond that the frame shows more. */
export function designSizeFor(
  aspect: number,
  { minWidth, maxWidth, minHeight, maxHeight }: ResolutionRange,
): DesignSize {
  const tallHeight = minWidth / aspect;
  const wideWidth = minHeight * aspect;
  if (aspect < minWidth / maxHeight) {
    return {
      width: minWidth,
      height: maxHeight,
      fullWidth: minWidth,
      fullHeight: tallHeight,
      fit: 'both',
      shape: '超高',
    };
  }
  if (aspect <= minWidth / minHeight) return filling(minWidth, tallHeight, 'width', '高');
  if (aspect <= maxWidth / minHeight) return filling(wideWidth, minHeight, 'height', '宽');
  return {
    width: maxWidth,
    height: minHeight,
    fullWidth: wideWidth,
    fullHeight: minHeight,
    fit: 'both',
    shape: '超宽',
  };
}

const filling = (
  width: number,
  height: number,
  fit: DesignFit,
  shape: DesignSize['shape'],
): DesignSize => ({ width, height, fullWidth: width, fullHeight: height, fit, shape });
