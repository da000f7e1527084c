import type { PrefabChild, PrefabElement } from '@/engine';

interface SectionProps {
  x?: number;
  y?: number;
  children: PrefabChild;
}

/**
 * One stretch of a course, laid out from an origin of its own. It is no node: its pieces are moved to their places
 * and stay children of the level, where save points must be, and where `Level` looks for gaps.
 */
export function Section({ x = 0, y = 0, children }: SectionProps): PrefabElement {
  const move = (child: PrefabChild): PrefabChild => {
    if (Array.isArray(child)) return child.map(move);
    if (!child) return child;
    if (child.kind !== 'node') throw new Error('A section is no node, and takes no component.');
    const { props } = child;
    return { ...child, props: { ...props, x: x + (props.x ?? 0), y: y + (props.y ?? 0) } };
  };
  return <>{move(children)}</>;
}
