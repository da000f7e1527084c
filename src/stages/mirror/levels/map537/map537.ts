import {
  type Action,
  all,
  call,
  fadeOut,
  jumpBy,
  later,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  rotateBy,
  rotateTo,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import {
  bind,
  type EventTouchEx,
  registerTouchHandler,
  Tools,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  fling,
  GROUND_Y,
  hit,
  hush,
  lockHero,
  lose,
  onTap,
  play,
  pose,
  remark,
  say,
  setBodily,
  sound,
  startOver,
  vanish,
  wobble,
} from '@/level/kit';
import { HOSE, PIPE_Y } from './pipe';

const SOUND = { link: 190, plop: 121 };
/** Where the air is drawn in: at the door, or at the pipe's mouth. */
const SUCTION_X = { door: -400, pipe: 120 };
/** Where the thief stops, and the pixels by which the key hops into his arms and out of them. */
const THIEF_X = 208;
const SNATCH = 50;
/** The thief's words keep clear of the hero on the roof. */
const ASIDE = { hold: 1.4, toThe: 'right' } as const;

/**
 * 智擒小偷 No door holds this thief. But the one behind the hut sucks, and a pipe leads from there to where he will
 * stand. Whoever turns it on too early catches only the key.
 */
export class map537 extends mapBase {
  nodeCollar = bind();
  nodeDoorFalse = bind();
  nodeGZ = bind();
  nodeHose = bind();
  nodeKey = bind();
  nodeLeftEffectBig = bind();
  nodeLeftEffectBig2 = bind();
  nodeMenSpine = bind(GameDoor);
  nodeMonster = bind();
  nodeTigger = bind();
  nodeXL = bind();

  private _bDoorOpen = false;
  private _bLink = false;
  private _bKeyCatch = false;
  _bMonsterCatch = false;
  _bMonsterShow = false;
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    onTap(this.nodeDoorFalse, () => this.onTouchDoorFalse());
    registerTouchHandler(this.nodeGZ, this.onTouchGZ, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.map4]]: this.onMsgBlocked,
    });
  }

  // --- the door and the pipe

  onTouchDoorFalse(): void {
    if (this._bEnd) return;
    this._bDoorOpen = !this._bDoorOpen;
    if (this._bDoorOpen) this.nodeMenSpine.doOpen();
    else this.nodeMenSpine.doClose();
    this.updateXL();
  }

  onMsgBlocked(): void {
    if (!this._bLink) remark(this.nodeRole, '管子堵着门，过不去');
  }

  onTouchGZ(event: EventTouchEx): void {
    const { width } = this.nodeGZ;
    if (event.isClick() || event.isPull()) wobble(this.nodeCollar);
    if (event.name === 'moved') this._stretch(width - event.getDelta().x);
  }

  private _stretch(width: number): void {
    const { nodeGZ: pipe } = this;
    const pulled = Tools.clampf(width, HOSE.shortest, HOSE.longest);
    pipe.width = this.nodeHose.width = pulled;
    this.nodeCollar.x = -pulled;
    if (pulled < HOSE.linked) return;
    this._bLink = true;
    unregisterTouchHandler(pipe);
    cutScene(this, sound(SOUND.link));
    if (!this._bDoorOpen) remark(this.nodeRole, '接上了！\n……怎么不吸？', 2);
    this.updateXL();
  }

  /** Shows where it sucks now, and takes what is there. */
  updateXL(): void {
    if (this._bDoorOpen && this._bLink) {
      if (this._bMonsterShow) this.tryCatchMonster();
      else this.tryCatchKey();
    }
    this.nodeXL.active = this._bDoorOpen && !this._bMonsterCatch;
    this.nodeXL.x = this._bLink ? SUCTION_X.pipe : SUCTION_X.door;
    this.nodeTigger.active = this._bDoorOpen && !this._bLink;
  }

  /** With the key gone there is nothing left but to begin anew. */
  tryCatchKey(): void {
    const { nodeKey: key } = this;
    if (this._bKeyCatch || key.getComponent(GameKey)!.bTake) return;
    this._bKeyCatch = true;
    setBodily(key, false);
    key.stopAllActions();
    cutScene(
      this,
      on(key, all(moveTo(0.3, 0, PIPE_Y), scaleTo(0.3, 0.3))),
      vanish(key),
      say(this.nodeRole, startOver('开早了，钥匙被吸走了！'), { hold: 2.5 }),
    );
  }

  tryCatchMonster(): void {
    if (this._bMonsterCatch) return;
    const { nodeMonster: thief, nodeKey: key } = this;
    const dropKey = on(
      key,
      all(scaleTo(0.3, 1), jumpBy(0.3, SNATCH, 0, 50)),
      call(() => setBodily(key, true)),
    );
    this._bMonsterCatch = true;
    setBodily(thief, false);
    cutScene(
      this,
      hush(thief),
      hush(this.nodeRole),
      all(
        on(thief, tweenTo(0.3, { y: PIPE_Y })),
        seq(on(thief, rotateTo(0.15, 90)), sound(SOUND.plop)),
      ),
      play(thief, 'kazhu'),
      all(
        burst(this.nodeLeftEffectBig),
        burst(this.nodeLeftEffectBig2),
        ...(this._bKeyCatch ? [] : [dropKey]),
      ),
      say(thief, '唔唔……拔不出来了！', ASIDE),
    );
  }

  // --- the thief

  onMsgGameMap1(): void {
    const { nodeMonster: thief, nodeKey: key } = this;
    const snatch = () => [
      call(() => setBodily(key, false)),
      on(key, all(scaleTo(0.3, 0.8), jumpBy(0.3, -SNATCH, 0, 50))),
    ];
    cutScene(
      this,
      on(thief, all(moveTo(1, THIEF_X, thief.y), rotateBy(1, 720)), put({ angle: 0 })),
      later(() => (this._bKeyCatch ? null : snatch())),
      call(() => (this._bMonsterShow = true)),
      meanwhile(
        later(() => say(thief, this._bKeyCatch ? '咦，钥匙呢？' : '有本事来拿呀！', ASIDE)),
      ),
      call(() => this.updateXL()),
    );
  }

  // --- the hero's two ends

  onMsgGameMap2(): void {
    const { nodeRole: hero, nodeMonster: thief } = this;
    const to = hero.x <= thief.x ? 'left' : 'right';
    this._end(hit(hero, { x: 20, y: 26 }), fling(hero, { to }), lose(0.8));
  }

  onMsgGameMap3(): void {
    const { nodeRole: hero } = this;
    this._end(
      call(() => setBodily(hero, false)),
      pose(hero, 'flung'),
      on(hero, moveTo(0.5, this.nodeDoorFalse.x, GROUND_Y), fadeOut(0.3)),
      lose(),
    );
  }

  private _end(...steps: Action[]): void {
    if (this._bEnd) return;
    this._bEnd = true;
    cutScene(this, lockHero(), ...steps);
  }
}

/** A mark flies off backwards, and fades. */
function burst(mark: Node): Action {
  const angle = (mark.angle * Math.PI) / 180;
  const away = moveBy(0.3, -50 * Math.cos(angle), -50 * Math.sin(angle));
  return on(mark, put({ opacity: 255 }), all(away, fadeOut(0.3)));
}
