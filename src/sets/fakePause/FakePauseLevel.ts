import { bind, type EventTouchEx } from '@/framework';
import { withPauseMenu } from '@/level/dialogs/withPauseMenu';
import { HudLevel } from '@/level/kit/hud/HudLevel';

/** The pause button opens a menu that belongs to the level, its `FakePause`. It pauses nothing. */
export abstract class FakePauseLevel extends withPauseMenu(HudLevel) {
  nodePauseDialog = bind();

  override onTouchNodeStop(event: EventTouchEx): void {
    if (event.isClick()) this.nodePauseDialog.active = true;
  }

  onTouchButtonClose(event: EventTouchEx): void {
    if (event.isClick()) this.nodePauseDialog.active = false;
  }
}
