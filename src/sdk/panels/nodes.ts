import { type Color, Component, color, Label, Node, type Paint, WHITE } from '@/engine';

/* What is the same on every surface. */

export const BLACK = color(0, 0, 0);
export const black = (a: number): Paint => ({ ...BLACK, a });

/** From the parent's anchor, y up. What is left out is 0, and the anchor the middle. */
export type Box = Partial<Pick<Node, 'x' | 'y' | 'width' | 'height' | 'anchorX' | 'anchorY'>>;

export const sizeOf = ({ width, height }: Node) => ({ width, height });

export function addBox(parent: Node, name: string, box: Box = sizeOf(parent)): Node {
  return parent.addChild(Object.assign(new Node(name), box));
}

export interface TextStyle
  extends Partial<Pick<Label, 'lineHeight' | 'overflow' | 'horizontalAlign' | 'verticalAlign'>> {
  fontSize: number;
  color?: Color;
  outline?: Color;
}

/** White and centred, and shrinks to fit its box, unless the style says otherwise. */
export function addLabel(parent: Node, text: string, style: TextStyle, box?: Box): Label {
  const { color = WHITE, outline, ...form } = style;
  const node = addBox(parent, 'label', box);
  node.color = color;
  const edge = outline && { outlineColor: outline, outlineWidth: 1 };
  return node.addComponent(Label, { overflow: 'shrink', ...form, ...edge, text });
}

class Guard extends Component {
  onGone = () => {};

  override onDestroy(): void {
    this.onGone();
  }
}

/** Calls back when the node is destroyed by anybody else. Gives the function with which its owner destroys it. */
export function guard(node: Node, onLost: () => void): () => void {
  let bOnPurpose = false;
  node.addComponent(Guard, { onGone: () => void (bOnPurpose || onLost()) });
  return () => {
    bOnPurpose = true;
    node.destroy();
  };
}

/** How wide a card is in the middle of a screen: the mark, the form, the interstitial. */
export const cardWidthIn = ({ width, height }: Node): number => 0.86 * Math.min(width, height);
