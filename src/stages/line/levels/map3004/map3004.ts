import { call, until } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, play, sound } from '@/level/kit';
import { bodyOf, LineLevel, tune } from '@/stages/line/kit';

/** px/s */
const LEAP = { x: 300, y: 300 };
/** Too heavy for a crumb of ink to spoil its dive. */
const DOOR_DENSITY = 80;
const LEAP_SOUND = 130;

/** The door dives into the sea when the hero comes near, unless there is something to land on. */
export class map3004 extends LineLevel {
  nodeDoorEnd = bind();
  nodeTriggerPos = bind();

  override taunt = ['CC_nodeJudge1', '门十分，你零分！'] as const;
  override cheer = '一滴水花都没溅！';

  override init(): void {
    const door = this.nodeDoorEnd;
    tune(door, { gravityScale: 2, density: DOOR_DENSITY });
    cutScene(
      this,
      until(() => this.nodeRole.x >= this.nodeTriggerPos.x),
      play(door, 'jump01', 'jump02'),
      call(() => (bodyOf(door).linearVelocity = LEAP)),
      sound(LEAP_SOUND),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  override onFirstStroke(): void {
    this.setOff(0.5);
  }

  onMsgGameEnd(): void {
    bodyOf(this.nodeDoorEnd).enabled = false;
  }
}
