/*
 * Runs level 138: things are carried to the block one by one, and the merchant chops them until
 * garlic costs him his blade. Bought goods and the melon both pass through `_take`, which raises
 * `_bHasProp`, and reach the block through `onMsgGameMap1`. There the name of the thing decides
 * between `_chop` and `_smack`. Chopping ends in `_split`, which lowers the flag again; smacking
 * ends the level.
 */
import {
  type Action,
  all,
  call,
  delay,
  destroySelf,
  fadeOut,
  instantiate,
  later,
  meanwhile,
  type Node,
  RigidBody,
  seq,
} from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  carriedBy,
  cutScene,
  lockHero,
  onTap,
  pose,
  say,
  sound,
  standsAt,
  win,
  wobble,
} from '@/level/kit';
import { handOver } from '@/sets/girlfriend';
import { buy, initShopItem, openShop } from '@/sets/shop';
import { Merchant } from './Merchant';
import { avengeMelon } from './melonBoss';
import { halfOf, itemOf, type Kind, LINES } from './wares';

const CHOP_SOUND = 203;
/** Of the hop onto his head. */
const HOP = { height: 100 };
/** The halves start so many pixels from the middle at so many px/s, and lie about for so many seconds. */
const HALVES = { apart: 20, speed: 100, stay: 6 };
/**
 * Tens are the stall and units the place in it. Each number needs a node of that name in the
 * prefab, because the lookup takes it for granted.
 */
const SPOTS = [11, 12, 21, 22, 31, 32];

/** 弄坏小黑的菜刀 His knife goes through iron, gold and diamonds. But garlic isn't cut, it is smacked. */
export class map138 extends mapBase {
  nodeRoleMerchant = bind();
  nodeCaiDao = bind();
  nodeDao = bind();
  nodeDaoZi = bind();
  nodeDesk = bind();
  nodeDeskFront = bind();
  nodeXiGua = bind();
  nodeLaoBan = bind();
  nodeLayer = bind();
  buttonBuy = bind(ActionPad);

  /** Something has been taken, and isn't chopped yet. */
  _bHasProp = false;
  /**
   * Stays null until `onResourceLoaded`, since it is made from the bound nodes.
   */
  private _merchant: Merchant = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._merchant = new Merchant(this.nodeRoleMerchant, this.nodeCaiDao);
    openShop(this.buttonBuy, {
      spots: SPOTS.map((number) => this.find(`CC_nodeShopPos${number}`)!),
      // While the ware hops onto his head, a new one of the same kind fills the spot, so a kind
      // can be bought again, as with two pans in a row.
      take: (ware, spot) => [
        meanwhile(this._take(ware)),
        call(() => initShopItem(spot, instantiate(itemOf(ware.name as Kind)))),
      ],
    });
    onTap(this.nodeXiGua, () => this.onTouchItem());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  /**
   * The flag is raised as soon as the action is built, before the hop has run, so a tap during the
   * hop already finds it set.
   */
  private _take(ware: Node): Action {
    this._bHasProp = true;
    return buy(this.nodeRole, ware, HOP);
  }

  /** The melon comes to him wherever he stands, also at the block. */
  onTouchItem(): void {
    const [melon] = this.nodeXiGua.children;
    // The flag outlasts the carrying: it holds until the thing on the block is split. Until then
    // the melon only wobbles.
    if (this._bHasProp || carriedBy(this.nodeRole)) {
      wobble(melon);
      return;
    }
    // Unlike the goods in the stalls the melon isn't replaced, so its place must stop answering.
    unregisterTouchHandler(this.nodeXiGua);
    // Asked only after the hop. If he is at the block by then, the melon is delivered at once,
    // without his having to walk up again.
    const deliver = () => standsAt(this.nodeRole, this.nodeDeskFront) && this.onMsgGameMap1();
    cutScene(this, this._take(melon), call(deliver));
  }

  /** He comes to the block. */
  onMsgGameMap1(): void {
    const item = carriedBy(this.nodeRole);
    // He may also come with nothing on his head.
    if (!item) return;
    const outcome = item.name === 'garlic' ? this._smack() : this._chop(item);
    cutScene(this, handOver(item, this.nodeDesk, {}), ...outcome);
  }

  private _chop(item: Node): Action[] {
    // Read before the actions run, because `_split` destroys the item and the steps after it still
    // need its kind.
    const kind = item.name as Kind;
    return [
      this._merchant.swing(),
      sound(CHOP_SOUND),
      call(() => this._split(item)),
      meanwhile(this.showBubble(kind)),
      later(() => kind === 'melon' && avengeMelon(this.nodeLaoBan, this._merchant)),
    ];
  }

  private _split(item: Node): void {
    for (const side of [-1, 1]) {
      const half = this.nodeLayer.addChild(instantiate(halfOf(item.name as Kind, side)));
      // Goes by way of world coordinates, as item and half have different parents. The halves
      // start 20 px left and right of the middle, at half the item's height.
      half.worldPosition = item.convertToWorldSpaceAR({
        x: side * HALVES.apart,
        y: item.height / 2,
      });
      half.getComponent(RigidBody)!.linearVelocity = { x: side * HALVES.speed, y: 0 };
      half.runAction(seq(delay(HALVES.stay), fadeOut(0.5), destroySelf()));
    }
    // Only after the loop, which still takes the position of both halves from the item.
    item.destroy();
    this._bHasProp = false;
  }

  /**
   * Nothing is split here, so `_bHasProp` stays set. The knife turns flat before the swing, and
   * the hero is locked before the blade flies off.
   */
  private _smack(): Action[] {
    const { _merchant: merchant } = this;
    return [
      merchant.show('knifeFlat'),
      merchant.swing(),
      sound(CHOP_SOUND),
      lockHero(),
      merchant.loseBlade(this.nodeDao, this.nodeDaoZi),
      meanwhile(this.showBubble('garlic')),
      pose(this.nodeRole, 'jingxia'),
      win(2),
    ];
  }

  /**
   * All lines of a kind are said at once: for garlic, onlookers 2 and 7 speak together. The pan
   * has none, so nobody does.
   */
  showBubble(kind: Kind): Action {
    const lines = Object.entries<string>(LINES[kind]);
    return all(...lines.map(([number, line]) => say(this.find(`onlooker${number}`)!, line)));
  }
}
