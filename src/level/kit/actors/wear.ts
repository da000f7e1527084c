import { type Action, all, Component, later, type Node } from '@/engine';
import { Tools } from '@/framework';
import { GROUND_Y } from '@/level/measures';
import { facingOf, figureOf, setBodily, stageOf } from './actor';
import { footOf, type Hop, hopTo, putDown } from './hopTo';

/** `hang01` is the body from the ground up, `maozi` the hat, `mojing` the glasses, `chegngan2` the acting hand. */
export type Bone =
  | 'hang01'
  | 'shenti'
  | 'maozi'
  | 'mojing'
  | 'chegngan1'
  | 'chegngan2'
  | 'gong'
  | 'zong'
  | 'lanqiu_toulan'
  | 'root';

/** How what he takes off flies: pixels ahead of him, and its hop. */
const DROP = { ahead: 150, seconds: 0.2, height: 100 };

/** Degrees by which his arm hangs below the level. */
const HANGING_ARM = 115;

/** Tells what `wear` has hung on a bone from his outfit, and knows where it came from. */
class Worn extends Component {
  home: Node | null = null;
}

const boneOf = (who: Node, bone: Bone) => figureOf(who)!.getAttachedNode(bone);

/** What he wears there, from the moment it hops up. */
export const wornBy = (who: Node, bone: Bone = 'hang01'): Node | null =>
  figureOf(who)
    ?.node.getChildByName(bone)
    ?.children.find((thing) => thing.getComponent(Worn)) ?? null;

/** A thing hops onto a bone and moves with it, without its body. What he wore there before, he takes off. */
export const wear = (who: Node, thing: Node, bone: Bone = 'hang01', hop: Hop = {}): Action =>
  later(() => {
    if (wornBy(who, bone) === thing) return null;
    const worn = thing.getComponent(Worn) ?? thing.addComponent(Worn);
    if (!thing.isDescendantOf(who)) worn.home = thing.parent;
    setBodily(thing, false);
    const up = hopTo(thing, boneOf(who, bone), { seconds: 0.2, bTurnsAlong: true, ...hop });
    return all(takeOff(who, bone), up);
  });

/** The same, with his acting hand. The thing stands as it is drawn; with `angle: 0` it points along his arm. */
export const hold = (who: Node, thing: Node, hop: Hop = {}): Action =>
  wear(who, thing, 'chegngan2', { angle: HANGING_ARM, ...hop });

/** x in the level at which a thing lands that he takes off. */
export const dropPlaceOf = (who: Node, thing: Node): number =>
  stageOf(who).convertToNodeSpaceAR(thing.worldPosition).x + DROP.ahead * facingOf(who);

/** What he wears there lands ahead of him on the ground, in the layer that it came from; `within` two x. */
export const takeOff = (
  who: Node,
  bone: Bone = 'hang01',
  within: readonly [number, number] = [-Infinity, Infinity],
): Action =>
  later(() => {
    const thing = wornBy(who, bone);
    if (!thing) return null;
    const { seconds, height } = DROP;
    const stage = stageOf(who);
    const home = thing.getComponent(Worn)!.home ?? stage;
    const place = stage.convertToWorldSpaceAR({
      x: Tools.clampf(dropPlaceOf(who, thing), ...within),
      y: GROUND_Y + footOf(thing),
    });
    return putDown(thing, home, { ...home.convertToNodeSpaceAR(place), seconds, height });
  });
