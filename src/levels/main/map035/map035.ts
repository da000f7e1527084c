import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  fadeTo,
  MouseEvent,
  moveBy,
  moveTo,
  type Node,
  put,
  Sprite,
  scaleTo,
  seq,
  tweenBy,
  until,
} from '@/engine';
import { bind, bindSeries, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { cutScene, remark, wobble } from '@/level/kit';
import { crush, shuffle } from '@/sets/hats';
import { SneakingKey } from './SneakingKey';

/** Seconds in which the player sees what there is, while the buttons come in. */
const FIRST_LOOK = 0.8;
/** Pixels that a hat is lifted. */
const LIFT = 90;
/** Seconds from the first hat to the last; three fingers are quicker than the one arrow of a mouse. */
const PATIENCE = { fingers: 0.2, mouse: 1.6 };
/** Seconds without a tap before the hats can be opened: who began too early has to begin again with all of them. */
const CALM = 0.6;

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
  nodeSneak = bind(SneakingKey);
  /** Lies over the hats as long as nobody can open them. */
  nodeHaste = bind();

  _showMonsters: Node[] = [];
  _showKey: Node | null = null;
  _openCount = 0;
  _bCanotTouch = false;
  private _opened = new Set<number>();
  private _bMouse = false;
  private _haste = { since: CALM, answer: '先看清楚\n钥匙在哪儿！' };

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [MouseEvent.down]: () => void (this._bMouse = true) });
    registerTouchHandler(this.nodeHaste, ({ name }) => {
      if (name !== 'began') return;
      this._haste.since = 0;
      remark(this.nodeRole, this._haste.answer);
    });
    this.init();
  }

  override update(dt: number): void {
    super.update(dt);
    this._haste.since += dt;
  }

  /** A monster, the key, a monster. */
  init(): void {
    for (const i of [0, 1, 2]) this._fill(i, i === 1);
    this.nodeResource.runAction(
      seq(
        delay(FIRST_LOOK),
        call(() => this.hatDown()),
      ),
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

  hatDown(): void {
    const down = () => seq(delay(0.6), moveBy(0.3, 0, -LIFT));
    together(this.nodeMagicHat, down, () => this.hatUp());
  }

  hatUp(): void {
    const up = () => seq(delay(0.2), moveBy(0.3, 0, LIFT), delay(0.3));
    together(this._groups, up, () => this.playShuffle());
  }

  playShuffle(): void {
    this._haste.answer = '别急，\n等它们停稳！';
    cutScene(
      this,
      shuffle(this._groups),
      call(() => this.hatDown2()),
    );
  }

  hatDown2(): void {
    const down = () => seq(delay(0.2), moveBy(0.3, 0, -LIFT));
    const calm = until(() => this._haste.since >= CALM);
    together(this._groups, down, () =>
      cutScene(
        this,
        calm,
        call(() => this.playFinish()),
      ),
    );
  }

  playFinish(): void {
    this.nodeHaste.active = false;
    for (const key of this.nodeKeyFalse) key.active = false;
    this.nodeSneak.hideUnder(this.nodeMagicHat);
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
    this._opened.add(i);
    this.nodeSneak.hideUnder(
      this.nodeMagicHat.filter((_, k) => !this._opened.has(k)),
      0.25,
    );
    const isKey = this._openCount === 2;
    this._fill(i, isKey);
    if (isKey) this._showKey = this.nodeKeyFalse[i];
    else this._showMonsters.push(this.nodeMonster[i]);
    hat.runAction(all(moveBy(0.5, 0, LIFT), seq(delay(0.3), fadeOut(0.2))));
  }

  tryBeginTiming(): void {
    const { fingers, mouse } = PATIENCE;
    const end = call(() => {
      this._bCanotTouch = true;
      if (this._openCount < 3) this.playDead();
      else this.playWin();
    });
    const goOn = call(() => {
      this.nodeResource.runAction(seq(delay(this._bMouse ? mouse - fingers : 0), end));
    });
    this.nodeResource.runAction(seq(delay(fingers), goOn));
  }

  // --- how it ends

  playDead(): void {
    const { nodeAngry } = this;
    const { x, y } = this._showMonsters[0].worldPosition;
    nodeAngry.worldPosition = { x: x + 30, y: y + 30 };
    nodeAngry.active = true;
    remark(this.nodeRole, this._showKey ? '还差一顶！' : '钥匙会跑？！');
    const glare = seq(all(scaleTo(0.3, 1), fadeIn(0.3)), delay(0.5), scaleTo(0.2, 0));
    nodeAngry.runAction(
      seq(
        put({ scaleX: 0, scaleY: 0, opacity: 0 }),
        glare,
        call(() => cutScene(this, crush(this.nodeBigMonsters))),
      ),
    );
  }

  /** The key is free, and the two have eyes for each other only. */
  playWin(): void {
    this.nodeKey.worldPosition = this._showKey!.worldPosition;
    this.nodeKey.active = true;
    this._showKey!.active = false;
    const [one, other] = this._showMonsters.map((monster) => monster.worldPosition);
    const middle = { x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 + 100 };
    const meet = (monster: Node, i: number) => {
      const at = { x: middle.x + (i === 0 ? -40 : 40), y: middle.y };
      const { x, y } = monster.parent!.convertToNodeSpaceAR(at);
      monster.getComponent(Sprite)!.path = '2d/map035/monsterInLove';
      return seq(delay(0.5), moveTo(0.3, x, y));
    };
    together(this._showMonsters, meet, () => this._love());
  }

  private _love(): void {
    for (const [i, heart] of this.nodeHeart.entries()) {
      const { x, y } = this._showMonsters[i].worldPosition;
      heart.worldPosition = { x, y: y + 40 };
      heart.active = true;
      heart.scale = 0.5;
      heart.opacity = 0;
    }
    const show = () =>
      seq(tweenBy(0.3, { scaleX: 0.5, scaleY: 0.5, y: 40, opacity: 255 }), delay(0.3));
    together(this.nodeHeart, show, () => this._leave());
  }

  private _leave(): void {
    for (const monster of this._showMonsters) monster.runAction(fadeTo(0.3, 0));
    for (const heart of this.nodeHeart) heart.runAction(tweenBy(0.3, { y: 20, opacity: -255 }));
  }
}

/** Runs the same on all of them; what comes next begins when the first one is ready. */
function together(
  nodes: readonly Node[],
  act: (node: Node, i: number) => Action,
  next: () => void,
): void {
  for (const [i, node] of nodes.entries()) {
    node.runAction(i === 0 ? seq(act(node, i), call(next)) : act(node, i));
  }
}
