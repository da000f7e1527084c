import { type Color, Graphics, Node } from '@/engine';
import type { Cell } from './cells';

/** Pixels by which a plate stays inside its cells, and the radius of its corners. */
const INSET = 2.5;
const RADIUS = 11;

/** Round a cell, counter-clockwise. */
const CORNERS = [
  [1, 1],
  [-1, 1],
  [-1, -1],
  [1, -1],
] as const;

/** The shape of a piece in one colour. Its parts meet and never overlap, so it may be translucent. */
export function paintPlate(cells: readonly Cell[], size: number, paint: Color): Node {
  const plate = new Node('plate');
  const pen = plate.addComponent(Graphics, { fillColor: paint });
  const isOpen = (x: number, y: number) => !cells.some((cell) => cell[0] === x && cell[1] === y);
  for (const [column, row] of cells) {
    const outline = CORNERS.flatMap(([dx, dy], i) => {
      const [bOpenX, bOpenY] = [isOpen(column + dx, row), isOpen(column, row + dy)];
      const x = (column + dx / 2) * size - (bOpenX ? dx * INSET : 0);
      const y = (row + dy / 2) * size - (bOpenY ? dy * INSET : 0);
      if (bOpenX && bOpenY) return bend(x - dx * RADIUS, y - dy * RADIUS, i);
      if (bOpenX || bOpenY || !isOpen(column + dx, row + dy)) return [[x, y]];
      // An inner corner of the shape, where the insets of both neighbours meet.
      const [innerX, innerY] = [x - dx * INSET, y - dy * INSET];
      const notch = [
        [x, innerY],
        [innerX, innerY],
        [innerX, y],
      ];
      return dx === dy ? notch : notch.reverse();
    });
    pen.moveTo(outline[0][0], outline[0][1]);
    for (const [x, y] of outline.slice(1)) pen.lineTo(x, y);
    pen.close();
    pen.fill();
  }
  return plate;
}

/** Points on one quarter of a circle around (x, y). */
const bend = (x: number, y: number, quarter: number) =>
  [0, 0.2, 0.4, 0.6, 0.8, 1].map((share) => {
    const radians = ((quarter + share) * Math.PI) / 2;
    return [x + RADIUS * Math.cos(radians), y + RADIUS * Math.sin(radians)];
  });
