/*
 * Runs the pond: the boat is steered by the pads, and hook and net are tried on furballs that
 * dodge them. Pulling the plug starts one long scene in which the water sinks and the furballs are
 * drawn to the drain. Only at its end does the scene ask whether the net lies over the drain, and
 * so ends in the win or in their escape. Two flags link the parts: one says that the plug is out,
 * the other that the last throw covered the drain.
 */
import {
  type Action,
  all,
  call,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  tweenBy,
  tweenTo,
  type Vec2,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import {
  ActionPad,
  appear,
  cutScene,
  liesInside,
  overlaps,
  play,
  pose,
  remark,
  setBodily,
  sound,
  startOver,
  strikePose,
  vanish,
  wear,
  win,
  wobble,
} from '@/level/kit';
import { Tackle } from '@/sets/fishing';
import { CastingNet } from './CastingNet';
import { Diver } from './Diver';
import { Rowing } from './Rowing';

const SOUND = { hook: 202, plug: 265, gone: 206, clink: 160 };
/** Pixels: of the line, of a dodge from hook and net, of a swipe that pulls the plug. */
const REACH = 400;
const DODGE = { hook: 100, net: 150 };
const SWIPE = 50;
/** Heights to which the pond and the boat sink. */
const EBB = { water: -30, boat: -40 };
/** Seconds in which the pond sinks, and in which the furballs reach the drain. */
const EBB_TIME = 4;
/**
 * This is also the time left for throwing the net once the plug is out.
 */
const SUCK_TIME = 5;
/** How the three lie in the full net. */
const CRAMMED = [
  { x: -26, y: 0, angle: -15 },
  { x: 26, y: 0, angle: 15 },
  { x: 0, y: 36, angle: 0 },
];
const GONE = startOver('全从下水口溜了……重来吧');

/** 一网打尽 The furballs dodge hook and net. When the plug is pulled they all go one way, and there the net may wait. */
export class map118 extends mapBase {
  buttonGou = bind(ActionPad, this.onTouchButtonGou);
  nodeRoleTemp = bind(Rowing);
  nodeLine = bind(Tackle);
  nodeNet = bind(CastingNet);
  nodeNetState2Content = bind();
  nodeMonster1 = bind(Diver);
  nodeMonster2 = bind(Diver);
  nodeMonster3 = bind(Diver);
  nodePaiPai1 = bind();
  nodeDong = bind();
  nodeDongArea = bind();
  nodeWhirl = bind();
  nodeAllGold = bind();
  nodeWaterRoot = bind();
  nodeWave = bind();

  /**
   * True from the moment the plug is pulled, not only when the pond has sunk. Nothing here sets it
   * back.
   */
  _bWaterDown = false;
  _bNetCorrect = false;

  private get _divers(): Diver[] {
    return [this.nodeMonster1, this.nodeMonster2, this.nodeMonster3];
  }

  /**
   * Line, net and drain exclude steering and a new cast. The net itself may still be thrown while
   * the water sinks, as the win needs it.
   */
  private get _isBusy(): boolean {
    return this._bWaterDown || this.nodeLine._bLineExtend || this.nodeNet._bUseNet;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    setBodily(this.nodeRole, false);
    strikePose(this.nodeRole, 'diaoyu01');
    for (const { node } of this._divers) {
      cutScene(this, wear(node, node.find('snorkel')!, 'mojing', { seconds: 0 }));
    }
    this.nodeRoleTemp.speed = this._role.moveSpeed1;
    this.controls.steer(this.nodeRoleTemp.steering);
    this.controls.refuseWhile(() => this._isBusy);
    this.buttonGou.show();
    this._baitHook();
    this.nodeNet.onThrown = () => this.checkNet();
    registerTouchHandler(this.nodePaiPai1, this.onTouchPaiPai, this);
  }

  // --- the hook

  private _baitHook(): void {
    const { nodeLine: line } = this;
    // With the plug out nothing bites, so no furball dodges on its way to the drain.
    const when = () => !this._bWaterDown && !this.nodeNet._bUseNet;
    const solid = [...this.nodeAllGold.children, this.nodePaiPai1];
    line.bites = [
      ...solid.map((at) => ({ at, when, onBite: () => this.playLineBack(at) })),
      ...this._divers.map((diver) => ({
        at: diver.node,
        when,
        // The contact is cleared only when the diver is back in his place, 0.1 + 2 + 0.1 seconds
        // later.
        onBite: () => diver.dodge(DODGE.hook, () => (line._bContact = false)),
      })),
    ];
  }

  onTouchButtonGou(): void {
    if (this._isBusy) return;
    this.controls.releaseAll();
    this.nodeLine.cast(REACH, SOUND.hook);
  }

  playLineBack(struck: Node): void {
    wobble(struck, SOUND.clink);
    cutScene(this, this.nodeLine.reelIn(), this.nodeLine.swingOn(0));
  }

  // --- the net

  checkNet(): void {
    const { nodeNet: net, nodeDong: drain, nodeRole: hero } = this;
    const isOverDrain = overlaps(net.node, this.nodeDongArea);
    const diver = this._divers.find(({ node }) => overlaps(net.node, node));
    // Touching the drain is not enough: its whole area must lie inside the net, and the plug must
    // be out already. A net thrown earlier comes back to the boat.
    this._bNetCorrect = this._bWaterDown && liesInside(this.nodeDongArea, net.node);
    if (this._bNetCorrect) {
      // A net laid here stays in use, so it can't be picked up again and the result of this throw
      // stands.
      net.layOver({ x: drain.x, y: drain.y + 50 });
      return;
    }
    net.playNetAction();
    // They shrink to 0 together, so the third one's scale tells whether all of them are gone.
    if (this._bWaterDown) remark(hero, this.nodeMonster3.node.scale ? '洞口没罩住！' : GONE);
    else if (diver) diver.dodge(DODGE.net);
    else remark(hero, isOverDrain ? '在这儿守着，\n谁会自己来呢？' : '捞了一网水……');
  }

  // --- the drain

  onTouchPaiPai(event: EventTouchEx): void {
    if (this._bWaterDown) return;
    const [from, at] = [event.getStartLocation(), event.getLocation()];
    const swipe = { x: at.x - from.x, y: at.y - from.y };
    // Any direction will do. A swipe of 60 and -110 is about 125 long and pulls the plug, while a
    // mere tap makes it wobble.
    if (Math.hypot(swipe.x, swipe.y) >= SWIPE) this._drain(swipe);
    else if (event.isClick()) wobble(this.nodePaiPai1);
  }

  private _drain(swipe: Vec2): void {
    const { nodeRole: hero, nodePaiPai1: plug } = this;
    // Set before anything moves, so that a second swipe can't start the scene again.
    this._bWaterDown = true;
    for (const water of [this.nodeWaterRoot, this.nodeWave])
      water.runAction(tweenTo(EBB_TIME, { y: EBB.water }));
    this.nodeRoleTemp.node.runAction(tweenTo(EBB_TIME, { y: EBB.boat }));
    cutScene(
      this,
      sound(SOUND.plug),
      appear(this.nodeWhirl),
      meanwhile(on(plug, tweenBy(0.3, { ...swipe, opacity: -255 })), vanish(plug)),
      all(...this._divers.map(({ node }) => this._suckIn(node))),
      later(() =>
        this._bNetCorrect
          ? [...this._cram(), this.nodeNet.haulIn(), pose(hero, 'dance'), win(1)]
          : [
              sound(SOUND.gone),
              all(...this._divers.map(({ node }) => on(node, scaleTo(0.3, 0)))),
              call(() => remark(hero, GONE, 2.5)),
            ],
      ),
    );
  }

  /**
   * Stopping his actions first keeps a dodge under way from moving him back against the pull. Each
   * takes the same 5 seconds whatever his distance, so they arrive together.
   */
  private _suckIn(diver: Node): Action {
    const { x, y } = this.nodeDong;
    diver.stopAllActions();
    return seq(play(diver, 'falling'), on(diver, moveTo(SUCK_TIME, x, y)));
  }

  /**
   * Each is moved into the net before he is placed, as the places are measured from the net's
   * content node. This comes before the hauling, so that they rise with the net.
   */
  private _cram(): Action[] {
    return this._divers.flatMap(({ node }, i) => [
      call(() => (node.parent = this.nodeNetState2Content)),
      on(node, put({ ...CRAMMED[i], scale: 0.75 })),
      play(node, 'vertigo'),
    ]);
  }
}
