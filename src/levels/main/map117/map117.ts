import { type Collider, call, delay, type Node, until } from '@/engine';
import { bind, registerTouchHandler, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  animate,
  cutScene,
  dragAndDrop,
  facingOf,
  figureOf,
  overlaps,
  play,
  remark,
  Speech,
  TRIED,
  whenever,
  win,
  wobble,
} from '@/level/kit';
import { FireDrill } from '@/level/kit/fire';
import { mgrSound } from '@/shell/sound/mgrSound';
import { HandTool, Mower, type Tool } from './tools';
import { Weed } from './Weed';

const CUT_SOUND = 203;
const SIGHS = ['又长出来了……', '斩草不除根啊……'];
/** Seconds that such a line stays. */
const ASIDE = 1.8;
/** Degrees at which the neighbour holds her hoe. */
const SHOULDERED = 125;

/** 春风吹又生. Mown, cut, burnt or pulled, the weeds come back. The one tool that helps is in the neighbour's hand. */
export class map117 extends mapBase {
  buttonHoe = bind(ActionPad, this.onTouchButtonHoe);
  buttonSickle = bind(ActionPad, this.onTouchButtonSickle);
  nodeBubble = bind(Speech);
  nodeFire = bind();
  nodeFireFriction = bind(FireDrill);
  nodeGrassParent = bind();
  nodeHoe = bind();
  nodeMachine = bind();
  nodeNpc = bind();
  nodeShed = bind();
  nodeSickle = bind();
  nodeTempParent = bind();

  private _weeds: Weed[] = [];
  private _mower: Mower = null!;
  private _sickle: HandTool = null!;
  private _hoe: HandTool = null!;
  private _held: Tool | null = null;
  /** While he takes a tool, or swings it. */
  private _bRoleLocked = false;
  /** What the neighbour just says besides her request. */
  private _said: string | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeHoe.parent = figureOf(this.nodeNpc)!.getAttachedNode('chegngan2');
    this.nodeHoe.angle = SHOULDERED;
    this._mower = new Mower(this.nodeMachine, this._role);
    this._sickle = new HandTool(this.nodeSickle, this._role, this.buttonSickle, 'jj_dasaochu');
    this._hoe = new HandTool(this.nodeHoe, this._role, this.buttonHoe, 'wakuang');
    this._offer(this._mower);
    this._offer(this._sickle);
    this._offerHoe();
    this._weeds = this.nodeGrassParent.getComponentsInChildren(Weed);
    for (const weed of this._weeds) {
      weed.onPulled = () => weed.tryCutGrass(this._side);
      weed.onGrownBack = () => this._said || this._aside(Tools.randomArr(SIGHS)!);
    }
    for (const part of [this.nodeFire, this.nodeFireFriction.node])
      part.on(TRIED, this._explainFire, this);
    this.nodeNpc.on(TRIED, () => this._aside('我腰疼，\n挥不动啦'));
    this._whenever(this._hasFireAt(this.nodeNpc), '别烤我，\n我不是地瓜！');
    this._whenever(this._hasFireAt(this.nodeShed), '那是我家！\n烧了我睡哪儿？');
    this._whenever(() => overlaps(this.nodeMachine, this.nodeNpc), '轧到我脚啦！');
    this.controls.refuseWhile(() => this._bRoleLocked);
    cutScene(
      this,
      until(() => overlaps(this.nodeRole, this.nodeMachine)),
      call(() => this._held || remark(this.nodeRole, '点哪件工具，我就用哪件', 2)),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    this._mower?.follow();
  }

  private get _side(): 1 | -1 {
    return facingOf(this.nodeRole);
  }

  /** A word of the neighbour, who then asks for help again. Each answer makes way for the next. */
  private _aside(line: string): void {
    if (this._said === line) return;
    this._said = line;
    this.nodeBubble.say([line, this.nodeBubble.text], ASIDE);
    const forget = () => {
      if (this._said === line) this._said = null;
    };
    cutScene(this, delay(ASIDE), call(forget));
  }

  /** She cries out each time that it begins. */
  private _whenever(happens: () => boolean, line: string): void {
    const cry = call(() => {
      animate(this.nodeNpc, 'jingya', 'idle');
      this._aside(line);
    });
    cutScene(this, whenever(happens, cry));
  }

  private readonly _hasFireAt = (what: Node) => () =>
    this.nodeFireFriction.bLit && overlaps(this.nodeFire, what);

  // --- tools

  private _lock(): void {
    this._bRoleLocked = true;
    this.controls.releaseAll();
  }

  private readonly _unlock = () => call(() => void (this._bRoleLocked = false));

  private _take(tool: Tool): void {
    if (this._bRoleLocked || this._held === tool) return;
    this._held?.putBack();
    this._held = tool;
    if (tool !== this._hoe) this._lock();
    tool.act(tool.take(), this._unlock());
  }

  private _offer(tool: Tool): void {
    registerTouchHandler(tool.node, (event) => {
      if (event.isClick()) this._take(tool);
      else if (event.name !== 'began' && !event.isInClickRange() && this._held !== tool)
        remark(this.nodeRole, '点一下，我来拿');
    });
  }

  /** No tap from afar gets it out of her hand. */
  private _offerHoe(): void {
    const { nodeHoe: hoe, nodeRole: hero } = this;
    const mayTake = () => !this._bRoleLocked && overlaps(hoe, hero);
    const take = () => {
      this._take(this._hoe);
      animate(this.nodeNpc, 'jingya', 'idle');
      this._aside('哎，我的锄头！');
    };
    const keep = () => {
      wobble(hoe);
      this._aside('我腰疼，\n谁接过去？');
    };
    const fallShort = () => {
      const isOnWeed = this._weeds.some(({ area }) => overlaps(hoe, area));
      this._aside(isOnWeed ? '锄头没人拿，\n自己会干活？' : '别乱扔，\n交给能干的！');
      this._hoe.putBack();
    };
    dragAndDrop(hoe, {
      when: () => this._held !== this._hoe,
      threshold: 50,
      onStart: () => {
        this._hoe.stop();
        hoe.moveInto(this.nodeTempParent);
      },
      targets: [{ at: hero, when: mayTake, again: true, onDrop: take }],
      miss: 'stay',
      onMiss: fallShort,
      onTap: () => (mayTake() ? take() : keep()),
    });
  }

  private _explainFire(): void {
    const { bLit } = this.nodeFireFriction;
    remark(this.nodeRole, bLit ? '烫手，你来拖' : '钻木取火，得来回搓', 2);
  }

  private _swing(tool: HandTool, strike: (weed: Weed) => void): void {
    const reached = () => this._weeds.filter(({ area }) => overlaps(area, tool.blade));
    this._lock();
    tool.swing(
      call(() => reached().forEach(strike)),
      this._unlock(),
    );
  }

  onTouchButtonSickle(): void {
    this._swing(this._sickle, (weed) => {
      if (weed.tryCutGrass(this._side)) mgrSound.play(CUT_SOUND);
    });
  }

  onTouchButtonHoe(): void {
    this._swing(this._hoe, (weed) => {
      if (weed.isDugUp) return;
      weed.tryDigUpGrass(this._side);
      if (this._weeds.every(({ isDugUp }) => isDugUp)) this._thank();
    });
  }

  private _thank(): void {
    this.nodeBubble.say('这下除根了！');
    cutScene(this, play(this.nodeNpc, 'dance'), win(1));
  }

  /** Something has touched a weed. */
  onMsgGameMap1(payload?: { selfCollider?: Collider; otherCollider?: Collider }): void {
    const weed = payload!.selfCollider!.node.getComponent(Weed)!;
    const other: Node = payload!.otherCollider!.node;
    if (other === this.nodeMachine) weed.tryCutGrass(this._side);
    else if (other === this.nodeFire) weed.tryFireGrass();
  }

  /** He and whose garden it was. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 100, width: 680 };
  }
}
