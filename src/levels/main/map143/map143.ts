import {
  type Action,
  type Collider,
  call,
  delay,
  fadeOut,
  hide,
  jumpBy,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  sineInOut,
  tweenTo,
  until,
} from '@/engine';
import { bind, Tools, unregisterTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  CameraFollow,
  cutScene,
  fight,
  figureOf,
  fling,
  GroundShadow,
  hopTo,
  knockDown,
  type Line,
  lineOf,
  lose,
  onTap,
  pose,
  remark,
  type Side,
  Speech,
  say,
  seat,
  setBodily,
  sound,
  startOver,
  vanish,
  walkTo,
  win,
  wobble,
} from '@/level/kit';
import { RollingNumber } from '@/level/kit/counter';
import { mgrGame } from '@/level/mgrGame';
import { sceneOf } from '@/level/scene/sceneOf';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';
import { type Built, DECK, Feeder, STACKED, STAGE_X, START_X, SUMMIT } from './Feeder';
import { FLOOR_WIDTH } from './floors';
import { PadLocks } from './PadLocks';

/** Where he stands while the tower grows under him. */
const SPOT_X = STAGE_X + 30;
/** Pixels: from the stage at which the show starts, and below the platform at which he has fallen off. */
const ON_STAGE = 100;
const FALLEN = 80;
/** px/s upwards at which he is still on his way up. */
const RISING = 20;
/** Seconds for which an extinguisher sprays, and after which a fuse is out. */
const SPRAY = { lasts: 1.5, putsOut: 0.6 };
/**
 * Pixels that its foam is long as it is drawn, and px/s at which that drives the platform back to where it set out: so
 * its floor comes on the beat that he knows.
 */
const FOAM = { length: 200, drives: 450 };
/** Seconds without a new floor: with the key in hand, at most, and once the arrow is free. */
const QUIET = { found: 6, opened: 1.5 };
/** His words leave what he stands on in sight. */
const BESIDE = { at: { x: -46, y: 56 }, toThe: 'left' } as const;
/** What the owner of the platform says when he sends that floor, and with each dynamite. */
const TAUNTS: Record<number, string> = {
  1: '999层，慢慢跳！',
  3: '想开锁？\n钥匙在第8层呢！',
  7: '别上来了，\n钥匙不给你！',
  8: '哎呀，拿错了！',
};
/** To who tries the locks. */
const KEEPSAKE = '嘿嘿，\n钥匙在第8层！';
/** When the hero has got it, and why no floor comes for a while. */
const ROBBED = '我的钥匙！\n等等，我缓一缓……';
const THREAT = '尝尝这个！';
/** To who comes back to his tower. */
const WELCOME_BACK = '又来啦？\n楼给你留着呢！';
/** To a floor that hits him after his jump, on his way up, or standing. */
const MISTIMED = { early: '跳早啦，哈哈！', late: '跳晚啦，哈哈！', never: '怎么不跳？哈哈！' };
/** To who leaps at him and falls short, once the blow no longer hides it. */
const TOO_SOON = { line: '急什么？\n我还没靠近呢！', after: 0.5 };
/** The left pad leads only off the tower. His words leave the hand at the restart button in sight. */
const GLOAT = startOver('开错边啦，重来吧！');
/** The host's, to who would leap across the stage. */
const CAUGHT = '哟，飞着登台？\n逮住啦！';
/** Where the owner of the saucer climbs up at last: beside it, from below the card. */
const RETURN = { x: DECK.from + 262, from: -190, after: 0.7 };
/** There is room above him for one line. */
const OVERHEAD = { at: { x: -4, y: 62 } };
const SOUND = { blow: 173, blast: 250, spray: 229, floor: 108 };

const fuseOf = (floor: Node | null) => {
  const fuse = floor?.getChildByName('huohua');
  return fuse?.active ? fuse : null;
};

/** The lock that he has opened, and his tower at that moment. */
interface Found {
  side: Side;
  tower: readonly Built[];
}

/** 是Quibbet就上999层 Nobody jumps 999 times. The eighth floor holds a key, and the platform has a flying saucer. */
export class map143 extends mapBase {
  nodeTitle = bind();
  nodeNpc = bind();
  nodeLayer = bind();
  nodePlatform = bind(Feeder);
  nodeSeat = bind();
  nodeRoleHei = bind();
  nodeDoorEnd = bind();
  nodeLocks = bind(PadLocks);
  nodeCamera = bind(CameraFollow);
  labelProgrem = bind(RollingNumber);

  gameState: 'ready' | 'start' | 'over' = 'ready';
  /** The platform waits for an extinguisher. */
  private _bMieHuo = false;
  /** What that one sprays. */
  private _foam: Node | null = null;
  /** He has jumped since he landed on the last floor. */
  private _bJumped = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelProgrem.format = (floors) => `还差${Math.round(floors)}层登顶`;
    this.nodePlatform.onLoaded = (floor, number) => this._announce(floor, number);
    this.nodeLocks.onTried = () => {
      const bHeard = this.gameState === 'start' && lineOf(this.nodeRoleHei) !== KEEPSAKE;
      if (bHeard) this._taunt(KEEPSAKE);
    };
    this.nodeLocks.onOpened = (side) => this._onOpened(side);
    const built = this._built;
    if (built.length) this._goOn(built);
    else cutScene(this, delay(0.5), say(this.nodeNpc, '欢迎来到Quibbet叠叠高！', { hold: 2 }));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map2]]: this._board,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  override update(dt: number): void {
    super.update(dt);
    const hero = this.nodeRole;
    if (!hero) return;
    if (this.gameState === 'ready' && hero.x > STAGE_X - ON_STAGE) this._startShow();
    if (this.gameState !== 'start') return;
    if (this._bMieHuo) this.nodePlatform.retreat(FOAM.drives * dt);
    else this.nodePlatform.run(dt);
    if (this._foam) this._aim(this._foam);
    if (hero.y < this.nodePlatform.node.y - FALLEN) {
      if (this._hasLeftTower) this._taunt(TOO_SOON.line);
      this._fail(knockDown(hero, { pop: false }), lose(2));
    }
  }

  override jump(): void {
    if (this.gameState === 'start') this._bJumped = true;
    super.jump();
  }

  /** The floors that he built in an attempt before. Who wasted the key needn't climb for it again. */
  private get _built(): readonly Built[] {
    const kept = sceneOf(this).context.kept as readonly Built[] | undefined;
    return kept ?? this._found?.tower ?? [];
  }

  private get _found(): Found | undefined {
    return sceneOf(this).context.found as Found | undefined;
  }

  /** As it stands. He comes back to his spot, even if he has walked on while it grew. */
  private get _tower(): readonly Built[] {
    const [from, to] = [SPOT_X - STACKED.off, SPOT_X + STACKED.off];
    return this.nodeLayer.children.map(({ name, x }) => ({ name, x: Tools.clampf(x, from, to) }));
  }

  /** His tower still stands, and he on it. */
  private _goOn(built: readonly Built[]): void {
    const { nodeLayer: tower } = this;
    const top = this.nodePlatform.rebuild(tower, built);
    this.nodeRole.setPosition(SPOT_X, top);
    this.nodeTitle.active = false;
    this.labelProgrem.value -= built.length;
    for (const floor of tower.children) {
      const fuse = fuseOf(floor);
      if (fuse) fuse.active = false;
      if (floor.name === 'extinguisher') onTap(floor, () => this.onTouchMieHuoQi(floor));
    }
    // That key is in the lock.
    const prize = tower.find('prize');
    if (prize && this._found?.side === 'right') prize.active = false;
  }

  private _startShow(): void {
    this.gameState = 'over';
    this.controls.lock('left', 'right');
    const floor = this.nodeLayer.children.at(-1);
    const greeting = floor
      ? [say(this.nodeRoleHei, WELCOME_BACK, { hold: 1.4 })]
      : [
          ...(this._role.bOnFeet ? [] : [say(this.nodeNpc, CAUGHT, { hold: 1 })]),
          say(this.nodeNpc, '在合适的时机按“跳跃”。一层层到达巅峰吧!', { hold: 2 }),
        ];
    cutScene(
      this,
      meanwhile(...greeting),
      meanwhile(on(this.nodeTitle, fadeOut(0.5), hide())),
      walkTo(this.nodeRole, SPOT_X, { seconds: 0.45 }),
      call(() => {
        this.gameState = 'start';
        this.nodeLocks.lockRoleHmove();
        if (floor) this._makeUseOf(floor);
      }),
      delay(1),
      appear(this.labelProgrem.node),
    );
  }

  private _end(...steps: Action[]): void {
    this.gameState = 'over';
    this.disableRoleMove();
    this.controls.steer({});
    cutScene(this, ...steps);
  }

  private _fail(...steps: Action[]): void {
    sceneOf(this).context.kept = this._tower;
    this.nodeCamera.enabled = false;
    // The shadow at his feet would go down the tower with him.
    figureOf(this.nodeRole)!.setAttachment('shadow', null);
    this.nodeRole.addComponent(GroundShadow);
    this._end(...steps);
  }

  private _onOpened(side: Side): void {
    const found: Found = { side, tower: this._tower };
    sceneOf(this).context.found = found;
    if (side === 'left') cutScene(this, say(this.nodeRoleHei, GLOAT, { below: true }));
    else this.nodePlatform.halt(QUIET.opened);
  }

  // --- the tower

  private _announce(floor: Node, number: number): void {
    this._taunt(fuseOf(floor) ? THREAT : TAUNTS[number]);
    if (floor.name === 'extinguisher') onTap(floor, () => this.onTouchMieHuoQi(floor));
  }

  private _taunt(line?: Line, after = 0): void {
    if (line) cutScene(this, delay(after), say(this.nodeRoleHei, line, { hold: 1 }));
  }

  /** A floor has met the hero. */
  onMsgGameMap3(touch?: { selfCollider?: Collider }): void {
    const { nodeRole: hero, nodePlatform: platform } = this;
    const floor = platform.currProp;
    if (this.gameState !== 'start' || !floor || touch?.selfCollider?.node !== floor) return;
    if (fuseOf(floor)) this._explode(floor);
    else if (mgrGame.isAtBottom(hero, floor)) {
      if (this._hasLeftTower) this._board();
      else this._land(floor);
    } else {
      // Who waits at the edge, or leaps into a floor that is there, hears what he would hear in the middle.
      const isFlying = this._hasLeftTower && !this._role.bOnFeet;
      if (isFlying && this._mistake === 'early') this._taunt(TOO_SOON.line, TOO_SOON.after);
      else this._taunt(MISTIMED[this._mistake]);
      this._fail(knockDown(hero, { sound: SOUND.blow }), lose(2));
    }
  }

  /** He has leapt to meet it: what he stands on is still in the clamp, and has no floor below it. */
  private get _hasLeftTower(): boolean {
    const top = this.nodeLayer.children.at(-1);
    const edge = FLOOR_WIDTH / 2 - STACKED.off;
    return !!top && !this.controls.isLocked('right') && this.nodeRole.x > top.x + edge;
  }

  private get _mistake(): keyof typeof MISTIMED {
    if (!this._bJumped) return 'never';
    return this._role.velocity.y > RISING ? 'late' : 'early';
  }

  private _land(floor: Node): void {
    this._bJumped = false;
    this.nodePlatform.deliver(this.nodeLayer, this.nodeRole);
    this.labelProgrem.rollTo(this.labelProgrem.value - 1, 0.1);
    mgrSound.play(SOUND.floor);
    if (floor.name === 'capsule') this._taunt(ROBBED);
    this._makeUseOf(floor);
  }

  /** He stands on it. */
  private _makeUseOf(floor: Node): void {
    if (floor.name === 'extinguisher') {
      remark(this.nodeRole, '灭火器？\n着火了再点它', 1.4, BESIDE);
    }
    const prize = this.nodeLayer.find('prize');
    if (!prize) return;
    if (this._found?.side === 'right') this.nodeLocks.open('right');
    else {
      this.nodeLocks.giveKey(prize);
      this.nodePlatform.rest = QUIET.found;
    }
    prize.destroy();
  }

  private _explode(tnt: Node): void {
    const hero = this.nodeRole;
    const { x, y } = tnt.worldPosition;
    playSpineOnce('explosion', x, y + 40, 1.5, this.nodeResource, 'pong');
    setBodily(hero, false);
    this._fail(
      sound(SOUND.blast),
      vanish(tnt),
      pose(hero, 'burnt'),
      delay(0.3),
      fling(hero, {
        by: { x: -600 - hero.x, y: 500 },
        seconds: 0.5,
        spin: 720,
        sound: null,
        pose: null,
      }),
      lose(0.5),
    );
  }

  /** One that he has landed on sprays once, at what the platform is bringing. */
  onTouchMieHuoQi(extinguisher: Node): void {
    const coming = this.nodePlatform.currProp;
    if (this.gameState !== 'start') return;
    if (!coming || coming === extinguisher || this.nodePlatform.hDir > 0) {
      wobble(extinguisher);
      remark(this.nodeRole, '等火来了再喷', 0.6, BESIDE);
      return;
    }
    const foam = extinguisher.getChildByName('pen')!;
    const fuse = fuseOf(coming);
    const isOnFeet = () => this._role.bOnFeet;
    this._foam = foam;
    this._bMieHuo = true;
    unregisterTouchHandler(extinguisher);
    cutScene(
      this,
      sound(SOUND.spray),
      meanwhile(appear(foam), delay(SPRAY.lasts), vanish(foam)),
      ...(fuse ? [delay(SPRAY.putsOut), vanish(fuse)] : [delay(SPRAY.lasts)]),
      until(isOnFeet),
      call(() => (this._bMieHuo = false)),
    );
  }

  /** It reaches as far as what it hits. */
  private _aim(foam: Node): void {
    const at = this.nodePlatform.currProp;
    if (!at || !foam.active) return;
    const way = at.worldPosition.x - foam.worldPosition.x;
    foam.scaleX = Math.max(0.3, way / FOAM.length);
  }

  // --- the short way up

  /** He has reached the platform, throws its owner off and takes the saucer. */
  private _board(): void {
    if (this.gameState !== 'start') return;
    const { nodeRole: hero, nodeRoleHei: owner, nodeDoorEnd: door } = this;
    const platform = this.nodePlatform.node;
    setBodily(hero, false);
    this._end(
      meanwhile(on(this.nodeLocks.node, fadeOut(0.5), hide())),
      meanwhile(on(this.getCameraNode(), moveBy(0.5, 500, 0))),
      on(hero, tweenTo(0.1, { y: platform.y + DECK.height })),
      walkTo(hero, owner, { short: 40, seconds: 1 }),
      pose(hero, 'idle'),
      meanwhile(fight([hero, owner], { seconds: 2, scale: 1.6 })),
      delay(1),
      fling(owner, { by: { x: 800, y: 500 }, spin: 720 }),
      delay(1.3),
      seat(hero, this.nodeSeat, { pose: 'dance_yy2' }),
      call(() => this.labelProgrem.rollTo(0, 5)),
      on(platform, moveTo(5, START_X, SUMMIT).ease(sineInOut)),
      pose(hero, 'jump01', 'jump02'),
      hopTo(hero, door, { seconds: 0.6 }),
      call(() => hero.moveInto(door.parent!)),
      win(),
    );
  }

  /** The owner of the saucer has taken the long way. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeRoleHei: owner, nodeSeat } = this;
    const platform = this.nodePlatform.node;
    cutScene(
      this,
      delay(RETURN.after),
      call(() => {
        // He is to be heard on the card.
        this.bHushed = false;
        owner.moveInto(platform);
        owner.setPosition(RETURN.x, RETURN.from);
        owner.getComponent(Speech)!.cornered = true;
      }),
      hopTo(owner, platform, { x: RETURN.x, y: DECK.height, seconds: 0.5 }),
      pose(owner, 'vertigo'),
      say(owner, '我爬了999层！', { hold: 1.5, ...OVERHEAD }),
      pose(owner, 'idle'),
      hopTo(owner, nodeSeat),
      on(nodeSeat.parent!, jumpBy(0.25, 0, 0, 24)),
      say(owner, '……没油了？！', { stays: true }),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 108, width: 700 };
  }
}
