import {
  type Action,
  type Collider,
  call,
  delay,
  jumpTo,
  meanwhile,
  type Node,
  on,
  RigidBody,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import {
  ActionPad,
  appear,
  cutScene,
  face,
  figureOf,
  GROUND_Y,
  hit,
  hush,
  lockHero,
  lose,
  overlaps,
  play,
  pose,
  Remarks,
  remark,
  say,
  setBodily,
  sound,
  startOver,
  TRIED,
  watchAreas,
  win,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { boing } from '@/sets/sky';
import { beckon } from './herWords';
import { bumpIntoMoon } from './intoMoon';
import { LooseDoor } from './LooseDoor';
import { eat, letServe } from './moonCakes';
import { Rolling } from './Rolling';
import { growRound, knockMoonAway } from './roundHero';
import { type Down, Seesaw } from './Seesaw';

/** px/s: a door that lands so fast flips the board. */
const HARD = 200;
/** Pixels from him within which a door doesn't lever a level board. */
const NEAR = 100;
/** Pixels from the middle of the board at which it gives way under him, and what she says to that. */
const AT_AN_END = 40;
const DIPS = ['桌子好像动了！', '光站着不行，\n使劲蹦啊！'];
/** Hers, when the door has flung him straight up: the board wasn't tilted yet. Each time it is plainer. */
const STRAIGHT_UP = [
  '飞过头啦！\n我在这边——',
  '桌子是平的，\n当然直上直下！',
  '又是平的！\n先在桌上蹦翘它！',
];
/** And to a door that falls through a table on which he isn't. */
const NOBODY_UP = ['桌上没人，\n压了个寂寞！', '你先上桌，\n再动门！'];
/** Hers, to the door that is set down where it could fling him up: it weighs enough. */
const TOO_GENTLE = ['门够沉啦，\n是你放得太温柔！', '举高点，\n再撒手！'];
/** And to one that is set down beside him. */
const CROWDED = '别跟他挤一头呀！';
/** His, to whatever is tried once the blow is spent. */
const BROKEN = startOver('桌子砸坏了，重来吧');
/** px/s */
const SPRUNG = { hero: { x: 600, y: 900 }, ball: { x: 700, y: 500 }, door: 300 };
/** Pixels from the middle of the spring at which a door stands on it, and what she says to that. */
const ON_SPRING = 60;
const TOO_HEAVY = ['门也想上月亮？\n太沉啦！', '弹簧都快压扁了！'];
const SOUND = { spring: 141, crash: 172, flung: 129 };

/** 和小花在月亮相遇 The spring overdoes it and so do the moon cakes. The table is a seesaw, and the door is heavy. */
export class map147 extends mapBase {
  nodeZuoMian = bind(Seesaw);
  nodeDoor = bind(LooseDoor);
  nodeChair1 = bind();
  nodeChair2 = bind();
  nodeCake1 = bind();
  nodeCake2 = bind();
  nodeSpring = bind();
  nodeMoon = bind();
  nodeGirl = bind();
  nodeHeart = bind();
  nodeSprite = bind(Rolling);
  nodeXueDiSpine = bind();
  buttonHuDong = bind(ActionPad);

  /** He has jumped on the board, and not been on the ground since. */
  _bSkew = false;
  /** The board has taken its one hard blow. */
  private _bSpent = false;
  /** One of the ends has begun. */
  private _bEnd = false;
  private _bSprung = false;
  private _dips = new Remarks(DIPS);
  private _misses = new Remarks(NOBODY_UP);
  private _bounces = new Remarks(TOO_HEAVY);
  private _setDowns = new Remarks(TOO_GENTLE);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeGirl: girl, nodeRole: hero, nodeZuoMian: desk, nodeDoor: door } = this;
    const cakes = [this.nodeCake1, this.nodeCake2];
    const isOpen = () => !this._bEnd;
    letServe(cakes, { girl, hero, when: isOpen, awaitsWeight: () => this._awaitsWeight });
    watchAreas(
      this,
      this.buttonHuDong,
      [this.nodeChair1, this.nodeChair2].map((at, i) => ({
        at,
        when: isOpen,
        act: () => this._feast(cakes[i], at),
      })),
    );
    door.isOfUse = isOpen;
    door.isWanted = () => this._awaitsWeight;
    door.onGrounded = () => this._onDoorMissed();
    this.nodeSpring.on(TRIED, () => remark(hero, '这弹簧劲儿可大了'));
    figureOf(girl)!.node.on(TRIED, () => isOpen() && remark(girl, '光戳我没用，\n你倒是上来呀！'));
    desk.onDoor = (speed) => this._onDoorLanded(speed);
    desk.onPassed = (side) => this._bSpent || this._bEnd || desk.give(side);
    this._role.aniNode = hero;
    hero.on(HeroEvent.toGround, this._onLanded, this);
    cutScene(this, delay(0.8), ...beckon(girl, hero, door.node));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this._onTryDoor,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.map4]]: this._onBallTouch,
    });
  }

  private _end(...steps: Action[]): void {
    if (this._bEnd) return;
    this._bEnd = true;
    this.buttonHuDong.hide();
    cutScene(this, lockHero(), hush(this.nodeGirl), hush(this.nodeRole), ...steps);
  }

  /** From here on the script moves him. */
  private _unbody(): Action {
    return call(() => setBodily(this.nodeRole, false));
  }

  /** He walks into something: the door won't open. */
  private _onTryDoor(touch?: TriggerPayload): void {
    const { nodeDoor: door, nodeZuoMian: desk, _bEnd } = this;
    if (touch?.selfCollider?.node !== door.node || _bEnd || desk.bMounted) return;
    door.creak('打不开……\n没钉牢，可真沉！');
  }

  // --- the seesaw

  override update(dt: number): void {
    super.update(dt);
    if (this._role) this._weighDown();
  }

  override jump(): void {
    if (this._standsOnDesk) this._bSkew = true;
    super.jump();
  }

  /** Under his mere weight the board gives way for a moment, and she tells him to make more of it. */
  private _weighDown(): void {
    const { nodeZuoMian: desk, nodeRole: hero } = this;
    if (this._bEnd || this._bSpent || desk.deskState !== 0 || !this._standsOnDesk) return;
    if (Math.abs(hero.x - desk.node.x) < AT_AN_END || !desk.dip(desk.sideOf(hero))) return;
    this._dips.by(this.nodeGirl);
  }

  private get _standsOnDesk(): boolean {
    return this.nodeZuoMian.bMounted && this._role.jumpCount === 0 && !this._role.bFalling;
  }

  private _onLanded({ node }: Collider): void {
    const { nodeZuoMian: desk, nodeRole: hero } = this;
    if (this._bEnd) return;
    if (hero.y < GROUND_Y + 10) desk.bMounted = this._bSkew = false;
    else if (node === desk.node) {
      if (this._bSkew) this._stamp(desk.sideOf(hero));
      else if (!desk.bMounted) desk.settle(0);
      desk.bMounted = true;
    }
  }

  private _stamp(down: Down): void {
    const { nodeZuoMian: desk } = this;
    if (desk.deskState === 0 && !this._bSpent)
      remark(this.nodeRole, '那头翘起来了！\n要是砸个重的……', 1.8);
    desk.settle(down);
  }

  /** An end of the board is up. */
  private get _awaitsWeight(): boolean {
    return this.nodeZuoMian.deskState !== 0 && !this._bSpent && !this._bEnd;
  }

  private _onDoorLanded(speed: number): void {
    const { nodeZuoMian: desk, nodeRole: hero } = this;
    const door = this.nodeDoor.node;
    if (this._bEnd) return;
    if (this._bSpent) {
      remark(hero, BROKEN);
      return;
    }
    const side = desk.sideOf(door);
    const bOnRaisedEnd = side === -desk.deskState;
    if (desk.deskState === 0 && Math.abs(door.x - hero.x) > NEAR) {
      desk.tilt(side, 0.1);
      if (this._standsOnDesk) this._overshoot();
    } else if (speed < HARD) {
      this._onSetDown(bOnRaisedEnd);
    } else {
      this._bSpent = true;
      if (bOnRaisedEnd) desk.tilt(side, 0.1);
      if (this._bSkew) this._launch();
      else
        cutScene(
          this,
          hit(desk.node, { sound: SOUND.crash }),
          call(() => remark(hero, BROKEN)),
        );
    }
  }

  private _onSetDown(bOnRaisedEnd: boolean): void {
    const { nodeZuoMian: desk, nodeGirl: girl, nodeRole: hero } = this;
    const bBesideHim = Math.abs(this.nodeDoor.node.x - hero.x) <= NEAR;
    if (!bOnRaisedEnd && bBesideHim) {
      remark(girl, CROWDED);
      return;
    }
    if (bOnRaisedEnd) desk.wobble();
    this._setDowns.by(girl);
  }

  /** The door has come down to the ground: beside the table, or right through it. */
  private _onDoorMissed(): void {
    const { nodeZuoMian: desk, nodeGirl: girl, nodeSpring: spring } = this;
    const { node: door } = this.nodeDoor;
    if (this._bEnd) return;
    if (this._bSpent) remark(this.nodeRole, BROKEN);
    else if (Math.abs(door.x - spring.x) < ON_SPRING) this._bounce(door);
    else if (!desk.bMounted && overlaps(door, desk.node)) {
      this._misses.by(girl);
    } else if (this._awaitsWeight) remark(girl, '扔偏啦！');
  }

  private _overshoot(): void {
    const { nodeRole: hero } = this;
    const { context } = sceneOf(this);
    const flights = (context.found as number | undefined) ?? 0;
    context.found = flights + 1;
    this._end(
      delay(0.1),
      this._unbody(),
      sound(SOUND.flung),
      pose(hero, 'flung'),
      meanwhile(say(this.nodeGirl, STRAIGHT_UP[Math.min(flights, STRAIGHT_UP.length - 1)])),
      on(hero, tweenTo(0.5, { y: 600 })),
      lose(1),
    );
  }

  private _launch(): void {
    const { nodeRole: hero, nodeGirl: girl, nodeMoon: moon } = this;
    this._end(
      sound(SOUND.spring),
      delay(0.1),
      this._unbody(),
      face(hero, 'right'),
      pose(hero, 'jump01', 'jump02'),
      on(hero, jumpTo(0.8, moon.x - girl.x, moon.y + girl.y, 100)),
      pose(hero, 'dance'),
      play(girl, 'dance'),
      appear(this.nodeHeart),
      win(2),
    );
  }

  // --- the spring

  private _boing(): Action {
    return meanwhile(sound(SOUND.spring), boing(this.nodeSpring));
  }

  /** The spring can't do much about a door. */
  private _bounce(door: Node): void {
    door.getComponent(RigidBody)!.linearVelocity = { x: 0, y: SPRUNG.door };
    cutScene(this, this._boing());
    this._bounces.by(this.nodeGirl);
  }

  /** He has touched the spring or the moon. */
  onMsgGameMap3(touch?: TriggerPayload): void {
    const { nodeRole: hero } = this;
    if (touch?.selfCollider?.node === this.nodeSpring) {
      this._bSprung = true;
      this._end(
        this._boing(),
        face(hero, 'right'),
        pose(hero, 'jump01', 'jump02'),
        call(() => this._role.setSpeed(SPRUNG.hero)),
      );
      return;
    }
    this._bEnd = true;
    cutScene(this, ...bumpIntoMoon(this, this._bSprung));
  }

  // --- the moon cakes

  private _feast(cake: Node, chair: Node): void {
    this._end(delay(0.1), this._unbody(), eat(this, cake, chair), growRound(this));
  }

  private _onBallTouch(touch?: TriggerPayload): void {
    const touched = touch?.otherCollider?.node;
    if (touched === this.nodeSpring) {
      this.nodeSprite.push(SPRUNG.ball.x, SPRUNG.ball.y);
      cutScene(this, this._boing());
    } else if (touched === this.nodeMoon) knockMoonAway(this);
  }

  /** The two on the moon, and what she says under it. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 0, width: 760 };
  }
}
