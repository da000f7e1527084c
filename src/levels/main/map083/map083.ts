import {
  type Action,
  call,
  delay,
  destroySelf,
  easeIn,
  fadeOut,
  forever,
  hide,
  instantiate,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  type PrefabElement,
  quadOut,
  RigidBody,
  scaleTo,
  seq,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  act,
  appear,
  cutScene,
  face,
  hit,
  knockDown,
  lockHero,
  lose,
  onLetGo,
  pose,
  Remarks,
  relax,
  remark,
  say,
  setBodily,
  splash,
  standsOn,
  TRIED,
  vanish,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { DEEP, Leap } from './Leap';
import { shade, shark, sharkRelieved } from './sharks';

/** Seconds until each spot's first leap, and between its leaps. */
const RHYTHMS = [
  { first: 0, every: 5 },
  { first: 0.5, every: 3 },
  { first: 1, every: 5, bSpecial: true },
  { first: 1.5, every: 1.2 },
];
/** Seconds for which the water darkens before a shark comes through, and until that one is past. */
const SHADE = { grows: 0.7, stays: 0.6 };
/** From a leap to the shade of the dive. */
const TURNS_DARK = 2.7;
/** Where the monster hops to when it is knocked off, and the px/s at which it bounces off a shark. */
const DROP = { ahead: 100, y: 70 };
const BOUNCE = 100;
/** Height at which it dwindles to nothing. */
const OUT_OF_SIGHT = 488;
/** Half the width of the last gap, and the height below which a shark there bites nobody who jumps. */
const GAP = 40;
const PAST = -100;
const KNOCK_SOUND = 129;
/** Seconds for which the two eye each other, until his foot is there, and for which he keeps it up. */
const KICK = { eyes: 0.45, strikes: 0.2, stays: 0.5 };
/** Who kicks in the air bounces back, to so far from the end of the jetty. */
const REBOUND = { seconds: 0.45, height: 60, inwards: 30 };
/** To who taps the pink one. The palm says it: beside the sharks' ways, which have to be seen. */
const ABOUT_PINK = ['粉粉的……\n看着不凶', '它不咬人，\n碰一下试试'];
const ABOUT_GREY = ['灰的真咬人！\n水上一黑就躲开', '水面亮了，\n再跳过去'];
/** The rider's, from up there, leap by leap; and to who is near enough to help. */
const SEASICK = ['呕……晕鲨！\n放我下去！', '又要飞了……\n呕……', '谁离我近？\n帮帮忙！'];
const KICK_IT = '踹它一脚！\n我就下来啦！';
/** These are narrow, and hang between the ways of its grey neighbours. */
const ABOARD = { toThe: 'left' } as const;
/** The furball's words hide neither sharks nor door nor hero: beside it in the sky, or in the water under it. */
const ALOFT = { at: { x: -26, y: 30 }, toThe: 'left' } as const;
const AFLOAT = { below: true };

/** 鲨口脱险2 The last sharks leap too closely for any jump. But the pink one carries somebody who treads them down. */
export class map083 extends mapBase {
  nodeShark1 = bind(Leap);
  nodeSharkParent = bind();
  nodeMonster = bind();
  nodePalm = bind();
  nodeShuiHuaTrigger = bind();
  nodeShades = bind();
  nodeJetty1 = bind();
  nodeJetty2 = bind();

  private readonly _aboutPink = new Remarks(ABOUT_PINK);
  private readonly _seasick = new Remarks(SEASICK);
  private readonly _aboutGrey = new Remarks(ABOUT_GREY);
  _bDead = false;
  _bShowMonster = false;
  /** Until he stands on the jetty again. */
  private _bKicks = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { x: last } = this.find(`CC_nodeGenPos${RHYTHMS.length}`)!;
    for (const [i, { first, every, bSpecial }] of RHYTHMS.entries()) {
      const { x } = this.find(`CC_nodeGenPos${i + 1}`)!;
      const leap = call(() => (bSpecial ? this.genShark1(x) : this.genShark(x)));
      const warn = call(() => (this._bShowMonster && x === last) || this._darken(x));
      const rest = bSpecial
        ? [delay(every)]
        : [delay(every - SHADE.grows), warn, delay(SHADE.grows)];
      cutScene(this, delay(first), forever(seq(leap, ...rest)));
    }
    this._goOn();
    // The scene's own hint makes room for the pink one once that is to be seen, if it isn't gone by then.
    this.bLookedAt = false;
    cutScene(
      this,
      until(() => this.nodeShark1.isHigh || this._bShowMonster),
      call(() => (this.bLookedAt = true)),
    );
    onLetGo(this.nodeShark1.node, () => this._aboutPink.by(this.nodePalm));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    const jetty = this._jetties.findLastIndex((each) => standsOn(this._role, each));
    if (jetty >= 0 && !this._bDead) sceneOf(this).context.kept = jetty;
  }

  private get _jetties(): Node[] {
    return [this.nodeJetty1, this.nodeJetty2];
  }

  /** From the last jetty that he had come to. */
  private _goOn(): void {
    const jetty = this._jetties[(sceneOf(this).context.kept as number | undefined) ?? -1];
    if (jetty) this.nodeRole.position = jetty.position;
  }

  // --- sharks

  genShark(x: number): void {
    const leaper = this._add(shark);
    leaper.from(x, destroySelf());
    leaper.node.on(TRIED, () => this._aboutGrey.by(this.nodePalm));
    const dives = () => leaper.node.isValid && !leaper.bRising;
    cutScene(
      this,
      delay(TURNS_DARK),
      call(() => dives() && this._darken(x)),
    );
  }

  private _darken(x: number): void {
    const spot = this.nodeShades.addChild(instantiate(shade));
    spot.x = x;
    spot.scale = 0;
    const grow = scaleTo(SHADE.grows, 1).ease(quadOut);
    spot.runAction(seq(grow, delay(SHADE.stays), fadeOut(0.15), destroySelf()));
  }

  genShark1(x: number): void {
    if (this._bShowMonster) return;
    this.nodeShark1.from(x, hide());
    cutScene(
      this,
      delay(0.8),
      call(() => this._beg()),
    );
  }

  /** The rider wants to get off, and says how to who could help. */
  private _beg(): void {
    if (this._bShowMonster) return;
    const bNear = this.nodeRole.x > this.nodeJetty2.x - 60;
    if (bNear) remark(this.nodeShark1.node, KICK_IT, 1.6, ABOARD);
    else this._seasick.by(this.nodeShark1.node, 1.6, ABOARD);
  }

  private _add(kind: PrefabElement): Leap {
    return this.nodeSharkParent.addChild(instantiate(kind)).getComponent(Leap)!;
  }

  /** A shark has got him. */
  onMsgGameMap1(): void {
    if (this._bDead || this._bKicks) return;
    this._bDead = true;
    cutScene(this, lockHero(), knockDown(this.nodeRole, { pop: false }), lose(2));
  }

  /** He has touched the pink one, and kicks it. */
  onMsgGameMap2(): void {
    const { nodeRole: hero, nodeMonster: monster } = this;
    const bDrowns = hero.y < this.nodeShuiHuaTrigger.y;
    if (this._bShowMonster || this._bDead || bDrowns) return;
    this._bShowMonster = true;
    this._bKicks = true;
    const { node: pink } = this.nodeShark1;
    const bStands = standsOn(this._role, this.nodeJetty2);
    pink.stopAllActions();
    cutScene(
      this,
      act(
        call(() => this._hang()),
        face(hero, pink),
        call(() => wobble(pink, null)),
        delay(KICK.eyes),
        pose(hero, 'timen'),
        delay(KICK.strikes),
        call(() => {
          monster.position = pink.position;
          this._sendOff(this.nodeShark1);
        }),
        hit(pink, { sound: KNOCK_SOUND }),
        vanish(pink),
        appear(monster),
        meanwhile(
          on(monster, jumpTo(0.3, pink.x + DROP.ahead, DROP.y, 50)),
          call(() => setBodily(monster, true)),
          say(monster, '踹得好！\n等我清个场！', { hold: 1.4, ...ALOFT }),
          until(() => this._isGapFree()),
          later(() => {
            const bWaits = !this._bDead && hero.x < monster.x;
            return bWaits && say(monster, '清完了！\n你快过！', { hold: 2, ...AFLOAT });
          }),
        ),
        bStands ? delay(KICK.stays) : this._rebound(),
        call(() => setBodily(hero, true)),
        call(() => (this._bKicks = false)),
        relax(hero),
      ),
    );
  }

  /** Who was up there already has dived past, and nobody else gets higher than the furball. */
  private _isGapFree(): boolean {
    const { x: gap } = this.nodeMonster;
    const sharks = this.nodeSharkParent.children.filter(({ x }) => Math.abs(x - gap) < GAP);
    return sharks.every(({ y }) => y < PAST);
  }

  /** Nothing gets at him while he kicks, nor does he fall. */
  private _hang(): void {
    this._role.velocity = { x: 0, y: 0 };
    setBodily(this.nodeRole, false);
  }

  /** Under him is nothing but water. */
  private _rebound(): Action {
    const { x, y, width } = this.nodeJetty2;
    const { seconds, height, inwards } = REBOUND;
    return on(this.nodeRole, jumpTo(seconds, x + width / 2 - inwards, y, height));
  }

  /** It bounces back the way it came. */
  private _sendOff({ node: { x, y }, bRising }: Leap): void {
    const double = this._add(sharkRelieved);
    const upAndAway = seq(jumpTo(1, x + 200, OUT_OF_SIGHT, 50), scaleTo(0.2, 0));
    const away = bRising ? tweenTo(1, { y: DEEP }) : upAndAway;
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
    remark(this.nodeMonster, '下去！', 0.6, this.nodeMonster.y > 0 ? ALOFT : AFLOAT);
  }
}
