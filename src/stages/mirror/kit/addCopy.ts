import { clone, type Node } from '@/engine';

/** Shows a copy of a hidden template, placed as `props` say: beside it, or in another layer. */
export const addCopy = (template: Node, props: Partial<Node>, layer = template.parent!): Node =>
  Object.assign(layer.addChild(clone(template)), props, { active: true });
