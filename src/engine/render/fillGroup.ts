import type { Container } from 'pixi.js';

/** Gives a group exactly these children in this order; what stands right already isn't touched. */
export function fillGroup(group: Container, wanted: readonly Container[]): void {
  const { children } = group;
  if (children.length > 0) {
    const kept = new Set(wanted);
    for (let i = children.length - 1; i >= 0; i--) {
      if (!kept.has(children[i]!)) group.removeChildAt(i);
    }
  }
  for (let i = 0; i < wanted.length; i++) {
    if (children[i] !== wanted[i]) group.addChildAt(wanted[i]!, i);
  }
}
