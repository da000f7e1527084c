import {
  all,
  call,
  clone,
  delay,
  fadeOut,
  jumpTo,
  meanwhile,
  moveBy,
  moveTo,
  on,
  quadIn,
  rotateBy,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  GROUND_Y,
  hush,
  lastWord,
  lockHero,
  lose,
  pose,
  Retort,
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
import { ICE, standsOnIce } from '@/stages/mirror/kit/PierPond';
import { LogBridge } from './LogBridge';
import { WoodPile } from './WoodPile';

/** Pixels to the left of the fire within which it warms him. */
const WARM = 85;
/** Height at which a log lands. */
const LOG_Y = -132;
/** Pixels and seconds by which the melt water rises, up to the logs. */
const FLOOD = { height: 26, seconds: 0.4 };
const HISS_SOUND = 311;
const RETORTS = {
  CC_nodeDoorEnd: ['走慢点，\n我又不会滑走', '冰面上刹车？\n没听说过'],
  sign: ['我站这儿三年，\n一次都没滑倒', '因为我不走路呀~'],
  snowman: ['烤火去那边烤！\n别冲着我', '上面一点也不滑~'],
};
/** Once the card of the win is open, the snowman on the cliff doesn't believe the sign. */
const SLIP = {
  after: 1,
  edge: 408,
  water: -170,
  boasts: '哪儿滑了？',
  seconds: { slide: 0.6, fall: 0.7 },
};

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
  private readonly _bridge = new LogBridge();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeFire: pile, nodeRole: hero } = this;
    pile.onShaken = () => this.diaoMuTou();
    pile.onLifted = () => {
      if (pile.fireState === 'unlit') remark(hero, '没捆紧！\n多晃几下准掉木头', 1.6);
    };
    pile.onTugged = () => remark(hero, '拖不动，往上提？\n还是左右搓？', 2);
    pile.onBurntOut = () => {
      if (!this.bIce) remark(hero, startOver('烧完了……重来吧'), 2.5);
    };
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    for (const [name, line] of Object.entries(RETORTS)) {
      this.find(name)!.addComponent(Retort, { line });
    }
    this._warmUp();
    this._drownTheFire();
  }

  /** He has touched the exit. */
  onMsgGameMap1(): void {
    if (isSliding(this.nodeRole)) cutScene(this, say(this.nodeRole, '刹不住啦！'));
    else cutScene(this, lockHero(), win());
  }

  override celebrateWin(): void {
    super.celebrateWin();
    const snowman = this.find('snowman')!;
    const { after, edge, water, boasts, seconds } = SLIP;
    const tumble = all(jumpTo(seconds.fall, edge - 50, water, 40), rotateBy(seconds.fall, 200));
    cutScene(
      this,
      delay(after),
      meanwhile(lastWord(snowman, boasts, { at: { x: -46, y: 10 }, toThe: 'left' })),
      delay(1.2),
      on(snowman, moveTo(seconds.slide, edge, snowman.y).ease(quadIn)),
      hush(snowman),
      on(snowman, tumble),
      call(() => splash(snowman)),
      vanish(snowman),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 152, width: 800 };
  }

  diaoMuTou(): void {
    const pile = this.nodeFire.node;
    const log = this.nodeLayer.addChild(clone(this.nodeMuTou));
    const x = this._bridge.placeLog(pile.x);
    log.name = 'log';
    log.setPosition(pile.x, pile.y);
    log.active = true;
    cutScene(
      this,
      on(log, jumpTo(0.3, x, LOG_Y, 50)),
      call(() => setBodily(log, true)),
    );
    if (this._bridge.isWhole) remark(this.nodeRole, '铺满了！\n可冰不化还是滑', 2.5);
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
    const line = this._bridge.isBegun ? '木头底下还是冰！' : '哇，好滑！';
    cutScene(this, slide(this.nodeRole), say(this.nodeRole, line, { hold: 0.6 }));
  }

  private _meltByFire(): void {
    this._melt();
    if (this._bridge.isCrossable) return;
    const lines = ['底下没木筏？！', startOver('得先往冰上铺木头\n……重来吧')];
    cutScene(this, delay(1), say(this.nodeRole, lines));
  }

  private _meltUnderHim(): void {
    const hero = this.nodeRole;
    this._melt();
    setBodily(hero, false);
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
