import {
  type Action,
  type Collider,
  call,
  delay,
  jumpTo,
  later,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  scaleTo,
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
  watchAreas,
  win,
} from '@/level/kit';
import { FURNITURE } from '@/level/kit/rooms';
import { growFat } from '@/sets/feast';
import { boing } from '@/sets/sky';
import { Rolling } from './Rolling';
import { Seesaw } from './Seesaw';

/** px/s: a door that lands so fast flips the board. */
const HARD = 200;
/** Pixels from him within which a door doesn't lever a level board. */
const NEAR = 100;
/** px/s */
const SPRUNG = { hero: { x: 600, y: 900 }, ball: { x: 700, y: 500 } };
const ROLLING = 150;
const SOUND = { spring: 141, bump: 173, crash: 172, eat: 221, flung: 129 };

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

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const when = () => !this._bEnd;
    watchAreas(this, this.buttonHuDong, [
      { at: this.nodeChair1, when, act: () => this._feast(this.nodeCake1, this.nodeChair1) },
      { at: this.nodeChair2, when, act: () => this._feast(this.nodeCake2, this.nodeChair2) },
    ]);
    dragAndDrop(this.nodeDoor, {
      when,
      miss: 'fall',
      bounds: { left: -460, right: 460, top: 220 },
    });
    this.nodeZuoMian.onDoor = (speed) => this._onDoorLanded(speed);
    this.nodeZuoMian.onPassed = () => {
      if (!this._bSpent) remark(this.nodeGirl, '桌上没人，\n压了个寂寞！');
    };
    this._role.aniNode = this.nodeRole;
    this.nodeRole.on(HeroEvent.toGround, this._onLanded, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.map4]]: this._onBallTouch,
    });
  }

  private _end(...steps: Action[]): void {
    if (this._bEnd) return;
    this._bEnd = true;
    this.buttonHuDong.hide();
    cutScene(this, lockHero(), hush(this.nodeGirl), ...steps);
  }

  /** From here on the script moves him. */
  private _unbody(): Action {
    return call(() => setBodily(this.nodeRole, false));
  }

  // --- the seesaw

  override jump(): void {
    if (this._standsOnDesk) this._bSkew = true;
    super.jump();
  }

  private get _standsOnDesk(): boolean {
    return this.nodeZuoMian.bMounted && this._role.jumpCount === 0 && !this._role.bFalling;
  }

  private _onLanded({ node }: Collider): void {
    const { nodeZuoMian: desk, nodeRole: hero } = this;
    if (this._bEnd) return;
    if (hero.y < GROUND_Y + 10) desk.bMounted = this._bSkew = false;
    else if (node === desk.node) {
      if (this._bSkew) desk.settle(desk.sideOf(hero));
      else if (!desk.bMounted) desk.deskState = 0;
      desk.bMounted = true;
    }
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
      remark(this.nodeGirl, '门够沉啦，\n是你放得太温柔！');
    } else {
      this._bSpent = true;
      if (bOnRaisedEnd) desk.tilt(side, 0.1);
      if (this._bSkew) this._launch();
      else this._breakDesk();
    }
  }

  private _overshoot(): void {
    const { nodeRole: hero } = this;
    this._end(
      delay(0.1),
      this._unbody(),
      sound(SOUND.flung),
      pose(hero, 'flung'),
      meanwhile(say(this.nodeGirl, '桌面太平，\n只会直上直下！')),
      on(hero, tweenTo(0.5, { y: 600 })),
      lose(1),
    );
  }

  private _breakDesk(): void {
    cutScene(
      this,
      hit(this.nodeZuoMian.node, { sound: SOUND.crash }),
      say(this.nodeRole, startOver('桌子砸坏了，重来吧')),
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
      meanwhile(say(this.nodeGirl, '你是来看我，\n还是来撞我？', { hold: 1.6 })),
      later(() => on(hero, jumpTo(0.3, hero.x + 100, GROUND_Y, 30))),
      hit(hero, { sound: SOUND.crash }),
      pose(hero, 'daozai'),
      later(() => on(dirt, put({ x: hero.x }))),
      appear(dirt),
      lose(2),
    );
  }

  // --- the moon cakes

  private _feast(cake: Node, chair: Node): void {
    const { nodeRole: hero, nodeSprite: ball, nodeGirl: girl } = this;
    const roll = (speed: number, ...steps: Action[]) => ({
      begin: () => {
        ball.push(speed);
        cutScene(this, lockHero(), hush(ball.node), ...steps);
      },
    });
    const wonder = meanwhile(delay(1), say(girl, ['喂，你滚去哪儿？', '我在这边啊！']));
    const steering = {
      left: roll(-ROLLING, wonder, lose(5)),
      right: roll(ROLLING),
    };
    this._end(
      delay(0.1),
      this._unbody(),
      on(hero, jumpTo(0.3, chair.x, GROUND_Y + FURNITURE.chair.top - 4, 50)),
      face(hero, this.nodeZuoMian.node),
      pose(hero, 'chidongxi'),
      sound(SOUND.eat),
      hopTo(cake, this._role.spineRef, { x: 34, y: 14, seconds: 0.2 }),
      on(cake, scaleTo(1.8, 0)),
      growFat(hero, ball.node),
      call(() => this.controls.steer(steering)),
      freeHero(),
      say(ball.node, '吃撑了，只能滚着走', { stays: true }),
    );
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
        lose(2),
      );
    }
  }
}
