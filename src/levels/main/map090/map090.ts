import { type Action, call, clone, delay, forever, later, type Node, seq } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  animate,
  cutScene,
  freeHero,
  getUp,
  hold,
  hush,
  knockDown,
  lockHero,
  pose,
  Speech,
  sound,
  win,
} from '@/level/kit';
import { showLevelTip } from '@/level/showLevelTip';
import { atTheTill, brawl, isStoodOn } from '@/sets/queue';
import { anyOrder, FAVOURITE } from './menu';
import { Queue } from './Queue';
import { Shutter } from './Shutter';

/** Seconds from one cup to the next. */
const SERVING = 2;
const SOUND = { cup: 120, bump: 172 };

/** 我就是要喝奶茶！ The queue never ends, and whoever comes late pushes in. But nobody waits at a shop that has shut. */
export class map090 extends mapBase {
  nodeBubble = bind(Speech);
  nodeDoorFalse = bind(GameDoor);
  nodeDoorMask = bind(Shutter);
  nodeGirlSpine = bind();
  nodeMonster = bind();
  nodeTea1 = bind();
  nodeTea2 = bind();

  private _queue: Queue = null!;
  private _bDead = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeBubble: bubble, nodeDoorMask: shutter } = this;
    this._queue = new Queue({
      template: this.nodeMonster,
      door: this.nodeDoorFalse,
      serve: (customer) => this.putTeaToCustom(customer),
      onStepUp: () => bubble.hush(),
      onAtCounter: () => bubble.say(anyOrder()),
    });
    bubble.say(anyOrder());
    const moveUp = call(() => void (this._bDead || this._queue.moveMonster()));
    cutScene(this, forever(seq(delay(SERVING), moveUp)));
    shutter.onClosed = () => this.leaveAll();
    atTheTill(
      this,
      () => this._queue.isEmpty && shutter.isOpen && !this._bDead,
      () => this._sell(),
    );
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  putTeaToCustom(receiver: Node): Action {
    return later(() => {
      const template = Tools.randomArr([this.nodeTea1, this.nodeTea2])!;
      const cup = template.parent!.addChild(clone(template));
      animate(this.nodeGirlSpine, 'jj_dasaochu', 'idle');
      return [sound(SOUND.cup), hold(receiver, cup, { seconds: 0.3, height: 20 })];
    });
  }

  leaveAll(): void {
    if (this._queue.isEmpty) return;
    this.nodeBubble.hush();
    this._queue.leaveAll();
  }

  /** A customer has touched the hero. */
  onMsgGameMap1(payload?: TriggerPayload): void {
    const { node } = payload!.selfCollider!;
    const hero = this.nodeRole;
    if (this._bDead) return;
    if (this._queue.isComing(node)) this._runOver();
    else if (isStoodOn(node, hero)) {
      this._bDead = true;
      cutScene(this, brawl(hero));
    }
  }

  private _runOver(): void {
    const hero = this.nodeRole;
    if (this._role.bHelpless) return;
    this._role.setSpeed({ x: 0, y: 0 });
    cutScene(
      this,
      lockHero(),
      knockDown(hero, { sound: SOUND.bump }),
      delay(1),
      later(() => (this._bDead ? [] : [getUp(hero), freeHero()])),
    );
  }

  /** He has come to the counter. */
  onMsgGameMap2(): void {
    if (!this._queue.isEmpty) showLevelTip('请在后面排队哦~');
  }

  private _sell(): void {
    const { nodeRole: hero, nodeBubble: bubble } = this;
    this.nodeDoorMask.enabled = false;
    bubble.say(FAVOURITE);
    cutScene(
      this,
      lockHero(),
      delay(0.5),
      this.putTeaToCustom(hero),
      pose(hero, 'drink'),
      delay(0.9),
      hush(bubble.node),
      win(0.3),
    );
  }
}
