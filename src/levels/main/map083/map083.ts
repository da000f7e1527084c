import {
  call,
  delay,
  destroySelf,
  easeIn,
  forever,
  hide,
  instantiate,
  jumpTo,
  meanwhile,
  type Node,
  on,
  type PrefabElement,
  quadOut,
  RigidBody,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  hit,
  knockDown,
  lockHero,
  lose,
  setBodily,
  splash,
  vanish,
} from '@/level/kit';
import { DEEP, Leap } from './Leap';
import { shark, sharkRelieved } from './sharks';

/** Seconds until each spot's first leap, and between its leaps. */
const RHYTHMS = [
  { first: 0, every: 5 },
  { first: 0.5, every: 3 },
  { first: 1, every: 5, bSpecial: true },
  { first: 1.5, every: 1.2 },
];
/** Seconds for which the water darkens before a shark comes through. */
const SHADE = 0.7;
/** Where the monster hops to when it is knocked off, and the px/s at which it bounces off a shark. */
const DROP = { ahead: 100, y: 70 };
const BOUNCE = 100;
/** Height at which a shark dwindles to nothing. */
const OUT_OF_SIGHT = 488;
const KNOCK_SOUND = 129;

/** 鲨口脱险2 The last sharks leap too closely for any jump. But the pink one carries somebody who treads them down. */
export class map083 extends mapBase {
  nodeShark1 = bind(Leap);
  nodeSharkParent = bind();
  nodeMonster = bind();
  nodeShuiHuaTrigger = bind();

  _bDead = false;
  _bShowMonster = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const [i, { first, every, bSpecial }] of RHYTHMS.entries()) {
      const spot = this.find(`CC_nodeGenPos${i + 1}`)!;
      const leap = call(() => (bSpecial ? this.genShark1(spot.x) : this.genShark(spot.x)));
      const darken = on(spot, scaleTo(SHADE, 1).ease(quadOut), scaleTo(0.3, 0));
      const rest = [delay(every - SHADE), meanwhile(darken), delay(SHADE)];
      cutScene(this, delay(first), forever(seq(leap, ...rest)));
    }
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  genShark(x: number): void {
    this._add(shark).from(x, destroySelf());
  }

  genShark1(x: number): void {
    if (!this._bShowMonster) this.nodeShark1.from(x, hide());
  }

  private _add(kind: PrefabElement): Leap {
    return this.nodeSharkParent.addChild(instantiate(kind)).getComponent(Leap)!;
  }

  /** A shark has got him. */
  onMsgGameMap1(): void {
    if (this._bDead) return;
    this._bDead = true;
    cutScene(this, lockHero(), knockDown(this.nodeRole, { pop: false }), lose(2));
  }

  /** He has touched the pink one. */
  onMsgGameMap2(): void {
    if (this._bShowMonster) return;
    this._bShowMonster = true;
    const { node: pink } = this.nodeShark1;
    const monster = this.nodeMonster;
    pink.stopAllActions();
    monster.position = pink.position;
    this._sendOff(this.nodeShark1);
    cutScene(
      this,
      hit(pink, { sound: KNOCK_SOUND }),
      vanish(pink),
      appear(monster),
      on(monster, jumpTo(0.3, pink.x + DROP.ahead, DROP.y, 50)),
      call(() => setBodily(monster, true)),
    );
  }

  /** It bounces back the way it came. */
  private _sendOff({ node: { x, y }, bRising }: Leap): void {
    const double = this._add(sharkRelieved);
    const upAndAway = seq(jumpTo(1, x + 200, OUT_OF_SIGHT, 50), scaleTo(0.2, 0));
    const away = bRising ? tweenTo(1, { y: DEEP }) : upAndAway;
    double.bRising = bRising;
    double.node.setPosition(x, y);
    double.node.active = true;
    double.node.runAction(seq(away, destroySelf()));
  }

  /** A shark has touched something. */
  onMsgGameMap3(touch?: TriggerPayload): void {
    const [leaper, other] = [touch?.selfCollider?.node, touch?.otherCollider?.node];
    if (!leaper) return;
    if (other === this.nodeMonster) this._treadDown(leaper);
    if (other !== this.nodeShuiHuaTrigger) return;
    const at = { x: leaper.worldPosition.x, y: other.worldPosition.y };
    splash(leaper, { at, isSilent: true });
  }

  private _treadDown(leaper: Node): void {
    if (!leaper.getComponent(Leap)!.bRising) return;
    const body = this.nodeMonster.getComponent(RigidBody)!;
    leaper.stopAllActions();
    leaper.runAction(seq(tweenTo(1, { y: DEEP }).ease(easeIn(1.5)), destroySelf()));
    body.linearVelocity = { x: body.linearVelocity.x, y: BOUNCE };
  }
}
