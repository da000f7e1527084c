import type { ComponentClass, PrefabElement, Vec2 } from '@/engine';
import { GameHero } from '../hero/GameHero';
import { GROUND_Y, LOW } from '../measures';
import { Soil } from './ground/Soil';

/** What `Level` reads from the pieces of a prefab, in order to add what goes with them. */

/** A wider gap is open country, a narrower one a joint. */
const PIT_WIDTH = { least: 8, most: 720 };

/** The settings of a piece's component, if it has one. */
function partOf(piece: PrefabElement, type: ComponentClass) {
  if (piece.kind !== 'node') return undefined;
  const isOne = (other: ComponentClass) => other === type || other.prototype instanceof type;
  const part = piece.children.find((child) => child.kind === 'component' && isOne(child.type));
  return part?.props as Record<string, unknown> | undefined;
}

/** Where a hero who walks by himself begins. */
export function heroStart(pieces: readonly PrefabElement[]): Vec2 | null {
  const hero = pieces.find((piece) => partOf(piece, GameHero));
  if (hero?.kind !== 'node' || partOf(hero, GameHero)!.bStageLine) return null;
  return { x: hero.props.x ?? 0, y: hero.props.y ?? GROUND_Y };
}

/** The gaps between stretches of ground, each as high as its lower rim. */
export function gapsOf(pieces: readonly PrefabElement[]) {
  const stretches = pieces
    .flatMap((piece) => {
      const soil = partOf(piece, Soil);
      if (piece.kind !== 'node' || !soil || soil.isSlab) return [];
      const { x = 0, y = 0, width = 0, height = 0 } = piece.props;
      return y - height < LOW ? [{ from: x - width / 2, to: x + width / 2, y }] : [];
    })
    .sort((a, b) => a.from - b.from);
  return stretches.slice(1).flatMap((right, i) => {
    const left = stretches.slice(0, i + 1).reduce((a, b) => (b.to > a.to ? b : a));
    const width = right.from - left.to;
    if (width < PIT_WIDTH.least || width > PIT_WIDTH.most) return [];
    return [{ from: left.to, to: right.from, y: Math.min(left.y, right.y) }];
  });
}
