import { getHost, physics, setDesignView } from '@/engine';
import { Const, type ResolutionRange } from '@/framework';
import { type DesignSize, designSizeFor } from './designSize';
import { getCanvas, getRoot, getSceneRoot, getUIRoot } from './sceneTree';

/** Sizes in design pixels. Portrait until the first refresh. */
let size: Pick<DesignSize, 'width' | 'height' | 'fullWidth' | 'fullHeight'> = {
  width: 576,
  height: 1024,
  fullWidth: 576,
  fullHeight: 1024,
};

/** The design area and the whole visible frame around it. */
export const screen = {
  get width() {
    return size.width;
  },
  get height() {
    return size.height;
  },
  get fullWidth() {
    return size.fullWidth;
  },
  get fullHeight() {
    return size.fullHeight;
  },
};

/** Width of the frame in terms of its height. */
export function frameAspect(): number {
  const { width, height } = getHost().view;
  return width / height;
}

/** Of the current scene, where it isn't the game's own. */
let sceneRange: ResolutionRange | null = null;

export function setSceneRange(range: ResolutionRange | null): void {
  if (range === sceneRange) return;
  sceneRange = range;
  refreshSceneSize();
}

/** Fits the design area into the frame and centres the tree of views on it. */
export function refreshSceneSize(): void {
  const fitted = designSizeFor(frameAspect(), sceneRange ?? Const.RESOLUTION_RANGE);
  size = fitted;
  const { width, height, fullWidth, fullHeight, fit, shape } = fitted;
  setDesignView(width, height, fit);
  const canvas = getCanvas();
  physics.shift(width / 2 - canvas.x, height / 2 - canvas.y);
  canvas.setPosition(width / 2, height / 2);
  for (const node of [canvas, getRoot(), getSceneRoot(), getUIRoot()]) {
    node.setContentSize(width, height);
  }
  getHost().log('log', shape, `${width} x ${height}, ${fullWidth} x ${fullHeight}`);
}

/** Rows of design pixels under the design area that a banner may take. */
export function surplusBelow({
  minWidth,
  maxWidth,
  minHeight,
  maxHeight,
}: ResolutionRange): number {
  const aspect = frameAspect();
  let height = minWidth / aspect;
  if (aspect < minWidth / maxHeight) height = maxHeight;
  else if (aspect > maxWidth / minHeight) height = maxWidth / aspect;
  return Math.max(0, Math.floor((Math.floor(height) - size.height) / 2));
}
