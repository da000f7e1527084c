import { call, delay, forever, type Node, scaleTo, seq } from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { HeroEvent } from '@/level/hero/GameHero';
import { comeDown, cutScene } from '@/level/kit';
import { Fountain, GEYSER_CYCLE } from '@/sets/geyser';

/** Sizes of a spring's mouth: pinched under the finger, and swollen with the water of both. */
const PINCHED = 0.7;
const SWOLLEN = 1.2;

/** 间歇泉 Two springs share their water. While one is held shut, the other leaps high enough for the cliff. */
export class map068 extends mapBase {
  nodeFountain1 = bind(Fountain);
  nodeFountain2 = bind(Fountain);

  _bRoleFall = true;
  touchedFountainNode: Node | null = null;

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
    cutScene(this, forever(seq(cycle, delay(GEYSER_CYCLE))));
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
  }

  playFountainAction(): void {
    const held = this.touchedFountainNode;
    for (const fountain of this._fountains) {
      if (fountain.node !== held) cutScene(this, fountain.erupt(held ? 'high' : 'low'));
    }
  }
}
