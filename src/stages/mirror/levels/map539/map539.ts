import {
  all,
  call,
  color,
  delay,
  fadeOut,
  jumpTo,
  meanwhile,
  moveBy,
  on,
  tweenTo,
  until,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  GROUND_Y,
  lockHero,
  lose,
  pose,
  remark,
  say,
  setBodily,
  sound,
  splash,
  startOver,
  vanish,
  win,
} from '@/level/kit';
import { isSliding, slide } from '@/sets/ice';
import { playSpineOnce } from '@/shell/effects/oneShots';
import { addCopy } from '@/stages/mirror/kit';
import { ICE, standsOnIce } from '@/stages/mirror/kit/PierPond';
import { WoodPile } from './WoodPile';

/** Pixels to the left of the fire within which it warms him. */
const WARM = 85;
/** A log lands up to so many pixels to either side, but neither off the screen nor past the pier. */
const LOG = { y: -132, scatter: 200, left: -460, right: ICE.to - 40 };
/** The ends of bank and pier, as if they were logs, and the pixels from one middle to the next that he can leap. */
const SHORES = [ICE.from - 60, ICE.to + 60];
const LEAP = 400;
/** Pixels and seconds by which the melt water rises, up to the logs. */
const FLOOD = { height: 26, seconds: 0.4 };
const HISS_SOUND = 311;
/** A red-hot hero burns through whatever log he stands on: pixels to either side, and the colour of coal. */
const SCORCH = { reach: 85, coal: color('#5a3a30') };

/** 小心地滑. No raft waits under this ice. Logs have to be shaken onto it before the fire melts it. */
export class map539 extends mapBase {
  nodeFire = bind(WoodPile);
  nodeIce = bind();
  nodeLayer = bind();
  nodeMuTou = bind();
  nodeWaveMask = bind();

  /** The ice has melted. */
  private bIce = false;
  private _bRoleBianHong = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeFire: pile, nodeRole: hero } = this;
    pile.onShaken = () => this.diaoMuTou();
    pile.onLifted = () => {
      if (pile.fireState === 'unlit') remark(hero, '别晃，要散架了！');
    };
    pile.onPushed = () => remark(hero, '贴着地拖不动……');
    pile.onBurntOut = () => {
      if (!this.bIce) remark(hero, startOver('烧完了……重来吧'), 2.5);
    };
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    this._warmUp();
    this._drownTheFire();
  }

  /** He has touched the exit. */
  onMsgGameMap1(): void {
    if (isSliding(this.nodeRole)) cutScene(this, say(this.nodeRole, '刹不住啦！'));
    else cutScene(this, lockHero(), win());
  }

  diaoMuTou(): void {
    const { position } = this.nodeFire.node;
    const aside = Tools.random(-LOG.scatter, LOG.scatter);
    const x = Tools.clampf(position.x + aside, LOG.left, LOG.right);
    const log = addCopy(this.nodeMuTou, { name: 'log', position }, this.nodeLayer);
    cutScene(
      this,
      on(log, jumpTo(0.3, x, LOG.y, 50)),
      call(() => setBodily(log, true)),
    );
  }

  /** He gets across, be it from log to log. */
  private _isCrossable(): boolean {
    const middles = [...SHORES, ...this.nodeLayer.children.map(({ x }) => x)].sort((a, b) => a - b);
    return middles.every((x, i) => i === 0 || x - middles[i - 1] <= LEAP);
  }

  private _warmUp(): void {
    const { nodeFire: pile, nodeRole: hero } = this;
    const isWarmed = () =>
      pile.fireState === 'burning' &&
      pile.node.active &&
      !isSliding(hero) &&
      hero.x > pile.node.x - WARM &&
      hero.x < pile.node.x;
    cutScene(
      this,
      until(isWarmed),
      lockHero(),
      delay(0.4),
      call(() => this._role.tryToPlayBianHong()),
      delay(0.4),
      call(() => {
        if (isSliding(hero)) return;
        this._bRoleBianHong = true;
        this._role.spineRef.skeleton.skin = 'normal1';
        this._role.dropPose();
        this.enableRoleMove();
      }),
    );
  }

  /** What lies on the pond goes under with the ice. */
  private _drownTheFire(): void {
    const fire = this.nodeFire.node;
    cutScene(
      this,
      until(() => this.bIce && this._liesOnPond()),
      delay(0.32),
      until(() => this._liesOnPond()),
      sound(HISS_SOUND),
      on(fire, fadeOut(0.3)),
      vanish(fire),
    );
  }

  private _liesOnPond(): boolean {
    const { x, y } = this.nodeFire.node;
    return x > ICE.from && y <= GROUND_Y;
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role || this.bIce) return;
    const hero = this.nodeRole;
    if (this.nodeFire.fireState === 'burning' && this._liesOnPond()) this._meltByFire();
    else if (isSliding(hero) || !standsOnIce(hero)) return;
    else if (this._bRoleBianHong) this._meltUnderHim();
    else this._slip();
  }

  private _slip(): void {
    const line = this.nodeLayer.children.length ? '木头底下还是冰！' : '哇，好滑！';
    cutScene(this, slide(this.nodeRole), say(this.nodeRole, line, { hold: 0.6 }));
  }

  private _meltByFire(): void {
    this._melt();
    if (this._isCrossable()) return;
    const lines = ['底下没木筏？！', startOver('水上空荡荡的\n……重来吧')];
    cutScene(this, delay(1), say(this.nodeRole, lines));
  }

  private _meltUnderHim(): void {
    const hero = this.nodeRole;
    this._melt();
    setBodily(hero, false);
    this._burnThrough();
    cutScene(
      this,
      lockHero(),
      sound(HISS_SOUND),
      delay(0.2),
      pose(hero, 'jingxia'),
      call(() => splash(hero)),
      on(hero, moveBy(0.8, 0, -200)),
      lose(1),
    );
  }

  private _burnThrough(): void {
    const { x } = this.nodeRole;
    const logs = this.nodeLayer.children.filter((log) => Math.abs(log.x - x) < SCORCH.reach);
    for (const log of logs) {
      log.children[0].color = SCORCH.coal;
      playSpineOnce('smoke', log.worldPosition.x, log.worldPosition.y + 30, 0.8);
      cutScene(this, on(log, all(fadeOut(0.7), moveBy(0.7, 0, -70))), vanish(log));
    }
  }

  private _melt(): void {
    const ice = this.nodeIce;
    this.bIce = true;
    setBodily(ice, false);
    cutScene(
      this,
      meanwhile(on(this.nodeWaveMask, tweenTo(FLOOD.seconds, { y: FLOOD.height }))),
      on(ice, all(fadeOut(1), moveBy(2, 0, -100))),
      vanish(ice),
    );
  }
}
