import { delay, destroySelf, fadeOut, hide, jumpBy, type Node, on, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { boxOf, type CutScene, cutScene, hush, overlaps, puff, remark, walkTo } from '@/level/kit';
import { Doubles, rocking } from '@/sets/doubles';
import { throwBack } from '@/sets/unity';

/** Where a double has left the screen. */
export const FAR = 700;
/** Of the monster's bubble, which would else hide the title. */
const BETWEEN_HORNS = { x: 0, y: 138 };

/**
 * 团结就是力量 As many doubles as he calls out of the door, each goes alone and is lost. What beats the monster is the
 * word itself.
 */
export class map026 extends mapBase {
  node1 = bind();
  nodeLabel = bind();
  nodeMenBegin = bind();
  nodeMenSpineBegin = bind();
  nodeMonster = bind();

  _bFightMonster = false;
  private _thrown: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeMonster: monster } = this;
    this.nodeMenBegin.addComponent(Doubles, {
      leaf: this.nodeMenSpineBegin,
      template: this.node1,
      goal: () => monster.x - monster.width / 2,
      onArrived: (double) => this._onDoubleArrived(double),
    });
    registerTouchHandler(this.nodeLabel, this.onTouchLabel, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgHeroAtMonster });
  }

  /** One who comes to the monster alone is lost. */
  private _onDoubleArrived(double: Node): void {
    if (this._bFightMonster) {
      cutScene(this, walkTo(double, FAR), on(double, destroySelf()));
      return;
    }
    const { x, y } = double.worldPosition;
    puff(double, { x, y: y + 35 });
    double.destroy();
    this._strike();
  }

  onMsgHeroAtMonster(): void {
    if (this._bFightMonster || this._thrown?.isPlaying) return;
    this._thrown = throwBack(this);
    this._strike();
  }

  /** Its stamping shakes the one word that isn't fixed to the title. */
  private _strike(): void {
    this.nodeMonster.children[0].runAction(jumpBy(0.3, 0, 0, 24));
    this.nodeLabel.runAction(seq(delay(0.25), ...rocking(3)));
    remark(this.nodeMonster, '就来一个？', 1.4, { at: BETWEEN_HORNS });
  }

  onTouchLabel(event: EventTouchEx): void {
    const { nodeLabel, nodeRole: hero } = this;
    nodeLabel.stopAllActions();
    if (event.name === 'ended' && overlaps(nodeLabel, hero)) remark(hero, '跟谁团结？\n就我一个！');
    if (event.name !== 'moved') return;
    const { x, y } = event.getDelta();
    nodeLabel.setPosition(nodeLabel.x + x, nodeLabel.y + y);
    if (!this._bFightMonster) this._tryFight();
  }

  private _tryFight(): void {
    const { nodeLabel, nodeMonster } = this;
    const [word, monster] = [boxOf(nodeLabel), boxOf(nodeMonster)];
    if (!word.intersects(monster)) return;
    this._bFightMonster = true;
    puff(nodeMonster, word.intersection(monster).center);
    nodeLabel.active = false;
    nodeMonster.runAction(seq(hush(nodeMonster), delay(0.2), fadeOut(0.2), hide()));
  }
}
