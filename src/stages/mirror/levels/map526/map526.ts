import { call, RigidBody, scaleTo, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  changeLook,
  cutScene,
  flyInto,
  type Line,
  popOut,
  remark,
  say,
  startOver,
  WithinReach,
} from '@/level/kit';
import { growTree, onPulledOut, sprout } from '@/sets/treeLift';

/** Pixels by which the cellar lies below the field. */
export const CELLAR_DEPTH = 384;
/** Pixels by which the camera lags behind at first, and the seconds in which it catches up. */
const LAG = { way: 280, seconds: 100 / 60 };
/** Behind the shaft's back wall, before the dyed backdrop. */
const IN_THE_EARTH = -91;
const LINES = {
  empty: '没有了？',
  pulled: startOver('越拔越糟……\n重来吧！'),
  wrongBed: startOver('肥料不在这块地……\n重来吧！'),
};

/** 新拔苗助长 He sows for himself, and only one bed is dunged. The tree lifts him to a painted door: the real one is below. */
export class map526 extends mapBase {
  node1 = bind();
  node2 = bind();
  nodeFlower2 = bind();
  nodeFlower3 = bind();
  nodeGroud = bind();
  nodeTarget = bind();
  nodeTarget1 = bind();
  nodeTarget2 = bind();
  nodeTree = bind();

  /** Bumps of the block. */
  _count = 0;
  _bCameraFollow = false;
  /** The seedling of the second bed has come up, and lives. */
  private _bThriving = false;
  private _followTime = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
      [GameMsgStrs[GameMsgIds.map4]]: this.onMsgGameMap4,
    });
  }

  // --- the seed

  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const { node1: seed } = this;
    const block = payload!.selfCollider!.node;
    if (++this._count > 1) {
      remark(this.nodeRole, LINES.empty);
      return;
    }
    const letFall = call(() => {
      seed.getComponent(RigidBody)!.type = 'dynamic';
      seed.addComponent(GameDragBody);
      seed.addComponent(WithinReach);
    });
    changeLook(block);
    popOut(block, seed, {
      done: () => seed.runAction(seq(scaleTo(0.2, 1.1), scaleTo(0.2, 1), letFall)),
    });
  }

  /** The seed has touched something. */
  onMsgGameMap2(payload: TriggerPayload | undefined): void {
    if (!this.node1.active) return;
    const touched = payload?.otherCollider?.node;
    if (touched === this.nodeTarget) this.upFlower();
    if (touched === this.nodeTarget1) this.upFlower2();
  }

  upFlower(): void {
    const { nodeFlower2: seedling } = this;
    this.node1.active = false;
    sprout(seedling, this.nodeTarget, () => {
      onPulledOut(seedling, () => this._despair(LINES.pulled));
      if (this.nodeTarget2.active) this._despair(LINES.wrongBed);
    });
  }

  upFlower2(): void {
    const { nodeFlower3: seedling } = this;
    this.node1.active = false;
    sprout(seedling, this.nodeTarget1, () => {
      this._bThriving = true;
      if (this.nodeTarget2.active) return this.doGrowOrNot();
      onPulledOut(seedling, () => {
        this._bThriving = false;
        this._despair(LINES.pulled);
      });
    });
  }

  private _despair(line: Line): void {
    cutScene(this, say(this.nodeRole, line, { hold: 3 }));
  }

  // --- the dung and the tree

  onMsgGameMap3(): void {
    const done = () => this.doGrowOrNot();
    flyInto(this.node2, this.nodeTarget1, { above: 80, shrink: 0.5, rise: 60, done });
  }

  doGrowOrNot(): void {
    const { nodeTree: tree, nodeTarget1: bed } = this;
    this.node2.active = false;
    this.nodeTarget2.active = true;
    if (this.nodeFlower2.active) this._despair(LINES.wrongBed);
    if (!this._bThriving) return;
    bed.active = false;
    tree.zIndex = IN_THE_EARTH;
    growTree(tree, this.nodeFlower3, bed, () => {
      tree.zIndex = 0;
      registerTouchHandler(tree, this.onTouchTree, this);
    });
  }

  onTouchTree(event: EventTouchEx): void {
    if (event.name !== 'moved') return;
    for (const node of [this.nodeTree, this.nodeGroud]) node.y += event.getDeltaY();
  }

  // --- below

  onMsgGameMap4(): void {
    this._bCameraFollow = true;
    this._role.bottomLimit -= CELLAR_DEPTH;
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._bCameraFollow) return;
    this._followTime += dt;
    const lag = LAG.way * Math.max(0, 1 - this._followTime / LAG.seconds);
    this.getCameraNode().y = Tools.clampf(this.nodeRole.y + lag, -CELLAR_DEPTH, 0);
  }
}
