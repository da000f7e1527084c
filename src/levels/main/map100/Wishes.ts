import { BoxCollider, Component, clone, delay, type Node, RigidBody, scaleTo, seq } from '@/engine';
import { Tools } from '@/framework';
import { GameBodyMsg3 } from '@/level/components/GameBodyMsg3';
import { GameMsgIds } from '@/level/GameMsgIds';
import { LetHeroPass, onTap } from '@/level/kit';

const SLOTS = ['nodePos1', 'nodePos2', 'nodePos3'];
/** px/s with which a chosen thing is tossed up. */
const TOSS = 150;

/** The three things in the genie's bubble. */
export class Wishes extends Component {
  onTouchItem: (item: Node) => void = () => {};

  /** Three different ones of these templates, by chance. */
  refreshItems(templates: readonly Node[]): void {
    const pool = [...templates];
    Tools.shuffle(pool);
    for (const [i, name] of SLOTS.entries()) {
      const slot = this.node.find(name)!;
      for (const old of [...slot.children]) old.destroy();
      const item = slot.addChild(clone(pool[i]));
      item.active = true;
      item.scale = 0;
      item.runAction(seq(delay(0.1 * i), scaleTo(0.3, 1)));
      onTap(item, () => item.parent === slot && this.onTouchItem(item));
    }
  }
}

/** A wish comes true: it has weight, and tells by `map1` what it meets. */
export function letFall(item: Node, layer: Node): void {
  const { width, height } = item.find('size')!;
  item.stopAllActions();
  item.moveInto(layer);
  item.scale = 1;
  const body = item.addComponent(RigidBody, { bullet: true, fixedRotation: true });
  item.addComponent(BoxCollider, { width, height });
  item.addComponent(LetHeroPass);
  item.addComponent(GameBodyMsg3, { msgId: GameMsgIds.map1 });
  body.linearVelocity = { x: 0, y: TOSS };
}
