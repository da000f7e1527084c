/*
 * Runs the level from the bubble's entrance to the monster's departure. A click on the full stop
 * starts the one scene in which he eats it, dances and walks off; a pull only makes it wobble and
 * emits TRIED, which the aside answers. Crates that break spill their contents into nodeBoxItems.
 */
import {
  all,
  backOut,
  call,
  delay,
  fadeOut,
  jumpTo,
  later,
  meanwhile,
  on,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  hush,
  play,
  say,
  setBodily,
  sound,
  spillCrate,
  TRIED,
  vanish,
  walkTo,
  wobble,
} from '@/level/kit';

/** x to which the bubble backs off, and the edge of the widest screen. */
const RUN_UP = -100;
const EDGE = 640;
const BITE_SOUND = 221;

/** 帮助毛球怪. Nothing in the crates is round enough for him, but the full stop of his own sentence is. */
export class map038 extends mapBase {
  nodeBoxItems = bind();
  nodeBubble = bind();
  nodeCircle = bind();
  nodeMonster = bind();
  nodeMonsterP1 = bind();

  /**
   * Set by the first click and not cleared again; the aside reads it too, to keep quiet during the
   * scene.
   */
  _bClickCircle = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall });
    // The touch handler comes last, so the full stop ignores fingers for about 1.3 seconds, until
    // the bubble has grown.
    cutScene(
      this,
      delay(1),
      on(this.nodeBubble, scaleTo(0.3, 1).ease(backOut)),
      call(() => registerTouchHandler(this.nodeCircle, this.onTouchCircle, this)),
    );
  }

  onTouchCircle(event: EventTouchEx): void {
    if (event.isClick()) this._giveCircle();
    if (!event.isPull() || this._bClickCircle) return;
    wobble(this.nodeCircle);
    this.nodeCircle.emit(TRIED);
  }

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    spillCrate(boxRef.node, this.nodeBoxItems);
  }

  private _giveCircle(): void {
    if (this._bClickCircle) return;
    this._bClickCircle = true;
    const { nodeBubble: bubble, nodeCircle: circle, nodeMonster: monster } = this;
    // Worked out only after the bubble has moved to RUN_UP: the target is in the bubble's own
    // space, so one taken earlier would miss the mouth.
    const intoMouth = () => {
      const { x, y } = circle.parent!.convertToNodeSpaceAR(this.nodeMonsterP1.worldPosition);
      // It swells to 3 in the first 0.3 seconds and is down to 0 as the jump ends at 0.6.
      return on(circle, all(jumpTo(0.6, x, y, 100), seq(scaleTo(0.3, 3), scaleTo(0.3, 0))));
    };
    cutScene(
      this,
      hush(monster),
      play(monster, 'jingya'),
      on(bubble, tweenTo(0.6, { x: RUN_UP }).ease(backOut), delay(0.3)),
      later(intoMouth),
      sound(BITE_SOUND),
      play(monster, 'dance'),
      meanwhile(say(monster, '真圆！', { hold: 0.5 })),
      on(bubble, fadeOut(0.3)),
      vanish(bubble),
      call(() => setBodily(monster, false)),
      walkTo(monster, EDGE + monster.width, { seconds: 2 }),
    );
  }
}
