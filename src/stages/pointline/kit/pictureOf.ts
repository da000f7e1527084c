import type { Node } from '@/engine';

/** The wool of a ball, which rolls while its marks stay upright. */
export const pictureOf = (point: Node) => point.children[0];
