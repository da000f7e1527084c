import { type Action, Component, later, Node, NodeEvent } from '@/engine';
import { POSES } from '@/level/hero/poses';
import { animate, figureOf, headOf, heroOf, setBodily } from './actor';
import { footOf, type Hop, hopTo } from './hopTo';

const HEAD = 'nodeRoleBlockParent';
/** Pixels from the bone of the hat up to the hands. */
const HANDS = 8;

/** The place above somebody's head. Its node bobs with his steps; his arms are up for as long as it has a child. */
class Load extends Component {
  bMayJump = false;
  private _crown: Node | null = null;

  override onLoad(): void {
    this._crown = figureOf(this.node.parent!)?.getAttachedNode('maozi') ?? null;
    this.node.on(NodeEvent.childAdded, this._bear, this);
    this.node.on(NodeEvent.childRemoved, this._bear, this);
  }

  override lateUpdate(): void {
    if (!this._crown || this.node.children.length === 0) return;
    const { x, y } = this.node.parent!.convertToNodeSpaceAR(this._crown.worldPosition);
    this.node.setPosition(x, y + HANDS);
  }

  private _bear(): void {
    const who = this.node.parent!;
    const bLaden = this.node.children.length > 0;
    const hero = heroOf(who);
    if (!hero) {
      animate(who, bLaden ? POSES.banzhuan.idle! : 'idle');
      return;
    }
    hero.setPose(bLaden ? 'banzhuan' : null);
    hero.bLaden = bLaden && !this.bMayJump;
  }
}

function loadOf(who: Node): Load {
  const known = who.getChildByName(HEAD)?.getComponent(Load);
  if (known) return known;
  const node = who.addChild(new Node(HEAD));
  node.transient = true;
  node.y = headOf(who);
  return node.addComponent(Load);
}

/** What he has on his head, from the moment it hops up. */
export const carriedBy = (who: Node): Node | null => who.getChildByName(HEAD)?.children[0] ?? null;

/**
 * A thing hops onto his head and rides there without its body. He holds it up, and the hero can't jump, until it is
 * gone from there: by `putDown`, `hopTo` or in any other way.
 */
export const carry = (who: Node, thing: Node, how: Hop & { bMayJump?: boolean } = {}): Action =>
  later(() => {
    const load = loadOf(who);
    load.bMayJump = how.bMayJump ?? false;
    setBodily(thing, false);
    return hopTo(thing, load.node, { y: footOf(thing), ...how });
  });
