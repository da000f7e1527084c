import { call, delay, moveBy, Rect, seq, until } from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, GROUND_Y, Speech, startOver } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import type { vGameScene } from '@/level/scene/vGameScene';
import { Footprint } from '@/sets/gorge';

/** The gorge reaches so far to both sides of the middle. */
export const GORGE = 205;
/** From wherever he hung he drifts to where the next one can use him. */
const OF_USE = new Rect(-60, GROUND_Y - 90, 110, 50);
/** Pixels below the edge from which no forebear can save him any more. */
const LOST = 170;
/** Seconds for which he bears the one on his head. */
const PATIENCE = 2;

/**
 * 斑羚飞渡 The gorge is twice as wide as a jump. As old antelopes lend the young their backs in mid-air, so does he who
 * presses restart up there: the next one finds him in the same place.
 */
export class map025 extends mapBase<vGameScene> {
  nodeBubble = bind(Speech);

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // To the antelope the one who falls there is already a forebear, and it knows what forebears do.
    cutScene(
      this,
      until(() => Math.abs(this.nodeRole.x) < GORGE && this.nodeRole.y < GROUND_Y - LOST),
      call(() => this.nodeBubble.say(startOver('前辈，重来呀！'))),
    );
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.btnRestart]]: this.onMsgGameBtnRestart,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
  }

  /** He stays up there. Nobody needs a back to stand on where there is ground. */
  onMsgGameBtnRestart(): void {
    const { x, y } = this.nodeRole;
    if (Math.abs(x) > GORGE) return;
    this.cancelUserControl();
    this._role.setSpeed({ x: 0, y: 0 });
    this._role.weight = 0;
    mgrGame.addMap025Arr({
      x: Tools.clampf(x, OF_USE.xMin, OF_USE.xMax),
      y: Tools.clampf(y, OF_USE.yMin, OF_USE.yMax),
    });
  }

  /** One leap is all that he has left to give. */
  onMsgGameMap1(payload: TriggerPayload | undefined): void {
    const forebear = payload!.selfCollider!.node;
    forebear.getComponent(Footprint)!.useUp();
    const sag = seq(moveBy(0.12, 0, -10), moveBy(0.2, 0, 5));
    forebear.runAction(seq(sag, delay(PATIENCE), moveBy(2, 0, -1400)));
  }
}
