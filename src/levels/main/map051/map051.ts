import { call, meanwhile } from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameWaterMaker2 } from '@/level/components/GameWaterMaker2';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, say } from '@/level/kit';
import { flood, hopAshore, popCork } from '@/sets/pool';

/** 浮力太大 Nothing sinks in this pool, so a full one is a way across. Its tap is behind the right pad. */
export class map051 extends mapBase {
  nodeDoorEnd = bind();
  nodeGroudUp = bind();
  nodePoolFront = bind();
  nodeWaterRoot = bind();
  nodeWaterBegin = bind(GameWaterMaker2);
  nodeSaizi = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.controls.onFirstMove(() => this.tryPlayJump());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.water]]: this.onMsgGameWater });
  }

  tryPlayJump(): void {
    cutScene(this, hopAshore(this.nodeDoorEnd), say(this.nodeDoorEnd, '游过来呀！'));
  }

  onMsgGameWater(): void {
    const tap = this.nodeWaterBegin;
    // The pool is filled once.
    unregisterTouchHandler(tap.node);
    cutScene(
      this,
      meanwhile(popCork(this.nodeSaizi)),
      flood([this.nodeGroudUp, this.nodeWaterRoot, this.nodePoolFront]),
      call(() => void (tap.bOpend = false)),
    );
  }
}
