import { BoxCollider, quadOut, seq, sineInOut, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { GROUND_Y, Speech } from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

/** The door at its full size, in px, and how much larger than others it is. */
const DOOR = { height: 226, scale: 1.6 };
/** Pixels by which a butt lifts the sky, and by which it sinks back. */
const LIFT = { up: 48, back: 14 };
const BUTT_SOUND = 134;

/** 顶天立地 The sky has come down on the door. The hero's head holds it up again: 顶 is what a head does. */
export class map020 extends mapBase {
  groudTop = bind();
  nodeBubble = bind(Speech);
  nodeDoorEnd = bind();
  nodeMenSpine = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  private get _exit(): BoxCollider {
    return this.nodeDoorEnd.getComponent(BoxCollider)!;
  }

  onMsgGameMap1(): void {
    const { groudTop, _exit } = this;
    if (_exit.enabled) return;
    const y = groudTop.y + LIFT.up - LIFT.back;
    groudTop.stopAllActions();
    groudTop.runAction(
      seq(tweenTo(0.2, { y: y + LIFT.back }).ease(quadOut), tweenTo(0.25, { y }).ease(sineInOut)),
    );
    mgrSound.play(BUTT_SOUND);
    _exit.enabled = y - GROUND_Y >= DOOR.height;
    this.nodeBubble.say(_exit.enabled ? '舒服！' : '轻松点了……');
  }

  /** The door is as tall as the sky lets it be, and all the broader for that. */
  override update(dt: number): void {
    super.update(dt);
    const share = Math.min(1, (this.groudTop.y - GROUND_Y) / DOOR.height);
    this.nodeMenSpine.setScale(DOOR.scale * (1.35 - 0.35 * share), DOOR.scale * share);
    this.nodeBubble.node.y = GROUND_Y + DOOR.height * share;
  }
}
