import {
  type Action,
  call,
  delay,
  fadeOut,
  hide,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  sineInOut,
  tweenTo,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  appear,
  CameraFollow,
  cutScene,
  fight,
  figureOf,
  fling,
  hopTo,
  knockDown,
  lose,
  onTap,
  pose,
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
import { playSpineOnce } from '@/shell/effects/oneShots';
import { mgrSound } from '@/shell/sound/mgrSound';
import { BEYOND_TOWER, DECK, Feeder, STAGE_X, START_X, SUMMIT } from './Feeder';
import { FLOOR_WIDTH } from './floors';
import { PadLocks } from './PadLocks';

/** Pixels: from the stage at which the show starts, and below the platform at which he has fallen off. */
const ON_STAGE = 100;
const FALLEN = 80;
/** Pixels from the middle of a floor within which he has a footing. */
const FOOTING = 50;
/** Seconds for which an extinguisher sprays, and after which a fuse is out. */
const SPRAY = { lasts: 1.5, putsOut: 0.6 };
/** Pixels that its foam is long as it is drawn. */
const FOAM = 200;
const SOUND = { blow: 173, blast: 250, spray: 229, floor: 108 };

const fuseOf = (floor: Node | null) => {
  const fuse = floor?.getChildByName('huohua');
  return fuse?.active ? fuse : null;
};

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

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelProgrem.format = (floors) => `还差${Math.round(floors)}层登顶`;
    this.nodeLocks.onOpened = (side) => {
      // That pad leads only off the tower.
      if (side === 'left') cutScene(this, say(this.nodeRoleHei, startOver('开错边啦，重来吧！')));
    };
    cutScene(this, delay(0.5), say(this.nodeNpc, '欢迎来到Quibbet叠叠高！', { hold: 2 }));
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
    if (!this._bMieHuo) this.nodePlatform.run(dt);
    if (hero.y < this.nodePlatform.node.y - FALLEN) this._fallOff();
  }

  private _startShow(): void {
    this.gameState = 'over';
    this.controls.lock('left', 'right');
    cutScene(
      this,
      meanwhile(say(this.nodeNpc, '在合适的时机按“跳跃”。一层层到达巅峰吧!', { hold: 2 })),
      meanwhile(on(this.nodeTitle, fadeOut(0.5), hide())),
      walkTo(this.nodeRole, STAGE_X + 30, { seconds: 0.45 }),
      call(() => {
        this.gameState = 'start';
        this.nodeLocks.lockRoleHmove();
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
    this.nodeCamera.enabled = false;
    this._end(...steps);
  }

  // --- the tower

  /** A floor has met the hero. */
  onMsgGameMap3(touch?: TriggerPayload): void {
    const hero = this.nodeRole;
    const floor = this.nodePlatform.currProp;
    if (this.gameState !== 'start' || !floor || touch?.selfCollider?.node !== floor) return;
    if (fuseOf(floor)) this._explode(floor);
    else if (!mgrGame.isAtBottom(hero, floor))
      this._fail(knockDown(hero, { sound: SOUND.blow }), lose(2));
    // He has leapt to meet it: that floor is still in the clamp, and nothing is below it.
    else if (hero.x > BEYOND_TOWER) this._board();
    else this._land(floor);
  }

  private _land(floor: Node): void {
    const { nodeRole: hero } = this;
    this.nodePlatform.deliver(this.nodeLayer);
    // Who jumps early has only caught its edge, which carries him at once. He steps in, but never off the tower.
    const x = Math.max(hero.x, Math.min(floor.x - FOOTING, BEYOND_TOWER - 20));
    hero.x = Math.min(x, Math.max(hero.x, floor.x - FLOOR_WIDTH / 2));
    hero.runAction(tweenTo(0.1, { x }));
    this.labelProgrem.rollTo(this.labelProgrem.value - 1, 0.1);
    mgrSound.play(SOUND.floor);
    if (floor.name === 'extinguisher') onTap(floor, () => this.onTouchMieHuoQi(floor));
    const prize = floor.getChildByName('prize');
    if (!prize) return;
    this.nodeLocks.giveKey(prize);
    prize.destroy();
  }

  /** It sprays once, at what the platform is bringing. */
  onTouchMieHuoQi(extinguisher: Node): void {
    const { currProp, hDir } = this.nodePlatform;
    const fuse = fuseOf(currProp);
    if (this.gameState !== 'start') return;
    if (!fuse || hDir > 0) {
      wobble(extinguisher);
      return;
    }
    const foam = extinguisher.getChildByName('pen')!;
    foam.scaleX = (fuse.worldPosition.x - foam.worldPosition.x) / FOAM;
    unregisterTouchHandler(extinguisher);
    this._bMieHuo = true;
    cutScene(
      this,
      sound(SOUND.spray),
      meanwhile(appear(foam), delay(SPRAY.lasts), vanish(foam)),
      delay(SPRAY.putsOut),
      vanish(fuse),
      call(() => (this._bMieHuo = false)),
    );
  }

  private _explode(tnt: Node): void {
    const hero = this.nodeRole;
    const { x, y } = tnt.worldPosition;
    const by = { x: -600 - hero.x, y: 500 };
    playSpineOnce('explosion', x, y + 40, 1.5, this.nodeResource, 'pong');
    setBodily(hero, false);
    this._fail(
      sound(SOUND.blast),
      vanish(tnt),
      pose(hero, 'burnt'),
      delay(0.3),
      fling(hero, { by, seconds: 0.5, spin: 720, sound: null, pose: null }),
      lose(0.5),
    );
  }

  private _fallOff(): void {
    // The shadow at his feet would fall with him.
    figureOf(this.nodeRole)!.setAttachment('shadow', null);
    this._fail(knockDown(this.nodeRole, { pop: false }), lose(2));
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
      on(platform, moveTo(5, START_X, SUMMIT).ease(sineInOut), delay(0.3)),
      pose(hero, 'jump01', 'jump02'),
      hopTo(hero, door, { seconds: 0.6 }),
      call(() => hero.moveInto(door.parent!)),
      win(),
    );
  }
}
