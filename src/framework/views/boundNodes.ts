import type { Node } from '@/engine';
import type { Binding } from './bind';
import { UITools } from './UITools';

/** Letters between `CC_` and the member's name keep a node at an edge of the screen: `CC_LRT_buttonClose`. */
const EDGES: Record<string, (node: Node) => void> = {
  LLT: UITools.widgetLeftTopMC,
  LL: UITools.widgetLeftMC,
  LLB: UITools.widgetLeftBottomMC,
  LRT: UITools.widgetRightTopMC,
  LR: UITools.widgetRightMC,
  LRB: UITools.widgetRightBottomMC,
  LT: UITools.widgetTopMC,
  LB: UITools.widgetBottomMC,
};

const BOUND_NAME = new RegExp(`^CC_(?:(${Object.keys(EDGES).join('|')})_)?(.+)$`);

export const memberOf = (nodeName: string) => BOUND_NAME.exec(nodeName)?.[2];

/** The nodes of a prefab that members can be bound to, by member name. Of two with one name the later counts. */
export function findBoundNodes(root: Node): Map<string, Node> {
  const nodes = new Map<string, Node>();
  root.walk((node) => {
    const member = memberOf(node.name);
    if (member) nodes.set(member, node);
  });
  return nodes;
}

export function placeAtEdge(node: Node): void {
  const edge = BOUND_NAME.exec(node.name)?.[1];
  if (edge) EDGES[edge](node);
}

/** What a binding means in a prefab; nothing when the prefab lacks it. */
export function nodesOf(member: string, { kind }: Binding, nodes: Map<string, Node>): Node[] {
  const found: Node[] = [];
  let node = nodes.get(kind === 'series' ? `${member}1` : member);
  while (node) {
    found.push(node);
    node = kind === 'series' ? nodes.get(`${member}${found.length + 1}`) : undefined;
  }
  return found;
}
