import {
  type Action,
  type Collider,
  call,
  delay,
  forever,
  jumpTo,
  later,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import {
  ActionPad,
  appear,
  cutScene,
  Draggable,
  dragAndDrop,
  face,
  freeHero,
  GROUND_Y,
  hit,
  hopTo,
  hush,
  lockHero,
  lose,
  play,
  pose,
  remark,
  say,
  setBodily,
  sound,
  startOver,
  TRIED,
  watchAreas,
  win,
  wobble,
} from '@/level/kit';
import { FURNITURE } from '@/level/kit/rooms';
import { growFat } from '@/sets/feast';
import { boing } from '@/sets/sky';
import { beckon, orbit } from './herWords';
import { letServe } from './moonCakes';
import { Rolling } from './Rolling';
import { type Down, Seesaw } from './Seesaw';

/** px/s: a door that lands so fast flips the board. */
const HARD = 200;
/** Pixels from him within which a door doesn't lever a level board. */
const NEAR = 100;
/** Pixels from the middle of the board at which it gives way under him, and what she says to that. */
const AT_AN_END = 40;
const DIPS = ['桌子好像动了！', '光站着不行，\n使劲蹦啊！'];
/** px/s */
const SPRUNG = { hero: { x: 600, y: 900 }, ball: { x: 700, y: 500 } };
const ROLLING = 150;
/** Seconds. */
const CREAKS_EVERY = 2.5;
/** Within which the door is down. */
const FALL = 1;
const SOUND = { spring: 141, bump: 173, crash: 172, eat: 221, flung: 129, creak: 270 };

/** 和小花在月亮相遇 The spring overdoes it and so do the moon cakes. The table is a seesaw, and the door is heavy. */
export class map147 extends mapBase {
  nodeZuoMian = bind(Seesaw);
  nodeDoor = bind();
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
  private _dips = 0;
  /** The player has found out that the door can be carried. */
  private _bLifted = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.controls.wantsNewPress = true;
    const chairs = [this.nodeChair1, this.nodeChair2];
    watchAreas(
      this,
      this.buttonHuDong,
      chairs.map((at) => ({ at, when: () => !this._bEnd, act: () => this._feast(at) })),
    );
    dragAndDrop(this.nodeDoor, {
      miss: 'fall',
      bounds: { left: -460, right: 460, top: 220 },
      onStart: () => {
        this._bLifted = true;
        // His words would hide where it shall land.
        cutScene(this, hush(this.nodeRole));
      },
      onTap: () => this._knock(),
      onMiss: () =>
        cutScene(
          this,
          delay(FALL),
          call(() => this._onDoorMissed()),
        ),
    });
    const cakes = [this.nodeCake1, this.nodeCake2];
    letServe(cakes, this.nodeGirl, this.nodeRole, () => !this._bEnd);
    this.runAction(
      forever(
        seq(
          delay(CREAKS_EVERY),
          call(() => this._creak()),
        ),
      ),
    );
    this.nodeSpring.on(TRIED, () => remark(this.nodeRole, '这弹簧劲儿可大了'));
    this.nodeZuoMian.onDoor = (speed) => this._onDoorLanded(speed);
    this._role.aniNode = this.nodeRole;
    this.nodeRole.on(HeroEvent.toGround, this._onLanded, this);
    cutScene(this, delay(0.8), ...beckon(this.nodeGirl, this.nodeRole, this.nodeDoor));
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

  /** All is lost, and he need not watch the rest of it: any pad takes him back to the start. */
  private _letGoOn(): Action[] {
    const again = { begin: () => cutScene(this, lose()) };
    return [
      call(() => this.controls.steer({ left: again, right: again, jump: again })),
      freeHero(),
    ];
  }

  /** From here on the script moves him. */
  private _unbody(): Action {
    return call(() => setBodily(this.nodeRole, false));
  }

  private _onTryDoor(touch?: TriggerPayload): void {
    if (touch?.selfCollider?.node !== this.nodeDoor || this._bEnd || this.nodeZuoMian.bMounted)
      return;
    wobble(this.nodeDoor, SOUND.creak);
    remark(this.nodeRole, '打不开……\n没钉牢，可真沉！');
  }

  /** He raps at it from wherever he stands. */
  private _knock(): void {
    wobble(this.nodeDoor, SOUND.creak);
    if (!this._bEnd) remark(this.nodeRole, '咦，门没钉牢？');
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

  /** Under his mere weight the board gives way a little, and she tells him to make more of it. */
  private _weighDown(): void {
    const { nodeZuoMian: desk, nodeRole: hero } = this;
    if (this._bEnd || desk.deskState !== 0 || !this._standsOnDesk) return;
    if (Math.abs(hero.x - desk.node.x) < AT_AN_END || !desk.dip(desk.sideOf(hero))) return;
    remark(this.nodeGirl, DIPS[Math.min(this._dips++, DIPS.length - 1)]);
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
    if (desk.deskState === 0) remark(this.nodeRole, '那头翘起来了！\n要是砸个重的……', 1.8);
    desk.settle(down);
  }

  /** An end of the board is up. */
  private get _awaitsWeight(): boolean {
    return this.nodeZuoMian.deskState !== 0 && !this._bSpent && !this._bEnd;
  }

  /** While an end of the board waits for a weight, something heavy is heard to be loose. */
  private _creak(): void {
    if (this._awaitsWeight && !this._bLifted) wobble(this.nodeDoor, SOUND.creak);
  }

  private _onDoorLanded(speed: number): void {
    const { nodeZuoMian: desk, nodeRole: hero, nodeDoor: door } = this;
    if (this._bSpent || this._bEnd) return;
    const side = desk.sideOf(door);
    const bOnRaisedEnd = side === -desk.deskState;
    if (desk.deskState === 0 && Math.abs(door.x - hero.x) > NEAR) {
      desk.tilt(side, 0.1);
      if (this._standsOnDesk) this._overshoot();
    } else if (speed < HARD) {
      if (bOnRaisedEnd) desk.wobble();
      remark(this.nodeGirl, '太轻啦！');
    } else {
      this._bSpent = true;
      if (bOnRaisedEnd) desk.tilt(side, 0.1);
      if (this._bSkew) this._launch();
      else
        cutScene(
          this,
          hit(desk.node, { sound: SOUND.crash }),
          say(hero, startOver('桌子砸坏了，重来吧'), { hold: 2.5 }),
        );
    }
  }

  /** It has come down beside a board that waits for it. */
  private _onDoorMissed(): void {
    if (this._awaitsWeight && this.nodeDoor.y < GROUND_Y + 10) remark(this.nodeGirl, '扔偏啦！');
  }

  private _overshoot(): void {
    const { nodeRole: hero } = this;
    this._end(
      delay(0.1),
      this._unbody(),
      sound(SOUND.flung),
      pose(hero, 'flung'),
      meanwhile(say(this.nodeGirl, '桌子是平的，方向不对！')),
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

  /** He has touched the spring or the moon. */
  onMsgGameMap3(touch?: TriggerPayload): void {
    const { nodeRole: hero, nodeXueDiSpine: dirt } = this;
    if (touch?.selfCollider?.node === this.nodeSpring) {
      this._end(
        this._boing(),
        face(hero, 'right'),
        pose(hero, 'jump01', 'jump02'),
        call(() => this._role.setSpeed(SPRUNG.hero)),
      );
      return;
    }
    this._bEnd = true;
    cutScene(
      this,
      lockHero(),
      this._unbody(),
      hit(hero, { sound: SOUND.bump, x: 20, y: 26 }),
      play(this.nodeGirl, 'jingya'),
      meanwhile(say(this.nodeGirl, '弹簧太猛，撞到月亮啦！', { hold: 1.6 })),
      later(() => on(hero, jumpTo(0.3, hero.x + 100, GROUND_Y, 30))),
      hit(hero, { sound: SOUND.crash }),
      pose(hero, 'daozai'),
      later(() => on(dirt, put({ x: hero.x }))),
      appear(dirt),
      lose(2),
    );
  }

  // --- the moon cakes

  private _feast(chair: Node): void {
    const { nodeRole: hero, nodeSprite: ball } = this;
    const cake = chair === this.nodeChair1 ? this.nodeCake1 : this.nodeCake2;
    cake.getComponent(Draggable)?.destroy();
    cake.stopAllActions();
    const roll = (speed: number, ...steps: Action[]) => ({
      begin: () => {
        ball.push(speed);
        cutScene(this, lockHero(), hush(ball.node), ...steps);
      },
    });
    this._end(
      delay(0.1),
      this._unbody(),
      on(hero, jumpTo(0.3, chair.x, GROUND_Y + FURNITURE.chair.top - 4, 50)),
      face(hero, this.nodeZuoMian.node),
      hopTo(cake, this._role.spineRef, { x: 34, y: 14, seconds: 0.2 }),
      pose(hero, 'chidongxi'),
      sound(SOUND.eat),
      on(cake, scaleTo(1.8, 0)),
      growFat(hero, ball.node),
      call(() =>
        this.controls.steer({
          left: roll(
            -ROLLING,
            meanwhile(delay(1), say(this.nodeGirl, ['喂，你滚去哪儿？', '我在这边啊！'])),
            meanwhile(delay(2), ...this._letGoOn()),
            lose(5),
          ),
          right: roll(ROLLING),
          jump: { begin: () => this._strain() },
        }),
      ),
      freeHero(),
      say(ball.node, '吃撑了，只能滚着走', { stays: true }),
    );
  }

  /** He would jump, but his belly stays where it is. */
  private _strain(): void {
    const { node: ball } = this.nodeSprite;
    wobble(ball);
    cutScene(this, say(ball, '嗝……跳不动，\n只能滚着走', { stays: true }));
  }

  private _onBallTouch(touch?: TriggerPayload): void {
    const { nodeSprite: ball, nodeMoon: moon } = this;
    const touched = touch?.otherCollider?.node;
    if (touched === this.nodeSpring) {
      ball.push(SPRUNG.ball.x, SPRUNG.ball.y);
      cutScene(this, this._boing());
    } else if (touched === moon) {
      setBodily(moon, false);
      cutScene(
        this,
        hit(ball.node, { sound: SOUND.crash, y: 70 }),
        play(this.nodeGirl, 'jingxia'),
        on(moon, moveBy(0.6, 400, 200)),
        meanwhile(...this._letGoOn()),
        meanwhile(...orbit(moon, this.nodeGirl)),
        lose(2),
      );
    }
  }
}
