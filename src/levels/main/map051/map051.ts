import { call, later, meanwhile, until } from '@/engine';
import { bind, unregisterTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameWaterMaker2 } from '@/level/components/GameWaterMaker2';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, Retort, say } from '@/level/kit';
import { flood, hopAshore, POOL, popCork } from '@/sets/pool';

/** 浮力太大 Nothing sinks in this pool, so a full one is a way across. Its tap is behind the right pad. */
export class map051 extends mapBase {
  nodeDoorEnd = bind();
  nodeGroudUp = bind();
  nodePoolFront = bind();
  nodeWaterRoot = bind();
  nodeWaterBegin = bind(GameWaterMaker2);
  nodeSaizi = bind();

  private _bFilling = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.controls.onFirstMove(() => this.tryPlayJump());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.water]]: this.onMsgGameWater });
    cutScene(
      this,
      until(() => this.nodeRole.y < POOL.water + 10),
      later(() =>
        this._bFilling ? null : say(this.nodeRole, '沉不下去！水再多点就好了', { hold: 2.5 }),
      ),
    );
  }

  tryPlayJump(): void {
    this.nodeDoorEnd.getComponent(Retort)!.line = '水满了，\n我自然见客~';
    cutScene(this, hopAshore(this.nodeDoorEnd), say(this.nodeDoorEnd, '游过来呀！'));
  }

  onMsgGameWater(): void {
    const tap = this.nodeWaterBegin;
    this._bFilling = true;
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
