import { moveBy, type Node, on, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDragBody } from '@/level/components/GameDragBody';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, remark, sound, TRIED } from '@/level/kit';
import { Camping, drownCrate, isPutOnIce, isSliding, Pond, RAFT_DEPTH, slide } from '@/sets/ice';

const HISS_SOUND = 311;
/** Where a crate slips off the ice, in the gap before the cliff, and its px/s. */
const SLIP = { to: 325, speed: 400, sound: 125 };
const CRATE_LINES = ['连箱子都\n站不住！', '又溜了一个……\n冰还在，谁都得滑'];

/** 小心地滑2. This fire stays where it is, so the hero has to bring its heat to the ice himself. */
export class map048 extends mapBase {
  nodeBox1 = bind();
  nodeBox2 = bind();
  nodeCamp = bind(Camping);
  nodeDoorEnd = bind();
  nodeDoorEndFake = bind();
  nodeEgg = bind();
  nodeFire = bind();
  nodeIce = bind();
  nodePond = bind(Pond);

  /** The ice has begun to melt. */
  private bIce = false;
  private _lostCrates = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const hero = this.nodeRole;
    this.nodeDoorEndFake.on(TRIED, () => remark(hero, '门冻住了……'));
    this.nodeFire.on(TRIED, () => remark(hero, '这次搬不动了'));
    this.nodeEgg.on(TRIED, () => remark(this.nodeEgg, '烤一烤，红又烫'));
    this.registerListeners({ [GameMsgStrs[GameMsgIds.iceGroud]]: this.onMsgIceGroud });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role || this.bIce) return;
    for (const crate of [this.nodeBox1, this.nodeBox2]) {
      if (isPutOnIce(crate, this.nodeIce, crate.width / 2)) this._slipAway(crate);
    }
  }

  /** Nobody shall take it for a bridge: it shows him what the ice does to everybody. */
  private _slipAway(crate: Node): void {
    crate.getComponent(GameDragBody)!.enabled = false;
    remark(this.nodeRole, CRATE_LINES[this._lostCrates++], 2);
    cutScene(
      this,
      sound(SLIP.sound),
      on(crate, tweenTo((SLIP.to - crate.x) / SLIP.speed, { x: SLIP.to })),
      drownCrate(crate, this.nodeRole.parent!),
    );
  }

  onMsgIceGroud(): void {
    if (this.bIce || isSliding(this.nodeRole)) return;
    if (this.nodeCamp.bRoleRed) this._melt();
    else cutScene(this, slide(this.nodeRole));
  }

  private _melt(): void {
    this.bIce = true;
    cutScene(
      this,
      sound(HISS_SOUND),
      this.nodePond.thaw(),
      on(this.nodeDoorEnd, moveBy(1, 0, RAFT_DEPTH)),
    );
  }
}
