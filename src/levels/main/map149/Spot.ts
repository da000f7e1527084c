import { Component, call, delay, moveTo, type Node, on } from '@/engine';
import { appear, cutScene, sound, vanish } from '@/level/kit';
import type { PropKind } from './nextStep';

const SETTING_SOUND = 360;

/** A place in the dog's way. It takes one prop, which the dog sees only when the dust has settled. */
export class Spot extends Component {
  building = false;
  hasXJ: PropKind | null = null;

  private _prop: Node | null = null;

  putXianJing(prop: Node, kind: PropKind, seconds: number): void {
    const { node } = this;
    const [mark, dust] = [node.find('mark')!, node.find('nodeYan')!];
    const spark = prop.find('nodeHua');
    this.building = true;
    this._prop = prop;
    cutScene(
      node,
      on(prop, moveTo(0.3, node.x, node.y)),
      sound(SETTING_SOUND),
      appear(dust),
      delay(seconds),
      vanish(mark, dust),
      appear(...(spark ? [spark] : [])),
      call(() => (this.hasXJ = kind)),
    );
  }

  /** The dog has it now. */
  giveUp(): Node {
    this.hasXJ = null;
    return this._prop!;
  }
}
