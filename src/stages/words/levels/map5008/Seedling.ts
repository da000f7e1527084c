import {
  type Action,
  Component,
  call,
  clone,
  delay,
  destroySelf,
  meanwhile,
  type Node,
  on,
  seq,
} from '@/engine';
import { TRIED } from '@/level/kit';
import { dissolve } from '@/stages/words/kit';

/** Seconds for which the shreds fly. */
const MEAL = 0.8;

/** 苗: the leaves 艹 are its child "word1", and "word2" below them is 田, or with a root 甲. */
export class Seedling extends Component {
  private _bHide = false;

  /** Whoever pulls at what is still covered hears about its leaves. */
  override onLoad(): void {
    this.node.on(TRIED, () => this._leaves.active && this._leaves.emit(TRIED));
  }

  get isBurnt(): boolean {
    return this._bHide;
  }

  private get _leaves(): Node {
    return this.node.getChildByName('word1')!;
  }

  beEaten(shreds: Node): Action {
    const copy = shreds.parent!.addChild(clone(shreds));
    copy.worldPosition = this._leaves.worldPosition;
    copy.opacity = this.node.opacity;
    copy.active = true;
    return seq(meanwhile(on(copy, delay(MEAL), destroySelf())), dissolve(1, this._leaves));
  }

  burn(flame: Node): Action {
    const stem = this.node.getChildByName('word2')!;
    const catchFire = call(() => {
      this._bHide = true;
      const copy = stem.addChild(clone(flame));
      copy.setPosition(0, 30);
      copy.opacity = 255;
    });
    return seq(catchFire, delay(1), dissolve(0.5, this._leaves, stem));
  }
}
