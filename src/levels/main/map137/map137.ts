import { call, delay, jumpTo, later, type Node, on, put } from '@/engine';
import { bind, NodeGroup } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  appear,
  cutScene,
  type Draggable,
  dragAndDrop,
  GROUND_Y,
  hit,
  setBodily,
  vanish,
} from '@/level/kit';
import { Weight } from '@/level/kit/rooms';
import { showLevelTip, UNDERFOOT } from '@/level/showLevelTip';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { guardComes } from './guardComes';

/** What opens the safe, and hangs behind the cabinets from left to right. */
export const CODE = [7, 2, 9, 4];
/** Pixels from which on a cabinet has uncovered its canvas. */
const UNCOVERED = 95;
/** Pixels around the foot of the safe within which he reaches its keypad. */
const REACH = { x: 40, y: 45 };
/** Where the safe can be put: not in front of the door. */
const ROOM = { left: -280, right: 460, bottom: GROUND_Y, top: 190 };
/** The key jumps so far to the left of the safe, and to this height. */
const KEY = { way: 300, y: -85 };
const SOUND = { smash: 107, wrong: 109 };

/** 离开艺术馆. The key is in the safe and its code behind the cabinets. The key on show is a fake, and guarded. */
export class map137 extends mapBase {
  buttonHuDong = bind(ActionPad, this.onTouchButtonHuDong);
  nodeBaoXiangXiang = bind(Weight);
  nodeGuiZi1 = bind();
  nodeGuiZi2 = bind();
  nodeGuiZi3 = bind();
  nodeGuiZi4 = bind();
  nodeProp1 = bind();
  nodeKey = bind();
  nodeKeyFalse = bind();
  nodeDoorEnd = bind();
  nodeBaoAn = bind();
  nodeGou = bind();

  private _bIn = false;
  private _bOk = false;
  private _bSmashed = false;
  private _lifting: Draggable = null!;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const cabinet of [this.nodeGuiZi1, this.nodeGuiZi2, this.nodeGuiZi3, this.nodeGuiZi4]) {
      slideAside(cabinet);
    }
    this._lifting = dragAndDrop(this._safe, { bounds: ROOM, miss: 'fall' });
    this.nodeBaoXiangXiang.onStrike = (struck) => {
      if (struck.group === NodeGroup.ball) this._smash(struck);
    };
    this.registerListeners({ [GameMsgStrs[GameMsgIds.passwordBack]]: this.onMsgGamePasswordBack });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    const { nodeRole: hero, _safe: safe } = this;
    const bNear = Math.abs(hero.x - safe.x) < REACH.x && Math.abs(hero.y - safe.y) < REACH.y;
    const bIn = bNear && !this._bOk && !this._bSmashed;
    if (bIn !== this._bIn) this.buttonHuDong.node.active = this._bIn = bIn;
  }

  private get _safe(): Node {
    return this.nodeBaoXiangXiang.node;
  }

  // --- the code

  onTouchButtonHuDong(): void {
    this.buttonHuDong.hide();
    mgrDirector.openDialog('vPasswordDialog', { targetCount: CODE.length });
  }

  onMsgGamePasswordBack({ words }: { words: number[] }): void {
    if (this._bOk) return;
    this._bOk = CODE.every((digit, i) => digit === words[i]);
    showLevelTip(this._bOk ? '密码正确' : '密码错误', UNDERFOOT);
    if (this._bOk) this._openSafe();
    else mgrSound.play(SOUND.wrong);
  }

  private _openSafe(): void {
    const { _safe: safe, nodeKey: key } = this;
    const [shut, open] = safe.children;
    // It would fly to the lock from the safe, where he stands.
    setBodily(key, false);
    cutScene(
      this,
      vanish(shut),
      appear(open),
      delay(0.5),
      appear(key),
      later(() => {
        const x = Math.max(ROOM.left, safe.x - KEY.way);
        return on(key, put({ x: safe.x, y: safe.y + safe.height / 2 }), jumpTo(0.3, x, KEY.y, 100));
      }),
      call(() => setBodily(key, true)),
    );
  }

  // --- the exhibits

  private _smash(exhibit: Node): void {
    const [whole, broken] = exhibit.children;
    const bForKey = exhibit === this.nodeProp1;
    setBodily(exhibit, false);
    if (bForKey) this._throwOutFakeKey(exhibit);
    cutScene(this, hit(exhibit, { sound: SOUND.smash, y: 28 }), vanish(whole), appear(broken));
    if (this._bSmashed) return;
    this._bSmashed = true;
    this._lifting.destroy();
    cutScene(this, ...guardComes(this, bForKey ? '就为了它？\n两块五一把！' : '展品也敢砸？！'));
  }

  private _throwOutFakeKey({ x, y, height }: Node): void {
    const key = this.nodeKeyFalse;
    key.moveInto(this);
    cutScene(this, on(key, put({ x, y: y + height }), jumpTo(0.3, x + 200, GROUND_Y + 12, 50)));
  }
}

/** Away from its place it hangs behind all canvases: what has been uncovered stays in sight. */
function slideAside(cabinet: Node): void {
  const { x, zIndex } = cabinet;
  dragAndDrop(cabinet, {
    axis: 'x',
    miss: 'stay',
    onMiss: () => (cabinet.zIndex = Math.abs(cabinet.x - x) > UNCOVERED ? -1 : zIndex),
  });
}
