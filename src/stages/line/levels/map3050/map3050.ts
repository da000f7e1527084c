import { all, call, delay, fadeOut, moveTo, on, sineOut } from '@/engine';
import { bind } from '@/framework';
import type { WinView } from '@/level/bases/mapBase';
import { cutScene, remark, say, setBodily, wobble } from '@/level/kit';
import { BeeLevel, GameBee, strokeCrosses } from '@/stages/line/kit';
import { GameBeeMaker } from '@/stages/line/kit/GameBeeMaker';

const ABOVE_THE_LID = { at: { x: 0, y: 148 } };
/** Where a lid will lie, nothing hides it. */
const BESIDE_THE_DITCH = { at: { x: -40, y: 56 }, toThe: 'left' } as const;
const ABOVE_THE_HIVE = { at: { x: 0, y: 70 } };
const BESIDE_THE_PARCEL = { at: { x: 30, y: 30 }, toThe: 'right' } as const;
/** Seconds after the stroke. */
const SCENTED = 1.2;
/** The postman's way to where the parcel is put down, in pixels, his height above it, and seconds. */
const FLIGHT = { from: { x: 280, y: 240 }, above: 78, hides: 0.3, seconds: 0.7 };

/**
 * The hero sits in a ditch, which seems to want no more than a lid. But a burrow leads into it, and the bees live at its
 * other end: he has come through it himself, with a pot that drips.
 */
export class map3050 extends BeeLevel {
  nodeSky = bind();
  nodeParcel = bind();

  override advice = '后面好像还有个洞……';
  override taunt = ['CC_nodeBeeMaker', '滴了一路蜜，真好找~'] as const;
  override cheer = '放门口就行！';
  private _bDelivered = false;
  private _bJailed = false;

  private get _hive(): GameBeeMaker {
    return this.nodeBeeMaker.getComponent(GameBeeMaker)!;
  }

  override init(): void {
    this.greet(1.2, say(this.nodeRole, '躲沟里，谁也找不着~', { hold: 1.8, ...BESIDE_THE_DITCH }));
  }

  override onFirstStroke(): void {
    const follow = () => {
      if (!this._hive.lid && !this._bDead)
        remark(this.nodeBeeMaker, '跟着蜜滴走！', 1.4, ABOVE_THE_HIVE);
    };
    cutScene(this, delay(SCENTED), call(follow));
  }

  override onMsgGameMap1(): void {
    if (!this._bDead && strokeCrosses(this.nodeRole, this.nodeSky)) {
      remark(this.nodeRole, '怎么还有后门！', 2, ABOVE_THE_LID);
    }
    super.onMsgGameMap1();
  }

  /** Who can't get in sends himself by post. */
  override applaud(): void {
    const [postman, ...others] = this.getComponentsInChildren(GameBee).filter(
      (bee) => bee.node.activeInScene,
    );
    this._bJailed = this._hive.bShutIn;
    if (!postman || this._bJailed) {
      super.applaud();
      return;
    }
    this._bDelivered = true;
    const { nodeParcel: parcel } = this;
    const { x, y } = parcel;
    const { from, above, hides, seconds } = FLIGHT;
    const takeOff = () => {
      for (const { node } of others) node.active = false;
      postman.followTarget = null;
      postman.setAngle(180);
      setBodily(postman.node, false);
      postman.node.moveInto(this);
      postman.node.opacity = 255;
      postman.node.position = { x: x + from.x, y: y + from.y + above };
      parcel.position = { x: x + from.x, y: y + from.y };
      parcel.active = true;
    };
    cutScene(
      this,
      all(...[postman, ...others].map(({ node }) => on(node, fadeOut(hides)))),
      call(takeOff),
      all(
        on(postman.node, moveTo(seconds, x, y + above).ease(sineOut)),
        on(parcel, moveTo(seconds, x, y).ease(sineOut)),
      ),
      call(() => remark(postman.node, '您好，送快递的~', 1, { at: { x: 0, y: 24 } })),
    );
  }

  /** The card leaves room for his answer and the parcel's, or for what those say who are shut in. */
  override celebrateWin(): void {
    super.celebrateWin();
    const jail = ['CC_nodeBeeMaker', '咱家怎么没后门！'] as const;
    cutScene(
      this,
      delay(0.6),
      call(() => (this.bHushed = false)),
      this._bJailed ? this.utter(jail, ABOVE_THE_HIVE) : this.utter(this.cheer, { hold: 1.2 }),
      call(() => {
        if (!this._bDelivered) return;
        wobble(this.nodeParcel);
        remark(this.nodeParcel, '嗡嗡嗡……', 1.6, BESIDE_THE_PARCEL);
      }),
    );
  }

  override get winView(): WinView {
    if (this._bJailed) return { at: this.nodeBeeMaker, above: 60, width: 640 };
    return this._bDelivered ? { at: this, above: -110, width: 700 } : super.winView;
  }
}
