import {
  type Action,
  all,
  call,
  clone,
  delay,
  getHost,
  Label,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  act,
  type CutScene,
  cutScene,
  face,
  hush,
  onTap,
  overlaps,
  play,
  popOpen,
  popShut,
  remark,
  Speech,
  sound,
  standsAt,
  walkTo,
  wear,
  wobble,
} from '@/level/kit';
import { Purse } from '@/level/kit/counter';
import { rubLamp } from '@/sets/lamp';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Genie } from './Genie';
import { bob, dropBlock, dropToGround, floatCarpet, throwIngot } from './goods';
import { CLIFF } from './layout';
import { Snake } from './Snake';

const COINS = { ingot: 100, wish: 500 };
/** Seconds until the block that he has wished for lies on the ground. */
const BLOCK_FALLS = 0.6;
/** Pixels from the middle of the block to where it passes him. */
const BESIDE_BLOCK = 100;
const SOUND = { coins: 143, cash: 224, tune: 290 };
/** The flute on his body: at his belt, and at his mouth. */
const FLUTE = {
  worn: { x: 2, y: 14, angle: 80, scale: 0.7 },
  played: { x: 42, y: 26, angle: 72 },
};

/** 引蛇出洞. The door is on a cliff. The flute earns the lamp, and beside the lamp it charms a snake up to stand on. */
export class map127 extends mapBase {
  buttonOpen = bind(ActionPad, this.onChuiDiZi);
  nodeArea = bind();
  nodeBubble = bind(Speech);
  nodeDiZi = bind();
  nodeGaiZi = bind();
  nodeHuGood = bind();
  nodeHuGoodSpine = bind(Genie);
  nodeMoney = bind(Purse);
  nodeMonsterSpine = bind();
  nodeShangRen = bind();
  nodeShopArea = bind();
  nodeShopDialog = bind();
  nodeSnake = bind(Snake);
  nodeTanZi = bind();
  nodeTop = bind();
  nodeTZ = bind();
  nodeYB = bind();
  nodeYF = bind();
  nodeYuanBao = bind();

  /** Who listens to the flute: the monster's area, or the lamp. */
  private target: Node | null = null;
  private _bhasDizi = false;
  _bChuiDiZi = false;
  private _shopScene: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeDiZi: flute, nodeHuGood: lamp, nodeTanZi: carpet, nodeTop: layer } = this;
    this.nodeShangRen.runAction(bob(30, 1));
    const letRub = () =>
      rubLamp(
        lamp,
        () => !this.nodeHuGoodSpine.isOut,
        () => this.onOpenHu(),
      );
    this._offer(flute, dropToGround(flute, layer));
    this._offer(lamp, dropToGround(lamp, layer), call(letRub));
    this._offer(carpet, floatCarpet(carpet, layer));
    onTap(this.nodeYB, () => this._wishForGold());
    onTap(this.nodeTZ, () => this._wishForBlock());
    this.controls.refuseWhile(() => this._bChuiDiZi);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  /** He has touched something, or come near it. */
  onMsgGameMap1(payload?: TriggerPayload): void {
    const { node } = payload!.selfCollider!;
    if (node === this.nodeShopArea) this._meetMonster();
    else if (node === this.nodeHuGood) this.target = node;
    else if (node === this.nodeDiZi) this._takeFlute();
    else if (node.name === this.nodeYuanBao.name) this._collect(node, COINS.ingot);
    else if (node === this.nodeArea && this._bhasDizi) this.nodeBubble.say();
  }

  /** He has left it. */
  onMsgGameMap2(payload?: TriggerPayload): void {
    const { node } = payload!.selfCollider!;
    this.target = null;
    if (node === this.nodeShopArea) this._showShop(false);
    if (node === this.nodeArea) this.nodeBubble.hush();
  }

  private _collect(gold: Node, coins: number): void {
    gold.destroy();
    mgrSound.play(SOUND.coins);
    this.nodeMoney.playMoneyAdd(coins);
  }

  // --- the shop

  private _meetMonster(): void {
    if (this.nodeHuGoodSpine.isOut) return;
    this.target = this.nodeShopArea;
    this._showShop(true);
  }

  private _showShop(bShown: boolean): void {
    this._shopScene?.stop();
    this._shopScene = cutScene(this, (bShown ? popOpen : popShut)(this.nodeShopDialog));
  }

  private _offer(ware: Node, ...delivery: Action[]): void {
    const slot = ware.parent!;
    const tag = slot.getChildByName('price')!;
    onTap(slot, () => {
      if (!tag.active) return;
      if (!this.nodeMoney.tryPay(Number(tag.getComponentInChildren(Label)!.text))) {
        wobble(slot);
        getHost().log('log', '钱不够啊！！');
        return;
      }
      tag.active = false;
      slot.getChildByName('soldOut')!.active = true;
      mgrSound.play(SOUND.cash);
      cutScene(this, ...delivery);
    });
  }

  // --- the flute

  private _takeFlute(): void {
    this._bhasDizi = true;
    this.buttonOpen.show();
    if (overlaps(this.nodeRole, this.nodeArea)) this.nodeBubble.say();
    cutScene(this, wear(this.nodeRole, this.nodeDiZi, 'shenti', FLUTE.worn));
  }

  onChuiDiZi(): void {
    if (this._bChuiDiZi) return;
    const { nodeRole: hero, nodeDiZi: flute } = this;
    this._bChuiDiZi = true;
    this.controls.releaseAll();
    if (this.target) this.nodeBubble.hush();
    const rise = all(moveBy(0.5, 100, 200), scaleTo(0.5, 1.5));
    cutScene(
      this,
      play(hero, 'chuidizi'),
      meanwhile(on(this.nodeYF, put({ x: hero.x, y: hero.y + 40 }), rise, put({ scale: 0 }))),
      on(flute, tweenTo(0.15, FLUTE.played), delay(0.35)),
      sound(SOUND.tune),
      call(() => this._charm()),
      on(flute, delay(0.35), tweenTo(0.15, FLUTE.worn)),
      play(hero, 'idle'),
      call(() => void (this._bChuiDiZi = false)),
    );
  }

  private _charm(): void {
    const monster = this.nodeMonsterSpine;
    if (this.target === this.nodeHuGood) this.nodeSnake.charm();
    if (this.target !== this.nodeShopArea) return;
    throwIngot(this.nodeYuanBao, this.nodeShangRen);
    cutScene(
      this,
      face(monster, this.nodeRole),
      play(monster, 'saqian'),
      delay(0.7),
      play(monster, 'idle'),
    );
  }

  // --- the lamp

  onOpenHu(): void {
    this._showShop(false);
    cutScene(this, hush(this.nodeHuGood));
    this.nodeHuGoodSpine.showDialog2();
  }

  private _wishForGold(): void {
    const gold = this.nodeTop.addChild(clone(this.nodeYB.children[0]));
    const { x, y } = this.nodeRole;
    gold.worldPosition = this.nodeYB.worldPosition;
    cutScene(
      this,
      on(gold, moveTo(0.3, x, y + 80)),
      call(() => this._collect(gold, COINS.wish)),
    );
    this._dismissGenie();
  }

  private _wishForBlock(): void {
    const { nodeTZ: block, nodeTop: layer } = this;
    if (block.parent === layer) return;
    block.moveInto(layer);
    block.scale = 1;
    cutScene(
      this,
      act(
        this._clearTheWay(block),
        call(() => dropBlock(block)),
        delay(BLOCK_FALLS),
      ),
    );
    this._dismissGenie();
  }

  /** Nobody stands under what falls: it would stay on his head, and there is only one. */
  private _clearTheWay(block: Node) {
    const { nodeRole: hero } = this;
    if (Math.abs(hero.x - block.x) > BESIDE_BLOCK) return delay(0);
    remark(this.nodeHuGoodSpine.node, '让一让，砸到脚不赔！');
    const side = hero.y < CLIFF.y ? -1 : 1;
    return walkTo(hero, block.x + side * BESIDE_BLOCK, { speed: 400 });
  }

  private _dismissGenie(): void {
    const wasOut = this.nodeHuGoodSpine.isOut;
    this.nodeHuGoodSpine.hideDialog2();
    if (wasOut && standsAt(this.nodeRole, this.nodeShopArea)) this._meetMonster();
  }
}
