import {
  type Action,
  call,
  delay,
  fadeIn,
  instantiate,
  jumpTo,
  Label,
  type Node,
  on,
  put,
  seq,
  tweenTo,
} from '@/engine';
import { bind, bindSeries, Tools, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  type CutScene,
  cutScene,
  Draggable,
  dragAndDrop,
  freeHero,
  lockHero,
  onTap,
  overlaps,
  playOnce,
  rattle,
  relax,
  remark,
  setBodily,
  sound,
  startOver,
  TRIED,
  win,
  wobble,
} from '@/level/kit';
import { showLevelTip } from '@/level/showLevelTip';
import { mgrSound } from '@/shell/sound/mgrSound';
import { LYING, nodeQianPre } from './Coin';
import { Rummage } from './TrashCan';
import { MoneyTree } from './Tree';

/** Coins that open the door. */
export const FULL = 5;
/** Pixels that the coin from his back flies. */
const FLICK = 200;
/** Coins stay where a finger and he can get at them. */
const GARDEN = { left: -470, right: 470, top: 240 };
const SOUND = { bank: 120, full: 223, rain: 310 };

/** 填满存钱罐 Four coins will never fill it, unless they are sown. */
export class map146 extends mapBase {
  nodeCunQianGuan = bind();
  labelProgrem = bind(Label);
  nodeDoorEnd = bind(GameDoorEnd);
  nodeLock = bind();
  nodeLaJiTong = bind(Rummage);
  nodeProp = bindSeries();
  nodeQian = bindSeries();
  nodeGlint = bind();
  nodeYuanBao = bind();
  nodeShu = bind(MoneyTree);
  nodeShuBox = bind();

  /** Coins in the bank. */
  progrem = 0;
  private _bBackPicked = false;
  private _backScene: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeShu: tree, nodeLaJiTong: can, nodeRole: hero } = this;
    const [, free, binned] = this.nodeQian;
    this._setLoose(free);
    can.propPool = [...this.nodeProp, binned];
    can.onThrown = (thing) => thing === binned && this._setLoose(binned);
    tree.diaoQian = () => this.diaoQian();
    onTap(tree.node, () => this.onTouchShu());
    onTap(hero, () => this.onTouchRole());
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  // --- finding

  onTouchShu(): void {
    const { nodeShu: tree, nodeYuanBao: ingot } = this;
    unregisterTouchHandler(tree.node);
    wobble(tree.node);
    tree.showHollow(true);
    ingot.active = true;
    onTap(ingot, () => {
      tree.showHollow(false);
      ingot.zIndex = 2;
      this._pick(ingot, tweenTo(0.3, { y: LYING }));
    });
  }

  /** He shows his back for two seconds. */
  onTouchRole(): void {
    const { nodeRole: hero, nodeGlint: glint } = this;
    const [coin] = this.nodeQian;
    if (this._bBackPicked || this._backScene?.isPlaying) return;
    this._role.holdPose('zhuanshen01', false);
    glint.active = false;
    coin.parent = hero;
    coin.active = true;
    this._backScene = cutScene(
      this,
      lockHero(),
      on(coin, put({ x: 0, y: 35, opacity: 0 }), delay(0.3), fadeIn(0.3)),
      call(() => onTap(coin, () => this._pickFromBack(coin))),
      delay(1.4),
      call(() => this._bBackPicked || this._tuckAway(coin)),
      freeHero(),
      playOnce(hero, 'zhuanshen02'),
      relax(hero),
    );
  }

  private _tuckAway(coin: Node): void {
    unregisterTouchHandler(coin);
    coin.active = false;
    this.nodeGlint.active = true;
  }

  private _pickFromBack(coin: Node): void {
    const { x } = this.nodeRole;
    this._bBackPicked = true;
    coin.moveInto(this);
    this._pick(coin, jumpTo(0.5, x + FLICK > GARDEN.right ? x - FLICK : x + FLICK, LYING, 50));
  }

  private _pick(coin: Node, way: Action): void {
    unregisterTouchHandler(coin);
    const letGo = call(() => this._setLoose(coin));
    coin.runAction(seq(way, letGo));
  }

  /** From now on it can be sown, or saved. */
  private _setLoose(coin: Node): void {
    setBodily(coin, true);
    dragAndDrop(coin, {
      bounds: GARDEN,
      targets: [{ at: this.nodeShuBox, onDrop: () => this._sow(coin) }],
      miss: 'fall',
      floor: LYING - coin.height / 2,
      onMiss: () => overlaps(coin, this.nodeCunQianGuan) && this._doSums(),
    });
  }

  /** A coin isn't worth saving by itself. */
  private _doSums(): void {
    wobble(this.nodeCunQianGuan);
    this.nodeCunQianGuan.emit(TRIED);
  }

  // --- sowing and reaping

  private _sow(coin: Node): void {
    setBodily(coin, false);
    unregisterTouchHandler(coin);
    this.nodeShu.plant(coin);
  }

  diaoQian(): void {
    mgrSound.play(SOUND.rain);
    for (let i = Tools.random(2, 5) - 1; i >= 0; i--) {
      const coin = this.addChild(instantiate(nodeQianPre));
      const letGo = call(() => setBodily(coin, true));
      coin.setPosition(Tools.random(-50, 200), i * Tools.random(5, 10));
      coin.runAction(seq(tweenTo(1, { y: LYING }), letGo));
    }
  }

  // --- saving

  /** He has walked into a coin. His own savings, gold and what the tree pays he can't resist. */
  onMsgGameMap3(touched?: TriggerPayload): void {
    const coin = touched!.selfCollider!.node;
    const { nodeCunQianGuan: bank } = this;
    const drag = coin.getComponent(Draggable);
    if (drag?.isCarried) return;
    if (this.nodeQian.indexOf(coin) > 0) {
      this._doSums();
      return;
    }
    drag?.destroy();
    setBodily(coin, false);
    coin.stopAllActions();
    cutScene(
      this,
      sound(SOUND.bank),
      on(coin, jumpTo(0.4, bank.x, bank.y + bank.height - 20, 50)),
      call(() => coin.destroy()),
      call(() => this._count()),
    );
  }

  private _count(): void {
    this.labelProgrem.text = String(++this.progrem);
    wobble(this.nodeCunQianGuan, null);
    if (!this.nodeShu._bTreeBianS)
      remark(this.nodeRole, startOver('手痒，先存了……\n这下种不成了，重来吧'), 2.5);
    if (this.progrem !== FULL) return;
    mgrSound.play(SOUND.full);
    this.nodeLock.active = false;
    this.nodeDoorEnd.doOpen();
  }

  /** He is at the door. */
  onMsgGameMap1(): void {
    if (this.progrem >= FULL) {
      cutScene(this, win());
      return;
    }
    rattle(this.nodeLock);
    showLevelTip('无法打开！');
  }
}
