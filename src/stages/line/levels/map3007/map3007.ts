import type { Node } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { freeze } from '@/level/kit';
import { holdStill, LineLevel, letGo, tune } from '@/stages/line/kit';

/** Balloons carry the door off. Strokes weigh little here, and must be hung on it. */
export class map3007 extends LineLevel {
  nodeDoorEnd = bind();
  nodeQiQiu = bind();

  private get _flyers(): Node[] {
    return [this.nodeDoorEnd, ...this.nodeQiQiu.children];
  }

  override init(): void {
    holdStill(...this._flyers);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: () => freeze(...this._flyers) });
  }

  override onStroke(stroke: Node): void {
    tune(stroke, { density: 1 });
  }

  override onFirstStroke(): void {
    letGo(...this._flyers);
    this.setOff(0.5);
  }
}
