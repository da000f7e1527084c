import {
  type Action,
  all,
  call,
  clone,
  delay,
  destroySelf,
  fadeOut,
  forever,
  hide,
  jumpBy,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  show,
} from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  type CutScene,
  cutScene,
  hush,
  overlaps,
  playOnce,
  puff,
  remark,
  sound,
  walkTo,
  wobble,
} from '@/level/kit';
import { rocking, straining } from '@/sets/doubles';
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
  private _menPlace = { x: 0, y: 0, angle: 0 };

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.node1.active = false;
    const { x, y } = this.nodeMenSpineBegin;
    this._menPlace = { x, y, angle: 0 };
    registerTouchHandler(this.nodeLabel, this.onTouchLabel, this);
    this._waitForCall();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgHeroAtMonster });
  }

  // --- the door, out of which come doubles

  private _waitForCall(): void {
    this.playMenSpineAni();
    registerTouchHandler(this.nodeMenBegin, this.onTouchMen, this);
  }

  playMenSpineAni(): void {
    this.nodeMenSpineBegin.runAction(forever(seq(straining(), put(this._menPlace))));
  }

  onTouchMen(event: EventTouchEx): void {
    const { nodeMenBegin, nodeMenSpineBegin: men } = this;
    if (event.isPull()) wobble(men);
    if (!event.isClick()) return;
    unregisterTouchHandler(nodeMenBegin);
    men.stopAllActions();
    Object.assign(men, this._menPlace);
    cutScene(
      this,
      sound(103),
      playOnce(men, 'open'),
      later(() => this._sendDouble()),
    );
  }

  private _sendDouble(): Action[] {
    const { node1, nodeMenBegin: door, nodeMenSpineBegin: men, nodeMonster } = this;
    const double = door.parent!.addChild(clone(node1));
    const doorway = { x: door.x, y: door.y + door.height / 2, scale: 0 };
    const comeOut = all(jumpTo(0.3, node1.x, node1.y, 20), scaleTo(0.3, 1));
    return [
      on(double, put(doorway), show(), comeOut, delay(0.2)),
      meanwhile(
        playOnce(men, 'close'),
        call(() => this._waitForCall()),
      ),
      walkTo(double, nodeMonster.x - nodeMonster.width / 2),
      later(() => (this._bFightMonster ? walkTo(double, FAR) : this._burst(double))),
      on(double, destroySelf()),
    ];
  }

  private _burst(double: Node): Action {
    return call(() => {
      const { x, y } = double.worldPosition;
      puff(double, { x, y: y + 35 });
      this._strike();
    });
  }

  // --- the monster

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
    const word = Tools.calcNodeBoundingBoxToWorld(nodeLabel);
    const monster = Tools.calcNodeBoundingBoxToWorld(nodeMonster);
    if (!word.intersects(monster)) return;
    this._bFightMonster = true;
    puff(nodeMonster, word.intersection(monster).center);
    nodeLabel.active = false;
    nodeMonster.runAction(seq(hush(nodeMonster), delay(0.2), fadeOut(0.2), hide()));
  }
}
