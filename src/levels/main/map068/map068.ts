import { call, delay, forever, type Node, scaleTo, seq, until } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { HeroEvent } from '@/level/hero/GameHero';
import {
  type CutScene,
  comeDown,
  cutScene,
  remark,
  standsAt,
  TRIED,
  whenever,
  wobble,
} from '@/level/kit';
import { Fountain, GEYSER_CYCLE } from '@/sets/geyser';

/** Sizes of a spring's mouth: pinched under the finger, and swollen with the water of both. */
const PINCHED = 0.7;
const SWOLLEN = 1.2;
/** Height of a board that the water lifts. */
const UP = -90;
/** Seconds between two rattles of a board. */
const RATTLE = 0.5;
/** From a spring's mouth, over the head of who stands on its board. */
const ABOVE_RIDER = { x: 0, y: 135 };

/** 间歇泉 Two springs share their water. While one is held shut, the other leaps high enough for the cliff. */
export class map068 extends mapBase {
  nodeFountain1 = bind(Fountain);
  nodeFountain2 = bind(Fountain);
  nodeRock = bind();

  _bRoleFall = true;
  touchedFountainNode: Node | null = null;
  /** The other board rattles meanwhile, for the next eruption may be seconds away. */
  private _straining: CutScene | null = null;

  private get _fountains(): Fountain[] {
    return [this.nodeFountain1, this.nodeFountain2];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.controls.refuseWhile(() => this._bRoleFall);
    this.nodeRole.on(HeroEvent.toGround, () => void (this._bRoleFall = false));
    for (const { node } of this._fountains) {
      for (const part of [node, node.getChildByName('jet')!]) {
        registerTouchHandler(part, (event) => this._onTouchFountain(node, event));
      }
    }
    const cycle = call(() => this.playFountainAction());
    cutScene(this, comeDown(this));
    cutScene(
      this,
      until(() => this._isRidingLow),
      call(() => remark(this.nodeRole, '屁股凉飕飕的！')),
    );
    const tryRock = call(() => this.nodeRock.emit(TRIED));
    cutScene(
      this,
      whenever(() => this._pushesRock, tryRock),
    );
    cutScene(this, forever(seq(cycle, delay(GEYSER_CYCLE))));
  }

  private get _pushesRock(): boolean {
    const { nodeRole: hero, nodeRock: rock } = this;
    return !this._bRoleFall && this.controls.isPressed('left') && standsAt(hero, rock, 45);
  }

  private get _isRidingLow(): boolean {
    const { y } = this.nodeRole;
    const isOnBoard = this._fountains.some(
      ({ platform }) => standsAt(this.nodeRole, platform) && Math.abs(platform.y - y) < 5,
    );
    return isOnBoard && y > UP && !this.touchedFountainNode;
  }

  private _onTouchFountain(touched: Node, { name }: EventTouchEx): void {
    if (name === 'moved') return;
    const held = name === 'began' ? touched : null;
    this.touchedFountainNode = held;
    for (const { node } of this._fountains) {
      const width = !held ? 1 : node === held ? PINCHED : SWOLLEN;
      node.getChildByName('vent')!.runAction(scaleTo(0.15, width, 1));
      node.getChildByName('squirts')!.active = node === held;
    }
    this._straining?.stop();
    const other = this._fountains.find(({ node }) => node !== held)!;
    this._straining =
      held &&
      cutScene(
        this,
        forever(
          seq(
            call(() => wobble(other.platform, null)),
            delay(RATTLE),
          ),
        ),
      );
    remark(touched, held ? '别捂我嘴！\n下一喷全归那边' : '呼——憋死我了', 1.4, { at: ABOVE_RIDER });
  }

  playFountainAction(): void {
    const held = this.touchedFountainNode;
    for (const fountain of this._fountains) {
      if (fountain.node !== held) cutScene(this, fountain.erupt(held ? 'high' : 'low'));
    }
  }

  /** With his words, which hang under his feet. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 42, width: 700 };
  }
}
