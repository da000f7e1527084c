import {
  type Action,
  all,
  call,
  delay,
  fadeIn,
  fadeOut,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  put,
  seq,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  cutScene,
  Draggable,
  figureOf,
  GROUND_Y,
  hush,
  knockDown,
  onRub,
  play,
  playOnce,
  remark,
  say,
  standsAt,
  startOver,
  vanish,
  wear,
  win,
  wobble,
  wornBy,
} from '@/level/kit';
import { ignite, putOut } from '@/level/kit/fire';
import { burn, char } from './burning';
import { Shaking } from './Shaking';

/** Where the dumpling lands, and between which x a fire is too warm for it. */
const DUMPLING_X = 170;
const WARM = { from: 100, to: 300 };
/** Pixels from him at which a fire lies that was let go above him. */
const BESIDE = 80;
/** Its words come out of the leaves, at this place from the hidden dumpling's feet. */
const IN_CROWN = { at: { x: 40, y: 70 }, toThe: 'right' } as const;
const KINDLE_SOUND = 123;
/** Seconds after which each catches fire, by what the campfire touched. */
const SPREAD = {
  trunk: { pile: 0.5, trunk: 0, dumpling: 0.5 },
  pile: { pile: 0, trunk: 0.5, dumpling: 1 },
  dumpling: { pile: 1, trunk: 0.5, dumpling: 0 },
};

/** 非粽勿扰. The door admits only dumplings. The one in the tree takes its leaf off when it is warm, but not burnt. */
export class map130 extends mapBase {
  buttonOpen = bind(ActionPad, this.onTouchButtonOpen);
  nodeBig = bind();
  nodeDoorEnd = bind(GameDoorEnd);
  nodeGouHuo = bind();
  nodeKill = bind();
  nodeMoreYeZi = bind();
  nodePlaque = bind();
  nodePos = bind();
  nodeShu = bind();
  nodeShuJing = bind(Shaking);
  nodeStick = bind();
  nodeZongYe = bind();
  nodeZongZi = bind();

  private _bFired = false;
  /** The dumpling has felt the warmth: this fire burns nothing any more. */
  private _bWarm = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { nodeGouHuo: campfire, nodeZongYe: leaf } = this;
    this.nodeDoorEnd.doOpen();
    this.nodeShuJing.onShaken = () => this.onJumpOut();
    this.nodeShuJing.onLetGo = () =>
      remark(this.nodeZongZi, '你一松手，\n我又坐稳啦', 1.4, IN_CROWN);
    onRub(campfire, () => this._kindle(), {
      onStroke: () => wobble(this.nodeStick),
      onMiss: () => remark(this.nodeRole, '从中间搓起，\n两边都要搓！'),
    });
    campfire.getComponent(Draggable)!.rules.onMiss = () => this._testHeat();
    const liesReady = () => leaf.active && !this._bFired && !this._isDisguised;
    this.buttonOpen.showWhile(() => liesReady() && standsAt(this.nodeRole, leaf));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  private get _flame(): Node {
    return this.nodeGouHuo.find('flame')!;
  }

  private get _isDisguised(): boolean {
    return wornBy(this.nodeRole) === this.nodeZongYe;
  }

  // --- the dumpling

  onJumpOut(): void {
    const { nodeZongZi: dumpling, nodeMoreYeZi: pile } = this;
    cutScene(
      this,
      hush(dumpling),
      meanwhile(on(this.nodeBig, fadeOut(0.3))),
      appear(pile),
      meanwhile(on(pile, put({ opacity: 0 }), fadeIn(0.3))),
      delay(0.2),
      call(() => dumpling.moveInto(this.nodePos)),
      play(dumpling, 'jingya', 'idle'),
      on(dumpling, jumpTo(0.6, DUMPLING_X, GROUND_Y, 200)),
      later(() => (this._bFired ? [] : say(dumpling, '树下有点凉啊', { hold: 1.4 }))),
    );
  }

  private _kindle(): void {
    this.nodeStick.active = false;
    ignite(this._flame, 1, KINDLE_SOUND);
  }

  private _testHeat(): void {
    const { nodeGouHuo: campfire, nodeZongZi: dumpling, nodeZongYe: leaf } = this;
    if (this._bFired || dumpling.parent !== this.nodePos) return;
    if (campfire.x < WARM.from || campfire.x > WARM.to) {
      remark(dumpling, '太远了，\n不暖和');
      return;
    }
    this._bWarm = true;
    campfire.getComponent(Draggable)!.destroy();
    const side = campfire.x < DUMPLING_X ? -1 : 1;
    const beside = side * Math.max(BESIDE, Math.abs(campfire.x - DUMPLING_X));
    cutScene(
      this,
      meanwhile(on(campfire, jumpTo(0.4, DUMPLING_X + beside, GROUND_Y, 0))),
      meanwhile(say(dumpling, '好热呀！\n要脱件衣服', { hold: 0.5 })),
      delay(1),
      play(dumpling, 'bianhong', 'idle'),
      delay(0.2),
      this._undress(),
      on(leaf, put({ x: DUMPLING_X, y: GROUND_Y + 8 })),
      appear(leaf),
      delay(0.3),
      knockDown(dumpling, { pop: false }),
      call(() => putOut(this._flame)),
      on(leaf, jumpTo(0.8, DUMPLING_X - side * BESIDE, GROUND_Y, 150)),
    );
  }

  private _undress(): Action {
    return call(() => void (figureOf(this.nodeZongZi)!.skin = 'normal1'));
  }

  // --- fire

  /** Something has touched the trunk, the pile or the dumpling. */
  onMsgGameMap3(payload?: TriggerPayload): void {
    const { nodeMoreYeZi: pile, nodeZongZi: dumpling } = this;
    const [{ node }, { node: other }] = [payload!.selfCollider!, payload!.otherCollider!];
    if (this._bFired || this._bWarm || other !== this.nodeGouHuo) return;
    const after = SPREAD[node === pile ? 'pile' : node === dumpling ? 'dumpling' : 'trunk'];
    this._bFired = true;
    this.nodeShuJing.enabled = false;
    remark(this.nodeRole, '火一蹭就着！');
    cutScene(
      this,
      all(
        seq(
          delay(after.pile),
          burn(pile, 3, [0, 0, 0.8]),
          char(pile.find('leaves')!, pile.find('burnt')!),
        ),
        seq(delay(after.trunk), this._burnTree()),
        seq(delay(after.dumpling), this._burnLeaf()),
      ),
    );
  }

  private _burnTree(): Action {
    return seq(
      burn(this.nodeShuJing.node, 5, [0, 10, 1], [-60, 140, 0.8], [50, 110, 0.8]),
      all(char(this.nodeShu, this.nodeKill), on(this.nodeBig, fadeOut(0.5))),
      later(() =>
        this._isDisguised ? [] : say(this.nodeRole, startOver('粽叶烧没了，重来吧'), { hold: 3 }),
      ),
    );
  }

  private _burnLeaf(): Action {
    const dumpling = this.nodeZongZi;
    return seq(
      play(dumpling, 'jingxia'),
      burn(dumpling, 3, [0, 0, 0.6]),
      this._undress(),
      vanish(this.nodeZongYe),
      meanwhile(playOnce(dumpling, 'burnt')),
      on(
        dumpling,
        later(() => (dumpling.parent === this.nodePos ? [] : this._fallOut())),
      ),
    );
  }

  private _fallOut(): Action {
    const dumpling = this.nodeZongZi;
    dumpling.moveInto(this.nodePos);
    return jumpTo(0.4, dumpling.x, GROUND_Y, 30);
  }

  // --- the door

  onTouchButtonOpen(): void {
    cutScene(this, wear(this.nodeRole, this.nodeZongYe, 'hang01', { y: 10, seconds: 0.3 }));
  }

  /** He is at the door. */
  onMsgGameMap1(): void {
    if (this._isDisguised) {
      cutScene(this, win());
      return;
    }
    this.nodeDoorEnd.doClose();
    remark(this.nodePlaque, '只许粽子进！', 0.5);
  }
}
