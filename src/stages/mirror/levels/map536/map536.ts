import {
  type Action,
  backOut,
  call,
  delay,
  meanwhile,
  type Node,
  on,
  put,
  RigidBody,
  scaleTo,
  seq,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  animate,
  appear,
  cutScene,
  fling,
  freeHero,
  GroundShadow,
  hit,
  hold,
  lockHero,
  lose,
  play,
  puff,
  remark,
  say,
  setBodily,
  vanish,
  WithinReach,
  walkTo,
} from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

const CRACK_SOUND = 270;
/** px/s at which the stone breaks the key: a fall of 130 px. */
const SMASHING = 500;
/** Pixels to either side at which the pieces land. */
const APART = 25;
/** px/s at which the stone hops off them: away from the monster, unless it is near the left edge. */
const BOUNCE = { x: 190, y: 340, turnsAt: -300 };
/** px/s of the monster. */
const STRIDE = 400;
/** Pixels between the two within which the monster feels the bat. */
const BAT_REACH = 190;
/** The bat in his hand: over his shoulder, and along his arm for the seconds of a swing. */
const IN_HAND = { rest: { x: -30, y: -19, angle: 235 }, swing: { x: 33, y: -14, angle: 0 } };
const SWING_TIME = 0.9;

/** 帮助毛球怪 His sentence has no full stop any more, and he takes no second offer. But a key is partly round. */
export class map536 extends mapBase {
  buttonShoot = bind(ActionPad, this.onTouchButtonShoot);
  nodeBubble = bind();
  nodeGroud = bind();
  nodeKey = bind();
  nodeKeyBad1 = bind();
  nodeKeyBad2 = bind();
  nodeMonster = bind();
  nodeQB = bind();
  nodeStone = bind();

  private allItems: Node[] = [];
  private _boxFallCount = 0;
  private _bMonsterAction = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.buttonShoot.palesWithPads = true;
    this.allItems = [this.nodeQB, this.nodeStone, this.nodeKey];
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
    cutScene(this, delay(1), on(this.nodeBubble, scaleTo(0.3, 1).ease(backOut)));
  }

  // --- the finds

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    const item = this.allItems[this._boxFallCount++];
    if (item) this._reveal(item, boxRef.node.x);
  }

  private _reveal(item: Node, x: number): void {
    cutScene(this, on(item, put({ x, y: this.nodeGroud.y })), appear(item));
  }

  onMsgGameMap3(touch?: TriggerPayload): void {
    const { nodeStone: stone, nodeKey: key } = this;
    if (touch?.otherCollider?.node !== stone || !key.active) return;
    if (stone.getComponent(RigidBody)!.linearVelocity.y > -SMASHING) return;
    puff(key, key.worldPosition, CRACK_SOUND);
    key.active = false;
    this._reveal(this.nodeKeyBad1, key.x - APART);
    this._reveal(this.nodeKeyBad2, key.x + APART);
    // It bounces, or it would lie on what it has made.
    const x = stone.x > BOUNCE.turnsAt ? -BOUNCE.x : BOUNCE.x;
    const bounce = () => (stone.getComponent(RigidBody)!.linearVelocity = { x, y: BOUNCE.y });
    cutScene(this, call(bounce));
  }

  // --- the bat, which is good for nothing

  onMsgGameMap2(): void {
    const { nodeQB: bat } = this;
    this.buttonShoot.show();
    unregisterTouchHandler(bat);
    for (const part of [GameDragBody, WithinReach, GroundShadow]) bat.removeComponent(part);
    cutScene(this, hold(this.nodeRole, bat, IN_HAND.rest));
  }

  onTouchButtonShoot(): void {
    const { nodeRole: hero, nodeMonster: monster, nodeQB: bat } = this;
    if (this.controls.isLocked('jump') || this._role.bHelpless) return;
    this.controls.releaseAll();
    animate(hero, 'bangqiu_ji01', 'bangqiu_ji02', 'bangqiu_ji03', 'idle');
    bat.stopAllActions();
    bat.runAction(seq(put(IN_HAND.swing), delay(SWING_TIME), put(IN_HAND.rest)));
    if (!this._bMonsterAction && monster.x - hero.x < BAT_REACH) remark(monster, '给我扇风呢？');
  }

  // --- the monster

  onMsgGameMap1(touch?: TriggerPayload): void {
    const node = touch?.otherCollider?.node;
    if (!node || this._bMonsterAction) return;
    if (node === this.nodeRole)
      this._react(meanwhile(say(this.nodeMonster, '空着手还想过？！')), ...this._kick());
    else if (node === this.nodeKeyBad2) this._react(vanish(node), ...this._leave());
    else if (node === this.nodeKeyBad1 || this.allItems.includes(node))
      this._react(vanish(node), ...this._charge());
  }

  private _react(...steps: Action[]): void {
    this._bMonsterAction = true;
    const stepOut = call(() => setBodily(this.nodeMonster, false));
    cutScene(this, lockHero(), stepOut, vanish(this.nodeBubble), ...steps);
  }

  private _leave(): Action[] {
    const { nodeMonster: monster } = this;
    return [
      meanwhile(say(monster, '就是它！', { hold: 0.5 })),
      play(monster, 'dance'),
      delay(0.5),
      freeHero(),
      walkTo(monster, mgrDirector.width, { speed: STRIDE }),
    ];
  }

  private _charge(): Action[] {
    const { nodeMonster: monster, nodeRole: hero } = this;
    return [
      meanwhile(say(monster, '你糊弄我？', { hold: 0.7 })),
      walkTo(monster, hero, { speed: STRIDE, short: (hero.width + monster.width) / 2 }),
      ...this._kick(),
    ];
  }

  private _kick(): Action[] {
    const { nodeRole: hero } = this;
    return [play(this.nodeMonster, 'timen', 'idle'), delay(0.3), hit(hero), fling(hero), lose(0.8)];
  }
}
