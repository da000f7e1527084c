import { CanvasSource, Texture } from 'pixi.js';
import { penOf } from './penOf';

/** Side of the mark in design pixels, where the node has no size. */
export const MARK_SIZE = 64;

let mark: Texture | null = null;

/** Stands, while the game is being made, where a picture should be that doesn't exist. */
export function missingMark(): Texture {
  mark ??= new Texture({ source: new CanvasSource({ resource: draw(), resolution: 1 }) });
  return mark;
}

function draw(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = MARK_SIZE;
  const context = penOf(canvas);
  context.fillStyle = '#ff00c8';
  context.fillRect(0, 0, MARK_SIZE, MARK_SIZE);
  context.fillStyle = '#fff';
  context.font = 'bold 48px sans-serif';
  context.textAlign = 'center';
  context.fillText('?', MARK_SIZE / 2, 50);
  return canvas;
}
