import {
  all,
  call,
  delay,
  fadeIn,
  forever,
  meanwhile,
  moveBy,
  on,
  put,
  scaleTo,
  seq,
  until,
} from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { HeroEvent } from '@/level/hero/GameHero';
import {
  animate,
  appear,
  clearRolePhysic,
  cutScene,
  figureOf,
  hush,
  lockHero,
  lose,
  play,
  pose,
  puff,
  recoverRolePhusic,
  remark,
  Speech,
  spillCrate,
  startOver,
  vanish,
  warn,
  wobble,
} from '@/level/kit';
import { Dark } from '@/level/kit/dark';
import { TRIED } from '@/level/touch/AnswersTry';
import { pounce } from '@/sets/lookout';
import { Timid } from './Sun';

/** Pixels that the balloon rises, in so many seconds alone and with the hero. */
const RISE = { way: 1200, alone: 10, laden: 4 };
/** Pixels beside and below the balloon at which he gets hold of its string, and at which his feet then hang. */
const STRING = { beside: 35, from: 70, to: 200, hangs: 190 };
/** Pixels within which the bang scares the sun. */
const EARSHOT = 240;
const HIGHEST_CAMERA = 650;
const BOAST = '天不黑，我不睡';
/** Above it the balloon is out of the first screen. */
const OUT_OF_SIGHT = 380;
const NO_BALLOON = startOver('气球没了，重来吧');

/** 别被发现. This one peeks past any finger. But he sleeps at night, and the sun can't bear a bang. */
export class map543 extends mapBase {
  nodeBlack = bind(Dark);
  nodeBoxItems = bind();
  nodeBoxs = bind();
  nodeBubble = bind(Speech);
  nodeCheckLine = bind();
  nodeGaze = bind();
  nodeMonster = bind();
  nodeMonsterEye = bind();
  nodeMonsterSpine = bind();
  nodeNightSky = bind();
  nodeQiQiu = bind();
  nodeSleep = bind();
  nodeSun = bind(Timid);
  nodeWarning = bind();

  private _bEnd = false;
  private _bMonsterSleep = false;
  private _bFirstBoxFall = true;
  private _balloon: 'packed' | 'ready' | 'laden' | 'popped' = 'packed';
  /** He hangs on the balloon, or falls from it. */
  private _bFly = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeBubble.text = BOAST;
    registerTouchHandler(this.nodeMonsterEye, this.touchMonster, this);
    registerTouchHandler(this.nodeQiQiu, (event) => {
      if (event.isClick()) this.onTouchQiQiu();
      else if (event.isPull()) wobble(this.nodeQiQiu);
    });
    this.nodeRole.on(HeroEvent.toGround, () => void (this._bFly = this._balloon === 'laden'));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.end]]: () => void (this._bEnd = true),
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    if (this._balloon === 'ready' && !this._bEnd && this._isUnderBalloon()) this._grab();
    if (this._balloon === 'laden') this._hangOn(dt);
    if (this._bFly) this.getCameraNode().y = Tools.clampf(this.nodeRole.y, 0, HIGHEST_CAMERA);
    this.nodeSun.bUneasy = this._isHeard();
    this.checkFind();
  }

  // --- the balloon

  onMsgGameBoxFall({ boxRef: { node: crate } }: { boxRef: GameBoxFall }): void {
    if (!this._bMonsterSleep) cutScene(this, this.nodeSun.wince());
    if (this._bFirstBoxFall || this._balloon === 'laden' || this._balloon === 'popped') {
      this._bFirstBoxFall = false;
      spillCrate(crate, this.nodeBoxItems);
      return;
    }
    this._balloon = 'ready';
    const balloon = this.nodeQiQiu;
    balloon.stopAllActions();
    balloon.setPosition(crate.x, crate.y + crate.height / 2);
    balloon.active = true;
    balloon.runAction(moveBy(RISE.alone, 0, RISE.way));
    cutScene(
      this,
      until(() => balloon.y > OUT_OF_SIGHT),
      call(() => this._missBalloon()),
    );
  }

  /** Whether the sun would hear its bang. */
  private _isHeard(): boolean {
    const balloon = this.nodeQiQiu;
    return balloon.active && Tools.pDistance(balloon, this.nodeSun.node) < EARSHOT;
  }

  /** Each crate that is left brings it back, unless it has been wasted. */
  private _missBalloon(): void {
    if (this._balloon === 'laden' || this._bEnd || this._bMonsterSleep) return;
    const crates = this.nodeBoxs.getComponentsInChildren(GameBoxFall);
    if (this._balloon === 'popped' || crates.every((crate) => crate.bBroken))
      remark(this.nodeRole, NO_BALLOON, 2.5);
  }

  private _isUnderBalloon(): boolean {
    const { nodeQiQiu: balloon, nodeRole: hero } = this;
    const below = balloon.y - hero.y;
    return Math.abs(hero.x - balloon.x) < STRING.beside && below > STRING.from && below < STRING.to;
  }

  private _grab(): void {
    const { nodeQiQiu: balloon, nodeRole: hero } = this;
    this._balloon = 'laden';
    this._bFly = true;
    clearRolePhysic(hero);
    cutScene(this, lockHero(), pose(hero, 'zhuaqiqiu'), hush(this.nodeBubble.node));
    balloon.stopAllActions();
    balloon.runAction(seq(moveBy(RISE.laden, 0, RISE.way), lose()));
  }

  /** The string runs through his hand to its end, and then takes him along. */
  private _hangOn(dt: number): void {
    const { nodeQiQiu: balloon, nodeRole: hero } = this;
    hero.x += (balloon.x - hero.x) * Math.min(1, 8 * dt);
    hero.y = Math.max(hero.y, balloon.y - STRING.hangs);
  }

  onTouchQiQiu(): void {
    const balloon = this.nodeQiQiu;
    const isHeard = this._isHeard();
    if (this._balloon === 'laden') this._letFall();
    this._balloon = 'popped';
    balloon.stopAllActions();
    balloon.active = false;
    puff(balloon, balloon.worldPosition);
    if (this._bEnd || this._bMonsterSleep) return;
    if (isHeard) this.playBianHei();
    else
      cutScene(
        this,
        this.nodeSun.flinch(),
        call(() => this._missBalloon()),
      );
  }

  private _letFall(): void {
    recoverRolePhusic(this.nodeRole);
    this._role.dropPose();
    this._role.playAni('jump02');
    this._role.setSpeed({ x: 100, y: 500 });
    this.enableRoleMove();
  }

  // --- the lookout

  playBianHei(): void {
    const { nodeMonster: monster, nodeSleep: marks } = this;
    const snore = seq(put({ scale: 0, opacity: 0 }), all(scaleTo(1, 1), fadeIn(1)), delay(1));
    this._bMonsterSleep = true;
    unregisterTouchHandler(this.nodeMonsterEye);
    this.nodeMonsterSpine.on(TRIED, () => this.nodeSleep.emit(TRIED));
    cutScene(
      this,
      hush(this.nodeBubble.node),
      vanish(this.nodeGaze),
      this.nodeSun.flee(),
      call(() => this.nodeBlack.fall(0.5)),
      meanwhile(on(this.nodeNightSky, fadeIn(0.8))),
      play(monster, 'blinded'),
      call(() => void (figureOf(monster)!.timeScale = 0.15)),
      appear(marks),
      on(marks, forever(snore)),
    );
  }

  touchMonster({ name }: EventTouchEx): void {
    if (this._bEnd || this._bMonsterSleep || name === 'moved') return;
    const monster = this.nodeMonster;
    if (name === 'began') {
      animate(monster, 'tantou01', 'tantou_idle');
      this.nodeBubble.hush();
      remark(this.nodeRole, '它还在偷看！');
      return;
    }
    animate(monster, 'tantou02', 'idle');
    cutScene(
      this,
      delay(0.5),
      call(() => {
        if (!this._bEnd && !this._bMonsterSleep) this.nodeBubble.say();
      }),
    );
  }

  checkFind(): void {
    const { nodeRole: hero, nodeMonster: monster } = this;
    if (this._bEnd || this._bMonsterSleep || hero.x < this.nodeCheckLine.x) return;
    this._bEnd = true;
    if (this._balloon === 'laden') this.onTouchQiQiu();
    cutScene(
      this,
      lockHero(),
      vanish(this.nodeGaze),
      pose(hero, 'jingxia'),
      hush(this.nodeBubble.node),
      play(monster, 'angry'),
      warn(this.nodeWarning),
      pounce(monster, this.nodeCheckLine, this.nodeBoxs),
    );
  }
}
