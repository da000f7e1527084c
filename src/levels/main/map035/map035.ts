import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  fadeTo,
  later,
  MouseEvent,
  moveBy,
  moveTo,
  type Node,
  on,
  put,
  Sprite,
  scaleTo,
  seq,
  tweenBy,
} from '@/engine';
import { bind, bindSeries, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, remark, wobble } from '@/level/kit';
import { crush, shuffle } from '@/sets/hats';

/** Pixels that a hat is lifted off what it hides. */
export const LIFT = 90;
/** Seconds from the first hat to the last; three fingers are quicker than the one arrow of a mouse. */
const PATIENCE = { fingers: 0.2, mouse: 1.6 };

/**
 * 帽子戏法 Whoever follows the key with his eyes is fooled: it always lies under the hat that is opened second, and
 * one monster alone gets angry. All hats at once, and there are two.
 */
export class map035 extends mapBase {
  node1 = bind();
  node2 = bind();
  node3 = bind();
  nodeMagicHat = bindSeries();
  nodeMonster = bindSeries();
  nodeKeyFalse = bindSeries();
  nodeHeart = bindSeries();
  nodeAngry = bind();
  nodeBigMonsters = bind();
  nodeKey = bind();

  _showMonsters: Node[] = [];
  _showKey: Node | null = null;
  _openCount = 0;
  _bCanotTouch = false;
  private _bMouse = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [MouseEvent.down]: () => void (this._bMouse = true) });
    this.init();
  }

  /** A monster, the key, a monster. */
  init(): void {
    for (const i of [0, 1, 2]) this._fill(i, i === 1);
    cutScene(
      this,
      this.hatDown(),
      this.hatUp(),
      this.playShuffle(),
      this.hatDown2(),
      call(() => this.playFinish()),
    );
  }

  private _fill(i: number, isKey: boolean): void {
    this.nodeKeyFalse[i].active = isKey;
    this.nodeMonster[i].active = !isKey;
  }

  // --- the show

  private get _groups(): Node[] {
    return [this.node1, this.node2, this.node3];
  }

  hatDown(): Action {
    return each(this.nodeMagicHat, () => seq(delay(0.6), moveBy(0.3, 0, -LIFT)));
  }

  hatUp(): Action {
    return each(this._groups, () => seq(delay(0.2), moveBy(0.3, 0, LIFT), delay(0.3)));
  }

  playShuffle(): Action {
    return shuffle(this._groups);
  }

  hatDown2(): Action {
    return each(this._groups, () => seq(delay(0.2), moveBy(0.3, 0, -LIFT)));
  }

  playFinish(): void {
    for (const key of this.nodeKeyFalse) key.active = false;
    for (const [i, hat] of this.nodeMagicHat.entries()) {
      registerTouchHandler(hat, ({ name }) => {
        if (name === 'began') this.onTouchMagicHat(i);
      });
    }
  }

  // --- the player's turn

  onTouchMagicHat(i: number): void {
    const hat = this.nodeMagicHat[i];
    if (this._bCanotTouch) {
      wobble(hat);
      return;
    }
    Tools.unregisterTouchHandler(hat);
    if (this._openCount === 0) this.tryBeginTiming();
    this._openCount++;
    const isKey = this._openCount === 2;
    this._fill(i, isKey);
    if (isKey) this._showKey = this.nodeKeyFalse[i];
    else this._showMonsters.push(this.nodeMonster[i]);
    hat.runAction(all(moveBy(0.5, 0, LIFT), seq(delay(0.3), fadeOut(0.2))));
  }

  tryBeginTiming(): void {
    const { fingers, mouse } = PATIENCE;
    cutScene(
      this,
      delay(fingers),
      later(() => this._bMouse && delay(mouse - fingers)),
      call(() => void (this._bCanotTouch = true)),
      later(() => (this._openCount < 3 ? this.playDead() : this.playWin())),
    );
  }

  // --- how it ends

  playDead(): Action[] {
    const { nodeAngry } = this;
    const { x, y } = this._showMonsters[0].worldPosition;
    nodeAngry.worldPosition = { x: x + 30, y: y + 30 };
    nodeAngry.active = true;
    remark(this.nodeRole, this._showKey ? '还差一顶！' : '钥匙会跑？！');
    const glare = seq(all(scaleTo(0.3, 1), fadeIn(0.3)), delay(0.5), scaleTo(0.2, 0));
    return [on(nodeAngry, put({ scale: 0, opacity: 0 }), glare), crush(this.nodeBigMonsters)];
  }

  /** The key is free, and the two have eyes for each other only. */
  playWin(): Action[] {
    const { nodeHeart: hearts, _showMonsters: pair } = this;
    this.nodeKey.worldPosition = this._showKey!.worldPosition;
    this.nodeKey.active = true;
    this._showKey!.active = false;
    const [one, other] = pair.map((monster) => monster.worldPosition);
    const middle = { x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 + 100 };
    const meet = (monster: Node, i: number) => {
      const at = { x: middle.x + (i === 0 ? -40 : 40), y: middle.y };
      const { x, y } = monster.parent!.convertToNodeSpaceAR(at);
      monster.getComponent(Sprite)!.path = '2d/map035/monsterInLove';
      return seq(delay(0.5), moveTo(0.3, x, y));
    };
    const beginToLove = (heart: Node, i: number) => {
      const { x, y } = pair[i].worldPosition;
      heart.worldPosition = { x, y: y + 40 };
      Object.assign(heart, { active: true, scale: 0.5, opacity: 0 });
      return tweenBy(0.3, { scaleX: 0.5, scaleY: 0.5, y: 40, opacity: 255 });
    };
    return [
      each(pair, meet),
      later(() => each(hearts, beginToLove)),
      delay(0.3),
      all(
        each(pair, () => fadeTo(0.3, 0)),
        each(hearts, () => tweenBy(0.3, { y: 20, opacity: -255 })),
      ),
    ];
  }
}

/** The same happens to all of them. */
const each = (nodes: readonly Node[], act: (node: Node, i: number) => Action): Action =>
  all(...nodes.map((node, i) => on(node, act(node, i))));
