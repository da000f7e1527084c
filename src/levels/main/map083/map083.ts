import {
  call,
  delay,
  destroySelf,
  easeIn,
  forever,
  hide,
  instantiate,
  jumpTo,
  type Node,
  on,
  type PrefabElement,
  RigidBody,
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
  onTap,
  Remarks,
  remark,
  say,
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
/** Where the monster hops to when it is knocked off, and the px/s at which it bounces off a shark. */
const DROP = { ahead: 100, y: 70 };
const BOUNCE = 100;
/** Above the screen. */
const OUT_OF_SIGHT = 488;
const KNOCK_SOUND = 129;
/** To who taps the pink one. The palm says it: beside the sharks' ways, which have to be seen. */
const ABOUT_PINK = ['粉粉的……\n看着不凶', '它不咬人，\n碰一下试试'];
/** Nor do the furball's words lie over them. */
const ASHORE = { at: { x: 60, y: 70 }, toThe: 'right' } as const;

/** 鲨口脱险2 The last sharks leap too closely for any jump. But the pink one carries somebody who treads them down. */
export class map083 extends mapBase {
  nodeShark1 = bind(Leap);
  nodeSharkParent = bind();
  nodeMonster = bind();
  nodePalm = bind();
  nodeShuiHuaTrigger = bind();

  private readonly _aboutPink = new Remarks(ABOUT_PINK);
  _bDead = false;
  _bShowMonster = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const [i, { first, every, bSpecial }] of RHYTHMS.entries()) {
      const { x } = this.find(`CC_nodeGenPos${i + 1}`)!;
      const leap = call(() => (bSpecial ? this.genShark1(x) : this.genShark(x)));
      cutScene(this, delay(first), forever(seq(leap, delay(every))));
    }
    onTap(this.nodeShark1.node, () => this._aboutPink.by(this.nodePalm));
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
      say(monster, '鲨鱼归我踩，\n你快过！', { hold: 2, ...ASHORE }),
    );
  }

  /** It bounces back the way it came. */
  private _sendOff({ node: { x, y }, bRising }: Leap): void {
    const double = this._add(sharkRelieved);
    const away = bRising ? tweenTo(1, { y: DEEP }) : jumpTo(1, x + 200, OUT_OF_SIGHT, 50);
    double.head(bRising);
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
    remark(this.nodeMonster, '下去！', 0.6, ASHORE);
  }
}
