import { call, delay, type Node } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  ActionPad,
  cutScene,
  dragAndDrop,
  facingOf,
  figureOf,
  onTap,
  overlaps,
  play,
  Speech,
  TRIED,
  win,
  wobble,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';
import { HandTool, Mower, type Tool } from './tools';
import { Weed } from './Weed';

const CUT_SOUND = 203;
/** Seconds from a tap to the blow. */
const BLOW_TIME = 0.5;
/** The neighbour's, to who wants her to do it. */
const TIRED = '我腰疼，\n挥不动啦';
/** Degrees at which the neighbour holds her hoe. */
const SHOULDERED = 125;

/** 春风吹又生. Mown, cut, burnt or pulled, the weeds come back. The one tool that helps is in the neighbour's hand. */
export class map117 extends mapBase {
  buttonHoe = bind(ActionPad, this.onTouchButtonHoe);
  buttonSickle = bind(ActionPad, this.onTouchButtonSickle);
  nodeBubble = bind(Speech);
  nodeFire = bind();
  nodeGrassParent = bind();
  nodeHoe = bind();
  nodeMachine = bind();
  nodeNpc = bind();
  nodeSickle = bind();
  nodeTempParent = bind();

  private _weeds: Weed[] = [];
  private _mower: Mower = null!;
  private _sickle: HandTool = null!;
  private _hoe: HandTool = null!;
  private _held: Tool | null = null;
  /** While he takes a tool, or swings it. */
  private _bRoleLocked = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeHoe.parent = figureOf(this.nodeNpc)!.getAttachedNode('chegngan2');
    this.nodeHoe.angle = SHOULDERED;
    this._mower = new Mower(this.nodeMachine, this._role);
    this._sickle = new HandTool(this.nodeSickle, this._role, this.buttonSickle, 'jj_dasaochu');
    this._hoe = new HandTool(this.nodeHoe, this._role, this.buttonHoe, 'wakuang');
    for (const tool of [this._mower, this._sickle]) onTap(tool.node, () => this._take(tool));
    this._offerHoe();
    this._weeds = this.nodeGrassParent.getComponentsInChildren(Weed);
    for (const weed of this._weeds) {
      weed.onPulled = () => weed.tryCutGrass(this._side);
      weed.onGrownBack = () => this._remark('斩草不除根啊……');
    }
    this.nodeNpc.on(TRIED, () => this._remark(TIRED));
    this.controls.refuseWhile(() => this._bRoleLocked);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    this._mower?.follow();
  }

  private get _side(): 1 | -1 {
    return facingOf(this.nodeRole);
  }

  /** A word of the neighbour, who then asks for help again. */
  private _remark(line: string): void {
    const { nodeBubble: bubble } = this;
    if (bubble.line !== line) bubble.say([line, bubble.text], 1.8);
  }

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

  /** No tap from afar gets it out of her hand. */
  private _offerHoe(): void {
    const { nodeHoe: hoe, nodeRole: hero } = this;
    const mayTake = () => !this._bRoleLocked && overlaps(hoe, hero);
    const take = () => {
      this._take(this._hoe);
      this._remark('哎，我的锄头！');
    };
    const keep = () => {
      wobble(hoe);
      this._remark(TIRED);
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
      onMiss: () => this._hoe.putBack(),
      onTap: () => (mayTake() ? take() : keep()),
    });
  }

  /** Each tap brings a blow of its own, but none lifts a tool that is still coming down. */
  private _swing(tool: HandTool, strike: (weed: Weed) => void): void {
    const reached = () => this._weeds.filter(({ area }) => overlaps(area, tool.blade));
    if (!this._bRoleLocked) tool.swing();
    this._lock();
    cutScene(
      this,
      delay(BLOW_TIME),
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
  onMsgGameMap1(payload?: TriggerPayload): void {
    const weed = payload!.selfCollider!.node.getComponent(Weed)!;
    const other: Node = payload!.otherCollider!.node;
    if (other === this.nodeMachine) weed.tryCutGrass(this._side);
    else if (other === this.nodeFire) weed.tryFireGrass();
  }
}
