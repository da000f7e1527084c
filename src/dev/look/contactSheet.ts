/** Pixels. */
const CELL = { width: 640, height: 360 };
const CAPTION = 26;
const GAP = 6;

export interface Framed {
  caption: string;
  picture: HTMLCanvasElement;
}

/** Pictures in a grid, each under its caption. */
export function contactSheet(pictures: readonly Framed[]): HTMLCanvasElement {
  // One picture gets one column, two to six get two, more get three. Needs at least one picture,
  // which `develop` checks.
  const columns = Math.min(pictures.length, pictures.length > 6 ? 3 : 2);
  const sheet = document.createElement('canvas');
  // The last column has no gap after it: three make 1932.
  sheet.width = columns * (CELL.width + GAP) - GAP;
  sheet.height = Math.ceil(pictures.length / columns) * (CAPTION + CELL.height);
  const pen = sheet.getContext('2d', { willReadFrequently: true })!;
  pen.fillRect(0, 0, sheet.width, sheet.height);
  pen.fillStyle = 'white';
  pen.font = '18px sans-serif';
  pen.imageSmoothingQuality = 'high';
  for (const [i, { caption, picture }] of pictures.entries()) {
    const x = (i % columns) * (CELL.width + GAP);
    // Upper edge of the picture; the caption goes into the 26 pixels above it.
    const y = Math.floor(i / columns) * (CAPTION + CELL.height) + CAPTION;
    // The smaller ratio keeps the whole picture inside its cell: 1280 by 720 is halved.
    const scale = Math.min(CELL.width / picture.width, CELL.height / picture.height);
    pen.fillText(caption, x, y - 6, CELL.width);
    pen.drawImage(picture, x, y, picture.width * scale, picture.height * scale);
  }
  return sheet;
}
